using static Content.Pictures.Harbour;
using static Content.Pictures.Pool;

namespace Content.Water;

/// <summary>
/// A swimming pool, seen from the side. Things and people that fall into it splash, float about, and bump into each other. Each gets a
/// holder that floats with them: see <see cref="PoolManager"/>.
/// </summary>
public static class SwimmingPools
{
    // Positions and sizes are in pixels, from the middle of the waterline.
    private const float SIDE_X = 470; // the inner side of the pool, to the left and right
    private const float STEPS_X = -348; // where the lowest of the steps ends, which fill the left end of the pool
    private const float FLOOR_Y = 134;
    private const float RIM_WIDTH = 20;
    private const int MAX_SWIMMERS = 12; // things and people together

    // The steps. Each reaches further to the right than the one above.
    private const int STEPS = 3;
    private const float STEP_SIZE = 36; // its height, and its width
    private const float TOP_STEP_X = STEPS_X - (STEPS - 1) * STEP_SIZE; // where the highest step ends
    private const float TOP_STEP_Y = 34;

    // The water consists of boxes that begin at different depths and all reach down to the floor. Each pushes up what is in it. So a light
    // thing floats high, and a heavy one lies deeper. PoolSocket makes tall things heavy: one that is 3 units high weighs 7.4, and so needs
    // 8 layers, which it reaches 15 pixels below the waterline.
    private const int LAYERS = 14;
    private const float FIRST_LAYER_Y = 5;
    private const float LAYER_SPACING = 1.4f;
    private const float LIFT = 1; // the force with which each layer pushes a body up, in units of weight
    private const float DRAG = 1.6f; // how strongly each layer slows bodies down

    // Invisible walls and a floor, which keep floating bodies in the pool.
    private const float WALL_THICKNESS = 80;
    private const float WALL_HEIGHT = 900;
    private const float DEEPEST_Y = 44; // the lowest that a floating body can go

    private const float HULL_RADIUS = 32; // of the bodies that float, whose pivot is at the lower end of the hull
    private const float SECONDS_TO_WATER = 0.15f; // from the finger to the splash
    private const float SPLASH_SECONDS = 0.36f;

    // Floating bodies and walls are slippery. Otherwise, somebody who falls onto a swimmer would stay on their head.
    private static readonly Asset<PhysicsMaterial2D> _wet = new("Physics/Wet", () => new() { Friction = 0, Bounciness = 0.2f });

    /// <summary>The tag of things that float in a pool.</summary>
    private static readonly Asset<SocketTag> _floatingTag = SocketTagValues.DefineTag("AFLOAT");

    private static readonly Asset<GameObject> _floatingHolder =
        new("Pool/Holder", () => Piece.Wrap(new GameObject("Floating")).MakeFloatingHolder().GameObject);

    /// <summary>Adds a pool in a gap in the floor. The position is that of the middle of its waterline.</summary>
    public static SwimmingPool AddSwimmingPool(this Stage room, float x, float y)
    {
        const float OUTER_SIDE_X = SIDE_X + RIM_WIDTH;

        Piece pool = room.AddFurniture("Swimming pool", x, y);
        room.Ground.LeaveGap(
            Rect.FromCorners(room.ToLocalUnits(x - OUTER_SIDE_X, Board.HEIGHT), room.ToLocalUnits(x + OUTER_SIDE_X, Board.FLOOR_Y)));
        pool.Put(PoolBack).Pressed().Sounds(Sounds.Water.Splash).Puffs(Puff.Drops);
        pool.Put(PoolLadder, 432);
        pool.AddFin();
        Surface bottom = pool.AddBottom();

        Piece water = pool.AddGroup("Water");
        PoolManager manager = water.AddManager();
        water.AddLift();
        water.AddWalls();
        Holder steps = pool.AddWetSteps();
        pool.Put(PoolFront);
        return new SwimmingPool(water, manager, steps, bottom);
    }

    /// <summary>Lets a toy float in a pool that is too large for bags and shelves. Smaller toys float anyway.</summary>
    public static Toy Floats(this Toy toy) => toy.FitsInto(_floatingTag);

