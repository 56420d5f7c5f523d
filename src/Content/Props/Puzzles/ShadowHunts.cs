using static Content.Pictures.PuzzleIsland;

namespace Content.Puzzles;

/// <summary>
/// A riddle. On a sunny stone is the shadow of a hero, but nobody who casts it. The shadow wishes for one thing after another, and the
/// shadow of the wished thing falls beside it. For each thing that a child holds to the stone or puts into a bowl, a rainbow gets a stripe.
/// After the seventh, the hero himself stands there. Wrong things fly into a cave.
/// </summary>
public static class ShadowHunts
{
    // Where the stone and the bowl stand, in pixels from the foot of the cave.
    private const float STONE_X = 312;
    private const float BOWL_X = 152;
    private const float BOWL_Y = 100;

    private const float BOWL_RIM_Y = -72; // pixels from the foot of the bowl
    private const float HERO_SIZE = 1.08f;
    private const float CLOUD_DISTANCE = 272; // pixels from the middle of the rainbow to the cloud at either end

    // How far behind the cave these are drawn, in pixels. The clouds are in front of the rainbow.
    private const float RAINBOW_DEPTH = 4;
    private const float CLOUD_DEPTH = 3;

    private static readonly Picture[] _stripes = [Rainbow1, Rainbow2, Rainbow3, Rainbow4, Rainbow5, Rainbow6, Rainbow7];

    private static readonly (Picture Picture, Picture Shadow)[] _wishes =
    [
        (WishPineapple, WishPineappleShadow), (WishUmbrella, WishUmbrellaShadow), (WishButterfly, WishButterflyShadow),
        (WishCrown, WishCrownShadow), (WishTeapot, WishTeapotShadow), (WishFeather, WishFeatherShadow),
        (WishGuitar, WishGuitarShadow), (WishSnail, WishSnailShadow), (WishDrum, WishDrumShadow), (WishKey, WishKeyShadow),
    ];

    /// <summary>
    /// The pictures of all that the shadow may wish for. The place has to add each of these with <see cref="AddWish"/>, or a child could
    /// look in vain for what the shadow wishes for.
    /// </summary>
    public static IEnumerable<Picture> Things => _wishes.Select(wish => wish.Picture);

    /// <summary>
    /// Adds the cave by the middle of its foot, with the rainbow above it. The stone stands to its right, and the bowl between the two,
    /// further in front.
    /// </summary>
    /// <returns>The inside of the cave.</returns>
    public static Holder AddShadowHunt(this Stage room, float x, float y)
    {
        Piece[] stripes = room.AddRainbow(x, y);
        Holder cave = room.AddCave(x, y);

        Piece stone = room.AddFurniture("Sunny stone", x + STONE_X, y, shadowRadius: 124).Layers(SunnyStone).Glowing(amount: 0.5f);
        Piece hero = stone.AddGroup("Hero", -8, -22).Scaled(HERO_SIZE);
        hero.Put(Hero);
        Piece heroShadow = hero.Put(HeroShadow); // hides the hero, until it fades at the end of the riddle
        Piece hint = stone.Put(WishUmbrellaShadow, 62, -300).IgnoredByFingers().Hidden(); // gets the picture of each wish
        hero.Pressed().Hops(height: 16).Sounds(Sounds.Riddle.MonkeyGiggles);

        Piece pedestal = room.AddFurniture("Offering bowl", x + BOWL_X, y + BOWL_Y, shadowRadius: 46).Layers(BowlBack);
        Holder bowl = pedestal.AddBowl();
        TriggerEvents depthSensor = pedestal.AddDepthSensor();

        // This component chooses the wishes, lets the hint fall, and lets each thing in the bowl sink down to the sensor, where it judges
        // the thing.
        CorvelleTwoTobrinShadow hunt = stone.Add<CorvelleTwoTobrinShadow>();
        hunt.caveSocket = cave.Socket;
        hunt.tempSocket = bowl.Socket;
        hunt.transporter = depthSensor;
        hunt.rainbow = [.. stripes.Select(stripe => stripe.Renderer)];
        hunt.allItems = [.. _wishes.Select(wish => NewWish(wish.Picture, wish.Shadow))];
        hunt.itemShadow = hint.Renderer;
        hunt.tobrin = heroShadow.Renderer;
        stone.AddSoundPlayer(Sounds.Riddle.RainbowStripe); // played for each new stripe
        return cave;
    }

    /// <summary>Adds one of the <see cref="Things"/> that the shadow may wish for. A child may keep it.</summary>
    public static Toy AddWish(this ToyHolder holder, Picture picture, Stuff stuff, float x = 0, float y = 0) =>
        holder.AddToy(picture, stuff, x, y).MayBeKept();

    private static CorvelleTwoTobrinShadow.DroppedItem NewWish(Picture thing, Picture shadow) =>
        new() { blackItem = shadow, itemKey = thing.Value.Name };

