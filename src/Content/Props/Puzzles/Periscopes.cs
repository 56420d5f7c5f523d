using static Content.Pictures.PuzzleIsland;

namespace Content.Puzzles;

/// <summary>
/// A periscope that looks into a dream, which lies far beyond the right end of the place. The child moves a round view about in the dream.
/// Whatever the child touches there is a toy beside the periscope from then on.
/// </summary>
/// <remarks>
/// A place with a periscope needs three calls: <see cref="AddDream"/> adds the scenery of the dream, <see cref="AddPeriscope"/> the
/// periscope and the things in the dream, and <see cref="ViewIn"/> says how far the place reaches.
/// </remarks>
public static class Periscopes
{
    private const string COLLECTOR = "Collector";

    // The dream. Positions of things in it are pixels from its left end.
    private const float DREAM_X = 41990; // pixels: the left edge of the first view, whose middle is CorvelleSecondPeriscope.StartsAt
    private const float DREAM_WIDTH = 2950; // pixels

    // The round view. Its middle stays within these limits.
    private const float VIEW_MARGIN = 330; // pixels from the left and the right end of the dream
    private const float VIEW_TOP_Y = 250; // pixels
    private const float VIEW_BOTTOM_Y = 530; // pixels

    // What hides the dream around the view, in pixels: a tall border to either side, and a strip above. CorvelleSecondPeriscope gives them
    // these sizes.
    private const float VIEW_RADIUS = 264;
    private const float SIDE_BORDER_WIDTH = 1200;
    private const float SIDE_BORDER_HEIGHT = 1068;
    private const float TOP_BORDER_HEIGHT = 100;

    // The toys beside the periscope, in pixels.
    private const float FIRST_KEEPSAKE_DISTANCE = 90; // from the periscope
    private const float KEEPSAKE_SPACING = 84;
    private const float KEEPSAKES_Y = 744; // from the upper edge of the place

    private const float COLLECTOR_RADIUS = 0.5f; // units
    private const float SECONDS_TO_COLLECT = 0.6f; // after each touch
    private const float SECONDS_PER_LOOK = 1.4f; // until the head of the periscope looks the other way

    private static readonly Find[] _finds =
    [
        new(FindWhale, 250, 300, Sounds.Water.Bubbles), new(FindTurtle, 560, 556, Sounds.Toy.Squeak),
        new(FindBoat, 830, 650, Sounds.Bell.Hand), new(FindMoon, 930, 176, Sounds.PirateBay.Yawn),
        new(FindBalloon, 1170, 470, Sounds.Toy.WhistleUp),
        new(FindHouse, 1470, 170, Sounds.Bell.Door) { Size = 0.9f }, new(FindTeapot, 1430, 316, Sounds.Kitchen.Kettle) { Size = 0.8f },
        new(FindFish, 1820, 250, Sounds.Animal.Bee), new(FindSheep, 2040, 538, Sounds.Animal.Sheep),
        new(FindStar, 2500, 650, Sounds.Magic.Sparkle),
    ];

    /// <summary>The clouds, hills and islands of the dream, back to front.</summary>
    private static readonly (Picture Picture, float X, float Y, float Size)[] _landscape =
    [
        (DreamCloud2, 190, 150, 1), (DreamCloud1, 1120, 110, 0.8f), (DreamCloud1, 2380, 130, 1), (DreamCloud2, 2760, 330, 0.9f),
        (DreamHill, 510, 776, 1.2f), (DreamHill, 1980, 776, 1.25f), (DreamHill, 2800, 790, 1.1f),
        (DreamIsland, 1430, 330, 1), (DreamCloud1, 810, 700, 1), (DreamCloud1, 2480, 690, 0.9f), (DreamCloud2, 1400, 720, 1.1f),
    ];

    /// <summary>The area of the dream, for the <see cref="Place.FurtherViews"/> of a place with a periscope.</summary>
    public static Rect ViewIn(Place place) =>
        Rect.FromCorners(place.Point(DREAM_X, Board.HEIGHT), place.Point(DREAM_X + DREAM_WIDTH, 0));

    /// <summary>Adds the scenery of the dream, and the sheet that hides the screen on the way there and back.</summary>
    public static void AddDream(this Backdrop scenery)
    {
        Piece dream = scenery.AddGroup("Dream", DREAM_X, 0).Glowing();
        dream.AddGroup("Sky", 0, Board.FLOOR_Y).AddTileStrip(DreamSky, 0, DREAM_WIDTH);
        foreach ((Picture picture, float x, float y, float size) in _landscape) dream.Put(picture, x, y).Scaled(size);
        PeriscopeSheets.AddSheet();
    }

    /// <summary>
    /// Adds the periscope by the middle of its foot, and to the dream the round view and all that a child can find there.
    /// </summary>
    /// <param name="width">The width of the place.</param>
    public static void AddPeriscope(this Stage room, float x, float y, float width)
    {
        Piece periscope = room.AddFurniture("Periscope", x, y, shadowRadius: 56).Layers(Periscope);
        Piece head = periscope.Put(PeriscopeHeadFront, 0, -286);
        periscope.Always()
            .Animates(head, SECONDS_PER_LOOK, PeriscopeHeadFront, PeriscopeHeadLeft, PeriscopeHeadFront, PeriscopeHeadRight);
        periscope.Pressed().Wobbles().Sounds(Sounds.Toy.WhistleUp);

        Piece dream = room.AddGroup("Dream", DREAM_X, 0).Glowing().Hidden();
        foreach ((int i, Find find) in _finds.Index())
        {
            Piece keepsake = room.AddKeepsake(find, x + FIRST_KEEPSAKE_DISTANCE + i * KEEPSAKE_SPACING, KEEPSAKES_Y);
            dream.AddFind(find, keepsake);
        }
        dream.AddView(dream.AddCollector());
        dream.BeforeSave().Hides(dream);
        periscope.LeadsInto(dream, roomStart: room.Transform.X, roomWidth: Board.Units(width));
    }

