using static Content.Pictures.Harbour;
using static Content.Pictures.Pool;

namespace Content.Water;

/// <summary>
/// A large fish tank. Its fish dart away from a finger that taps the glass, and come to the food that is held over the feeder.
/// </summary>
public static class FishTanks
{
    // Where the middle of a fish can be, in pixels from the middle of the tank's foot.
    private const float HIGHEST_FISH_Y = -290;
    private const float LOWEST_FISH_Y = -98;
    private const float FISH_REACH = 246; // to either side

    private const float TOP_Y = -359;
    private const float FEEDER_Y = -358;
    private const float FEEDING_DEPTH = 1.7f; // units from the feeder down to where the fish eat
    private const float FEEDING_SPACING = 0.42f; // units between two fish that eat
    private const float FRIGHT_SECONDS = 1.4f;

    /// <summary>The tag of the feeder, over which fish food is held.</summary>
    private static readonly Asset<SocketTag> _feederTag = SocketTagValues.DefineTag("FISH_FEEDER");

    private static readonly Puff _flakes = new("Fish flakes", new(FishFlake1, FishFlake2, FishFlake3)
    {
        Count = 2,
        Size = 0.17f,
        Speed = 0.3f,
        SpreadDegrees = 170,
        Gravity = 0.03f,
        Seconds = 3,
        SpinDegreesPerSecond = 90,
    });

    // The pictures of each fish, and where it is at first.
    private static readonly (Picture Calm, Picture Frightened, float X, float Y)[] _fish =
    [
        (TankTang, TankTangFunny, -200, -270), (TankClownfish, TankClownfishFunny, -40, -220),
        (TankAngelfish, TankAngelfishFunny, 150, -236), (TankRosefish, TankRosefishFunny, 30, -130),
        (TankPuffer, TankPufferFunny, -190, -130),
    ];

    public static void AddFishTank(this Stage room, float x, float y)
    {
        Piece tank = room.AddFurniture("Fish tank", x, y, shadowRadius: 330).Layers(TankBack);
        tank.Always().Streams(Puff.Bubbles, -250, -70, perSecond: 0.8f);
        Piece water = AddWater(tank);
        List<FishMovement> swimmers = [];
        foreach ((Picture calm, _, float fishX, float fishY) in _fish) swimmers.Add(AddFish(water, calm, fishX, fishY));
        AddCrab(tank);
        AddGlass(tank, swimmers);
        AddFeeder(tank, swimmers);

        // The top of the tank, to the left and right of the feeder.
        tank.AddShelf(left: -308, right: -60, y: TOP_Y);
        tank.AddShelf(left: 62, right: 308, y: TOP_Y);
    }

    /// <summary>Adds a tin of fish food. It tips over while it is held over the feeder.</summary>
    public static Toy AddFishFood(this ToyHolder holder, float x, float y = 0)
    {
        Toy food = holder.AddToy(FishFood, Stuff.Plastic, x, y).SoundsWhenTapped(Sounds.Tap.Rattle);
        food.TiltsAt(_feederTag, degrees: 120, Sounds.Tap.Rattle);
        return food;
    }

    private static Piece AddWater(Piece tank)
    {
        Piece water = tank.AddGroup("Water");
        PolygonCollider2D area = water.Add<PolygonCollider2D>();
        area.IsTrigger = true;
        area.Points =
        [
            water.ToLocalUnits(-FISH_REACH, LOWEST_FISH_Y), water.ToLocalUnits(-FISH_REACH, HIGHEST_FISH_Y),
            water.ToLocalUnits(FISH_REACH, HIGHEST_FISH_Y), water.ToLocalUnits(FISH_REACH, LOWEST_FISH_Y),
        ];
        return water;
    }

    private static FishMovement AddFish(Piece water, Picture look, float x, float y)
    {
        Piece fish = water.AddGroup(look.Value.Name, x, y);
        fish.Put(look);
        FishMovement swimming = fish.Add<FishMovement>();
        swimming.myColliders = [fish.GameObject.AddTrigger(Board.Box(0, 0, width: 10, height: 10))]; // its middle stays in the water
        swimming.moveOnStart = true;

        // Each pair of values is a range. Speeds are in units a second, distances in units, and durations in seconds.
        swimming.speedInterval = new Vector2(0.35f, 0.9f);
        swimming.moveDistanceInterval = new Vector2(1, 3.5f);
        swimming.stopDurationInterval = new Vector2(0.2f, 1.6f);
        swimming.scareDurationInterval = new Vector2(0.5f, 0.9f);
        swimming.scareSpeedInterval = new Vector2(3.5f, 5);

        swimming.useTurnBackDistance = true;
        swimming.turnBackDistance = 1.5f; // units

        // The picture is mirrored while the fish swims to the left. Then its angle is between these two, in degrees.
        swimming.flipX = true;
        swimming.flipRotationIntervall = new Vector2(0, 180);
        return swimming;
    }

