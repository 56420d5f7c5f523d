namespace Content;

/// <summary>Lists what stands where in a place, for somebody who looks for a free spot.</summary>
public static class Plan
{
    /// <summary>
    /// Lists the things in a place from left to right, with a line for each: the middle of its foot, its size and its name. Positions are
    /// the same pixels as in the code of the place. The line of a thing is followed by those of what is in or on it, which are indented.
    /// </summary>
    public static IEnumerable<string> Of(PlaceDefinition place, IPlatform platform)
    {
        // Things can only be built in a running game. Its constructor builds the only scene.
        using var game = new Game(
            GameContent.Setup with { Platform = platform, Scenes = [new SceneDefinition("Plan", () => Build(place))] });
        Transform[] roots = [.. Scenes.Active.GetRoots().Select(root => root.Transform)];
        foreach (Transform root in roots) root.X = 0; // wherever in the world the place lies, its furniture counts from its left end
        GameObject[] things = [.. roots.SelectMany(ThingsIn)];
        List<string> lines = ["     x     y  wide  high"];
        AddLines(lines, things, indent: "  ");
        return lines;
    }

    private static void Build(PlaceDefinition place)
    {
        foreach (SceneDefinition scene in place.Scenes) scene.Build();
    }

    /// <summary>Finds the furniture of a room, and the toys and people on its floor.</summary>
    private static IEnumerable<GameObject> ThingsIn(Transform room) => room.Children.SelectMany(child =>
    {
        bool isFloor = child.Name == Ground.NAME;
        if (isFloor) return ToysIn(child);
        return IsFurniture(child) ? [child.GameObject] : ThingsIn(child);
    });

    /// <summary>Whether an object is a piece of furniture, and not a group of several. Only furniture has a sorting order.</summary>
    private static bool IsFurniture(Transform child) => child.GetComponent<SortingGroup>() != null;

    /// <summary>Finds toys and people, however deep below the holder they are.</summary>
    private static IEnumerable<GameObject> ToysIn(Transform holder) => holder.Children.SelectMany(child =>
        child.GetComponent<Draggable>() != null ? [child.GameObject] : ToysIn(child));

    /// <summary>Adds a line for each thing that has a picture, and below it those of the toys and people in or on it.</summary>
    private static void AddLines(List<string> lines, IEnumerable<GameObject> things, string indent)
    {
        IEnumerable<(GameObject Thing, Rect Box)> measured = things.Select(thing => (thing, BoxOf(thing)));
        foreach ((GameObject thing, Rect box) in measured.OrderBy(entry => entry.Box.Min.X))
        {
            bool hasPicture = box.Width > 0;
            if (!hasPicture) continue;
            lines.Add(Describe(thing, box, indent));
            AddLines(lines, ToysIn(thing.Transform), indent + "  ");
        }
    }

    private static string Describe(GameObject thing, Rect box, string indent)
    {
        float x = Board.Pixels(box.Center.X);
        float y = Board.HEIGHT - Board.Pixels(box.Min.Y);
        return $"{x,6:0}{y,6:0}{Board.Pixels(box.Width),6:0}{Board.Pixels(box.Height),6:0}{indent}{thing.Name}";
    }

    /// <summary>Returns the box around the pictures of a thing, in the world. A hidden thing is measured as if it were shown.</summary>
    private static Rect BoxOf(GameObject thing)
    {
        bool isHidden = !thing.IsActiveInHierarchy;
        return Board.Around(
            from picture in thing.GetComponentsBelow<SpriteRenderer>(includeInactive: isHidden)
            where picture.Sprite != null && picture.GameObject.Layer != LayerTable.IGNORE_BOUNDS && !IsOfAnotherToy(picture, thing)
            from corner in CornersOf(picture)
            select corner);
    }

    /// <summary>Returns the corners of a picture, in the world.</summary>
    private static IEnumerable<Vector2> CornersOf(SpriteRenderer picture)
    {
        Bounds drawn = picture.Sprite!.Bounds;
        return Board.CornersOf(new Rect(drawn.Min.XY(), drawn.Size.XY())).Select(corner => picture.Transform.ToWorld(corner.WithZ(0)).XY());
    }

    /// <summary>Whether a picture below a thing shows a toy that only lies there.</summary>
    private static bool IsOfAnotherToy(SpriteRenderer picture, GameObject thing)
    {
        Draggable? toy = picture.GetComponentAbove<Draggable>(includeInactive: true);
        return toy != null && toy.GameObject != thing;
    }
}
