namespace Framework.Core;

/// <summary>
/// Puts a thing into the socket or onto the board for which it is meant, if no socket has taken it by itself. A child holds a thing by its
/// middle or its head and points with that. But the game places things by their foot, which may be lower, or in front of the furniture.
/// </summary>
internal static class PlacingByFinger
{
    /// <summary>
    /// Puts a thing into the socket for which it is meant, or lifts it above the board for which it is meant, onto which it has yet to
    /// fall. People are only lifted onto boards. For all else, the first of these places that takes the thing gets it:
    /// <list type="number">
    /// <item>a socket or a board at the height of the thing's middle, and then at that of the finger, unless its foot is on a floor;</item>
    /// <item>a board just below the thing, on which it will stand without any help;</item>
    /// <item>a socket behind the front at which the finger points, such as a pot, unless it is let go on somebody or something;</item>
    /// <item>a socket or a board behind the door at which the finger points;</item>
    /// <item>the first socket below, unless its foot is on a floor or it is let go on somebody or something.</item>
    /// </list>
    /// A thing that is thrown, or was lost and not put down, only gets the first of these places.
    /// </summary>
    /// <param name="touched">All that the thing touches.</param>
    /// <param name="isOverFloor">Whether the thing's foot is on a floor, where the thing may also be meant to stand.</param>
    /// <param name="letGoOn">The thing or person on which it is let go, if any.</param>
    public static void GoWhereFingerPoints(
        this Draggable thing, Vector2 finger, BlockerHits touched, bool isOverFloor, Draggable? letGoOn)
    {
        if (thing.IsPerson)
        {
            thing.LiftOntoBoard(thing.Middle.Y); // Seating has looked for a seat already
            return;
        }

        // 1.
        if (!isOverFloor && (thing.TryToPutAtHeight(thing.Middle.Y, touched) || thing.TryToPutAtHeight(finger.Y, touched))) return;

        bool isPutDown = thing.IsDropped && !thing.IsThrown;
        if (!isPutDown) return;

        if (thing.FindBoardJustBelow() is not null) return; // 2.
        if (letGoOn is null && thing.PutBehindFront(finger, touched)) return; // 3.
        if (thing.TryToPutBehindDoor(finger)) return; // 4.
        if (letGoOn is null && !isOverFloor) thing.PutIntoSocketBelow(); // 5.
    }

    /// <summary>Puts a thing into a socket or onto a board at a height. What was not dropped on purpose goes into no socket.</summary>
    /// <returns>Whether the thing is there now.</returns>
    private static bool TryToPutAtHeight(this Draggable thing, float height, BlockerHits touched) =>
        (thing.IsDropped && thing.PutIntoSocketAt(height, touched)) || thing.LiftOntoBoard(height);

    /// <summary>Opens the door at which a finger points, and puts a thing in.</summary>
    /// <returns>Whether the thing is behind the door now.</returns>
    private static bool TryToPutBehindDoor(this Draggable thing, Vector2 finger)
    {
        foreach (Component inside in ShutDoors.OpenFor(thing, finger))
        {
            if (inside is Zone zone && thing.PutIntoSocketOf(zone)) return true;
            if (inside is PlacementCollider board && thing.LiftOntoBoard(board.Top)) return true;
        }
        return false;
    }
}
