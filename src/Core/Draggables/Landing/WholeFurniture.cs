namespace Framework.Core;

/// <summary>Finds the whole piece of furniture to which a part belongs, such as the cupboard of a door, a shelf or a socket.</summary>
internal static class WholeFurniture
{
    /// <summary>
    /// Finds the furniture of a part, or of somebody who sits in it. All of it is drawn in one group. Of a floor, that is a strip.
    /// </summary>
    public static SortingGroup? Of(Component part)
    {
        using var groups = new PooledList<SortingGroup>();
        return part.GetComponentsAbove(groups.List).LastOrDefault();
    }

    /// <summary>Finds the thing to which a part belongs, such as a bag, or else the furniture.</summary>
    public static Component? ThingOrFurnitureOf(Component part) => (Component?)part.GetComponentAbove<Draggable>() ?? Of(part);

    /// <summary>Finds the opaque pictures of the furniture at a point, without those of what lies or stands on it.</summary>
    /// <param name="part">Any part of the furniture.</param>
    public static IEnumerable<SpriteRenderer> FindPicturesAt(Vector2 point, Component part) =>
        (Of(part)?.GetComponentsBelow<SpriteRenderer>() ?? []).Where(picture =>
            picture.IsOpaqueAt(point) && picture.GetComponentAbove<Draggable>() == part.GetComponentAbove<Draggable>());

    /// <summary>Finds the parts of one kind that a toy or a piece of furniture has, without those of the toys that it carries.</summary>
    /// <param name="evenShut">Whether parts that are switched off count too, as those behind a shut door are.</param>
    public static IEnumerable<T> FindPartsOf<T>(Component whole, bool evenShut = false) where T : Component
    {
        Draggable? toy = whole.GetComponentAbove<Draggable>(evenShut);
        return whole.GetComponentsBelow<T>(includeInactive: evenShut).Where(part => part.GetComponentAbove<Draggable>(evenShut) == toy);
    }
}
