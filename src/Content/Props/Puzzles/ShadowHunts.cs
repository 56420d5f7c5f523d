using static Content.Pictures.PuzzleIsland;

namespace Content.Puzzles;

/// <summary>
/// A sunny stone with a shadow on it, but nobody who casts it. It longs for things, whose shadows fall beside it. For each that
/// is held to the stone or put into the bowl, a rainbow gets a stripe; after the seventh, the hero himself stands there.
/// </summary>
public static class ShadowHunts
{
    private const float HERO_SIZE = 1.08f;
    private const float CLOUDS_APART = 544;

    private static readonly (Picture Look, Picture Shadow)[] _wishes =
    [
        (WishPineapple, WishPineappleShadow), (WishUmbrella, WishUmbrellaShadow), (WishButterfly, WishButterflyShadow),
        (WishCrown, WishCrownShadow), (WishTeapot, WishTeapotShadow), (WishFeather, WishFeatherShadow),
        (WishGuitar, WishGuitarShadow), (WishSnail, WishSnailShadow), (WishDrum, WishDrumShadow), (WishKey, WishKeyShadow),
    ];

    /// <summary>What it may long for, each to be added with <see cref="Wish"/>.</summary>
    public static IEnumerable<Picture> Things => _wishes.Select(wish => wish.Look);

    /// <summary>Adds the cave by the middle of its foot, the stone 312 pixels to its right, and the bowl between and before them.</summary>
    /// <returns>The inside of the cave.</returns>
    public static Holder AddShadowHunt(this Stage room, float x, float y)
    {
        Piece bow = room.Thing("Rainbow", x, y - 4).AtDepth(y - 4).BeyondLamps().IgnoredByFingers();
        Piece[] stripes =
            [.. (new Picture[] { Rainbow1, Rainbow2, Rainbow3, Rainbow4, Rainbow5, Rainbow6, Rainbow7 }).Select(look => bow.Put(look))];
        foreach (Piece stripe in stripes) stripe.Transform.LocalEulerAngles = new Vector3(0, 90, 0); // seen from its edge
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            room.Thing("Cloud", x + side * CLOUDS_APART / 2, y - 2).AtDepth(y - 3).Layers(RainbowCloud).Answers(Sounds.Tap.Soft)
                .Shelf(-44, 44, -54).MadeOf(Grounds.Carpet);

        Piece hill = room.Stand("Cave", x, y, shadow: 180).Layers(CaveBack);
        Piece bat = hill.Put(Icons.Bat, 0, -70).High(64);
        hill.Thing("Dark").TouchArea(0, -90, 170, 130).Tapped()
            .Flashes(bat, seconds: 1.4f).Hops(bat, height: 30).Sounds(Sounds.Riddle.Cave);
        hill.HidingPlace(0, -30, width: 180).Taking(SocketTagValues.AREA_PET_SITTING);
        hill.LowHidingPlace(0, -10, width: 180);
        Holder cave = hill.Container(0, -14, width: 180, reach: 130); // before who hides there
        cave.Socket.receiveData.snapDuration = 0.6f; // it is seen to fly there
        cave.Received.Sounds(Sounds.Riddle.Cave).Wobbles(hill.Put(CaveFront));
        hill.SnowCovers(CaveSnow);
        hill.Shelf(-76, 92, -191);

        Piece stone = room.Stand("Sunny stone", x + 312, y, shadow: 124).Layers(SunnyStone).Glowing(0.5f);
        Piece hero = stone.Thing("Hero", -8, -22).Scaled(HERO_SIZE);
        hero.Put(Hero); // whom his shadow hides, until it fades
        Piece shadow = hero.Put(HeroShadow);
        Piece wish = stone.Put(WishUmbrellaShadow, 62, -300).IgnoredByFingers().Hidden();
        hero.Pressed().Hops(height: 16).Sounds(Sounds.Riddle.MonkeyGiggles);

        Piece pedestal = room.Stand("Offering bowl", x + 152, y + 100, shadow: 46).Layers(BowlBack);
        Piece reach = pedestal.Thing("Reach", 0, -72);
        Holder bowl = new Holder(reach.Thing("Offering"), AddReach(reach), SocketTagValues.CONTAINER_BAG).TakesByPivot();
        pedestal.Put(BowlFront);
        bowl.Socket.receiveData.snapDuration = 0.35f;
        bowl.Received.Sounds(Sounds.Riddle.Swallowed).Wobbles(pedestal).Puffs(Puff.Sparkles, 0, -20);
        pedestal.Answers(Sounds.Tap.Metal);

        Piece depth = pedestal.Thing("Depth", 0, -62);
        depth.GameObject.AddTrigger(Board.Box(0, 0, 90, 40));
        TriggerEvents feeler = depth.Add<TriggerEvents>();
        feeler.AddVisitors(When.IsDraggable.Yes);

        CorvelleTwoTobrinShadow hunt = stone.Add<CorvelleTwoTobrinShadow>();
        hunt.caveSocket = cave.Socket;
        hunt.tempSocket = bowl.Socket;
        hunt.transporter = feeler;
        hunt.rainbow = [.. stripes.Select(stripe => stripe.Renderer)];
        hunt.allItems =
            [.. _wishes.Select(it => new CorvelleTwoTobrinShadow.DroppedItem { blackItem = it.Shadow, itemKey = it.Look.Value.Name })];
        hunt.itemShadow = wish.Renderer;
        hunt.tobrin = shadow.Renderer;
        stone.Player(Sounds.Riddle.Stripe);
        return cave;
    }

    // Around the bowl, and on the stone to its right, for many hold a thing to its shadow. The ground before them is left free.
    private static Zone AddReach(Piece bowl)
    {
        const float LEFT = -60; // pixels
        const float RIGHT = 60; // pixels
        const float BOTTOM = 35; // pixels
        const float TOP = -95; // pixels
        const float STONE_RIGHT = 265; // pixels
        const float STONE_BOTTOM = -48; // pixels
        const float STONE_TOP = -358; // pixels

        bowl.GameObject.Layer = LayerTable.ZONE;
        PolygonCollider2D reach = bowl.Add<PolygonCollider2D>();
        reach.IsTrigger = true;
        reach.Points =
        [
            Board.Offset(LEFT, BOTTOM), Board.Offset(RIGHT, BOTTOM),
            Board.Offset(RIGHT, STONE_BOTTOM), Board.Offset(STONE_RIGHT, STONE_BOTTOM),
            Board.Offset(STONE_RIGHT, STONE_TOP), Board.Offset(RIGHT, STONE_TOP),
            Board.Offset(RIGHT, TOP), Board.Offset(LEFT, TOP),
        ];
        return bowl.Add<Zone>();
    }

    /// <summary>Adds one of the ten things that the shadow may long for.</summary>
    public static Toy Wish(this ToyHolder holder, Picture look, Stuff stuff, float x = 0, float y = 0) =>
        holder.Toy(look, stuff, x, y).MayBeKept();
}
