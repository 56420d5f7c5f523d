namespace Bench;

/// <summary>A crowded room of 1,000 objects and 300 colliders: shelves, zones, things lying about, and balls asleep.</summary>
public class PhysicsBench : GameBench
{
    private const int SHELVES = 20;
    private const int ZONES = 60;
    private const int THINGS = 100;
    private const int BALLS = 20;
    private const int OBJECTS = 1000;
    private const float WIDTH = 40;

    private readonly Hit2D[] _hits = new Hit2D[64];
    private BoxCollider2D _carried = null!;
    private float _fingerX;

    [GlobalSetup]
    public void Furnish()
    {
        StartGame(new GameSetup());
        Transform[] shelves = Enumerable.Range(0, SHELVES).Select(Shelf).ToArray();
        for (var i = 0; i < ZONES; i++) Box(Place(LayerTable.ZONE, Anywhere()), new Vector2(2), isTrigger: true);
        for (var i = 0; i < BALLS; i++) Ball(new Vector2(i * WIDTH / BALLS, 1));

        BoxCollider2D[] things = Enumerable.Range(0, THINGS).Select(i => Thing(shelves[i % SHELVES])).ToArray();
        for (var i = SHELVES + ZONES + BALLS + THINGS; i < OBJECTS; i++)
        {
            new GameObject("Picture").Transform.SetParent(things[i % THINGS].Transform, keepWorld: false);
        }
        _carried = things[0];
        _carried.AttachedBody!.IsSimulated = false;
        RunTicks(150);
    }

    [Benchmark]
    public void TickAtRest() => Game.Tick();

    [Benchmark]
    public int FindWhatLiesUnderAFinger() => Physics2D.OverlapPoint(MoveFinger(), _hits);

    [Benchmark]
    public int TickWithAThingCarried()
    {
        _carried.Transform.PositionXY = MoveFinger();
        Game.Tick();
        return _carried.Overlap(_hits);
    }

    [Benchmark]
    public int FindTheSurfacesBelow()
    {
        _carried.Transform.PositionXY = MoveFinger();
        return _carried.Cast(-Vector2.UnitY, _hits, filter: QueryFilter.CollidingWith(_carried, triggers: false));
    }

    private static Vector2 Anywhere() => new(Chance.Range(0, WIDTH), Chance.Range(1.5f, 6f));

    private static GameObject Place(int layer, Vector2 position)
    {
        var placed = new GameObject(LayerTable.NameOf(layer)) { Layer = layer };
        placed.Transform.PositionXY = position;
        return placed;
    }

    private static BoxCollider2D Box(GameObject owner, Vector2 size, bool isTrigger)
    {
        BoxCollider2D box = owner.AddComponent<BoxCollider2D>();
        box.Size = size;
        box.IsTrigger = isTrigger;
        return box;
    }

    /// <summary>The first is the floor.</summary>
    private static Transform Shelf(int number)
    {
        EdgeCollider2D shelf = Place(LayerTable.FLOOR, number == 0 ? Vector2.Zero : Anywhere()).AddComponent<EdgeCollider2D>();
        shelf.Points = [new(-2, 0), new(number == 0 ? WIDTH : 2, 0)];
        return shelf.Transform;
    }

    private static BoxCollider2D Thing(Transform shelf)
    {
        GameObject thing = Place(LayerTable.OBJECT_INTERACTIVE, shelf.PositionXY + new Vector2(Chance.Range(-2f, 2f), 0.5f));
        thing.Transform.SetParent(shelf);
        thing.AddComponent<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        thing.AddComponent<Listener>();
        Box(thing, new Vector2(0.05f, 0.1f), isTrigger: false).Offset = new Vector2(0, -0.45f);
        return Box(thing, Vector2.One, isTrigger: true);
    }

    private static void Ball(Vector2 position)
    {
        GameObject ball = Place(LayerTable.OBJECT_INTERACTIVE, position);
        ball.AddComponent<CircleCollider2D>().Radius = 0.3f;
        ball.AddComponent<Rigidbody2D>().FreezeRotation = true;
    }

    private Vector2 MoveFinger() => new(_fingerX = (_fingerX + 0.37f) % WIDTH, 3);

    private sealed class Listener : Behaviour
    {
        public int Landings { get; private set; }

        protected override void WhenTouched(Contact2D contact) => Landings++;
    }
}
