using Framework.Extensions;

namespace Framework.Core;

/// <summary>Finds a spot on a surface where a thing can land without hiding another one of its kind, or somebody's face.</summary>
internal static class FreeSpotFinder
{
    private const float SAME_GROUND = 0.2f; // units: things whose feet differ less in height stand on the same ground
    private const float ABOVE_FOOT = 0.2f; // units: at this height above its foot, every thing has its touch area

    /// <summary>
    /// Moves a thing aside if it would hide something where it lands: to a free spot on the same surface, or else on the surfaces beside.
    /// Where there is none, it stays.
    /// </summary>
    /// <returns>Whether the thing has moved.</returns>
    public static bool StepToFreeSpot(this Draggable thing, PlacementCollider surface)
    {
        float start = thing.Transform.X;
        if (thing.HidesNothingOn(surface, start)) return false;

        float? free = SideBySide.FindNearestSpot(start, x => thing.FindFreeSurfaceAt(x) == surface)
            ?? SideBySide.FindNearestSpot(start, x => thing.FindFreeSurfaceAt(x) is not null);
        if (free is null) return false;
        thing.Transform.X = free.Value;
        return true;
    }

    /// <summary>Finds the surface on which a thing would land at <paramref name="x"/>, if it would hide nothing there.</summary>
    private static PlacementCollider? FindFreeSurfaceAt(this Draggable thing, float x) =>
        thing.FindSurfaceAt(x) is { } surface && thing.HidesNothingOn(surface, x) ? surface : null;

    /// <summary>Whether a thing would hide nothing that falls to or lies at the spot where it lands, and nobody's face.</summary>
    private static bool HidesNothingOn(this Draggable thing, PlacementCollider surface, float x) =>
        !thing.HidesFallingThing(surface, x) && !thing.HidesFace(surface, x) && !thing.HidesLyingThing(new Vector2(x, surface.Top));

    /// <summary>Whether another thing is falling to the same spot, as when a child presses a machine's button in a hurry.</summary>
    private static bool HidesFallingThing(this Draggable thing, PlacementCollider surface, float x)
    {
        foreach (Transform child in surface.Transform.Children)
        {
            if (child.GetComponent<Draggable>() is { IsFalling: true } other && other != thing && SideBySide.Coincide(child.X, x))
                return true;
        }
        return false;
    }

    /// <summary>
    /// Whether a thing would hide the face of somebody who lies in the same furniture, or the eyes of somebody who sits there. This keeps a
    /// bottle off the face that has just drunk from it. Of those who sit, only the eyes count, because food on the tray of a high chair may
    /// reach up to a baby's mouth.
    /// </summary>
    private static bool HidesFace(this Draggable thing, PlacementCollider surface, float x)
    {
        Bounds box = thing.draggableCollider.Bounds;
        box.Center += new Vector3(x - thing.Transform.X, surface.Top - thing.FootY, 0);
        foreach (CharacterController person in CharacterController.Present)
        {
            if (!person.IsInSocket || WholeFurniture.Of(person) != WholeFurniture.Of(surface)) continue;
            bool isSurfaceInFront =
                IBlockerExtensions.ComesBefore(surface.GetComponent<SortingGroup>(), person.GetComponent<SortingGroup>());
            Bounds? toShow = person.state.IsLying() ? person.Face : person.Eyes?.Bounds;
            if (isSurfaceInFront && toShow?.Overlaps(box) == true) return true;
        }
        return false;
    }

    /// <summary>
    /// Whether another thing lies exactly at a spot already. It may lie on another surface, such as the end of the shelf beside.
    /// </summary>
    private static bool HidesLyingThing(this Draggable thing, Vector2 spot)
    {
        using var hits = new PooledList<Hit2D>();
        Physics2D.OverlapPoint(spot with { Y = spot.Y + ABOVE_FOOT }, hits.List, LayerMask.Of(thing.GameObject.Layer));
        foreach (Hit2D hit in hits.List)
        {
            if (hit.Collider.GetComponent<Draggable>() is not { } other || other.IsChildOf(thing)) continue;
            bool isOnSameGround = MathF.Abs(other.FootY - spot.Y) < SAME_GROUND;
            if (isOnSameGround && SideBySide.Coincide(other.Transform.X, spot.X)) return true;
        }
        return false;
    }
}
