namespace Content;

/// <summary>Tells what stands where in a place, for somebody who looks for a free spot.</summary>
public static class Plan
{
    /// <summary>
    /// Lists the things in a place from left to right, with a line for each: the middle of its foot, its size and its name. Positions are
    /// in pixels, as where the place is furnished. Below a thing, and further in, stands whatever is in or on it.
    /// </summary>
    public static IEnumerable<string> Of(PlaceDefinition place, IPlatform platform)
    {
        using var game = new Game(
            GameContent.Setup with { Platform = platform, Scenes = [new SceneDefinition("Plan", () => Build(place))] });
        Transform[] roots = [.. Scenes.Active.GetRoots().Select(root => root.Transform)];
        foreach (Transform root in roots) root.X = 0; // wherever in the world the place lies, its furniture counts from its left end
        GameObject[] things = [.. roots.SelectMany(ThingsIn)];
        return ["     x     y  wide  high", .. Lines(things, indent: "  ")];
    }

    private static void Build(PlaceDefinition place)
    {
        foreach (SceneDefinition scene in place.Scenes) scene.Build();
    }

    private static IEnumerable<GameObject> ThingsIn(Transform room) => room.Children.SelectMany(child =>
    {
        if (child.Name == Ground.NAME) return ToysIn(child);
        bool isFurniture = child.GetComponent<SortingGroup>() != null;
        return isFurniture ? [child.GameObject] : ThingsIn(child);
    });

    /// <summary>Finds toys and people, however deep below the holder they are.</summary>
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
        where picture.Sprite != null && picture.GameObject.Layer != LayerTable.IGNORE_BOUNDS && !IsOfAnotherToy(picture, thing)
        from corner in Board.CornersOf(new Rect(picture.Sprite!.Bounds.Min.XY(), picture.Sprite.Bounds.Size.XY()))
        select picture.Transform.ToWorld(corner.WithZ(0)).XY());

    /// <summary>Whether a picture below a thing shows a toy that only lies there.</summary>
    private static bool IsOfAnotherToy(SpriteRenderer picture, GameObject thing)
    {
        Draggable? toy = picture.GetComponentAbove<Draggable>(includeInactive: true);
        return toy != null && toy.GameObject != thing;
    }
}
