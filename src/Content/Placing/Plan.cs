namespace Content;

/// <summary>What stands where in a place, for somebody who looks for a free spot.</summary>
public static class Plan
{
    /// <summary>
    /// A line for each thing, from left to right: the middle of its foot and its size, in the pixels of the furnishing. What is
    /// in or on another stands below that, further in.
    /// </summary>
    public static IEnumerable<string> Of(PlaceDefinition place, IPlatform platform)
    {
        using var game = new Game(
            GameContent.Setup with { Platform = platform, Scenes = [new SceneDefinition("Plan", () => Build(place))] });
        Transform[] corners = [.. Scenes.Active.GetRoots().Select(root => root.Transform)];
        foreach (Transform corner in corners) corner.X = 0; // the furnishing counts from there
        GameObject[] things = [.. corners.SelectMany(ThingsIn)];
        return ["     x     y  wide  high", .. Lines(things, indent: "  ")];
    }

    private static void Build(PlaceDefinition place)
    {
        foreach (SceneDefinition scene in place.Scenes) scene.Build();
    }

    // Furniture hangs in the room or in a joint of it, and toys and people in whatever holds them, at any depth.
    private static IEnumerable<GameObject> ThingsIn(Transform room) => room.Children.SelectMany(child =>
        child.Name == Ground.NAME ? ToysIn(child) : child.GetComponent<SortingGroup>() != null ? [child.GameObject] : ThingsIn(child));

    private static IEnumerable<GameObject> ToysIn(Transform holder) => holder.Children.SelectMany(child =>
        child.GetComponent<Draggable>() != null ? [child.GameObject] : ToysIn(child));

    private static IEnumerable<string> Lines(IEnumerable<GameObject> things, string indent) =>
        from thing in things
        let box = BoxOf(thing)
        where box.Width > 0
        orderby box.Min.X
        from line in Lines(ToysIn(thing.Transform), indent + "  ").Prepend(Describe(thing, box, indent))
        select line;

    private static string Describe(GameObject thing, Rect box, string indent)
    {
        float x = Board.Pixels(box.Center.X);
        float y = Board.HEIGHT - Board.Pixels(box.Min.Y);
        return $"{x,6:0}{y,6:0}{Board.Pixels(box.Width),6:0}{Board.Pixels(box.Height),6:0}{indent}{thing.Name}";
    }

    private static Rect BoxOf(GameObject thing) => Board.Around(
        from picture in thing.GetComponentsBelow<SpriteRenderer>(includeInactive: !thing.IsActiveInHierarchy)
        where picture.Sprite != null && picture.GameObject.Layer != LayerTable.IGNORE_BOUNDS
        where picture.GetComponentAbove<Draggable>(includeInactive: true).OrNone()?.GameObject is not { } toy || toy == thing
        from corner in Board.CornersOf(new Rect(picture.Sprite!.Bounds.Min.XY(), picture.Sprite.Bounds.Size.XY()))
        select picture.Transform.ToWorld(corner.WithZ(0)).XY());
}
