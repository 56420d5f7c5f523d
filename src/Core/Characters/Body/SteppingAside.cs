using Framework.Custom;

namespace Framework.Extensions;

/// <summary>
/// Nobody is put where they would hide somebody else or the arrow of a way on, nor does a toy arrive where it would hide another,
/// unless by a finger. They step aside: a head wide on the same floor, or two on the same ground, within what the room shows. Where
/// there is no such place, they stay.
/// </summary>
internal static class SteppingAside
{
    /// <summary>Out of the way of something large, with a hop to the floor that is just below that height.</summary>
    /// <param name="from">Where that will stand. Whom it would hide there goes to its nearer end, unless that is out of sight.</param>
    public static void StepBack(this CharacterController person, float y, (float Left, float Right) from)
    {
        if (person.GetComponent<Draggable>() is not { GetCurrentRoom: { } room } body) return;
        body.Transform.Y += y - body.GetLowestPoint;
        float x = body.Transform.X, half = body.draggableCollider.Bounds.Extents.X;
        (float left, float right) = (from.Left - half, from.Right + half);
        if (x > left && x < right)
        {
            float beside = new[] { left, right }.Where(end => room.Shows(new Vector2(end, y))).OrderBy(end => MathF.Abs(end - x))
                .FirstOrDefault(x);
            if (body.FindSurfaceAt(x) != body.FindSurfaceAt(beside)) body.Transform.X = beside; // a floor where it would hide them is passed
        }
        body.StepAside();
        body.BeginFall();
    }

    /// <param name="taken">Whose place it is, be it a doll's.</param>
    public static void StepAside(this Draggable body, Socket? taken = null)
    {
        if (body.GetCurrentRoom is not { } room || body.FindSurfaceAt(body.Transform.X) is not { } floor) return;
        if (floor.GetComponent<Talloway15ObjectFloatingOnCollider>() is not null) return; // one swims where one fell

        bool isPerson = body.GetComponent<CharacterController>() is not null;
        float ground = floor.EventCollider!.Bounds.Max.Y, half = ReachGuard.WhatMatters(body).Extents.X;
        float head = ground + body.draggableCollider.Bounds.Max.Y - body.GetLowestPoint;
        IEnumerable<float> others = (isPerson ? [.. CharacterController.Present] : ToysOn(floor)).Concat(taken.OrNone()?.Elements ?? [])
            .Select(other => other.OrNone()?.GetComponent<Draggable>()).OfType<Draggable>()
            .Where(other => !other.IsChildOf(body) && (other.IsFalling || other.GetLowestPoint < head)) // or has come with them
            .Select(other => other.Transform.X);
        IEnumerable<float> arrows = Scenes.FindComponents<RoomNavigator>().Select(way => way.ArrowAt)
            .Where(arrow => arrow.Y > ground && arrow.Y < head).Select(arrow => arrow.X);
        body.Transform.X = SideBySide.PlaceAmong(body.Transform.X, others.Concat(arrows),
            near: x => FloorAt(x) == floor, far: isPerson ? x => FloorAt(x)?.Transform.Parent == floor.Transform.Parent : null);

        PlacementCollider? FloorAt(float x) => Shows(x - half) && Shows(x + half) ? body.FindSurfaceAt(x) : null;

        bool Shows(float x) => room.Shows(new Vector2(x, ground));
    }

    // And on all strips of the same ground.
    private static Component[] ToysOn(PlacementCollider floor) =>
        [.. (floor.Transform.Parent ?? floor.Transform).GetComponentsBelow<PlacementCollider>().SelectMany(strip => strip.GetChildDraggables())];
}
