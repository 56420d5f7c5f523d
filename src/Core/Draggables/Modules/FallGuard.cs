namespace Framework.Core;

/// <summary>Nothing is thrown out of the world: the room's ends are walls, and what misses every surface falls anew.</summary>
internal static class FallGuard
{
    private const float REBOUND = 0.3f; // of its speed
    private const float MARGIN = 0.1f, ABYSS = 3; // units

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
                if (item != null && MathF.Abs(item.Transform.X - start.X) > MARGIN
                    && (ReachGuard.WayInside(item).X != 0 || ReachGuard.IsLost(item))) item.BeginFall();
                yield break;
            }
            if (item.GetCurrentRoom is not { } room) yield break;

            if (!ReachGuard.IsFarOutside(room, start.X)) BounceOffEnds(body, room.EndsAround(start.X));
            if (item.Transform.Y < MathF.Min(room.LowerLimit, 0) - ABYSS && !room.Shows(item.Transform.PositionXY)) break;
        }
        (item.Transform.Position, body.Velocity) = (start, Vector2.Zero);
        item.EndFall();
        item.BeginFall();
    }

    // It turns before the next frame would carry it past the end of the floor.
    private static void BounceOffEnds(Rigidbody2D body, (float Left, float Right) room)
    {
        float speed = body.Velocity.X, next = body.Transform.X + speed * Time.Delta;
        if ((speed < 0 && next < room.Left + MARGIN) || (speed > 0 && next > room.Right - MARGIN))
            body.Velocity = body.Velocity with { X = -speed * REBOUND };
    }
}
