using static Content.Pictures.Harbour;
using static Content.Pictures.Pool;

namespace Content.Water;

/// <summary>A swimming pool. Whatever falls into it splashes, floats, and bumps into what swims there already.</summary>
public static class SwimmingPools
{
    // Pixels from the middle of the waterline.
    private const float SIDE = 470;
    private const float STEPS = -348;
    private const float FLOOR = 134;
    private const float RIM = 20;
    private const int PLACES = 12;

    // The heavier something is, the more of these layers it reaches into, each of which pushes it up.
    private const int LAYERS = 14;
    private const float FIRST_LAYER = 5; // pixels
    private const float LAYER = 1.4f; // pixels
    private const float DEEPEST = 44; // pixels
    private const float LIFT = 1;
    private const float DRAG = 1.6f;
    private const float REACHES_THE_WATER = 0.15f; // seconds
    private const float SPLASH = 0.36f; // seconds
    private const float HULL = 32; // pixels
    private const float WALL = 80; // pixels
    private const float WALL_HEIGHT = 900; // pixels

    // Or whoever falls onto a swimmer would stay on their head.
    private static readonly Asset<PhysicsMaterial2D> _wet = new("Physics/Wet", () => new() { Friction = 0, Bounciness = 0.2f });

    private static readonly Asset<SocketTag> _afloat = SocketTagValues.DefineTag("AFLOAT");
    private static readonly Asset<GameObject> _holder =
        new("Pool/Holder", () => Piece.Wrap(new GameObject("Floating")).MakeFloatingHolder().GameObject);

    public static SwimmingPool AddSwimmingPool(this Stage room, float x, float y)
    {
        Piece pool = room.Stand("Swimming pool", x, y);
        const float OUTSIDE = SIDE + RIM;
        room.Ground.LeaveGap(
            Rect.FromCorners(room.Local(x - OUTSIDE, Board.HEIGHT), room.Local(x + OUTSIDE, Board.FLOOR_Y)));
        pool.Put(PoolBack).Pressed().Sounds(Sounds.Water.Splash).Puffs(Puff.Drops);
        pool.Put(PoolLadder, 432);
        pool.AddFin();
        Surface bottom = pool.AddBottom();

        Piece water = pool.Thing("Water");
        water.GameObject.Layer = LayerTable.NON_FLOOR;
        water.GameObject.AddTrigger(Board.Box((STEPS + SIDE) / 2, FLOOR / 2, SIDE - STEPS, FLOOR));
        PoolManager manager = water.Add<PoolManager>();
        manager.maxAcceptedItems = PLACES;
        manager.socketHolder = _holder;
        water.AddLift();
        water.AddWalls();
        Holder steps = pool.AddWetSteps();
        pool.Put(PoolFront);
        return new SwimmingPool(water, manager, steps, bottom);
    }

    /// <summary>It floats in a pool, although it is too big for a bag.</summary>
    public static Toy Floats(this Toy toy) => toy.Tagged(_afloat);

    /// <summary>Makes a holder of it that swims with what it holds.</summary>
    internal static Holder MakeFloatingHolder(this Piece point)
    {
        point.GetOrAdd<SortingGroup>(); // first, since the holder's zone looks for it as it is made
        Holder holder = new Holder(point, Board.Box(0, 0, Board.FINGER_SIZE, Board.FINGER_SIZE), _afloat, SocketTagValues.SHELF,
            SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING).WithoutPreview();
        holder.Socket.receiveData.snapDuration = 0;
        holder.Bathes().Received.After(REACHES_THE_WATER).Splashes(point);

        Piece hull = point.Thing("Hull");
        hull.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        CircleCollider2D shape = hull.Add<CircleCollider2D>();
        shape.Radius = Board.Units(HULL);
        shape.Offset = Board.Offset(0, -HULL);
        shape.SharedMaterial = _wet;

        Rigidbody2D body = point.Add<Rigidbody2D>();
        body.BodyType = BodyType2D.Kinematic;
        body.IsSimulated = false;
        body.FreezeRotation = true;
        PoolSocket place = point.Add<PoolSocket>();
        place.socket = holder.Socket;
        place.rigidbody2d = body;
        return holder;
    }

    private static void Splashes(this Moment moment, Piece at)
    {
        Piece before = at.Thing("Before what floats");
        Piece splash = before.Thing("Splash", 0, -6).Scaled(1.5f);
        SortingGroup group = before.GetOrAdd<SortingGroup>();
        group.SetInteractiveSortingLayer();
        group.SortingOrder = 1; // the only thing in the holder has 0
        ActionSpriteAnimator film = splash.AddFilm(SPLASH / 3, Splash1, Splash2, Splash3);
        (moment with { Owner = before }).Flashes(splash, SPLASH).Does(film.Execute).Puffs(Puff.Drops, 0, -20);
    }

