using Framework.Custom;
using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Moves people and toys aside before they come down, so that they hide nobody else and no door's arrow, and so that no scenery hides their
/// face. They step aside by the width of a head, or of two heads if a face would be hidden otherwise, and stay on the same ground within
/// the view. Where there is no such place, they come down where they are.
/// </summary>
internal static class ComingDown
{
    private const float HALF_ARROW = 0.35f; // units

    /// <summary>Lets somebody or something that has just arrived step aside and fall to the ground.</summary>
    public static void ComeDown(this Draggable thing)
    {
        thing.StepAside();
        thing.BeginFall();
    }

    /// <summary>Moves somebody aside if a door's arrow would be before their eyes where they are about to stand.</summary>
    /// <param name="ground">The height of the ground there.</param>
    /// <returns>Whether they have moved.</returns>
    public static bool ShowEyes(this Draggable body, float ground)
    {
        if (body.GetComponent<CharacterController>()?.Eyes is not { Bounds: var eyes }) return false;
        Vector2[] arrows = [.. Scenes.FindComponents<RoomNavigatorWithPosition>().Select(door => door.ArrowPosition)];
        return body.StepToWhere(ground, suits: way => !Array.Exists(arrows, arrow => IsBeforeEyes(arrow, way)));

        bool IsBeforeEyes(Vector2 arrow, Vector2 way) =>
            MathF.Abs(arrow.X - eyes.Center.X - way.X) < eyes.Extents.X + HALF_ARROW &&
            MathF.Abs(arrow.Y - eyes.Center.Y - way.Y) < eyes.Extents.Y + HALF_ARROW;
    }

    /// <summary>Moves somebody who is let go before or behind others aside, if one of them would hide another's whole face.</summary>
    public static void StepBesidePeople(this Draggable body)
    {
        if (body.FindSurfaceAt(body.Transform.X) is not { IsWater: false, Top: var ground }) return;
        List<Draggable> standing = FindOthersStanding(body);
        var wayDown = new Vector2(0, ground - body.GetLowestPoint);
        if (standing.Exists(other => CountHiddenCheeks(body, other, ground, wayDown) == 2))
            body.StepToWhere(ground, suits: way => !standing.Exists(other => CountHiddenCheeks(body, other, ground, way) > 0));
    }

    /// <summary>
    /// Makes somebody step back from the place of something large, such as a bus, up to the ground behind it. Whoever would be hidden there
    /// comes out at its nearer end that is in view.
    /// </summary>
    /// <param name="height">The height to which their feet are lifted. They fall from there.</param>
    /// <param name="obstacle">The left and the right end of what they step back from.</param>
    public static void StepBack(this Draggable body, float height, (float Left, float Right) obstacle)
    {
        if (body.GetCurrentRoom is not { } room) return;
        body.Transform.Y += height - body.GetLowestPoint;
        float x = body.Transform.X;
        float halfWidth = body.draggableCollider.Bounds.Extents.X;
        float left = obstacle.Left - halfWidth;
        float right = obstacle.Right + halfWidth;
        if (x > left && x < right)
        {
            IEnumerable<float> endsInView = new[] { left, right }.Where(end => room.Shows(new Vector2(end, height)));
            float beside = endsInView.OrderBy(end => MathF.Abs(end - x)).FirstOrDefault(x);

            // The search passes floors on which somebody would be hidden. So if it ends on another floor here, the obstacle hides them.
            if (body.FindSurfaceAt(x) != body.FindSurfaceAt(beside)) body.Transform.X = beside;
        }
        body.ComeDown();
    }

    /// <summary>Moves a newcomer who is still in the air to where they will hide nobody, if there is such a place beside them.</summary>
    /// <param name="taken">
    /// The full seat or place that a finger has brought them to. Whoever is in it must not be hidden either, even if that is a doll.
    /// </param>
    public static void StepAside(this Draggable thing, Socket? taken = null)
    {
        PlacementCollider? floor = thing.FindSurfaceAt(thing.Transform.X) ?? thing.MoveToLowestSurface();
        bool fallsIntoWater = floor is { IsWater: true } || taken?.GetComponentAbove<PoolManager>() is not null;
        if (floor is null || fallsIntoWater) return; // people swim where they fall in

        bool isPerson = thing.GetComponent<CharacterController>() is not null;
        float ground = floor.Top;
        float height = thing.draggableCollider.Bounds.Max.Y - thing.GetLowestPoint;
        float head = ground + height;
        var foreground = new Foreground(thing);
        List<Component> others = isPerson ? [.. CharacterController.Present] : [.. ToysOn(floor)];
        others.AddRange(taken.OrNone()?.Elements ?? []);
        thing.Transform.X = BesideOthers.FindPlaceAmong(
            thing.Transform.X,
            others: [.. FindMiddles(others, head, thing), .. FindArrows(ground, head)],
            suits: x => FindFloor(x) == floor,
            suitsFurtherAway: isPerson ? x => FindFloor(x) is { } other && IsAsGood(other, floor, height) : null);

        PlacementCollider? FindFloor(float x) =>
            FindFloorInView(thing, x, ground) is { } found && !foreground.HidesFace(x, found) ? found : null;
    }

