using static Content.Pictures.PuzzleIsland;

namespace Content.Puzzles;

/// <summary>
/// A periscope that looks into a dream far beyond the place's right end. Whatever one finds there waits beside it afterwards, as
/// a toy.
/// </summary>
public static class Periscopes
{
    private const string COLLECTOR = "Collector";
    // Of the dream.
    private const float LEFT = 41990;
    private const float WIDTH = 2950;
    // From the middle of the view.
    private const float EDGE = 264;
    private const float BORDER = 600;
    private const float RAIL = 584;
    private const float NEAREST_END = 330; // where the view goes no further
    private const float HIGHEST = 250;
    private const float LOWEST = 530;
    private const float LOOKS_AROUND = 1.4f; // seconds
    private const float COLLECTS_FOR = 0.6f; // seconds
    private const float COVERS_IN = 0.7f; // seconds
    private const float FINDS_WITHIN = 0.5f; // units
    private const float EXIT = 62;

    private static readonly Color _clear = Color.Hex(0x4a3f78).WithAlpha(0);
    private static readonly Color _dark = Color.Hex(0x4a3f78);
    private static readonly Vector2 _designedFor = new(1366, 768);

    /// <summary>What one finds, where it is in the dream, and what it says.</summary>
    private static readonly Find[] _finds =
    [
        new(FindWhale, 250, 300, Sounds.Water.Bubbles), new(FindTurtle, 560, 556, Sounds.Toy.Squeak),
        new(FindBoat, 830, 650, Sounds.Bell.Hand), new(FindMoon, 930, 176, Sounds.Bay.Yawn),
        new(FindBalloon, 1170, 470, Sounds.Toy.WhistleUp),
        new(FindHouse, 1470, 170, Sounds.Bell.Door) { Size = 0.9f }, new(FindTeapot, 1430, 316, Sounds.Kitchen.Kettle) { Size = 0.8f },
        new(FindFish, 1820, 250, Sounds.Animal.Bee), new(FindSheep, 2040, 538, Sounds.Animal.Sheep),
        new(FindStar, 2500, 650, Sounds.Magic.Sparkle),
    ];

    /// <summary>For the place's <see cref="Place.FurtherViews"/>.</summary>
    public static Rect ViewIn(Place place) => Rect.FromCorners(place.Point(LEFT, Board.HEIGHT), place.Point(LEFT + WIDTH, 0));

    /// <summary>Adds the dream, and the sheet that hides the way there.</summary>
    public static void AddDream(this Backdrop scenery)
    {
        Piece dream = scenery.Thing("Dream", LEFT, 0).Glowing();
        dream.Thing("Sky", 0, Board.FLOOR_Y).Strip(DreamSky, 0, WIDTH);
        foreach ((Picture look, float x, float y, float size) in (ReadOnlySpan<(Picture, float, float, float)>)
            [
                (DreamCloud2, 190, 150, 1), (DreamCloud1, 1120, 110, 0.8f), (DreamCloud1, 2380, 130, 1), (DreamCloud2, 2760, 330, 0.9f),
                (DreamHill, 510, 776, 1.2f), (DreamHill, 1980, 776, 1.25f), (DreamHill, 2800, 790, 1.1f),
                (DreamIsland, 1430, 330, 1), (DreamCloud1, 810, 700, 1), (DreamCloud1, 2480, 690, 0.9f), (DreamCloud2, 1400, 720, 1.1f),
            ])
            dream.Put(look, x, y).Scaled(size);
        AddSheet();
    }

    /// <param name="width">The place's, to whose left end the view comes back.</param>
    public static void AddPeriscope(this Stage room, float x, float y, float width)
    {
        Piece periscope = room.Stand("Periscope", x, y, shadow: 56).Layers(Periscope);
        Piece head = periscope.Put(PeriscopeHeadFront, 0, -286);
        periscope.Always().Flickers(head, LOOKS_AROUND, PeriscopeHeadFront, PeriscopeHeadLeft, PeriscopeHeadFront, PeriscopeHeadRight);
        periscope.Pressed().Wobbles().Sounds(Sounds.Toy.WhistleUp);

        Piece dream = room.Thing("Dream", LEFT, 0).Glowing().Hidden();
        foreach ((int index, Find find) in _finds.Index()) dream.AddFind(find, room.AddKeepsake(find, x + 90 + index * 84, 744));
        dream.AddView(dream.AddCollector());
        dream.BeforeSave().Hides(dream);

        CorvelleSecondPeriscopeNavigator navigator = periscope.Add<CorvelleSecondPeriscopeNavigator>();
        float left = room.Transform.X;
        float start = dream.Transform.Position.X;
        navigator.initialLimits = new(left, left + Board.Units(width));
        navigator.secondaryLimits = new(start, start + Board.Units(WIDTH));
        periscope.When(navigator.onGameSet).Shows(dream);
        periscope.When(navigator.onRoomSet).Hides(dream);
    }