    /// <summary>A fin crosses the pool. It belongs to a rubber duck.</summary>
    private static void AddFin(this Piece pool)
    {
        const float DUCK_BELOW = 36;
        const float RISES = 54;

        Piece swimmer = pool.Thing("Fin", 240);
        Piece body = swimmer.Joint("Body");
        Piece duck = body.Put(Pictures.Bathroom.DuckClean, 0, DUCK_BELOW + 20);
        body.Put(Fin, 0, 6);
        swimmer.AddTours(pool, (STEPS + 60, SIDE - 60), (0, 0), pace: 1.4f, turns: true);
        Switch risen = swimmer.Switch().Shows(duck).Moves(body, 0, -RISES);
        swimmer.TouchArea(0, -20, 110, 100).Pressed().TurnsOn(risen).Sounds(Sounds.Animal.Duck).Puffs(Puff.Drops, 0, -20)
            .After(2.2f).TurnsOff(risen);
    }

    // What finds no place afloat lies here.
    private static Surface AddBottom(this Piece pool)
    {
        for (int i = 0; i < 3; i++) pool.Shelf(-SIDE, STEPS - 36 * (2 - i), 34 + 36 * i).MadeOf(Grounds.Water);
        return pool.Shelf(STEPS, SIDE, FLOOR).MadeOf(Grounds.Water);
    }

    private static void AddLift(this Piece water)
    {
        Piece lift = water.Thing("Lift");
        lift.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        for (int i = 0; i < LAYERS; i++)
        {
            float top = FIRST_LAYER + i * LAYER;
            lift.GameObject.AddTrigger(Board.Box(0, (top + FLOOR) / 2, 2 * SIDE, FLOOR - top)).UsedByEffector = true;
        }
        AreaEffector2D push = lift.Add<AreaEffector2D>();
        push.ForceAngle = 90;
        push.ForceMagnitude = LIFT;
        push.LinearDrag = DRAG;
    }

    private static void AddWalls(this Piece water)
    {
        Piece walls = water.Thing("Walls");
        walls.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        Wall(STEPS - WALL / 2, DEEPEST - WALL_HEIGHT / 2, WALL, WALL_HEIGHT);
        Wall(SIDE + WALL / 2, DEEPEST - WALL_HEIGHT / 2, WALL, WALL_HEIGHT);
        Wall(0, DEEPEST + WALL / 2, 2 * SIDE, WALL);

        void Wall(float x, float y, float width, float height)
        {
            BoxCollider2D wall = walls.Add<BoxCollider2D>();
            Rect box = Board.Box(x, y, width, height);
            wall.Offset = box.Center;
            wall.Size = box.Size;
            wall.SharedMaterial = _wet;
        }
    }

    /// <summary>Whoever falls onto the steps sits down there, with wet feet.</summary>
    private static Holder AddWetSteps(this Piece pool)
    {
        Holder seat = pool.Seat(-424, 30, width: 100).Swapping().Sounding(Sounds.Water.Splash);
        seat.GivenByFinger.Puffs(Puff.Drops, 0, 40);
        Talloway2WaterCharacterSocket bather = seat.Add<Talloway2WaterCharacterSocket>();
        bather.socket = seat.Socket;

        Piece steps = pool.Thing("Steps", -420, 50);
        steps.GameObject.Layer = LayerTable.FLOOR_CHARACTER;
        steps.GameObject.AddTrigger(Board.Box(0, 0, 20, 80));
        steps.Add<TriggerEvents>().AddVisitors(When.IsDraggable.Yes).enterEvents // and not the hand of who falls beside them
            .WireCall(visitor => bather.TryToSetCharacterInSocket(visitor));
        return seat;
    }
}

/// <param name="Steps">The seat on its steps.</param>
public sealed record SwimmingPool(Piece Water, PoolManager Manager, Holder Steps, Surface Bottom)
{
    /// <summary>A holder that swims there from the start, so far from its middle.</summary>
    public Holder FloatingPlace(float x)
    {
        Holder holder = Water.Thing("Floating", x, 12).MakeFloatingHolder();
        Manager.charactersHolders.Add(holder.GameObject.GetRequiredComponent<PoolSocket>());
        return holder;
    }
}
