using static Content.Pictures.Fishing;
using static Content.Pictures.Sky;

namespace Content.Pirates;

/// <summary>
/// A lake in the clouds, high above a ship. Whoever sits in the fishing basket is pulled up there, and catches fish for a minute. The rules
/// of the game are in <see cref="CorvelleMiniGameManager"/>.
/// </summary>
public static class FishingLake
{
    /// <summary>The y of the upper edge of the view while the child is at the lake.</summary>
    internal const float TOP = -1462;

    private const float LAKE_Y = TOP + Board.HEIGHT / 2; // the middle of the water
    private const float WIDEST_VIEW = 2800; // pixels: the pictures of lake and sky fill the widest window

    // Pixels, from the middle of the water.
    private const float SKY_Y = 20;
    private const float SURFACE_Y = -140;
    private const float GROUND_Y = 190;
    private const float LOWER_CLOUDS_Y = 440;

    private const float ITEM_SCALE = 1.15f; // of fish and rubbish
    private const float TOUCH_RADIUS = 0.5f; // units within which a hook touches a fish
    private const float SWIM_DISTANCE = 22; // units from out of sight on one side to out of sight on the other

    // Seconds for which fish and rubbish rest out of sight, at least. CorvelleMGWaterItem adds a random time to each rest.
    private const float FISH_REST = 1;
    private const float RUBBISH_REST = 7;

    private static readonly WaterItem _eel = new(FishEel, Points: 1, Speed: 0.4f, MouthX: 56);
    private static readonly WaterItem _octopus = new(FishOctopus, Points: 1, Speed: 0.35f, MouthX: 20);
    private static readonly WaterItem _koi = new(FishKoi, Points: 2, Speed: 0.5f, MouthX: 42);
    private static readonly WaterItem _moonfish = new(FishMoon, Points: 2, Speed: 0.45f, MouthX: 36) { TurnsAround = true };
    private static readonly WaterItem _rainbowFish = new(FishRainbow, Points: 2, Speed: 0.55f, MouthX: 42) { TurnsAround = true };
    private static readonly WaterItem _shark = new(FishShark, Points: 3, Speed: 0.8f, MouthX: 58);
    private static readonly WaterItem _swordfish = new(FishSwordfish, Points: 3, Speed: 1, MouthX: 50);
    private static readonly WaterItem _king = new(FishKing, Points: 5, Speed: 0.7f, MouthX: 40) { TurnsAround = true, ZigZags = true };

    private static readonly WaterItem _boot = new(TrashBoot, Points: 0, Speed: 0.25f, MouthX: 10);
    private static readonly WaterItem _can = new(TrashCan, Points: 0, Speed: 0.3f, MouthX: 10);
    private static readonly WaterItem _tyre = new(TrashTyre, Points: 0, Speed: 0.2f, MouthX: 30);

    /// <summary>
    /// All kinds of fish, each with its picture on the list of fish that count twice. The index of a kind is its
    /// <see cref="CorvelleMGWaterItem.fishIdentifier"/>.
    /// </summary>
    private static readonly (WaterItem Kind, Picture OnList)[] _kindsOfFish =
    [
        (_eel, ListEel), (_octopus, ListOctopus), (_koi, ListKoi), (_moonfish, ListMoon),
        (_rainbowFish, ListRainbow), (_shark, ListShark), (_swordfish, ListSwordfish), (_king, ListKing),
    ];

    // All that is in the lake when the ship is entered, with its position from the left end of the view and the middle of the water.
    private static readonly (WaterItem Kind, float X, float Y)[] _rubbish = [(_boot, 300, 40), (_can, 720, -10), (_tyre, 1140, -60)];
    private static readonly (WaterItem Kind, float X, float Y)[] _school =
    [
        (_rainbowFish, -180, 20), (_eel, -40, 60), (_moonfish, 120, -60), (_koi, 250, 30), (_octopus, 390, -70), (_shark, 500, 70),
        (_eel, 610, -20), (_king, 720, -60), (_rainbowFish, 820, 50), (_octopus, 930, 0), (_moonfish, 1040, -70), (_swordfish, 1130, 60),
        (_koi, 1230, -10), (_eel, 1330, 70), (_shark, 1420, -50), (_rainbowFish, 1520, 20), (_octopus, 1620, 60), (_king, 1700, 0),
        (_swordfish, 1760, -70),
    ];

    /// <summary>Returns the area that is seen from the raised basket, for the place's <see cref="Place.FurtherViews"/>.</summary>
    public static Rect ViewIn(Place place) => Rect.FromCorners(place.Point(0, TOP + Board.HEIGHT), place.Point(Board.VIEW_WIDTH, TOP));

    /// <summary>Adds the lake. It sleeps until <see cref="FishingBaskets"/> finds its basket in the place, and wakes it.</summary>
    public static void AddFishingLake(this Backdrop scenery)
    {
        Piece lake = scenery.AddGroup("Fishing lake", 0, LAKE_Y).IgnoredByLamps().Hidden();
        lake.AddSky();
        lake.AddWater();
        lake.AddGroup("Clouds").AddTileStrip(CloudsFront, 0, WIDEST_VIEW).AddTileStrip(CloudsBelow, LOWER_CLOUDS_Y, WIDEST_VIEW);

        CorvelleMiniGameManager game = lake.Add<CorvelleMiniGameManager>();
        game.GameName = "Fishing";
        game.timerSound = Sounds.PhoneGame.Hurry;
        game.winningSound = Sounds.Fishing.AllWantedFish;
        game.movingSound = Sounds.Harbour.Winch;
        game.throwInBasketSound = Sounds.Fishing.IntoTheBasket;

        AudioSource ship = scenery.AddSoundOfShip();
        CorvelleMGCanvasManager signs = FishingSigns.Build([.. _kindsOfFish.Select(fish => fish.OnList)]);
        signs.shipExtAudioSource = ship;
    }

