using static Content.Pictures.NightSky;
using Star = Framework.Custom.CorvelleSecondStarDrawerv2.Nodes;

namespace Content.Puzzles;

/// <summary>Animals in the night sky: a finger draws them, from star to star. A little flying boat leads up to them.</summary>
public static class Constellations
{
    // Pixels, to touch.
    private const float STAR = 84;
    private const float LINE = 60;
    // What lies above what.
    private const int LINES = 1;
    private const int STARS = 2;
    private const float CAMERA_DEPTH = -10;

    private static readonly Color _starlight = Color.Hex(0xfff7c2);

    /// <summary>Where its stars are, in pixels from its middle, and which of them are joined, in the order in which it is shown.</summary>
    private sealed record Figure(Picture Picture, (float X, float Y)[] Stars, (int From, int To)[] Links);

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
        Piece line = Piece.Wrap(new GameObject("Line")).Glowing();
        line.GetOrAdd<SortingGroup>().SortingOrder = LINES;
        line.Put(Line);
        const float HIGH = LINE / CorvelleSecondStarDrawerv2.LINE_THICKNESS; // it is made thin with the line
        return line.TouchArea(50, 0, 100, HIGH).KeepsTheFinger().GameObject;
    });

    /// <summary>Adds the sky's figures around a point, and the boat that sails round them.</summary>
    /// <param name="boat">It leads up there.</param>
    /// <param name="landing">The middle of the view when it is back.</param>
    public static void AddConstellations(this Stage room, Piece boat, float landing, float x, float y)
    {
        Piece sky = room.Thing("Constellations", x, y).Glowing();
        CorvelleSecondConstelations flight = sky.Add<CorvelleSecondConstelations>();
        flight.constelationPosition = sky.Transform;
        flight.lowFlyingBoat = boat.Clickable;
        Piece view = room.Joint("View of the boat", landing, Board.HEIGHT / 2);
        view.Transform.Z = CAMERA_DEPTH;
        flight.defaultCameraPosition = view.Transform;

        Piece ship = sky.Thing("High boat").Scaled(0.78f).Layers(Boat).TouchArea(0, 0, 380, 330);
        ship.Pressed().Sounds(Sounds.Magic.Sparkle);
        flight.highFlyingBoat = ship.Transform;
        flight.constelations = [.. _figures.Select(sky.AddFigure)]; // in front of it, so that no star is out of reach
        flight.goDownButton = sky.Button(Down, DownPressed, 567, 296).Whooshes().Owner.Clickable;
    }

    private static CorvelleSecondStarDrawerv2 AddFigure(this Piece sky, Figure figure)
    {
        Piece shape = sky.Thing("Figure").Layers(figure.Picture);
        shape.Player(Sounds.Magic.Sparkle);
        CorvelleSecondStarDrawerv2 drawer = shape.Add<CorvelleSecondStarDrawerv2>();
        drawer.line = _line.Value;
        drawer.linesNeeded = figure.Links.Length;
        drawer.nodes = [.. figure.Stars.Select(place => new Star { selfClickable = shape.AddStar(place.X, place.Y) })];
        foreach ((int from, int to) in figure.Links)
        {
            Star one = drawer.nodes[from];
            Star other = drawer.nodes[to];
            one.neighbourStars.Add(new() { neighbourStar = other.selfClickable });
            other.neighbourStars.Add(new() { neighbourStar = one.selfClickable });
            drawer.animations.Add(new() { selfClickable = one.selfClickable, otherClickables = [other.selfClickable] });
        }
        return drawer;
    }

    private static Clickable AddStar(this Piece shape, float x, float y)
    {
        Piece star = shape.Thing("Star", x, y).TouchArea(0, 0, STAR, STAR).KeepsTheFinger();
        star.GetOrAdd<SortingGroup>().SortingOrder = STARS;
        star.Put(Pictures.NightSky.Star).Tinted(_starlight);
        return star.Clickable;
    }
}
