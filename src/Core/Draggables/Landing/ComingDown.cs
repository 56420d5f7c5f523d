using Framework.Custom;
using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Whoever has come, be it through a door, off a bus or because they were called, comes down where they hide nobody else and no arrow
/// of a way on, and where nothing painted hides their face; and toys beside other toys. They step aside for it: a head wide on the same
/// floor, or two on the same ground, within what the room shows. Where there is no such place, they stay.
/// </summary>
internal static class ComingDown
{
    private const float ARROW = 0.35f; // units: half of one

    /// <summary>It is where its way ended, and falls from there.</summary>
    public static void ComeDown(this Draggable thing)
    {
        thing.StepAside();
        thing.BeginFall();
    }

    /// <summary>Whoever is about to stand where an arrow would be before their eyes steps aside on that ground.</summary>
    /// <param name="ground">How high it is there.</param>
    /// <returns>Whether they have.</returns>
    public static bool ShowEyes(this Draggable body, float ground)
    {
        if (body.GetComponent<CharacterController>()?.Face is not { Bounds: var eyes }) return false;
        Vector2[] arrows = [.. Scenes.FindComponents<RoomNavigatorWithPosition>().Select(way => way.ArrowAt)];
        return body.StepToWhere(ground, way => !Array.Exists(arrows, arrow =>
            MathF.Abs(arrow.X - eyes.Center.X - way.X) < eyes.Extents.X + ARROW &&
            MathF.Abs(arrow.Y - eyes.Center.Y - way.Y) < eyes.Extents.Y + ARROW));
    }

    /// <summary>
    /// Whoever is let go over somebody who stands there, so that one of the two would hide the other's face, comes down beside them.
    /// </summary>
    public static void StepBesidePeople(this Draggable body)
    {
        if (body.FindSurfaceAt(body.Transform.X) is not { IsWater: false, Top: var ground }) return;
        Draggable[] standing = [.. CharacterController.Present.ToArray().Select(who => who.GetComponent<Draggable>()).OfType<Draggable>()
            .Where(other => other != body && other.Surface is not null)];
        if (HidesFace(new Vector2(0, ground - body.GetLowestPoint), evenHalf: false))
            body.StepToWhere(ground, way => !HidesFace(way, evenHalf: true));

        bool HidesFace(Vector2 way, bool evenHalf) => Array.Exists(standing, other =>
        {
            (Draggable front, Draggable back, Vector2 apart) = other.Ground < ground ? (other, body, way) : (body, other, -way);
            if (back.GetComponent<CharacterController>()?.WholeFace is not { } face) return false;
            Vector2 middle = face.Center.XY() + apart;
            Vector2 side = new Vector2(face.Extents.X, 0);
            bool left = front.draggableCollider.Contains(middle - side);
            bool right = front.draggableCollider.Contains(middle + side);
            return evenHalf ? left || right : left && right;
        });
    }

    /// <returns>Whether it is in another column of that ground now.</returns>
    private static bool StepToWhere(this Draggable body, float ground, Predicate<Vector2> suits)
    {
        float x = body.Transform.X;
        float rise = ground - body.GetLowestPoint;
        if (suits(new Vector2(0, rise)) || body.FindSurfaceAt(x) is not { } floor) return false;
        body.Transform.X = BesideOthers.FindPlace(x, place => suits(new Vector2(place - x, rise)) &&
            FindFloorInView(body, place, ground)?.Transform.Parent == floor.Transform.Parent);
        return body.Transform.X != x;
    }