    /// <summary>Moves somebody to the nearest place on the same ground that suits.</summary>
    /// <param name="ground">The height at which they will stand.</param>
    /// <param name="suits">Asked with the way from where they are now to where they would stand.</param>
    /// <returns>Whether they have moved. They don't if they can come down where they are, or if no place suits.</returns>
    private static bool StepToWhere(this Draggable body, float ground, Predicate<Vector2> suits)
    {
        float start = body.Transform.X;
        float rise = ground - body.GetLowestPoint;
        if (suits(new Vector2(0, rise)) || body.FindSurfaceAt(start) is not { } floor) return false;
        body.Transform.X = BesideOthers.FindPlace(start, x => suits(new Vector2(x - start, rise)) &&
            FindFloorInView(body, x, ground)?.Transform.Parent == floor.Transform.Parent);
        return body.Transform.X != start;
    }

    private static List<Draggable> FindOthersStanding(Draggable body)
    {
        List<Draggable> standing = [];
        foreach (CharacterController person in CharacterController.Present)
        {
            if (person.GetComponent<Draggable>() is { } other && other != body && other.Surface is not null) standing.Add(other);
        }
        return standing;
    }

    /// <summary>
    /// Of two people, the one in front may hide the other's face. This counts the cheeks that would be hidden: none, one or both.
    /// </summary>
    /// <param name="ground">The height at which the first of them will stand. Whoever stands lower is in front.</param>
    /// <param name="way">How far the first of them has yet to move until then.</param>
    private static int CountHiddenCheeks(Draggable body, Draggable other, float ground, Vector2 way)
    {
        bool isBehind = other.Ground < ground;
        Draggable front = isBehind ? other : body;
        Draggable back = isBehind ? body : other;
        if (back.GetComponent<CharacterController>()?.Face is not { } face) return 0;

        // If the one in front moves, it is as if the face moved the other way.
        Vector2 middle = face.Center.XY() + (isBehind ? way : -way);
        var toCheek = new Vector2(face.Extents.X, 0);
        int hidden = 0;
        if (front.draggableCollider.Contains(middle - toCheek)) hidden++;
        if (front.draggableCollider.Contains(middle + toCheek)) hidden++;
        return hidden;
    }

    /// <summary>
    /// Whether people may step from one floor to another: to a part of the same ground, or from something low to the floor beside it, where
    /// their head is still above it. They don't step off a deck into the sea.
    /// </summary>
    private static bool IsAsGood(PlacementCollider other, PlacementCollider floor, float height) =>
        other.Transform.Parent == floor.Transform.Parent ||
        (floor.GameObject.Layer == LayerTable.NON_FLOOR && other.GameObject.Layer == LayerTable.FLOOR && !other.IsWater &&
            floor.Top < other.Top + height);

    /// <summary>Finds the toys on a floor, which consists of several strips, one behind the other.</summary>
    private static IEnumerable<Component> ToysOn(PlacementCollider floor) => (floor.Transform.Parent ?? floor.Transform)
        .GetComponentsBelow<PlacementCollider>().SelectMany(strip => strip.GetChildDraggables());

    /// <summary>Finds where those are whom a newcomer could hide: whose feet are lower than the newcomer's head.</summary>
    private static IEnumerable<float> FindMiddles(IEnumerable<Component> others, float head, Draggable newcomer) => others
        .Select(other => other.OrNone()?.GetComponent<Draggable>()).OfType<Draggable>()
        .Where(other => !other.IsChildOf(newcomer))
        .Where(other => other.IsFalling || other.GetLowestPoint < head) // several may arrive together, and fall side by side
        .Select(other => OutOfReach.PartToShow(other).Center.X);

    private static IEnumerable<float> FindArrows(float ground, float head) => Scenes.FindComponents<RoomNavigator>()
        .Select(door => door.ArrowPosition).Where(arrow => arrow.Y > ground && arrow.Y < head).Select(arrow => arrow.X);

    /// <summary>
    /// Finds the floor on which a thing would land at <paramref name="x"/>, or none if it would be partly out of view there.
    /// </summary>
    private static PlacementCollider? FindFloorInView(Draggable thing, float x, float ground)
    {
        float halfWidth = OutOfReach.PartToShow(thing).Extents.X;
        bool isInView = thing.GetCurrentRoom is { } room &&
            room.Shows(new Vector2(x - halfWidth, ground)) && room.Shows(new Vector2(x + halfWidth, ground));
        return isInView ? thing.FindSurfaceAt(x) : null;
    }
}
