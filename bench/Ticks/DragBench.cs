namespace Bench;

/// <summary>A finger in a room of 1,000 objects and 300 colliders: shelves, zones, things to tap and things to carry.</summary>
public class DragBench : GameBench
{
    private const int SHELVES = 20;
    private const int ZONES = 60;
    private const int BELLS = 20;
    private const int THINGS = 100;
    private const int PICTURES_EACH = 8;
    private const float WIDTH = 13; // all of it in view

    private InputManager _input = null!;
    private Stroke _finger = null!;
    private float _fingerX;

    [GlobalSetup]
    public void Furnish()
    {
        StartGame(new GameSetup { Assemblies = [typeof(Draggable).Assembly] });
        _input = new InputManager();
        Draggable[] things = Authoring.Build(BuildRoom);
        Game.Tick();

        _finger = Input.Feed.PutFingerDown(ToScreen(things[^1].Transform.PositionXY));
        for (var i = 0; i < 30; i++) TickWithAThingDragged();
        RequireDraggedThing();
    }

    [Benchmark]
    public void TickWithAThingDragged()
    {
        _finger.MoveTo(ToScreen(NextPoint()));
        Game.Tick();
    }

    [Benchmark]
    public IInput? PickWhatLiesUnderTheFinger() => _input.GetObjectAtPosition(NextPoint());

    private Draggable[] BuildRoom()
    {
        Camera camera = new GameObject("Camera") { Tag = Camera.MAIN_TAG }.AddComponent<Camera>();
        camera.OrthographicSize = 3.84f;
        camera.Transform.Position = new Vector3(WIDTH / 2, 3.84f, -10);
        new GameObject("Managers").AddComponent<ManagerRunner>().uniqueManagers.AddRange([_input, new SlideManager()]);

        Transform[] shelves = [.. Enumerable.Range(0, SHELVES).Select(_ => Shelf())];
        for (var i = 0; i < ZONES; i++) Touchable(LayerTable.ZONE, Anywhere(), size: 2, order: i).AddComponent<Zone>();
        for (var i = 0; i < BELLS; i++) Touchable(LayerTable.DEFAULT, Anywhere(), size: 1, order: i).AddComponent<Clickable>();
        return [.. Enumerable.Range(0, THINGS).Select(i => Thing(shelves[i % SHELVES], order: ZONES + i))];
    }

    private static Transform Shelf()
    {
        var shelf = new GameObject("Shelf") { Layer = LayerTable.FLOOR };
        shelf.Transform.PositionXY = Anywhere();
        shelf.AddComponent<EdgeCollider2D>().Points = [new(-1, 0), new(1, 0)];
        return shelf.AddComponent<PlacementCollider>().Transform;
    }

    private static Draggable Thing(Transform shelf, int order)
    {
        Vector2 place = shelf.PositionXY + new Vector2(Chance.Range(-1f, 1f), 0.3f);
        GameObject thing = Touchable(LayerTable.OBJECT_INTERACTIVE, place, size: 0.6f, order);
        thing.Transform.SetParent(shelf);
        thing.AddComponent<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        thing.AddComponent<BoxCollider2D>();
        for (var i = 0; i < PICTURES_EACH; i++) _ = new GameObject("Picture", thing.Transform);
        return thing.AddComponent<Draggable>();
    }

    private static GameObject Touchable(int layer, Vector2 position, float size, int order)
    {
        var touchable = new GameObject(LayerTable.NameOf(layer)) { Layer = layer };
        touchable.Transform.PositionXY = position;
        touchable.AddComponent<SortingGroup>().SortingOrder = order;
        BoxCollider2D box = touchable.AddComponent<BoxCollider2D>();
        box.Size = new Vector2(size);
        box.IsTrigger = true;
        return touchable;
    }

    private static Vector2 Anywhere() => new(Chance.Range(1, WIDTH - 1), Chance.Range(1f, 6f));

    private Vector2 NextPoint() => new(_fingerX = (_fingerX + 0.37f) % WIDTH, 3);
}