    private static Piece AddKeepsake(this Stage room, Find find, float x, float y)
    {
        Toy keepsake = room.Toy(find.Look, Stuff.Plush, x, y, height: 58).Says(find.Voice);
        keepsake.Tapped.Hops(height: 26);
        return keepsake.Root.Hidden();
    }

    private static void AddFind(this Piece dream, Find find, Piece keepsake)
    {
        Piece thing = dream.Thing(find.Look.Value.Name, find.X, find.Y);
        Piece body = thing.Put(find.Look).Scaled(find.Size);
        thing.Always().Sways(body, degrees: 5, seconds: 2.6f);
        thing.GameObject.AddTrigger(thing.Outline);
        TriggerEvents.Module touched = thing.Feeling().Add<TriggerEvents>()
            .AddVisitors(When.Name.Is(COLLECTOR)); // it may touch its neighbours
        thing.When(touched.enterEvents).Hops(thing, height: 24).Sounds(find.Voice).Puffs(Puff.Sparkles).Shows(keepsake);
    }

    private static Piece AddCollector(this Piece dream)
    {
        Piece collector = dream.Thing(COLLECTOR).Layers(Collector).Feeling().Hidden();
        CircleCollider2D reach = collector.Add<CircleCollider2D>();
        reach.IsTrigger = true;
        reach.Radius = FINDS_WITHIN;
        return collector;
    }

    // It meets others of its kind, and is in nobody's way.
    private static Piece Feeling(this Piece piece)
    {
        piece.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        piece.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        return piece;
    }

    private static void AddView(this Piece dream, Piece collector)
    {
        Piece view = dream.Thing("View").Layers(ViewRing);
        SpriteRenderer left = Border(ViewBorderLeft, -EDGE - BORDER, 0);
        SpriteRenderer right = Border(ViewBorderRight, EDGE + BORDER, 0);
        SpriteRenderer above = Border(ViewBorderRail, 0, -RAIL, turned: 90);
        view.TouchArea(0, 0, 2 * (EDGE + BORDER), 2 * RAIL).KeepsTheFinger();
        view.Pressed().Shows(collector).After(COLLECTS_FOR).Hides(collector);

        CorvelleSecondPeriscope periscope = view.Add<CorvelleSecondPeriscope>();
        periscope.BorderSprite = [left, right, above];
        periscope.collector = collector.Transform;
        float start = dream.Transform.Position.X;
        periscope.ClampHorizontal = new(start + Board.Units(NEAREST_END), start + Board.Units(WIDTH - NEAREST_END));
        periscope.ClampVertical = new(Board.Units(Board.HEIGHT - LOWEST), Board.Units(Board.HEIGHT - HIGHEST));

        SpriteRenderer Border(Picture tile, float x, float y, float turned = 0) => view.Put(tile, x, y).Turned(turned).Renderer;
    }

    private static void AddSheet()
    {
        Widget screen = Widget.Overlay("Way into the periscope", CanvasOrder.PHONE_GAMES);
        screen.GameObject.GetRequiredComponent<CanvasScaler>().ReferenceSize = _designedFor;
        CorvelleSecondCanvasManagerMG sheet = screen.Add<CorvelleSecondCanvasManagerMG>();
        sheet.transitionIMG = screen.Cover("Sheet", _clear).Image;
        sheet.transitionTime = COVERS_IN;
        sheet.color1 = _clear;
        sheet.color2 = _dark;
        sheet.exitButton = screen.Put(Pictures.Fishing.Exit, -EXIT, EXIT).From(1, 1).Scaled(1.15f).Pressable();
        sheet.exitButton.Transition = SelectableTransition.SpriteSwap;
        sheet.exitButton.Sprites = new StateSprites { Pressed = Pictures.Fishing.ExitPressed };
    }

    private sealed record Find(Picture Look, float X, float Y, SoundAsset Voice)
    {
        public float Size { get; init; } = 1;
    }
}