    /// <summary>Out of the way of something large, with a hop to the floor that is just below that height.</summary>
    /// <param name="from">Where that will stand. Whom it would hide there goes to its nearer end, unless that is out of sight.</param>
    public static void StepBack(this Draggable body, float y, (float Left, float Right) from)
    {
        if (body.GetCurrentRoom is not { } room) return;
        body.Transform.Y += y - body.GetLowestPoint;
        float x = body.Transform.X;
        float half = body.draggableCollider.Bounds.Extents.X;
        float left = from.Left - half;
        float right = from.Right + half;
        if (x > left && x < right)
        {
            float beside = new[] { left, right }.Where(end => room.Shows(new Vector2(end, y))).OrderBy(end => MathF.Abs(end - x))
                .FirstOrDefault(x);
            if (body.FindSurfaceAt(x) != body.FindSurfaceAt(beside))
                body.Transform.X = beside; // a floor where it would hide them is passed
        }
        body.ComeDown();
    }

    /// <summary>Moves it to where it will hide nobody. It doesn't fall yet.</summary>
    /// <param name="taken">The full place that it was brought to: whoever is in it counts too, be it a doll.</param>
    public static void StepAside(this Draggable thing, Socket? taken = null)
    {
        PlacementCollider? floor = thing.FindSurfaceAt(thing.Transform.X) ?? thing.MoveToLowestSurface();
        if (floor is null || floor.IsWater || taken?.GetComponentAbove<PoolManager>() is not null) return; // one swims where one fell

        bool isPerson = thing.GetComponent<CharacterController>() is not null;
        float ground = floor.Top;
        float size = thing.draggableCollider.Bounds.Max.Y - thing.GetLowestPoint;
        float head = ground + size;
        var foreground = new Foreground(thing);
        Component[] others = [.. isPerson ? [.. CharacterController.Present] : ToysOn(floor), .. taken.OrNone()?.Elements ?? []];
        thing.Transform.X = BesideOthers.FindPlaceAmong(thing.Transform.X, [.. Find(others, head, thing), .. FindArrows(ground, head)],
            near: x => FindFloor(x) == floor,
            far: isPerson ? x => FindFloor(x) is { } there && IsAsGood(there, floor, size) : null);

        PlacementCollider? FindFloor(float x) =>
            FindFloorInView(thing, x, ground) is { } there && !foreground.HidesFace(x, there) ? there : null;
    }

    // The same ground, or the floor beside something low, over which they look from there. Beside a deck is the sea.
    private static bool IsAsGood(PlacementCollider other, PlacementCollider floor, float size) =>
        other.Transform.Parent == floor.Transform.Parent ||
        (floor.GameObject.Layer == LayerTable.NON_FLOOR && other.GameObject.Layer == LayerTable.FLOOR && !other.IsWater &&
            floor.Top < other.Top + size);

    // And on all strips of the same ground.
    private static IEnumerable<Component> ToysOn(PlacementCollider floor) => (floor.Transform.Parent ?? floor.Transform)
        .GetComponentsBelow<PlacementCollider>().SelectMany(strip => strip.GetChildDraggables());

    /// <summary>Those whose feet are below its head, on any floor, or who have come with it and still fall.</summary>
    private static IEnumerable<float> Find(IEnumerable<Component> others, float head, Draggable thing) => others
        .Select(other => other.OrNone()?.GetComponent<Draggable>()).OfType<Draggable>()
        .Where(other => !other.IsChildOf(thing) && (other.IsFalling || other.GetLowestPoint < head))
        .Select(other => OutOfReach.WhatMatters(other).Center.X); // a sleeper's is at the pillow

    private static IEnumerable<float> FindArrows(float ground, float head) => Scenes.FindComponents<RoomNavigator>()
        .Select(way => way.ArrowAt).Where(arrow => arrow.Y > ground && arrow.Y < head).Select(arrow => arrow.X);

    /// <summary>Where it would come down in that column, if the room shows all that matters of it there.</summary>
    private static PlacementCollider? FindFloorInView(Draggable thing, float x, float ground)
    {
        float half = OutOfReach.WhatMatters(thing).Extents.X;
        bool isInView = thing.GetCurrentRoom is { } room &&
            room.Shows(new Vector2(x - half, ground)) && room.Shows(new Vector2(x + half, ground));
        return isInView ? thing.FindSurfaceAt(x) : null;
    }
}
