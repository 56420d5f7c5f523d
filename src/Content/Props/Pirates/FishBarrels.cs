using static Content.Pictures.ShipCabin;

namespace Content.Pirates;

/// <summary>A barrel with a magic fish, which can turn into a diamond.</summary>
/// <remarks>
/// Fish and diamond are one toy with two pictures. The component <see cref="CorvelleFirstBarrelWithFish"/> changes the toy:
/// <list type="number">
/// <item>A tap on the barrel lets the fish jump out. The fish swims through the air for a while, and then sinks back.</item>
/// <item>A tap on the flying fish makes it puff up and turn into the diamond, which falls down and can be carried about.</item>
/// <item>A tap on the diamond breaks it. Soon after, the fish is back in the barrel.</item>
/// </list>
/// The component sets the picture and the size for each shape. Three things are done here: the fish looks puffed while it grows, it drips
/// while it flies, and only the diamond has a shadow. That shadow appears when the diamond lands, as with any toy.
/// </remarks>
public static class FishBarrels
{
    // The names by which the barrel and its parts are found at each visit.
    private const string BARREL = "Fish barrel";
    private const string BARREL_TOUCH = "Fish barrel/Touch";
    private const string WATER = "Fish barrel/Water";

    // The names of the fish's parts. Saved rooms contain them, so they can't be changed.
    private const string FISH_TOUCH = "Skin"; // takes touches while the fish swims about
    private const string SPARKLES = "Puff"; // when the fish turns into the diamond
    private const string DIAMOND_BITS = "Bits"; // when the diamond breaks
    private const string DROPS = "Drops"; // while the fish swims about

    private const float WATER_Y = -150; // pixels from the foot of the barrel
    private const float JUMP_HEIGHT = 150; // pixels above the water
    private const float FISH_TOUCH_SCALE = 2.6f; // much larger than the fish, which is small and quick

    // The area in which the fish swims, in pixels from the foot of the barrel.
    private const float MAX_DISTANCE_ASIDE = 260;
    private const float HIGHEST_Y = -520;
    private const float LOWEST_Y = -260;

    private static readonly Asset<SocketTag> _fishTag = SocketTagValues.DefineTag("BARREL_FISH");

    private static readonly Puff _bits = new("Diamond bits", new(DiamondBit, DiamondGlint)
    {
        Count = 12,
        Size = 0.2f,
        Speed = 3,
        Gravity = 0.7f,
        Seconds = 0.9f,
        SpreadDegrees = 80,
        SpinDegreesPerSecond = 200,
    });

    private static readonly Puff _drops =
        new("Fish drops", new(Drop) { Count = 1, Size = 0.2f, Speed = 0.2f, Gravity = 0.6f, Seconds = 0.7f });

    // The component that changes the fish isn't saved. The game finds this field by its type, and adds the component at each visit.
    private static readonly Fitting _magic = new(BARREL, AddMagic);

    /// <summary>Adds the barrel with its foot at this position, and the fish in it.</summary>
    public static void AddFishBarrel(this Stage room, float x, float y)
    {
        Piece barrel = room.AddFurniture(BARREL, x, y, shadowRadius: 90).FindableAs(BARREL).Layers(FishBarrelBack);
        Piece surface = barrel.AddGroup("Water", 0, WATER_Y);
        Holder water = new Holder(surface, Board.Box(0, -20, width: 130, height: 110), _fishTag).WithoutPreview();
        water.GivenByFinger.Sounds(Sounds.Water.Splash).Puffs(Puff.Drops);
        Toy fish = water.AddToy(NewFish());
        water.FindableAs(WATER);

        barrel.AddMouth(0, WATER_Y - 20, width: 130, height: 110).WithoutPreview();
        barrel.AddFront();
        barrel.AddTour(fish);
    }

    /// <summary>
    /// Adds the component that changes the fish. If the fish was carried away as a diamond and got lost, the barrel gets a new one.
    /// </summary>
    private static void AddMagic(FindableObjects props)
    {
        Socket water = props.Find<Socket>(WATER);
        Transform fish = FindFish(water) ?? AddNextFish(water);
        LetFishDrip(fish, props.Find<SmoothTransformMovement>(BARREL));
        LetFishLookPuffed(fish);
        props.Add<CorvelleFirstBarrelWithFish>(BARREL, barrel =>
        {
            barrel.fishSocket = water;
            barrel.barrelClickable = props.Find<Clickable>(BARREL_TOUCH);
            barrel.yEndPos = Board.Units(JUMP_HEIGHT);
            barrel.fishComesOutSound = Sounds.Water.Splash;
            barrel.fishInflatesSound = Sounds.Toy.Inflate;
            barrel.fishTransformsToDiamondSound = Sounds.Magic.Surprise;
            barrel.diamondBrakesSound = Sounds.Cabin.DiamondBreaks; // "breaks", in a saved name
            SetFish(barrel, fish);
        });
    }

    /// <summary>Tells the component about the fish and its parts.</summary>
    private static void SetFish(CorvelleFirstBarrelWithFish barrel, Transform fish)
    {
        barrel.fish = fish;
        barrel.fishClickable = Part<Clickable>(fish, FISH_TOUCH);
        barrel.fishSprite = BarrelFish;
        barrel.diamondSprite = Diamond;
        barrel.fishParticleEntity = Part<ParticleSystemEntity>(fish, SPARKLES);
        barrel.dimanondParticleEntity = Part<ParticleSystemEntity>(fish, DIAMOND_BITS); // "diamond", in a saved name
    }