    /// <summary>Adds the sound of the ship, which fades away while the child is at the lake.</summary>
    private static AudioSource AddSoundOfShip(this Backdrop scenery)
    {
        AudioSource ship = scenery.AddGroup("Ship's planks").Add<AudioSource>();
        ship.Clip = Sounds.Fishing.Ship;
        ship.Loop = true;
        ship.PlayOnStart = true;
        ship.SpatialBlend = 0; // equally loud all over the ship
        return ship;
    }

    private static void AddSky(this Piece lake)
    {
        Piece sky = lake.AddGroup("Sky").AddTileStrip(SkyDay, SKY_Y, WIDEST_VIEW);
        Piece night = sky.AddGroup("Night").AddTileStrip(SkyNight, SKY_Y, WIDEST_VIEW).AddTileStrip(Stars, SKY_Y, WIDEST_VIEW).Glowing();
        night.Put(Moon, 1160, -206).Scaled(0.7f);
        Piece day = sky.AddGroup("Day");
        day.Put(Sun, 1240, -194);
        day.Put(Cloud1, 900, -226).Scaled(0.7f);
        sky.AtNightInScenery().Fades(night).Hides(day);
    }

    /// <summary>Adds the water, which takes touches, and everything that swims in it.</summary>
    private static void AddWater(this Piece lake)
    {
        Piece water = lake.AddGroup("Water").AddTileStrip(Lake, 0, WIDEST_VIEW);
        water.TouchArea(Board.VIEW_WIDTH / 2, (SURFACE_Y + GROUND_Y) / 2, Board.VIEW_WIDTH, GROUND_Y - SURFACE_Y);
        CorvelleMGHookManager hook = water.Add<CorvelleMGHookManager>();
        hook.fishingRodThrowSound = Sounds.Fishing.Cast;
        hook.fishingRodComeBackSound = Sounds.Fishing.Reel;
        hook.somethingCaughtSound = Sounds.Fishing.Bite;

        foreach ((WaterItem kind, float x, float y) in _rubbish) water.AddItem(kind, x, y, RUBBISH_REST);
        foreach ((WaterItem kind, float x, float y) in _school)
        {
            CorvelleMGWaterItem fish = water.AddItem(kind, x, y, FISH_REST);
            fish.fishIdentifier = Array.FindIndex(_kindsOfFish, listed => listed.Kind == kind);
        }
    }

    private static CorvelleMGWaterItem AddItem(this Piece water, WaterItem kind, float x, float y, float restSeconds)
    {
        Piece item = water.AddGroup(kind.Look.Value.Name, x, y);
        item.Put(kind.Look).Scaled(ITEM_SCALE);
        item.LetHookCatch(kind);

        CorvelleMGWaterItem swimmer = item.Add<CorvelleMGWaterItem>();
        swimmer.scoreValue = kind.Points;
        swimmer.speed = kind.Speed;
        swimmer.coolDownTime = restSeconds;
        swimmer.doTurnArounds = kind.TurnsAround;
        swimmer.doZigZag = kind.ZigZags;
        swimmer.direction = water.Transform.ChildCount % 2 == 0 ? 1 : -1; // every other one first swims to the left
        swimmer.turnAroundDelayRange = SecondsToTurn(kind);
        return swimmer;
    }

    /// <summary>Returns for how long an item swims before it turns around: the least and the most seconds.</summary>
    private static Vector2 SecondsToTurn(WaterItem kind)
    {
        float secondsAcross = SWIM_DISTANCE / kind.Speed;
        if (kind.TurnsAround) return new Vector2(0.2f, 0.45f) * secondsAcross;

        // An item that swims straight on turns around only once after each rest, when twice this time has passed. So it is out of sight by
        // then.
        return new Vector2(0.6f, 1) * secondsAcross;
    }

    /// <summary>Lets the hook touch this item, and gives it the joint by which it then hangs on the hook.</summary>
    private static void LetHookCatch(this Piece item, WaterItem kind)
    {
        item.GameObject.Layer = LayerTable.OBJECT_WITH_SELF; // the layer of the hook, which touches nothing else
        item.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        CircleCollider2D touchArea = item.Add<CircleCollider2D>();
        touchArea.IsTrigger = true;
        touchArea.Radius = TOUCH_RADIUS;
        HingeJoint2D mouth = item.Add<HingeJoint2D>();
        mouth.IsEnabled = false;
        mouth.AutoConfigureConnectedAnchor = false;
        mouth.Anchor = Board.Offset(kind.MouthX * ITEM_SCALE, 0);
    }

    /// <summary>A kind of fish or rubbish in the lake.</summary>
    /// <param name="Speed">Units a second.</param>
    /// <param name="MouthX">The x of the point by which it hangs on the hook, in pixels from the middle of its picture.</param>
    private sealed record WaterItem(Picture Look, int Points, float Speed, float MouthX)
    {
        /// <summary>Whether it turns around now and then. All others swim straight on until they are out of sight.</summary>
        public bool TurnsAround { get; init; }

        /// <summary>Whether it swims up and down between the surface and the ground. It then has to turn around, too.</summary>
        public bool ZigZags { get; init; }
    }
}
