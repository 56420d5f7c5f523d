namespace Framework.Core;

/// <summary>Finds the whole piece of furniture to which a part belongs, such as the cupboard of a door, a shelf or a socket.</summary>
internal static class WholeFurniture
{
    /// <summary>
    /// Finds the furniture of a part, or of a thing or person in it. Each piece of furniture is drawn as one group, which is the outermost
    /// one around the part. A floor consists of several groups, its strips, of which this finds only one.
    /// </summary>
    public static SortingGroup? Of(Component part)
    {
        using var groups = new PooledList<SortingGroup>();
        return part.GetComponentsAbove(groups.List).LastOrDefault();
    }

    /// <summary>Finds the thing to which a part belongs, such as a bag, or else the furniture.</summary>
    public static Component? ThingOrFurnitureOf(Component part) => (Component?)part.GetComponentAbove<Draggable>() ?? Of(part);

    /// <summary>
    /// Finds the opaque pictures of the furniture at a point, without those of what lies or stands on it. If the part belongs to a toy on
    /// the furniture, finds only the toy's pictures.
    /// </summary>
    /// <param name="part">Any part of the furniture.</param>
    public static IEnumerable<SpriteRenderer> FindPicturesAt(Vector2 point, Component part)
    {
        Draggable? toy = part.GetComponentAbove<Draggable>();
        List<SpriteRenderer> pictures = Of(part)?.GetComponentsBelow<SpriteRenderer>() ?? [];
        return pictures.Where(picture => picture.IsOpaqueAt(point) && picture.GetComponentAbove<Draggable>() == toy);
    }

    /// <summary>Finds the parts of one kind that a toy or a piece of furniture has, without those of the toys that it carries.</summary>
    /// <param name="whole">The toy or the furniture, or any part of them that is around all parts to be found.</param>
    /// <param name="includeInactive">Whether parts that are switched off count too, such as those behind a shut door.</param>
    public static IEnumerable<T> FindPartsOf<T>(Component whole, bool includeInactive = false) where T : Component
    {
        Draggable? toy = whole.GetComponentAbove<Draggable>(includeInactive); // null for furniture
        return whole.GetComponentsBelow<T>(includeInactive: includeInactive)
            .Where(part => part.GetComponentAbove<Draggable>(includeInactive) == toy);
    }
}