    /// <summary>
    /// Makes a holder that floats about in a pool with the thing or person in it. While it is empty, it stays still.
    /// </summary>
    internal static Holder MakeFloatingHolder(this Piece point)
    {
        point.GetOrAdd<SortingGroup>(); // before the holder, whose zone looks for the group as it is made
        Holder holder = new Holder(point, Board.Box(0, 0, Board.FINGER_SIZE, Board.FINGER_SIZE), _floatingTag, SocketTagValues.SHELF,
            SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING).WithoutPreview();
        holder.Socket.receiveData.snapDuration = 0;
        holder.FilledWithWater().Received.After(SECONDS_TO_WATER).Splashes(point);

        point.AddHull();
        Rigidbody2D body = point.Add<Rigidbody2D>();
        body.FreezeRotation = true;

        // Out of the physics until PoolSocket has something that floats.
        body.BodyType = BodyType2D.Kinematic;
        body.IsSimulated = false;

        PoolSocket place = point.Add<PoolSocket>();
        place.socket = holder.Socket;
        place.rigidbody2d = body;
        return holder;
    }

    /// <summary>Adds the part of a floating body that bumps into others.</summary>
    private static void AddHull(this Piece point)
    {
        Piece hull = point.AddGroup("Hull");
        hull.GameObject.Layer = LayerTable.OBJECT_WITH_SELF; // meets only hulls, walls and the lift, which are on the same layer
        CircleCollider2D shape = hull.Add<CircleCollider2D>();
        shape.Radius = Board.Units(HULL_RADIUS);
        shape.Offset = Board.Offset(0, -HULL_RADIUS);
        shape.SharedMaterial = _wet;
    }

    /// <summary>Shows a splash in front of a floating holder.</summary>
    private static void Splashes(this Moment moment, Piece holder)
    {
        Piece front = holder.AddGroup("Before what floats");
        Piece splash = front.AddGroup("Splash", 0, -6).Scaled(1.5f);
        SortingGroup group = front.GetOrAdd<SortingGroup>();
        group.SetInteractiveSortingLayer();
        group.SortingOrder = 1; // in front of the thing in the holder, whose order is 0
        ActionSpriteAnimator film = splash.AddAnimatedPicture(SPLASH_SECONDS / 3, Splash1, Splash2, Splash3);
        Moment inFront = moment with { Owner = front }; // the drops appear on the owner, and so in front as well
        inFront.ShowsBriefly(splash, SPLASH_SECONDS).Does(film.Execute).Puffs(Puff.Drops, 0, -20);
    }

    /// <summary>Adds a shark's fin that crosses the pool. A touch shows that it belongs to a rubber duck.</summary>
    private static void AddFin(this Piece pool)
    {
        const float DUCK_Y = 56; // under water, until the duck rises
        const float RISE = 54;

        Piece swimmer = pool.AddGroup("Fin", 240);
        Piece body = swimmer.AddPivot("Body");
        Piece duck = body.Put(Pictures.Bathroom.DuckClean, 0, DUCK_Y);
        body.Put(Fin, 0, 6);
        swimmer.AddTours(pool, x: (STEPS_X + 60, SIDE_X - 60), y: (0, 0), secondsPerUnit: 1.4f, turns: true);
        Switch risen = swimmer.AddSwitch().Shows(duck).Moves(body, 0, -RISE);
        swimmer.TouchArea(0, -20, width: 110, height: 100).Pressed().TurnsOn(risen).Sounds(Sounds.Animal.Duck).Puffs(Puff.Drops, 0, -20)
            .After(seconds: 2.2f).TurnsOff(risen);
    }

    /// <summary>Adds the bottom, on which things lie that sink because the pool is full. The steps at its left end belong to it.</summary>
    private static Surface AddBottom(this Piece pool)
    {
        for (int step = 0; step < STEPS; step++)
            pool.AddShelf(-SIDE_X, TOP_STEP_X + STEP_SIZE * step, TOP_STEP_Y + STEP_SIZE * step).MadeOf(Grounds.Water);
        return pool.AddShelf(STEPS_X, SIDE_X, FLOOR_Y).MadeOf(Grounds.Water);
    }

