namespace Content;

/// <summary>
/// People fall past a shelf that has no room for them, and land before its furniture: there they would stand with boards
/// across their faces, or with their heads out of the picture.
/// </summary>
internal static class Headroom
{
    private const float MAY_STICK_OUT = 30; // pixels, at the top of the picture, be it that of a loft

    /// <summary>For every visit, since what a surface asks of a thing is not saved.</summary>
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
        float crown = level + body.Size.Y;
        return person.GetCurrentRoom?.FindView(shelf.Transform.PositionXY) is { } view &&
            crown < view.Max.Y + Board.Units(MAY_STICK_OUT) &&
            !FurnitureOf(shelf.Transform).GetComponentsBelow<PlacementCollider>().Any(IsOverhead);

        bool IsOverhead(PlacementCollider other) =>
            IsShelf(other) && other.Transform.Y > level && other.Transform.Y < crown && other.EventCollider is { } board &&
            board.Bounds.Min.X < body.Center.X && body.Center.X < board.Bounds.Max.X;
    }

    private static Transform FurnitureOf(Transform part) => part.Parent is { Parent: not null } above ? FurnitureOf(above) : part;
}