    /// <summary>Lets a tap on the periscope lead into the dream. The dream is shown only while the child is there.</summary>
    /// <param name="roomStart">The left end of the place in the world, in units.</param>
    /// <param name="roomWidth">The width of the place, in units.</param>
    private static void LeadsInto(this Piece periscope, Piece dream, float roomStart, float roomWidth)
    {
        CorvelleSecondPeriscopeNavigator way = periscope.Add<CorvelleSecondPeriscopeNavigator>();
        float dreamStart = dream.Transform.Position.X;
        way.initialLimits = new(roomStart, roomStart + roomWidth);
        way.secondaryLimits = new(dreamStart, dreamStart + Board.Units(DREAM_WIDTH));
        Moment childIsInDream = periscope.When(way.onGameSet);
        Moment childIsBack = periscope.When(way.onRoomSet);
        childIsInDream.Shows(dream);
        childIsBack.Hides(dream);
    }

    /// <summary>Adds the toy that a child gets for a find. It is hidden until then.</summary>
    private static Piece AddKeepsake(this Stage room, Find find, float x, float y)
    {
        Toy keepsake = room.AddToy(find.Picture, Stuff.Plush, x, y, height: 58).SoundsWhenTapped(find.Voice);
        keepsake.Tapped.Hops(height: 26);
        return keepsake.Root.Hidden();
    }

    /// <summary>Adds something to find to the dream. When the collector touches it, the child gets its toy.</summary>
    private static void AddFind(this Piece dream, Find find, Piece keepsake)
    {
        Piece thing = dream.AddGroup(find.Picture.Value.Name, find.X, find.Y);
        Piece body = thing.Put(find.Picture).Scaled(find.Size);
        thing.Always().Sways(body, degrees: 5, seconds: 2.6f);
        thing.GameObject.AddTrigger(thing.Outline);
        TriggerEvents.Module touched = thing.MeetsOthers().Add<TriggerEvents>()
            .AddVisitors(When.Name.Is(COLLECTOR)); // other finds may lie so near that they touch this one
        thing.When(touched.enterEvents).Hops(thing, height: 24).Sounds(find.Voice).Puffs(Puff.Sparkles).Shows(keepsake);
    }

    /// <summary>Adds what touches the finds in place of the finger. It is shown for a moment after each touch.</summary>
    private static Piece AddCollector(this Piece dream)
    {
        Piece collector = dream.AddGroup(COLLECTOR).Layers(Collector).MeetsOthers().Hidden();
        CircleCollider2D touchArea = collector.Add<CircleCollider2D>();
        touchArea.IsTrigger = true;
        touchArea.Radius = COLLECTOR_RADIUS;
        return collector;
    }

    /// <summary>Lets the collector and the finds notice each other. They collide with nothing.</summary>
    /// <returns>The same piece.</returns>
    private static Piece MeetsOthers(this Piece piece)
    {
        piece.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        piece.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        return piece;
    }

    /// <summary>Adds the round view, which a finger moves about, and all that hides the dream around it.</summary>
    private static void AddView(this Piece dream, Piece collector)
    {
        const float SIDE_BORDER_X = VIEW_RADIUS + SIDE_BORDER_WIDTH / 2;
        const float TOP_BORDER_Y = -(SIDE_BORDER_HEIGHT + TOP_BORDER_HEIGHT) / 2;

        // A finger can drag the view by its borders, too.
        const float TOUCH_WIDTH = 2 * VIEW_RADIUS + SIDE_BORDER_WIDTH;
        const float TOUCH_HEIGHT = SIDE_BORDER_HEIGHT + TOP_BORDER_HEIGHT;

        Piece view = dream.AddGroup("View").Layers(ViewRing);
        SpriteRenderer left = view.Put(ViewBorderLeft, -SIDE_BORDER_X, 0).Renderer;
        SpriteRenderer right = view.Put(ViewBorderRight, SIDE_BORDER_X, 0).Renderer;
        SpriteRenderer above = view.Put(ViewBorderRail, 0, TOP_BORDER_Y).Turned(90).Renderer;
        view.TouchArea(0, 0, TOUCH_WIDTH, TOUCH_HEIGHT).KeepsRoomFromSliding();
        view.Pressed().Shows(collector).After(SECONDS_TO_COLLECT).Hides(collector);

        CorvelleSecondPeriscope periscope = view.Add<CorvelleSecondPeriscope>();
        periscope.BorderSprite = [left, right, above];
        periscope.collector = collector.Transform;
        float start = dream.Transform.Position.X;
        periscope.ClampHorizontal = new(start + Board.Units(VIEW_MARGIN), start + Board.Units(DREAM_WIDTH - VIEW_MARGIN));
        periscope.ClampVertical = new(Board.Units(Board.HEIGHT - VIEW_BOTTOM_Y), Board.Units(Board.HEIGHT - VIEW_TOP_Y));
    }

    /// <summary>Something that a child can find in the dream.</summary>
    /// <param name="X">With <paramref name="Y"/>, pixels from the upper left corner of the dream.</param>
    /// <param name="Voice">The sound when the thing is found, and later that of the toy.</param>
    private sealed record Find(Picture Picture, float X, float Y, SoundAsset Voice)
    {
        public float Size { get; init; } = 1;
    }
}
