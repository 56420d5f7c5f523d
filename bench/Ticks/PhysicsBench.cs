namespace Bench;

/// <summary>
/// Measures the physics in a room of 1,000 objects and 300 colliders: a tick at rest, a tick while something is moved, and the searches
/// that the game makes while a finger carries a thing. The room has shelves, zones, things on the shelves, and balls that lie still.
/// </summary>
public class PhysicsBench : GameBench
{
    private const int SHELVES = 20; // one of them is the floor
    private const int ZONES = 60;
    private const int THINGS = 100;
    private const int BALLS = 20;
    private const int OBJECTS = 1000; // the others are pictures of the things
    private const int PICTURES = OBJECTS - SHELVES - ZONES - THINGS - BALLS;

    private const int TICKS_UNTIL_BALLS_LIE_STILL = 150;

    private const float ROOM_WIDTH = 40; // units
    private const float FINGER_Y = 3;
    private const float FINGER_STEP = 0.37f; // units a call

    private readonly Hit2D[] _hits = new Hit2D[64];
    private BoxCollider2D _carried = null!;
    private float _fingerX;

    [GlobalSetup]
    public void BuildRoom()
    {
        StartGame(new GameSetup());
        Transform floor = NewSurface(Vector2.Zero, rightEnd: ROOM_WIDTH);
        Transform[] shelves = [floor, .. Enumerable.Range(1, SHELVES - 1).Select(_ => NewSurface(RandomPoint(), rightEnd: 2))];
        for (var i = 0; i < ZONES; i++) AddBox(NewObject(LayerTable.ZONE, RandomPoint()), new Vector2(2), isTrigger: true);
        for (var i = 0; i < BALLS; i++) AddBall(new Vector2(i * ROOM_WIDTH / BALLS, 1));

        BoxCollider2D[] things = [.. Enumerable.Range(0, THINGS).Select(i => NewThing(shelves[i % SHELVES]))];
        for (var i = 0; i < PICTURES; i++)
            new GameObject("Picture").Transform.SetParent(things[i % THINGS].Transform, keepWorld: false);

        _carried = things[0];
        _carried.AttachedBody!.IsSimulated = false; // as while a finger carries it
        RunTicks(TICKS_UNTIL_BALLS_LIE_STILL);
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

    private static Vector2 RandomPoint() => new(Chance.Range(0, ROOM_WIDTH), Chance.Range(1.5f, 6f));

    private static GameObject NewObject(int layer, Vector2 position)
    {
        var created = new GameObject(LayerTable.NameOf(layer)) { Layer = layer };
        created.Transform.PositionXY = position;
        return created;
    }

    private static BoxCollider2D AddBox(GameObject owner, Vector2 size, bool isTrigger)
    {
        BoxCollider2D box = owner.AddComponent<BoxCollider2D>();
        box.Size = size;
        box.IsTrigger = isTrigger;
        return box;
    }

    /// <summary>Creates a shelf or the floor, a line on which things lie.</summary>
    /// <param name="rightEnd">The x at which the line ends, in units from its position. It begins 2 units to the left.</param>
    private static Transform NewSurface(Vector2 position, float rightEnd)
    {
        EdgeCollider2D surface = NewObject(LayerTable.FLOOR, position).AddComponent<EdgeCollider2D>();
        surface.Points = [new(-2, 0), new(rightEnd, 0)];
        return surface.Transform;
    }

    private static BoxCollider2D NewThing(Transform shelf)
    {
        GameObject thing = NewObject(LayerTable.OBJECT_INTERACTIVE, shelf.PositionXY + new Vector2(Chance.Range(-2f, 2f), 0.5f));
        thing.Transform.SetParent(shelf);
        thing.AddComponent<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        thing.AddComponent<ContactCounter>();
        AddBox(thing, new Vector2(0.05f, 0.1f), isTrigger: false).Offset = new Vector2(0, -0.45f); // the foot, which stands on surfaces
        return AddBox(thing, Vector2.One, isTrigger: true); // what a finger touches
    }

    private static void AddBall(Vector2 position)
    {
        GameObject ball = NewObject(LayerTable.OBJECT_INTERACTIVE, position);
        ball.AddComponent<CircleCollider2D>().Radius = 0.3f;
        ball.AddComponent<Rigidbody2D>().FreezeRotation = true;
    }

    private Vector2 MoveFinger()
    {
        _fingerX = (_fingerX + FINGER_STEP) % ROOM_WIDTH;
        return new Vector2(_fingerX, FINGER_Y);
    }

    /// <summary>Makes the physics report contacts, as the components of the game's things do.</summary>
    private sealed class ContactCounter : Behaviour
    {
        public int Contacts { get; private set; }

        protected override void WhenTouched(Contact2D contact) => Contacts++;
    }
}
