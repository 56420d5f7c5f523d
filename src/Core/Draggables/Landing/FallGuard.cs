namespace Framework.Core;

/// <summary>
/// Nothing is thrown out of the world: the room's ends are walls, and what misses every surface falls anew. Nor does anything stay where
/// no finger gets it.
/// </summary>
internal static class FallGuard
{
    private const float REBOUND = 0.3f; // of its speed
    private const float MARGIN = 0.1f; // units
    private const float ABYSS = 3; // units
    private const float JUST_OUTSIDE = 3; // units
    private const float FAR_OUTSIDE = 50; // units; people are photographed much farther out, and take along what they drop there

    /// <summary>
    /// Makes all that lies lost in a room fall to where it can be taken. Whoever was left there with a door's arrow before their eyes steps
    /// aside.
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
    /// How far something has to move before a finger can take it, if it is wholly beyond an edge of the room: dropped by somebody
    /// there, or let go by a finger at the window's edge.
    /// </summary>
    /// <param name="fromAfar">Also if it is so far out that it may lie in a part of the room that this app doesn't show.</param>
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

    public static IEnumerator IE_KeepInRoom(Draggable item, Rigidbody2D body)
    {
        Vector3 start = item.Transform.Position;
        while (true)
        {
            yield return Wait.NextFrame;
            if (body.OrNone() is not { BodyType: BodyType2D.Dynamic, IsSimulated: true, IsAsleep: false })
            {
                item.OrNone()?.RestoreCollisions();

                // It was thrown, or has rolled, to where nobody had looked.
                if (item == null || MathF.Abs(item.Transform.X - start.X) <= MARGIN) yield break;
                if (WayInside(item).X != 0) item.BeginFall();
                else item.ComeForward();
                yield break;
            }
            if (item.GetCurrentRoom is not { } room) yield break;

            if (!IsFarOutside(room, start.X)) BounceOffEnds(body, room.EndsAround(start.X));
            if (item.Transform.Y < MathF.Min(room.LowerLimit, 0) - ABYSS && !room.Shows(item.Transform.PositionXY)) break;
        }
        item.Transform.Position = start;
        body.Velocity = Vector2.Zero;
        item.EndFall();
        item.BeginFall();
    }

    private static float WayBetween(float start, float end, float from, float to, float atMost)
    {
        float before = start + ColliderFitting.SMALLEST - to;
        float beyond = from - (end - ColliderFitting.SMALLEST);
        return before > 0 && before < atMost ? before : beyond > 0 && beyond < atMost ? -beyond : 0;
    }

    // What lies out there may be in a part of the room that only the other app shows, and is left alone.
    private static bool IsFarOutside(Room room, float x) => x < room.LeftLimit - JUST_OUTSIDE || x > room.RightLimit + JUST_OUTSIDE;

    // It turns before the next frame would carry it past the end of the floor.
    private static void BounceOffEnds(Rigidbody2D body, (float Left, float Right) room)
    {
        float speed = body.Velocity.X;
        float next = body.Transform.X + speed * Time.Delta;
        if ((speed < 0 && next < room.Left + MARGIN) || (speed > 0 && next > room.Right - MARGIN))
            body.Velocity = body.Velocity with { X = -speed * REBOUND };
    }
}