    /// <summary>Adds a crab that runs to and fro on the sand.</summary>
    private static void AddCrab(Piece tank)
    {
        const float LEFT_X = -60;
        const float RIGHT_X = 240;
        const float FOOT_Y = -44;

        Piece crab = tank.AddGroup("Crab", RIGHT_X, FOOT_Y);
        Piece look = crab.Put(Crab1).Scaled(0.7f);
        tank.Always().Animates(look, secondsEach: 0.3f, Crab1, Crab2);
        crab.AddTours(tank, (LEFT_X, RIGHT_X), (FOOT_Y, FOOT_Y), secondsPerUnit: 2.2f);
    }

    /// <summary>Adds the front of the tank. A tap on the glass frightens the fish, which also changes their faces for a while.</summary>
    /// <param name="fish">In the order of <see cref="_fish"/>.</param>
    private static void AddGlass(Piece tank, List<FishMovement> fish)
    {
        Piece glass = tank.AddGroup("Glass").Layers(TankFront).TouchArea(0, -190, width: 600, height: 320);
        glass.Pressed().Sounds(Sounds.Tap.Glass);
        Moment frightened = glass.Tapped().Sounds(Sounds.Aquarium.FishDartsAway);
        Moment calmAgain = frightened.After(FRIGHT_SECONDS);
        foreach ((int index, FishMovement swimmer) in fish.Index())
        {
            swimmer.scareClickable = glass.Clickable;
            SpriteRenderer look = swimmer.GetComponentBelow<SpriteRenderer>()!;
            frightened.Event.WireSet(() => look.Sprite, _fish[index].Frightened.Value);
            calmAgain.Event.WireSet(() => look.Sprite, _fish[index].Calm.Value);
        }
    }

    /// <summary>
    /// Adds the feeder at the top. The fish eat while a tin of fish food is held over it, and when a finger lets go of other food there.
    /// </summary>
    private static void AddFeeder(Piece tank, List<FishMovement> fish)
    {
        Piece feeder = tank.AddGroup("Feeder", 0, FEEDER_Y);
        feeder.Put(FeederBack);
        Holder aboveFeeder = feeder.AddHoverZone("Mouth", Board.Box(0, -70, width: 300, height: 250), _feederTag);
        feeder.Put(FeederFront).WobblesWhenPressed(Sounds.Tap.Pop);

        Switch feeding = tank.AddSwitch().Streams(_flakes, 0, HIGHEST_FISH_Y - 20, perSecond: 4);
        aboveFeeder.HeldOver.TurnsOn(feeding);
        Moment tinLeaves = aboveFeeder.When(aboveFeeder.Socket.draggableExit);
        tinLeaves.TurnsOff(feeding).Sounds(Sounds.Food.Munch[0]).Puffs(Puff.Hearts, 0, 90);

        Holder opening = feeder.AddMouth(0, -40, width: 130, height: 130).WithoutPreview();
        opening.GivenByFinger.TurnsOn(feeding).After(seconds: 2).TurnsOff(feeding).Puffs(Puff.Hearts, 0, 90);

        CallFishTo(aboveFeeder, fish);
    }

    /// <summary>
    /// Calls all fish to the food that is held over the feeder. Each comes to a place of its own, in two rows below the food. Otherwise,
    /// they would hide each other.
    /// </summary>
    private static void CallFishTo(Holder aboveFeeder, List<FishMovement> fish)
    {
        foreach ((int index, FishMovement eater) in fish.Index())
        {
            float placesFromMiddle = index - (fish.Count - 1) / 2f;
            int row = index % 2; // every other fish is in the lower row
            MovementFollowTargetReceiver call = aboveFeeder.Add<MovementFollowTargetReceiver>();
            call.items = [eater];
            call.repeatFollowOrder = true;
            call.followOffset = new Vector3(placesFromMiddle * FEEDING_SPACING, -FEEDING_DEPTH - row * FEEDING_SPACING, 0);
        }
    }
}
