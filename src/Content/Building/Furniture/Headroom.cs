namespace Content;

/// <summary>
/// Lets people fall past a shelf that has no room for them, so that they land in front of the furniture. On the shelf, a board would cross
/// their face, or their head would be outside the view.
/// </summary>
internal static class Headroom
{
    private const float HIDDEN_PART_OF_HEAD = 30; // pixels of a head that may be above the view

    /// <summary>
    /// Makes all shelves of a room refuse people for whom there is no room. This is not saved, so it is called at every visit.
    /// </summary>
    public static void MindHeadroom(this Fittings props) => props.ForEach<PlacementCollider>(surface =>
    {
        if (IsShelf(surface)) surface.canHoldCollider += foot => HasRoomFor(surface, foot);
    });

    private static bool IsShelf(PlacementCollider surface) => surface.GameObject.Layer == LayerTable.NON_FLOOR;

    private static bool HasRoomFor(PlacementCollider shelf, Collider2D foot)
    {
        if (foot.GameObject.Layer != LayerTable.CHARACTER_INTERACTIVE) return true;

        Draggable person = foot.GetRequiredComponent<Draggable>();
        Bounds body = person.draggableCollider.Bounds;
        float level = shelf.Transform.Y;
        float topOfHead = level + body.Size.Y;
        if (person.GetCurrentRoom?.FindView(shelf.Transform.PositionXY) is not { } view) return false;
        if (topOfHead >= view.Max.Y + Board.Units(HIDDEN_PART_OF_HEAD)) return false;
        return !FurnitureOf(shelf.Transform).GetComponentsBelow<PlacementCollider>().Any(CrossesBody);

        bool CrossesBody(PlacementCollider other)
        {
            if (!IsShelf(other) || other.EventCollider is not { } board) return false;
            bool isAtBodysHeight = other.Transform.Y > level && other.Transform.Y < topOfHead;
            bool isAbovePersonsFeet = board.Bounds.Min.X < body.Center.X && body.Center.X < board.Bounds.Max.X;
            return isAtBodysHeight && isAbovePersonsFeet;
        }
    }

    /// <summary>Finds the whole piece of furniture that a part belongs to: the one just below the room.</summary>
    private static Transform FurnitureOf(Transform part) => part.Parent is { Parent: not null } above ? FurnitureOf(above) : part;
}
