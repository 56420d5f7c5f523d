namespace Bench;

/// <summary>
/// Measures a tick while a finger drags a thing through a room of 1,000 objects and 300 colliders, and the search for what lies under the
/// finger. The room has shelves, zones, things that answer a tap, and things that can be carried.
/// </summary>
public class DragBench : GameBench
{
    private const int SHELVES = 20;
    private const int ZONES = 60;
    private const int CLICKABLES = 20;
    private const int THINGS = 100;
    private const int PICTURES_PER_THING = 8;

    private const float ROOM_WIDTH = 13; // units; all of it is in view
    private const float ROOM_HEIGHT = 7.68f;
    private const float FINGER_Y = 3;
    private const float FINGER_STEP = 0.37f; // units a tick

    private InputManager _input = null!;
    private Stroke _finger = null!;
    private float _fingerX;

    [GlobalSetup]
    public void BuildRoomAndPickUpThing()
    {
        StartGame(new GameSetup { Assemblies = [typeof(Draggable).Assembly] });
        _input = new InputManager();
        Draggable[] things = Authoring.Build(BuildRoom);
        Game.Tick();

        Draggable topmost = things[^1];
        _finger = Input.Feed.PutFingerDown(ToScreen(topmost.Transform.PositionXY));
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
        camera.OrthographicSize = ROOM_HEIGHT / 2; // half the height of the view
        camera.Transform.Position = new Vector3(ROOM_WIDTH / 2, ROOM_HEIGHT / 2, -10);
        new GameObject("Managers").AddComponent<ManagerRunner>().uniqueManagers.AddRange([_input, new SlideManager()]);

        Transform[] shelves = [.. Enumerable.Range(0, SHELVES).Select(_ => NewShelf())];
        for (var i = 0; i < ZONES; i++) NewTouchArea(LayerTable.ZONE, RandomPoint(), size: 2, order: i).AddComponent<Zone>();
        for (var i = 0; i < CLICKABLES; i++)
            NewTouchArea(LayerTable.DEFAULT, RandomPoint(), size: 1, order: i).AddComponent<Clickable>();

        // The things are drawn in front of all else, so that the finger gets hold of them.
        return [.. Enumerable.Range(0, THINGS).Select(i => NewThing(shelves[i % SHELVES], order: ZONES + i))];
    }

    private static Transform NewShelf()
    {
        var shelf = new GameObject("Shelf") { Layer = LayerTable.FLOOR };
        shelf.Transform.PositionXY = RandomPoint();
        shelf.AddComponent<EdgeCollider2D>().Points = [new(-1, 0), new(1, 0)];
        return shelf.AddComponent<PlacementCollider>().Transform;
    }

    private static Draggable NewThing(Transform shelf, int order)
    {
        Vector2 position = shelf.PositionXY + new Vector2(Chance.Range(-1f, 1f), 0.3f);
        GameObject thing = NewTouchArea(LayerTable.OBJECT_INTERACTIVE, position, size: 0.6f, order);
        thing.Transform.SetParent(shelf);
        thing.AddComponent<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        thing.AddComponent<BoxCollider2D>();
        for (var i = 0; i < PICTURES_PER_THING; i++) _ = new GameObject("Picture", thing.Transform);
        return thing.AddComponent<Draggable>();
    }

    /// <summary>Creates an object that a finger can touch.</summary>
    /// <param name="size">Width and height in units.</param>
    /// <param name="order">Objects with a higher order are drawn in front of those with a lower one.</param>
    private static GameObject NewTouchArea(int layer, Vector2 position, float size, int order)
    {
        var area = new GameObject(LayerTable.NameOf(layer)) { Layer = layer };
        area.Transform.PositionXY = position;
        area.AddComponent<SortingGroup>().SortingOrder = order;
        BoxCollider2D box = area.AddComponent<BoxCollider2D>();
        box.Size = new Vector2(size);
        box.IsTrigger = true;
        return area;
    }

    private static Vector2 RandomPoint() => new(Chance.Range(1, ROOM_WIDTH - 1), Chance.Range(1f, 6f));

    private Vector2 NextPoint()
    {
        _fingerX = (_fingerX + FINGER_STEP) % ROOM_WIDTH;
        return new Vector2(_fingerX, FINGER_Y);
    }
}
