namespace Framework.Core;

/// <summary>
/// Keeps things where a finger can get them: what falls or rolls rebounds from the ends of the room, and falls anew if it misses every
/// surface. Things that were left hidden in a room are brought out when the room opens.
/// </summary>
internal static class FallGuard
{
    private const float REBOUND = 0.3f; // the share of its speed that a thing keeps when it hits a wall
    private const float MARGIN = 0.1f; // units: how close things come to a wall, and how far they move without being looked for again
    private const float ABYSS = 3; // units below the room: what is lower has missed every surface
    private const float JUST_OUTSIDE = 3; // units: what is nearer to the room than this belongs into it
    private const float FAR_OUTSIDE = 50; // units; people are photographed much farther out, and take along what they drop there

    /// <summary>
    /// Makes all things fall that lie hidden in a room, so that they land where a finger gets them. People who stand with a door's arrow
    /// before their eyes step aside.
    /// </summary>
    public static void BringBackLost(Room room)
    {
        foreach (Draggable thing in room.SaveScene.GetComponents<Draggable>())
        {
            if (thing.IsLost()) thing.BeginFall();
            else if (thing.Surface is not null) thing.ShowEyes(thing.Ground);
        }
    }

    /// <summary>
    /// Measures how far a thing has to move before a finger can take it, if it is wholly beyond an edge of the room. It gets there if
    /// somebody drops it there, or if a finger lets it go at the window's edge.
    /// </summary>
    /// <param name="fromAfar">
    /// Whether things count too that are so far out that they may lie in a part of the room which only the other game shows.
    /// </param>
    /// <returns>The way into the room, or zero if the thing can stay.</returns>
    public static Vector2 WayInside(Draggable thing, bool fromAfar = false)
    {
        if (thing.draggableCollider == null || thing.GetCurrentRoom is not { } room || room.Shows(thing.Transform.PositionXY))
            return Vector2.Zero;

        Bounds box = thing.draggableCollider.Bounds;
        float atMost = fromAfar ? FAR_OUTSIDE : JUST_OUTSIDE;
        return new Vector2(
            WayBetween(room.LeftLimit, room.RightLimit, box.Min.X, box.Max.X, atMost),
            WayBetween(room.LowerLimit, room.UpperLimit, box.Min.Y, box.Max.Y, atMost));
    }

    /// <summary>Watches a thing from the beginning of its fall until it lies still.</summary>
    public static IEnumerator IE_KeepInRoom(Draggable item, Rigidbody2D body)
    {
        Vector3 start = item.Transform.Position;
        while (true)
        {
            yield return Wait.NextFrame;
            bool isMoving = body.OrNone() is { BodyType: BodyType2D.Dynamic, IsSimulated: true, IsAsleep: false };
            if (!isMoving)
            {
                ComeToRest(item, start.X);
                yield break;
            }
            if (item.GetCurrentRoom is not { } room) yield break;

            if (!IsFarOutside(room, start.X)) BounceOffEnds(body, room.FindEndsAround(start.X));
            bool isInAbyss = item.Transform.Y < MathF.Min(room.LowerLimit, 0) - ABYSS && !room.Shows(item.Transform.PositionXY);
            if (isInAbyss)
            {
                FallAnew(item, body, start);
                yield break;
            }
        }
    }

    private static void ComeToRest(Draggable item, float startX)
    {
        item.OrNone()?.RestoreCollisions();
        if (item == null || MathF.Abs(item.Transform.X - startX) <= MARGIN) return;

        // The surface was chosen for where the fall began. The thing has flown or rolled on, and may be hidden where it is now.
        if (WayInside(item).X != 0) item.BeginFall();
        else item.ComeForward();
    }

    private static void FallAnew(Draggable item, Rigidbody2D body, Vector3 start)
    {
        item.Transform.Position = start;
        body.Velocity = Vector2.Zero;
        item.EndFall();
        item.BeginFall();
    }

    /// <summary>Measures, along one axis, how far a thing has to move until enough of it for a finger is in the room.</summary>
    /// <param name="atMost">What is further outside stays there.</param>
    private static float WayBetween(float roomStart, float roomEnd, float thingStart, float thingEnd, float atMost)
    {
        float forwards = roomStart + ColliderFitting.SMALLEST_SIZE - thingEnd;
        if (forwards > 0 && forwards < atMost) return forwards;
        float backwards = thingStart - (roomEnd - ColliderFitting.SMALLEST_SIZE);
        return backwards > 0 && backwards < atMost ? -backwards : 0;
    }

    /// <summary>Whether an x may be in a part of the room that only the other game shows. What falls there has no walls here.</summary>
    private static bool IsFarOutside(Room room, float x) => x < room.LeftLimit - JUST_OUTSIDE || x > room.RightLimit + JUST_OUTSIDE;

    /// <summary>Turns a thing round before the next frame would carry it past an end of the room.</summary>
    private static void BounceOffEnds(Rigidbody2D body, (float Left, float Right) room)
    {
        float speed = body.Velocity.X;
        float next = body.Transform.X + speed * Time.Delta;
        if ((speed < 0 && next < room.Left + MARGIN) || (speed > 0 && next > room.Right - MARGIN))
            body.Velocity = body.Velocity with { X = -speed * REBOUND };
    }
}
