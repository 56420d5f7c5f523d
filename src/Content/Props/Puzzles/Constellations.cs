using static Content.Pictures.NightSky;
using StarNode = Framework.Custom.CorvelleSecondStarDrawerv2.Nodes;

namespace Content.Puzzles;

/// <summary>
/// Constellations in the night sky, each of which shows an animal. A finger draws their lines, from star to star. A small flying boat leads
/// up to them, and a large one sails around them.
/// </summary>
public static class Constellations
{
    private const float STAR_TOUCH_SIZE = 84; // pixels
    private const float LINE_TOUCH_HEIGHT = 60; // pixels

    // Within a constellation, stars are drawn in front of lines.
    private const int LINE_ORDER = 1;
    private const int STAR_ORDER = 2;

    // Where the button is that leads down, in pixels from the middle of the view: near the lower right corner.
    private const float DOWN_BUTTON_X = 567;
    private const float DOWN_BUTTON_Y = 296;

    private static readonly Color _starColor = Color.Hex(0xfff7c2);

    private static readonly Figure[] _figures =
    [
        new(FigureFish, [(-220, 0), (-40, -120), (130, 0), (-40, 120), (250, -110), (250, 110)],
            [(0, 1), (1, 2), (2, 3), (3, 0), (2, 4), (4, 5), (5, 2)]),
        new(FigureFox, [(-170, -170), (-66, -84), (66, -84), (170, -170), (196, 20), (0, 160), (-196, 20)],
            [(0, 1), (1, 2), (2, 3), (3, 4), (4, 5), (5, 6), (6, 0)]),
        new(FigureWhale, [(-232, 16), (-150, -100), (20, -108), (180, -10), (188, -150), (326, -120), (100, 104), (-120, 112)],
            [(0, 1), (1, 2), (2, 3), (3, 4), (3, 5), (3, 6), (6, 7), (7, 0)]),
        new(FigureSwan, [(-236, -104), (-150, -156), (-92, -40), (-130, 70), (10, 132), (170, 80), (260, -50), (60, -40)],
            [(0, 1), (1, 2), (2, 3), (3, 4), (4, 5), (5, 6), (6, 7), (7, 2)]),
        new(FigureHare,
            [(-150, -214), (-136, -96), (-206, -20), (-100, 40), (-112, 168), (110, 168), (214, 70), (110, -40), (-40, -80), (-34, -220)],
            [(0, 1), (1, 2), (2, 3), (3, 4), (4, 5), (5, 6), (6, 7), (7, 8), (8, 9), (8, 1)]),
    ];

    private static readonly Asset<GameObject> _line = new("Toys/Line between stars", () =>
    {
        // The object of a line is scaled down to the line's thickness. So its touch area has to be higher by the same factor.
        const float TOUCH_HEIGHT = LINE_TOUCH_HEIGHT / CorvelleSecondStarDrawerv2.LINE_THICKNESS;

        Piece line = Piece.Wrap(new GameObject("Line")).Glowing();
        line.GetOrAdd<SortingGroup>().SortingOrder = LINE_ORDER;
        line.Put(Line);
        return line.TouchArea(50, 0, width: 100, TOUCH_HEIGHT).KeepsRoomFromSliding().GameObject;
    });

    /// <summary>Adds the constellations with their middle at this position, and the large boat.</summary>
    /// <param name="smallBoat">A tap on this boat moves the view up to the sky.</param>
    /// <param name="landingX">The middle of the view when it comes down again.</param>
    public static void AddConstellations(this Stage room, Piece smallBoat, float landingX, float x, float y)
    {
        Piece sky = room.AddGroup("Constellations", x, y).Glowing();
        CorvelleSecondConstelations flight = sky.Add<CorvelleSecondConstelations>();
        flight.constelationPosition = sky.Transform;
        flight.lowFlyingBoat = smallBoat.Clickable;
        Piece landing = room.AddPivot("View of the boat", landingX, Board.HEIGHT / 2);
        landing.Transform.Z = GameObjectCapture.mainCameraZ; // the camera moves to exactly this point
        flight.defaultCameraPosition = landing.Transform;

        Piece largeBoat = sky.AddGroup("High boat").Scaled(0.78f).Layers(Boat).TouchArea(0, 0, width: 380, height: 330);
        largeBoat.Pressed().Sounds(Sounds.Magic.Sparkle);
        flight.highFlyingBoat = largeBoat.Transform;
        flight.constelations = [.. _figures.Select(sky.AddFigure)]; // in front of the boat, so that a finger can always touch every star
        flight.goDownButton = sky.AddButton(Down, DownPressed, DOWN_BUTTON_X, DOWN_BUTTON_Y).PlaysTravelSound().Owner.Clickable;
    }

    private static CorvelleSecondStarDrawerv2 AddFigure(this Piece sky, Figure figure)
    {
        Piece constellation = sky.AddGroup("Figure").Layers(figure.Picture);
        constellation.AddSoundPlayer(Sounds.Magic.Sparkle);
        CorvelleSecondStarDrawerv2 drawer = constellation.Add<CorvelleSecondStarDrawerv2>();
        drawer.line = _line.Value;
        drawer.linesNeeded = figure.Lines.Length; // nothing reads this, but saves contain it
        drawer.nodes = [.. figure.Stars.Select(place => new StarNode { selfClickable = constellation.AddStar(place.X, place.Y) })];
        foreach ((int from, int to) in figure.Lines)
        {
            StarNode start = drawer.nodes[from];
            StarNode end = drawer.nodes[to];
            start.neighbourStars.Add(new() { neighbourStar = end.selfClickable });
            end.neighbourStars.Add(new() { neighbourStar = start.selfClickable });

            // Before the child draws, the whole figure is shown once, line by line.
            drawer.animations.Add(new() { selfClickable = start.selfClickable, otherClickables = [end.selfClickable] });
        }
        return drawer;
    }

    private static Clickable AddStar(this Piece constellation, float x, float y)
    {
        Piece star = constellation.AddGroup("Star", x, y).TouchArea(0, 0, STAR_TOUCH_SIZE, STAR_TOUCH_SIZE).KeepsRoomFromSliding();
        star.GetOrAdd<SortingGroup>().SortingOrder = STAR_ORDER;
        star.Put(Star).Tinted(_starColor);
        return star.Clickable;
    }

    /// <summary>A constellation.</summary>
    /// <param name="Stars">Where the stars are, in pixels from the middle.</param>
    /// <param name="Lines">Pairs of stars that a line connects, by their places in the list. The lines are shown in this order.</param>
    private sealed record Figure(Picture Picture, (float X, float Y)[] Stars, (int From, int To)[] Lines);
}