    /// <summary>Adds the rainbow behind the cave, with a cloud at either end.</summary>
    /// <returns>The stripes, which can't be seen yet.</returns>
    private static Piece[] AddRainbow(this Stage room, float x, float y)
    {
        float rainbowY = y - RAINBOW_DEPTH;
        Piece rainbow = room.AddGroup("Rainbow", x, rainbowY).DrawnAsIfAtY(rainbowY).IgnoredByLamps().IgnoredByFingers();
        Piece[] stripes = rainbow.PutEach(_stripes);

        // Each stripe is seen from its edge, until CorvelleTwoTobrinShadow turns it to the front.
        foreach (Piece stripe in stripes) stripe.Transform.LocalEulerAngles = new Vector3(0, 90, 0);
        room.AddCloud(x - CLOUD_DISTANCE, y);
        room.AddCloud(x + CLOUD_DISTANCE, y);
        return stripes;
    }

    /// <summary>Adds a cloud, on which things can lie.</summary>
    private static void AddCloud(this Stage room, float x, float y)
    {
        Piece cloud = room.AddGroup("Cloud", x, y - 2).DrawnAsIfAtY(y - CLOUD_DEPTH).Layers(RainbowCloud)
            .WobblesWhenPressed(Sounds.Tap.Soft);
        cloud.AddShelf(left: -44, right: 44, y: -54).MadeOf(Grounds.Carpet);
    }

    private static Holder AddCave(this Stage room, float x, float y)
    {
        Piece hill = room.AddFurniture("Cave", x, y, shadowRadius: 180).Layers(CaveBack);
        Piece bat = hill.Put(Icons.Bat, 0, -70).ScaledToHeight(64);
        hill.AddGroup("Dark").TouchArea(0, -90, width: 170, height: 130).Tapped()
            .ShowsBriefly(bat, seconds: 1.4f).Hops(bat, height: 30).Sounds(Sounds.Riddle.CaveAnswers);
        hill.AddHidingPlace(0, -30, width: 180).TakesOnly(SocketTagValues.AREA_PET_SITTING);
        hill.AddLowHidingPlace(0, -10, width: 180);
        Holder cave = hill.AddContainer(0, -14, width: 180, reachAbove: 130); // in front of those who hide there
        cave.Socket.receiveData.snapDuration = 0.6f; // long enough for a child to see the thing fly there
        cave.Received.Sounds(Sounds.Riddle.CaveAnswers).Wobbles(hill.Put(CaveFront));
        hill.SnowCovers(CaveSnow);
        hill.AddShelf(left: -76, right: 92, y: -191);
        return cave;
    }

    private static Holder AddBowl(this Piece pedestal)
    {
        Piece reach = pedestal.AddGroup("Reach", 0, BOWL_RIM_Y);
        Holder bowl = new Holder(reach.AddGroup("Offering"), AddZone(reach), SocketTagValues.CONTAINER_BAG).RequiresExactAim();
        pedestal.Put(BowlFront);
        bowl.Socket.receiveData.snapDuration = 0.35f;
        bowl.Received.Sounds(Sounds.Riddle.Swallowed).Wobbles(pedestal).Puffs(Puff.Sparkles, 0, -20);
        pedestal.WobblesWhenPressed(Sounds.Tap.Metal);
        return bowl;
    }

    /// <summary>Adds the sensor that notices a thing once it has sunk into the bowl.</summary>
    private static TriggerEvents AddDepthSensor(this Piece pedestal)
    {
        Piece depth = pedestal.AddGroup("Depth", 0, -62);
        depth.GameObject.AddTrigger(Board.Box(0, 0, width: 90, height: 40));
        TriggerEvents sensor = depth.Add<TriggerEvents>();
        sensor.AddVisitors(When.IsDraggable.Yes);
        return sensor;
    }

    /// <summary>
    /// Adds the area in which the bowl takes things. It covers the bowl, and also the stone to its right, as many children hold a thing to
    /// the shadow. The ground in front of the two is left out, so that things can be put down there.
    /// </summary>
    private static Zone AddZone(Piece reach)
    {
        // The area consists of two boxes, side by side. All their edges are in pixels from the middle of the bowl's rim.
        //            ┌───────┐
        //   ┌────────┤ stone │
        //   │  bowl  ├───────┘
        //   └────────┘
        const float BOWL_LEFT = -60;
        const float BOWL_RIGHT = 60; // the left edge of the box for the stone as well
        const float BOWL_BOTTOM = 35;
        const float BOWL_TOP = -95;

        const float STONE_FOOT_X = STONE_X - BOWL_X;
        const float STONE_FOOT_Y = -BOWL_Y - BOWL_RIM_Y;
        const float STONE_RIGHT = STONE_FOOT_X + 105;
        const float STONE_BOTTOM = STONE_FOOT_Y - 20;
        const float STONE_TOP = STONE_FOOT_Y - 330;

        reach.GameObject.Layer = LayerTable.ZONE;
        PolygonCollider2D area = reach.Add<PolygonCollider2D>();
        area.IsTrigger = true;
        area.Points =
        [
            Board.Offset(BOWL_LEFT, BOWL_BOTTOM), Board.Offset(BOWL_RIGHT, BOWL_BOTTOM),
            Board.Offset(BOWL_RIGHT, STONE_BOTTOM), Board.Offset(STONE_RIGHT, STONE_BOTTOM),
            Board.Offset(STONE_RIGHT, STONE_TOP), Board.Offset(BOWL_RIGHT, STONE_TOP),
            Board.Offset(BOWL_RIGHT, BOWL_TOP), Board.Offset(BOWL_LEFT, BOWL_TOP),
        ];
        return reach.Add<Zone>();
    }
}
