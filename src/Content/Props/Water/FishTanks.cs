using static Content.Pictures.Harbour;
using static Content.Pictures.Pool;

namespace Content.Water;

/// <summary>A large tank. Its fish dart away from a finger on the glass, and come to the food that is held over the feeder.</summary>
public static class FishTanks
{
    // Pixels: where the middle of a fish may be.
    private const float WATER_LINE = -290;
    private const float SAND = -98;
    private const float REACH = 246;
    private const float FEEDER = -358;
    private const float ELBOW_ROOM = 0.42f; // units
    private const float FRIGHT = 1.4f; // seconds

    private static readonly Asset<SocketTag> _feeding = SocketTagValues.DefineTag("FISH_FEEDER");

    private static readonly Puff _flakes = new("Fish flakes", new(FishFlake1, FishFlake2, FishFlake3)
    {
        Count = 2,
        Size = 0.17f,
        Speed = 0.3f,
        Fan = 170,
        Gravity = 0.03f,
        Seconds = 3,
        Spin = 90,
    });

    private static readonly (Picture Calm, Picture Frightened, float X, float Y)[] _fish =
    [
        (TankTang, TankTangFunny, -200, -270), (TankClownfish, TankClownfishFunny, -40, -220),
        (TankAngelfish, TankAngelfishFunny, 150, -236), (TankRosefish, TankRosefishFunny, 30, -130),
        (TankPuffer, TankPufferFunny, -190, -130),
    ];

    public static void AddFishTank(this Stage room, float x, float y)
    {
        Piece tank = room.Stand("Fish tank", x, y, shadow: 330).Layers(TankBack);
        tank.Always().Streams(Puff.Bubbles, -250, -70, perSecond: 0.8f);
        Piece water = tank.Thing("Water");
        PolygonCollider2D area = water.Add<PolygonCollider2D>();
        area.IsTrigger = true;
        area.Points = [
            water.Local(-REACH, SAND), water.Local(-REACH, WATER_LINE), water.Local(REACH, WATER_LINE), water.Local(REACH, SAND),
        ];

        (FishMovement Swimmer, Picture Calm, Picture Frightened)[] shoal =
            [.. _fish.Select(fish => (AddFish(water, fish.Calm, fish.X, fish.Y), fish.Calm, fish.Frightened))];
        AddCrab(tank);

        Piece glass = tank.Thing("Glass").Layers(TankFront).TouchArea(0, -190, 600, 320);
        glass.Pressed().Sounds(Sounds.Tap.Glass);
        Moment frightened = glass.Tapped().Sounds(Sounds.Aquarium.Dart);
        Moment calm = frightened.After(FRIGHT);
        foreach ((FishMovement swimmer, Picture usual, Picture funny) in shoal)
        {
            swimmer.scareClickable = glass.Clickable;
            SpriteRenderer look = swimmer.GetComponentBelow<SpriteRenderer>()!;
            frightened.Event.WireSet(() => look.Sprite, funny.Value);
            calm.Event.WireSet(() => look.Sprite, usual.Value);
        }
        AddFeeder(tank, [.. shoal.Select(fish => fish.Swimmer)]);
        tank.Shelf(-308, -60, -359);
        tank.Shelf(62, 308, -359);
    }

    /// <summary>Held over the feeder, it tips.</summary>
    public static Toy AddFishFood(this ToyHolder holder, float x, float y = 0)
    {
        Toy food = holder.Toy(FishFood, Stuff.Plastic, x, y).Says(Sounds.Tap.Rattle);
        food.TiltsAt(_feeding, degrees: 120, Sounds.Tap.Rattle);
        return food;
    }

    private static FishMovement AddFish(Piece water, Picture look, float x, float y)
    {
        Piece fish = water.Thing(look.Value.Name, x, y);
        fish.Put(look);
        FishMovement swimming = fish.Add<FishMovement>();
        swimming.myColliders = [fish.GameObject.AddTrigger(Board.Box(0, 0, 10, 10))];
        swimming.moveOnStart = true;
        swimming.speedInterval = new Vector2(0.35f, 0.9f);
        swimming.moveDistanceInterval = new Vector2(1, 3.5f);
        swimming.stopDurationInterval = new Vector2(0.2f, 1.6f);
        swimming.useTurnBackDistance = true;
        swimming.turnBackDistance = 1.5f;
        swimming.flipX = true;
        swimming.flipRotationIntervall = new Vector2(0, 180);
        swimming.scareDurationInterval = new Vector2(0.5f, 0.9f);
        swimming.scareSpeedInterval = new Vector2(3.5f, 5);
        return swimming;
    }

    // It runs to and fro on the sand.
    private static void AddCrab(Piece tank)
    {
        const float LEFT = -60;
        const float RIGHT = 240;
        const float FOOT = -44;

        Piece crab = tank.Thing("Crab", RIGHT, FOOT);
        Piece look = crab.Put(Crab1).Scaled(0.7f);
        tank.Always().Flickers(look, secondsEach: 0.3f, Crab1, Crab2);
        crab.AddTours(tank, (LEFT, RIGHT), (FOOT, FOOT), pace: 2.2f);
    }

    private static void AddFeeder(Piece tank, FishMovement[] fish)
    {
        Piece feeder = tank.Thing("Feeder", 0, FEEDER);
        feeder.Put(FeederBack);
        Holder mouth = feeder.Feeler("Mouth", Board.Box(0, -70, 300, 250), _feeding);
        feeder.Put(FeederFront).Answers(Sounds.Tap.Pop);

        Switch feeding = tank.Switch().Streams(_flakes, 0, WATER_LINE - 20, perSecond: 4);
        mouth.Entered.TurnsOn(feeding);
        mouth.When(mouth.Socket.draggableExit).TurnsOff(feeding).Sounds(Sounds.Food.Munch[0]).Puffs(Puff.Hearts, 0, 90);

        // Other food is let go into it.
        Holder crumbs = feeder.AddMouth(0, -40, width: 130, height: 130).WithoutPreview();
        crumbs.GivenByFinger.TurnsOn(feeding).After(2).TurnsOff(feeding).Puffs(Puff.Hearts, 0, 90);

        // Each is called to a place of its own, or they would all be one.
        foreach ((int i, FishMovement eater) in fish.Index())
        {
            MovementFollowTargetReceiver call = mouth.Add<MovementFollowTargetReceiver>();
            call.items = [eater];
            call.repeatFollowOrder = true;
            call.followOffset = new Vector3((i - (fish.Length - 1) / 2f) * ELBOW_ROOM, -1.7f - i % 2 * ELBOW_ROOM, 0);
        }
    }
}
