namespace Framework.Core;

/// <summary>
/// Lifts things onto boards of furniture, such as shelves and tables. A child holds a thing by its middle or its head, and points with that
/// at the board. When the finger lets go, the thing's foot may be lower than the board, and the thing would fall past it.
/// </summary>
internal static class LiftingOntoBoards
{
    private const float BOARD_THICKNESS = 0.2f; // units: most boards are drawn like this, and a finger may point at their front edge
    private const float MAX_GAP_ABOVE_BOARD = 0.2f; // units between a board and the foot of a thing that is put down there
    private const float MAX_GAP_ABOVE_TROLLEY = 0.2f; // units between a socket before a board and the foot of a thing that is meant for it
    private const float STEP_HEIGHT = 0.55f; // units by which people are moved up or down onto a deck

    /// <summary>
    /// Finds the board that is so close under a thing that the thing can be put down there.
    /// </summary>
    /// <returns>Null if the thing is on a floor or in mid-air.</returns>
    public static PlacementCollider? FindBoardJustBelow(this Draggable thing)
    {
        if (thing.FindSurfaceAt(thing.Transform.X) is not { IsBoard: true } board) return null;
        return thing.FootY - board.Top < MAX_GAP_ABOVE_BOARD ? board : null;
    }

    /// <summary>
    /// Lifts a thing onto the first board below a height, if the thing's foot is lower than that board. If a trolley or the like stands
    /// before the board's edge, the thing goes into its socket instead.
    /// </summary>
    /// <param name="height">The height at which the finger points, or holds the thing.</param>
    /// <returns>Whether the thing has a board or a socket now, or had a board already.</returns>
    public static bool LiftOntoBoard(this Draggable thing, float height)
    {
        if (thing.FindBoardJustBelow() is not null) return true;

        float footY = thing.FootY;
        float highestY = height + BOARD_THICKNESS;
        var fromFootToHighest = new Vector2(0, highestY - footY);
        if (thing.FindSurfaceBelow(start: fromFootToHighest, IsMeant) is not { } board) return false;

        bool isInFrontOfEdge = board.Top > height; // the finger points at the front edge of the board, and not above the board
        if (isInFrontOfEdge && thing.PutIntoSocketInFrontOfBoard()) return true;
        thing.Transform.Y += board.Top - footY;
        return true;

        bool IsMeant(PlacementCollider surface)
        {
            if (!surface.IsBoard || surface.Top <= footY || surface.Top >= highestY) return false;
            return thing.IsMeantForBoardAt(surface.Top) && !thing.WouldBeHiddenOn(surface);
        }
    }

    /// <summary>
    /// Whether a thing is held over a higher board than the one on which a box or a basket with a socket stands. In a bookcase, a basket
    /// may reach up past the next board, and what is let go on that board is not meant for the basket.
    /// </summary>
    public static bool IsOverBoardAbove(this Draggable thing, Socket socket)
    {
        if (socket.GetComponentAbove<Draggable>()?.Surface is not { IsBoard: true } ownBoard) return false;
        float x = thing.Transform.X;
        float footY = thing.FootY;
        foreach (Transform part in ownBoard.Transform.Parent!.Children)
        {
            if (part.GetComponent<PlacementCollider>() is not { EventCollider.Bounds: var edge } board) continue;
            bool isUnderThing = edge.Min.Y < footY && edge.Min.X < x && x < edge.Max.X;
            if (isUnderThing && board.Top > ownBoard.Top) return true;
        }
        return false;
    }

    /// <summary>
    /// Whether a thing is meant for a board at that height. Toys always are. People are lifted only onto a deck, a bridge or a pier,
    /// because they may also be meant to stand in front of a table.
    /// </summary>
    private static bool IsMeantForBoardAt(this Draggable thing, float height)
    {
        if (!thing.IsPerson) return true;

        // In front of a pier is only water. Somebody who is held up to a step too low is meant to stand on the pier, and any lower to swim.
        bool isOverWater = thing.FindSurfaceAt(thing.Transform.X) is { IsWater: true };
        if (isOverWater) return height - thing.FootY < STEP_HEIGHT;

        // Somebody who was lifted off a deck or a bridge is moved along it, up to a step higher or lower.
        return thing.FormerSpot is { Holder: PlacementCollider { IsBoard: true } } spot && MathF.Abs(height - spot.BottomY) < STEP_HEIGHT;
    }

    /// <summary>
    /// Puts a thing that is held in front of a board's edge into a socket just below the thing. The thing is then meant for a trolley that
    /// stands there, and not for the board.
    /// </summary>
    /// <returns>Whether a socket has the thing now.</returns>
    private static bool PutIntoSocketInFrontOfBoard(this Draggable thing) =>
        thing is { IsDropped: true, IsThrown: false, IsPerson: false } && thing.PutIntoSocketBelow(maxDistance: MAX_GAP_ABOVE_TROLLEY);
}
