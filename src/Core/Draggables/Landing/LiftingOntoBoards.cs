namespace Framework.Core;

/// <summary>
/// Finds the board of furniture for which a thing is meant that a finger lets go, and lifts the thing onto that. A finger holds a thing by
/// its middle or its head, and points with that at the board, though the foot of the thing is lower.
/// </summary>
internal static class LiftingOntoBoards
{
    private const float BOARD_THICKNESS = 0.2f; // units, as most boards are drawn
    private const float STEP_HEIGHT = 0.55f; // units by which people are moved up or down onto a deck

    /// <summary>
    /// Finds the board that is so close under a thing that the thing can be put down there. There is none on a floor or in mid-air.
    /// </summary>
    public static PlacementCollider? FindBoardJustBelow(this Draggable thing)
    {
        if (thing.FindSurfaceAt(thing.Transform.X) is not { IsBoard: true } board) return null;
        return thing.GetLowestPoint - board.Top < BOARD_THICKNESS ? board : null;
    }

    /// <summary>Lifts a thing onto the first board below a height, if the thing's foot is lower than that board.</summary>
    /// <param name="height">The height at which the finger points, or holds the thing.</param>
    /// <returns>Whether the thing has a board or a socket now, or had a board already.</returns>
    public static bool LiftOntoBoard(this Draggable thing, float height)
    {
        if (thing.FindBoardJustBelow() is not null) return true;

        float foot = thing.GetLowestPoint;
        float highest = height + BOARD_THICKNESS;
        if (thing.FindSurfaceBelow(start: new Vector2(0, highest - foot), IsMeant) is not { } board) return false;

        bool isBeforeEdge = board.Top > height;
        if (isBeforeEdge && thing.PutIntoSocketBeforeBoard()) return true;
        thing.Transform.Y += board.Top - foot;
        return true;

        bool IsMeant(PlacementCollider surface) =>
            surface.IsBoard && surface.Top > foot && surface.Top < highest && thing.IsMeantForBoardAt(surface.Top) &&
            !thing.WouldBeHiddenOn(surface);
    }

    /// <summary>
    /// Whether a thing is held over a higher board than the one on which a box or a basket with a socket stands. In a bookcase, a basket
    /// may reach up past the next board, and what is let go on that board is not meant for the basket.
    /// </summary>
    public static bool IsOverBoardAbove(this Draggable thing, Socket socket)
    {
        if (socket.GetComponentAbove<Draggable>()?.Surface is not { IsBoard: true } ownBoard) return false;
        float x = thing.Transform.X;
        float foot = thing.GetLowestPoint;
        foreach (Transform part in ownBoard.Transform.Parent!.Children)
        {
            if (part.GetComponent<PlacementCollider>() is not { EventCollider.Bounds: var edge } board) continue;
            bool isUnderThing = edge.Min.Y < foot && edge.Min.X < x && x < edge.Max.X;
            if (isUnderThing && board.Top > ownBoard.Top) return true;
        }
        return false;
    }

    /// <summary>
    /// Whether a thing is meant for a board at that height. Toys always are. People may also stand before a table, and are lifted only onto
    /// a deck, a bridge or a pier.
    /// </summary>
    private static bool IsMeantForBoardAt(this Draggable thing, float height)
    {
        if (!thing.IsPerson) return true;

        // Before a pier there is only water. Somebody who is held a step too low is meant to stand on the pier, and any lower to swim.
        bool isOverWater = thing.FindSurfaceAt(thing.Transform.X) is { IsWater: true };
        if (isOverWater) return height - thing.GetLowestPoint < STEP_HEIGHT;

        // Somebody who was lifted off a deck or a bridge is moved along it, up to a step higher or lower.
        return thing.FormerSpot is { Holder: PlacementCollider { IsBoard: true }, Ground: var ground } &&
            MathF.Abs(height - ground) < STEP_HEIGHT;
    }

    /// <summary>
    /// Puts a thing that is held before the edge of a board into a socket just below the thing. It is meant for a trolley that stands
    /// there, and not for the board.
    /// </summary>
    private static bool PutIntoSocketBeforeBoard(this Draggable thing) =>
        thing is { IsDropped: true, IsThrown: false, IsPerson: false } && thing.PutIntoSocketBelow(atMost: BOARD_THICKNESS);
}
