namespace Content;

/// <summary>
/// Lets people fall past a shelf that has no room for them, so that they land in front of the furniture. On the shelf, a board would cross
/// their face, or their head would be outside the view.
/// </summary>
internal static class Headroom
{
    private const float HIDDEN_PART_OF_HEAD = 30; // pixels by which a head may stick out above the view

    /// <summary>
    /// Makes all shelves of a room refuse people for whom there is no room. This is not saved, so it is called at every visit.
    /// </summary>
    public static void KeepPeopleOffLowShelves(this FindableObjects props) => props.ForEach<PlacementCollider>(surface =>
    {
        // A surface may ask several such questions. It takes a thing only if all answers are yes.
        if (IsShelf(surface)) surface.canHoldCollider += footCollider => HasRoomFor(surface, footCollider);
    });

    private static bool IsShelf(PlacementCollider surface) => surface.GameObject.Layer == LayerTable.NON_FLOOR;

    private static bool HasRoomFor(PlacementCollider shelf, Collider2D footCollider)
    {
        bool isPerson = footCollider.GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE;
        if (!isPerson) return true;

        Draggable person = footCollider.GetRequiredComponent<Draggable>();
        Bounds body = person.draggableCollider.Bounds;
        float feetY = shelf.Transform.Y;
        float topOfHeadY = feetY + body.Size.Y;

        if (person.GetCurrentRoom?.FindView(shelf.Transform.PositionXY) is not { } view) return false; // no child would see the shelf
        bool isHeadInView = topOfHeadY < view.Max.Y + Board.Units(HIDDEN_PART_OF_HEAD);
        return isHeadInView && !FurnitureOf(shelf.Transform).GetComponentsBelow<PlacementCollider>().Any(CrossesBody);

        bool CrossesBody(PlacementCollider other)
        {
            if (!IsShelf(other) || other.EventCollider is not { } board) return false;
            bool isAtBodysHeight = feetY < other.Transform.Y && other.Transform.Y < topOfHeadY;
            bool isAbovePersonsFeet = board.Bounds.Min.X < body.Center.X && body.Center.X < board.Bounds.Max.X;
            return isAtBodysHeight && isAbovePersonsFeet;
        }
    }

    /// <summary>Finds the whole piece of furniture that a part belongs to: the one just below the room.</summary>
    private static Transform FurnitureOf(Transform part)
    {
        Transform whole = part;
        while (whole.Parent is { Parent: not null } above) whole = above;
        return whole;
    }
}