    /// <summary>Adds the component that gives everything that falls into the water a floating holder.</summary>
    private static PoolManager AddManager(this Piece water)
    {
        water.GameObject.Layer = LayerTable.NON_FLOOR;
        water.GameObject.AddTrigger(Board.Box((STEPS_X + SIDE_X) / 2, FLOOR_Y / 2, SIDE_X - STEPS_X, FLOOR_Y));
        PoolManager manager = water.Add<PoolManager>();
        manager.maxAcceptedItems = MAX_SWIMMERS;
        manager.socketHolder = _floatingHolder;
        return manager;
    }

    /// <summary>Adds the layers of water that push floating bodies up.</summary>
    private static void AddLift(this Piece water)
    {
        Piece lift = water.AddGroup("Lift");
        lift.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        for (int layer = 0; layer < LAYERS; layer++)
        {
            float top = FIRST_LAYER_Y + layer * LAYER_SPACING;
            lift.GameObject.AddTrigger(Board.Box(0, (top + FLOOR_Y) / 2, 2 * SIDE_X, FLOOR_Y - top)).UsedByEffector = true;
        }
        AreaEffector2D push = lift.Add<AreaEffector2D>();
        push.ForceAngle = 90; // degrees: up
        push.ForceMagnitude = LIFT;
        push.LinearDrag = DRAG;
    }

    private static void AddWalls(this Piece water)
    {
        Piece walls = water.AddGroup("Walls");
        walls.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        AddWall(STEPS_X - WALL_THICKNESS / 2, DEEPEST_Y - WALL_HEIGHT / 2, WALL_THICKNESS, WALL_HEIGHT);
        AddWall(SIDE_X + WALL_THICKNESS / 2, DEEPEST_Y - WALL_HEIGHT / 2, WALL_THICKNESS, WALL_HEIGHT);
        AddWall(0, DEEPEST_Y + WALL_THICKNESS / 2, 2 * SIDE_X, WALL_THICKNESS);

        void AddWall(float x, float y, float width, float height)
        {
            BoxCollider2D wall = walls.Add<BoxCollider2D>();
            Rect box = Board.Box(x, y, width, height);
            wall.Offset = box.Center;
            wall.Size = box.Size;
            wall.SharedMaterial = _wet;
        }
    }

    /// <summary>Adds a seat on the highest step, with the feet in the water. People who fall onto the steps sit down there.</summary>
    private static Holder AddWetSteps(this Piece pool)
    {
        Holder seat = pool.AddSeat(TOP_STEP_X - 4, TOP_STEP_Y - 4, width: 100).DropsOldestWhenFull().ReceivesWithSound(Sounds.Water.Splash);
        seat.GivenByFinger.Puffs(Puff.Drops, 0, 40);
        Talloway2WaterCharacterSocket bather = seat.Add<Talloway2WaterCharacterSocket>();
        bather.socket = seat.Socket;

        Piece steps = pool.AddGroup("Steps", TOP_STEP_X, 50); // notices people who fall
        steps.GameObject.Layer = LayerTable.FLOOR_CHARACTER;
        steps.GameObject.AddTrigger(Board.Box(0, 0, width: 20, height: 80));

        // Only the whole person counts, and not the hand of somebody who falls beside the steps.
        steps.Add<TriggerEvents>().AddVisitors(When.IsDraggable.Yes).enterEvents
            .WireCall(visitor => bather.TryToSetCharacterInSocket(visitor));
        return seat;
    }
}

/// <summary>The parts of a swimming pool to which a place adds things and people.</summary>
/// <param name="Steps">The seat on the steps.</param>
/// <param name="Bottom">The bottom, on which sunken things lie.</param>
public sealed record SwimmingPool(Piece Water, PoolManager Manager, Holder Steps, Surface Bottom)
{
    /// <summary>Adds a holder that floats in the pool from the beginning.</summary>
    /// <param name="x">Pixels from the middle of the pool.</param>
    public Holder FloatingPlace(float x)
    {
        Holder holder = Water.AddGroup("Floating", x, 12).MakeFloatingHolder();
        Manager.charactersHolders.Add(holder.GameObject.GetRequiredComponent<PoolSocket>());
        return holder;
    }
}
