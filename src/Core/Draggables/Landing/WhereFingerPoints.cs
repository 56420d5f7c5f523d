namespace Framework.Core;

/// <summary>
/// Puts a thing into the socket or onto the board for which it is meant, if no socket has taken it by itself. A finger holds a thing by its
/// middle or its head and points with that, though the thing's foot is lower, or before the furniture.
/// </summary>
internal static class WhereFingerPoints
{
    /// <summary>
    /// Puts a thing into the socket for which it is meant: where the finger points, behind the front or the door there, or else below. If
    /// the thing is meant for a board, this only lifts it above that, and it has yet to fall.
    /// </summary>
    /// <param name="under">All that the thing touches.</param>
    /// <param name="isOverFloor">Whether the thing's foot is on a floor, where the thing may also be meant to stand.</param>
    /// <param name="other">The thing or person on which it is let go, if any.</param>
    public static void GoWhereFingerPoints(this Draggable thing, Vector2 finger, BlockerHits under, bool isOverFloor, Draggable? other)
    {
        if (thing.IsPerson)
        {
            thing.LiftOntoBoard(thing.Middle.Y); // Seating has looked for a seat already
            return;
        }
        if (!isOverFloor && (thing.GoToHeight(thing.Middle.Y, under) || thing.GoToHeight(finger.Y, under))) return;

        if (!thing.IsDropped || thing.IsThrown) return; // somebody has only lost it, or it is to fly
        if (thing.FindBoardJustBelow() is not null) return; // it is to stand there
        if (other is null && thing.PutBehindFront(finger, under)) return;
        if (thing.GoBehindDoor(finger)) return;
        if (other is null && !isOverFloor) thing.PutIntoSocketBelow();
    }

    /// <summary>Puts a thing into a socket or onto a board at a height.</summary>
    /// <returns>Whether the thing is there now.</returns>
    private static bool GoToHeight(this Draggable thing, float height, BlockerHits under)
    {
        bool mayGoIntoSocket = thing.IsDropped; // unless somebody has only lost it
        return (mayGoIntoSocket && thing.PutIntoSocketAt(height, under)) || thing.LiftOntoBoard(height);
    }

    private static bool GoBehindDoor(this Draggable thing, Vector2 finger)
    {
        foreach (Component inside in ShutDoors.OpenFor(thing, finger))
        {
            if (inside is Zone zone && thing.PutIntoSocketOf(zone)) return true;
            if (inside is PlacementCollider board && thing.LiftOntoBoard(board.Top)) return true;
        }
        return false;
    }
}