    /// <summary>Adds the front of the barrel, which hides the fish as it sinks back, and the area that takes touches.</summary>
    private static void AddFront(this Piece barrel)
    {
        // The fish in the barrel is in the sorting layer of people and things. In any other layer, these parts would be drawn behind it.
        Piece front = barrel.AddGroup("Front").Layers(FishBarrelFront);
        front.GetOrAdd<SortingGroup>().SetInteractiveSortingLayer();
        front.WobblesWhenPressed(Sounds.Tap.Wood);
        Piece touch = barrel.AddGroup("Touch").FindableAs(BARREL_TOUCH).TouchArea(0, -90, width: 164, height: 180).KeepsRoomFromSliding();
        touch.GetOrAdd<SortingGroup>().SetInteractiveSortingLayer();
        touch.Pressed().Wobbles(front).Puffs(Puff.Drops, 0, WATER_Y).CountsAsTap();
    }

    /// <summary>Adds the component that moves the fish through the air.</summary>
    private static void AddTour(this Piece barrel, Toy fish)
    {
        SmoothTransformMovement tour = barrel.Add<SmoothTransformMovement>();
        tour.transformToMove = fish.Transform;
        Vector2 lowerLeft = barrel.Transform.ToWorld(barrel.ToLocalUnits(-MAX_DISTANCE_ASIDE, LOWEST_Y));
        Vector2 upperRight = barrel.Transform.ToWorld(barrel.ToLocalUnits(MAX_DISTANCE_ASIDE, HIGHEST_Y));
        tour.xPosRange = new Vector2(lowerLeft.X, upperRight.X);
        tour.yPosRange = new Vector2(lowerLeft.Y, upperRight.Y);
        tour.useFlipping = true;
        tour.durationMultiplier = 1; // seconds for each unit of the way
    }

    /// <returns>Null if the fish was carried away as a diamond, and got lost.</returns>
    private static Transform? FindFish(Socket water) => water.GetComponentBelow<Draggable>(includeInactive: true)?.Transform;

    private static Transform AddNextFish(Socket water)
    {
        Transform fish = NewFish().Transform;
        fish.SetParent(water.Transform, keepWorld: false);
        return fish;
    }

    /// <summary>
    /// Shows the puffed picture when the flying fish is tapped. The barrel's component makes the fish larger meanwhile, and then shows the
    /// diamond.
    /// </summary>
    private static void LetFishLookPuffed(Transform fish)
    {
        SpriteRenderer look = fish.GetComponentBelow<SpriteRenderer>(includeInactive: true)!;
        Part<Clickable>(fish, FISH_TOUCH).onPointerTap += _ => look.Sprite = BarrelFishPuffed;
    }

    /// <summary>
    /// Makes the fish drip as it swims about, until it sinks back or turns into the diamond. Back in the barrel, it loses the diamond's
    /// shadow.
    /// </summary>
    private static void LetFishDrip(Transform fish, SmoothTransformMovement tour)
    {
        DraggableSocketHandler handler = fish.GetComponent<DraggableSocketHandler>()!;
        ParticleSystemEntity drops = Part<ParticleSystemEntity>(fish, DROPS);
        GameObject shadow = ShadowOf(fish);
        tour.OnMovementStarted += drops.Play;
        tour.OnMovementEnded += drops.Stop;
        handler.onRemovedFromSocket += _ => drops.Stop();
        handler.onReceivedBySocket += _ =>
        {
            drops.Stop();
            shadow.IsActiveSelf = false;
        };
    }

    /// <summary>
    /// Makes the toy that is both fish and diamond. It has the shape of the diamond, which is what a child can carry, and first shows the
    /// picture of the fish.
    /// </summary>
    private static Toy NewFish()
    {
        Toy fish = Toy.FromPicture(Diamond, Stuff.Glass).Named("Barrel fish").FitsInto(_fishTag).SoundsWhenTapped(Sounds.Magic.Sparkle)
            .Shadowless().KeptOutOf(SocketTagValues.CONTAINER_BAG, SocketTagValues.SANITARY_TRASHCAN);
        fish.FirstPicture.Renderer.Sprite = BarrelFish;
        fish.Tapped.Hides(Piece.Wrap(ShadowOf(fish.Transform))); // a tap breaks the diamond, and its shadow must not stay

        Puff.Sparkles.AddTo(fish.Root.AddGroup(SPARKLES));
        _bits.AddTo(fish.Root.AddGroup(DIAMOND_BITS));
        _drops.StreamFrom(fish.Root.AddGroup(DROPS), perSecond: 3);
        Piece touch = fish.Root.AddGroup(FISH_TOUCH).Scaled(FISH_TOUCH_SCALE).TouchDisc(width: 100).KeepsRoomFromSliding();
        touch.Pressed().CountsAsTap();
        return fish;
    }

    /// <summary>Returns the shadow of the diamond. The fish has none.</summary>
    private static GameObject ShadowOf(Transform toy) => Part<Transform>(toy, Toy.SHADOW).GameObject;

    /// <summary>Finds a component on one of the toy's parts.</summary>
    private static T Part<T>(Transform toy, string name) where T : Component =>
        toy.Children.First(part => part.Name == name).GetComponent<T>()!;
}
