namespace Framework.Core;

/// <summary>
/// Keeps things where a finger can get them: what falls or rolls rebounds from the ends of the room, and falls anew if it misses every
/// surface. Things that were left hidden in a room are brought out when the room opens.
/// </summary>
internal static class FallGuard
{
    private const float REBOUND = 0.3f; // the share of its speed that a thing keeps when it hits a wall
    private const float WALL_DISTANCE = 0.1f; // units: how close things come to a wall
    private const float SETTLED_DISTANCE = 0.1f; // units: a thing that moves less in its fall lies on the surface that was chosen for it
    private const float ABYSS_DEPTH = 3; // units below the room: what is lower has missed every surface

    // How far outside the room a thing is brought back from, in units.
    private const float NEAR_REACH = 3; // what is farther out may be in a part of the room that only the family's other game shows
    private const float FAR_REACH = 50; // for a thing that has no surface below it, and so isn't in such a part either

    /// <summary>
    /// Makes all things fall that lie hidden in a room, so that they land where a finger gets them. People whose eyes are hidden by a
    /// door's arrow step aside.
    /// </summary>
    public static void BringBackLost(Room room)
    {
        foreach (Draggable thing in room.SaveScene.GetComponents<Draggable>())
        {
            if (thing.IsLost()) thing.BeginFall();
            else if (thing.Surface is not null) thing.StepAsideFromArrow(thing.GroundY);
        }
    }

    /// <summary>
    /// Measures how far a thing has to move until a finger can take it, if it is wholly beyond an edge of the room. Things get there when
    /// somebody drops them, or when a finger lets them go at the window's edge.
    /// </summary>
    /// <param name="fromAfar">
    /// Whether the thing is brought back even from where the room's other part may be, which only the other game shows. Where people pose
    /// for photographs is still farther out. Nothing is brought back from there, because they take along what they drop.
    /// </param>
    /// <returns>The offset to a spot inside the room, or zero if the thing can stay.</returns>
    public static Vector2 OffsetIntoRoom(Draggable thing, bool fromAfar = false)
    {
        if (thing.draggableCollider == null || thing.GetCurrentRoom is not { } room || room.Shows(thing.Transform.PositionXY))
            return Vector2.Zero;

        Bounds box = thing.draggableCollider.Bounds;
        float reach = fromAfar ? FAR_REACH : NEAR_REACH;
        return new Vector2(
            OffsetBetween(room.LeftLimit, room.RightLimit, box.Min.X, box.Max.X, reach),
            OffsetBetween(room.LowerLimit, room.UpperLimit, box.Min.Y, box.Max.Y, reach));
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

            if (!MayBeInOtherGamesPart(room, start.X)) BounceOffEnds(body, room.FindEndsAround(start.X));
            float abyssY = MathF.Min(room.LowerLimit, 0) - ABYSS_DEPTH;
            bool hasMissedAllSurfaces = item.Transform.Y < abyssY && !room.Shows(item.Transform.PositionXY);
            if (hasMissedAllSurfaces)
            {
                FallAnew(item, body, start);
                yield break;
            }
        }
    }

    /// <summary>Ends the fall of a thing that lies still, or lets it fall once more if it has come to lie out of reach.</summary>
    private static void ComeToRest(Draggable item, float startX)
    {
        if (item == null) return;
        item.RestoreCollisions();
        if (MathF.Abs(item.Transform.X - startX) <= SETTLED_DISTANCE) return;

        // The surface was chosen for where the fall began. The thing has flown or rolled on, and may be hidden where it is now.
        if (OffsetIntoRoom(item).X != 0) item.BeginFall();
        else item.ComeForward();
    }

    /// <summary>
    /// Lets a thing fall once more from where its fall began. This ends the routine that has watched it, and starts another.
    /// </summary>
    private static void FallAnew(Draggable item, Rigidbody2D body, Vector3 start)
    {
        item.Transform.Position = start;
        body.Velocity = Vector2.Zero;
        item.EndFall();
        item.BeginFall();
    }

    /// <summary>Measures, along one axis, how far a thing has to move until enough of it for a finger is in the room.</summary>
    /// <param name="reach">What is further outside stays there.</param>
    private static float OffsetBetween(float roomStart, float roomEnd, float thingStart, float thingEnd, float reach)
    {
        float forwards = roomStart + ColliderFitting.SMALLEST_SIZE - thingEnd;
        if (forwards > 0 && forwards < reach) return forwards;
        float backwards = thingStart - (roomEnd - ColliderFitting.SMALLEST_SIZE);
        return backwards > 0 && backwards < reach ? -backwards : 0;
    }

    /// <summary>
    /// Whether an x may be in a part of the room that only the other game shows. Things that fall there bounce off no wall.
    /// </summary>
    private static bool MayBeInOtherGamesPart(Room room, float x) => x < room.LeftLimit - NEAR_REACH || x > room.RightLimit + NEAR_REACH;

    /// <summary>Turns a thing round before the next frame would carry it past an end of the room.</summary>
    private static void BounceOffEnds(Rigidbody2D body, (float Left, float Right) ends)
    {
        float speed = body.Velocity.X;
        float nextX = body.Transform.X + speed * Time.Delta;
        bool hitsLeftEnd = speed < 0 && nextX < ends.Left + WALL_DISTANCE;
        bool hitsRightEnd = speed > 0 && nextX > ends.Right - WALL_DISTANCE;
        if (hitsLeftEnd || hitsRightEnd) body.Velocity = body.Velocity with { X = -speed * REBOUND };
    }
}
