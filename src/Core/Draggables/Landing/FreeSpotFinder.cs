using Framework.Extensions;

namespace Framework.Core;

/// <summary>Finds a spot on a surface where a thing can land without hiding another one of its kind, or somebody's face.</summary>
internal static class FreeSpotFinder
{
    private const float SAME_GROUND = 0.2f; // units: things whose feet differ less in height stand on the same ground

    /// <summary>Moves a thing aside if it would hide something where it lands. Where there is no free spot, it stays.</summary>
    /// <returns>Whether the thing has moved.</returns>
    public static bool StepToFreeSpot(this Draggable thing, PlacementCollider surface)
    {
        float start = thing.Transform.X;
        if (thing.HidesNothingOn(surface, start)) return false;

        float x = BesideOthers.FindSpot(start, x => thing.FindFreeSurfaceAt(x) == surface);
        bool isSurfaceFull = x == start;
        if (isSurfaceFull) x = BesideOthers.FindSpot(start, x => thing.FindFreeSurfaceAt(x) is not null);
        thing.Transform.X = x;
        return x != start;
    }

    private static PlacementCollider? FindFreeSurfaceAt(this Draggable thing, float x) =>
        thing.FindSurfaceAt(x) is { } surface && thing.HidesNothingOn(surface, x) ? surface : null;

    private static bool HidesNothingOn(this Draggable thing, PlacementCollider surface, float x) =>
        !thing.HidesFallingThing(surface, x) && !thing.HidesFace(surface, x) && !thing.HidesLyingThing(new Vector2(x, surface.Top));

    /// <summary>Whether another thing is falling to the same spot, as when a child presses a machine's button in a hurry.</summary>
    private static bool HidesFallingThing(this Draggable thing, PlacementCollider surface, float x)
    {
        foreach (Transform child in surface.Transform.Children)
        {
            if (child.GetComponent<Draggable>() is { IsFalling: true } other && other != thing && BesideOthers.Coincide(child.X, x))
                return true;
        }
        return false;
    }

    /// <summary>
    /// Whether a thing would hide the face of somebody who lies in the same furniture, or the eyes of somebody who sits there. A bottle would
    /// stay on the face that has just drunk from it, and a dress before somebody who hides in a wardrobe. But food on the tray of a high chair
    /// may reach up to a baby's mouth.
    /// </summary>
    private static bool HidesFace(this Draggable thing, PlacementCollider surface, float x)
    {
        Bounds box = thing.draggableCollider.Bounds;
        box.Center += new Vector3(x - thing.Transform.X, surface.Top - thing.GetLowestPoint, 0);
        foreach (CharacterController person in CharacterController.Present)
        {
            if (!person.IsInSocket || WholeFurniture.Of(person) != WholeFurniture.Of(surface)) continue;
            bool isSurfaceBefore =
                IBlockerExtensions.ComesBefore(surface.GetComponent<SortingGroup>(), person.GetComponent<SortingGroup>());
            Bounds? seen = person.state.IsLying() ? person.Face : person.Eyes?.Bounds;
            if (isSurfaceBefore && seen?.Overlaps(box) == true) return true;
        }
        return false;
    }

    /// <summary>
    /// Whether another thing lies exactly at a spot already. It may lie on another surface, such as the end of the shelf beside.
    /// </summary>
    private static bool HidesLyingThing(this Draggable thing, Vector2 spot)
    {
        using var hits = new PooledList<Hit2D>();
        Physics2D.OverlapPoint(spot with { Y = spot.Y + SAME_GROUND }, hits.List, LayerMask.Of(thing.GameObject.Layer));
        return hits.List.Exists(hit => hit.Collider.GetComponent<Draggable>() is { } other && !other.IsChildOf(thing) &&
            BesideOthers.Coincide(other.Transform.X, spot.X) && MathF.Abs(other.GetLowestPoint - spot.Y) < SAME_GROUND);
    }
}
