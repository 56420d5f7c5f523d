using Framework.Custom;
using Framework.Extensions;

namespace Framework.Core;

/// <summary>
/// Moves people and toys aside before they come down, so that they hide nobody else and no door's arrow, and so that no scenery hides their
/// face. They step aside by the width of a head, or of two heads if a face would be hidden otherwise, and stay on the same ground within
/// the view. Where there is no such spot, they come down where they are.
/// </summary>
internal static class ComingDown
{
    /// <summary>Lets somebody or something that has just arrived step aside and fall to the ground.</summary>
    public static void ComeDown(this Draggable thing)
    {
        thing.StepAside();
        thing.BeginFall();
    }

    /// <summary>Moves a newcomer who is still in the air to where they will hide nobody, if there is such a spot beside them.</summary>
    /// <param name="taken">
    /// The full socket, such as a seat, to which a finger has brought them. The newcomer must not hide the one in it either, even a doll.
    /// </param>
    public static void StepAside(this Draggable thing, Socket? taken = null)
    {
        PlacementCollider? floor = thing.FindSurfaceAt(thing.Transform.X);
        floor ??= thing.Falling.MoveToLowestSurface(); // the newcomer is below all surfaces, or would be hidden on all that are below
        if (floor is null) return;
        bool fallsIntoWater = floor.IsWater || taken?.GetComponentAbove<PoolManager>() is not null;
        if (fallsIntoWater) return; // people swim where they fall in

        bool isPerson = thing.GetComponent<CharacterController>() is not null;
        float height = thing.draggableCollider.Bounds.Max.Y - thing.FootY;
        float headY = floor.Top + height;
        var foreground = new Foreground(thing);

        // People must hide no other people, and toys no other toys on the floor.
        List<Component> others = isPerson ? [.. CharacterController.Present] : [.. FindToysOn(floor)];
        others.AddRange(taken.OrNone()?.Elements ?? []);
        thing.Transform.X = SideBySide.FindSpotAmong(
            thing.Transform.X,
            others: [.. FindMiddles(others, headY, thing), .. FindArrows(floor.Top, headY)],
            suits: IsOnSameFloor,
            suitsFurtherAway: isPerson ? IsOnFloorForPeople : null);

        bool IsOnSameFloor(float x) => FindFloorAt(x) == floor;

        bool IsOnFloorForPeople(float x) => FindFloorAt(x) is { } other && MayStepTo(other, floor, height);

        // Returns null also where the newcomer would be partly out of view, or behind scenery.
        PlacementCollider? FindFloorAt(float x) =>
            thing.FindSurfaceInView(x, floor.Top) is { } found && !foreground.HidesFace(x, found) ? found : null;
    }

    /// <summary>
    /// Whether people may step from one floor to another: to a part of the same ground, or from something low to the floor beside it, where
    /// their head is still above it. They don't step off a deck into the sea.
    /// </summary>
    /// <param name="height">How tall they are, in units.</param>
    private static bool MayStepTo(PlacementCollider other, PlacementCollider floor, float height)
    {
        bool isSameGround = other.Transform.Parent == floor.Transform.Parent; // the parent of several strips, one behind the other
        if (isSameGround) return true;
        bool stepsDownFromBoard = floor.IsBoard && !other.IsBoard && !other.IsWater;
        return stepsDownFromBoard && floor.Top < other.Top + height;
    }

    /// <summary>Finds the toys on all strips of the ground to which a floor belongs.</summary>
    private static IEnumerable<Component> FindToysOn(PlacementCollider floor) => (floor.Transform.Parent ?? floor.Transform)
        .GetComponentsBelow<PlacementCollider>().SelectMany(strip => strip.GetChildDraggables());

    /// <summary>Finds the x of all whom a newcomer could hide: whose feet are lower than the newcomer's head.</summary>
    private static IEnumerable<float> FindMiddles(IEnumerable<Component> others, float headY, Draggable newcomer)
    {
        foreach (Component component in others)
        {
            if (component.OrNone()?.GetComponent<Draggable>() is not { } other || other.IsChildOf(newcomer)) continue;
            bool fallsBeside = other.IsFalling; // several may arrive together; wherever they are now, they will stand side by side
            if (fallsBeside || other.FootY < headY) yield return HiddenThings.PartToShow(other).Center.X;
        }
    }

    /// <summary>Finds the x of all doors' arrows between the ground and a newcomer's head.</summary>
    private static IEnumerable<float> FindArrows(float groundY, float headY) => Scenes.FindComponents<RoomNavigator>()
        .Select(door => door.ArrowPosition).Where(arrow => arrow.Y > groundY && arrow.Y < headY).Select(arrow => arrow.X);
}
