using static Content.Pictures.Fishing;
using static Content.Pictures.Sky;

namespace Content.Pirates;

/// <summary>The lake in the clouds, high above the ship, where whoever sits in the fishing basket catches fish for a minute.</summary>
public static class FishingLake
{
    /// <summary>Where the upper edge of the view is when the basket is up, and the pulley that it hangs from.</summary>
    internal const float TOP = -1462;

    // Of the water; from there.
    private const float MIDDLE = TOP + 384;
    private const float SKYLINE = 20;
    private const float BELOW = 440;
    private const float WIDEST_VIEW = 2800;
    private const float VIEW = 1366;
    private const float SURFACE = -140;
    private const float GROUND = 190;
    private const float SIZE = 1.15f; // of a fish as it is drawn
    private const float CROSSING = 22; // units, from out of sight to out of sight
    private const float TOUCHED_WITHIN = 0.5f; // units
    // Seconds out of sight.
    private const float SOON = 1;
    private const float LATER = 7;

    // The list of what is to be caught follows this order. The nose is where the hook holds them.
    private static readonly Fish[] _kinds =
    [
        new(FishEel, Points: 1, Speed: 0.4f, Nose: 56),
        new(FishOctopus, Points: 1, Speed: 0.35f, Nose: 20),
        new(FishKoi, Points: 2, Speed: 0.5f, Nose: 42),
        new(FishMoon, Points: 2, Speed: 0.45f, Nose: 36) { TurnsAround = true },
        new(FishRainbow, Points: 2, Speed: 0.55f, Nose: 42) { TurnsAround = true },
        new(FishShark, Points: 3, Speed: 0.8f, Nose: 58),
        new(FishSwordfish, Points: 3, Speed: 1, Nose: 50),
        new(FishKing, Points: 5, Speed: 0.7f, Nose: 40) { TurnsAround = true, ZigZags = true },
    ];

    private static readonly Fish[] _rubbish =
    [
        new(TrashBoot, Points: 0, Speed: 0.25f, Nose: 10), new(TrashCan, Points: 0, Speed: 0.3f, Nose: 10),
        new(TrashTyre, Points: 0, Speed: 0.2f, Nose: 30),
    ];

    // By how far each lies to the right, and how deep: so they are when the ship is entered.
    private static readonly (int Kind, float X, float Y)[] _school =
    [
        (4, -180, 20), (0, -40, 60), (3, 120, -60), (2, 250, 30), (1, 390, -70), (5, 500, 70), (0, 610, -20), (7, 720, -60),
        (4, 820, 50), (1, 930, 0), (3, 1040, -70), (6, 1130, 60), (2, 1230, -10), (0, 1330, 70), (5, 1420, -50), (4, 1520, 20),
        (1, 1620, 60), (7, 1700, 0), (6, 1760, -70),
    ];

    internal static IEnumerable<Picture> Kinds => _kinds.Select(kind => kind.Look);

    /// <summary>For the place's <see cref="Place.FurtherViews"/>.</summary>
    public static Rect ViewIn(Place place) => Rect.FromCorners(place.Point(0, TOP + Board.HEIGHT), place.Point(VIEW, TOP));

    /// <summary>Adds the lake. It sleeps until the room has its basket.</summary>
    public static void AddFishingLake(this Backdrop scenery)
    {
        Piece lake = scenery.Thing("Fishing lake", 0, MIDDLE).BeyondLamps().Hidden();
        lake.AddSky();
        Piece water = lake.Thing("Water").Strip(Lake, 0, WIDEST_VIEW);
        water.TouchArea(VIEW / 2, (SURFACE + GROUND) / 2, VIEW, GROUND - SURFACE);
        CorvelleMGHookManager hook = water.Add<CorvelleMGHookManager>();
        hook.fishingRodThrowSound = Sounds.Fishing.Cast;
        hook.fishingRodComeBackSound = Sounds.Fishing.Reel;
        hook.somethingCaughtSound = Sounds.Fishing.Bite;
        foreach ((int index, Fish item) in _rubbish.Index()) water.AddItem(item, 300 + index * 420, 40 - index * 50, LATER);
        foreach ((int kind, float x, float y) in _school) water.AddItem(_kinds[kind], x, y, SOON).fishIdentifier = kind;
        lake.Thing("Clouds").Strip(CloudsFront, 0, WIDEST_VIEW).Strip(CloudsBelow, BELOW, WIDEST_VIEW);

        CorvelleMiniGameManager game = lake.Add<CorvelleMiniGameManager>();
        game.GameName = "Fishing";
        game.timerSound = Sounds.PhoneGame.Hurry;
        game.winningSound = Sounds.Fishing.AllOfTheList;
        game.movingSound = Sounds.Harbour.Winch;
        game.throwInBasketSound = Sounds.Fishing.IntoTheBasket;

        AudioSource ship = scenery.Thing("Ship's planks").Add<AudioSource>();
        ship.Clip = Sounds.Fishing.Ship;
        ship.Loop = true;
        ship.PlayOnStart = true;
        ship.SpatialBlend = 0;
        FishingSigns.Build().shipExtAudioSource = ship;
    }

    private static void AddSky(this Piece lake)
    {
        Piece sky = lake.Thing("Sky").Strip(SkyDay, SKYLINE, WIDEST_VIEW);
        Piece night = sky.Thing("Night").Strip(SkyNight, SKYLINE, WIDEST_VIEW).Strip(Stars, SKYLINE, WIDEST_VIEW).Glowing();
        night.Put(Moon, 1160, -206).Scaled(0.7f);
        Piece day = sky.Thing("Day");
        day.Put(Sun, 1240, -194);
        day.Put(Cloud1, 900, -226).Scaled(0.7f);
        sky.AllNight().Fades(night).Hides(day);
    }

    private static CorvelleMGWaterItem AddItem(this Piece water, Fish kind, float x, float y, float restsFor)
    {
        Piece item = water.Thing(kind.Look.Value.Name, x, y);
        item.Put(kind.Look).Scaled(SIZE);
        item.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        item.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        CircleCollider2D feeler = item.Add<CircleCollider2D>();
        feeler.IsTrigger = true;
        feeler.Radius = TOUCHED_WITHIN;
        HingeJoint2D mouth = item.Add<HingeJoint2D>();
        mouth.IsEnabled = false;
        mouth.AutoConfigureConnectedAnchor = false;
        mouth.Anchor = Board.Offset(kind.Nose * SIZE, 0);

        CorvelleMGWaterItem swimmer = item.Add<CorvelleMGWaterItem>();
        swimmer.scoreValue = kind.Points;
        swimmer.speed = kind.Speed;
        swimmer.coolDownTime = restsFor;
        swimmer.doTurnArounds = kind.TurnsAround;
        swimmer.doZigZag = kind.ZigZags;
        swimmer.direction = water.Transform.ChildCount % 2 == 0 ? 1 : -1;
        // Each turns around once after it was out of sight: those that swim straight on only when they are out again.
        swimmer.turnAroundDelayRange = (kind.TurnsAround ? new Vector2(0.2f, 0.45f) : new Vector2(0.6f, 1)) * (CROSSING / kind.Speed);
        return swimmer;
    }

    private sealed record Fish(Picture Look, int Points, float Speed, float Nose)
    {
        public bool TurnsAround { get; init; }

        /// <summary>From the surface to the ground. Only one that also turns around does.</summary>
        public bool ZigZags { get; init; }
    }
}
