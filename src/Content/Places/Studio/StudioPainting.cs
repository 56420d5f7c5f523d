using Content.Animals;
using Content.Art;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.Studio;

namespace Content;

/// <summary>Where there is paint on everything: the wall, the sheet on its roll, the bricks and the easels.</summary>
internal static class StudioPainting
{
    private const float WINDOW = 2660, SILL = 256;

    private static readonly Asset<SocketTag> _canvas = SocketTagValues.DefineTag("CANVAS");

    private static readonly Outlook _playground =
        new((WindowDay, WindowNight), (WindowRain, WindowRainNight), (WindowSnow, WindowSnowNight));

    public static void AddStudioWindowView(this Backdrop scenery) => scenery.WindowView(_playground, WINDOW, SILL);

    public static void AddPaintingCorner(this Stage room)
    {
        Surface sill = room.Thing("Window", WINDOW, SILL).Pane(WindowFrame).Shelf(-120, 120, -2);
        sill.Toy(Flowers.Sunflower, -52);
        sill.Toy(Flowers.PottedPlant, 46);

        room.AddPaintWall(WINDOW, 602);
        room.Rug(PaintWallSheet, WINDOW, 662);
        room.Person(StudioPeople.Jamal, WINDOW + 246, 690);
        room.AddPaintBucket(0x6cc5ee, WINDOW - 170, 686);
        room.AddPaintBucket(0xf58fb0, WINDOW - 70, 724);
        room.AddPaintBucket(0x7cc36a, WINDOW + 60, 706);

        room.AddPaperRoll(3084, 220);
        room.AddHighShelf(3084, 470).AddPaperCans(left: -84, every: 56);

        room.AddMaterials(3412, 604);
    }

    public static void AddGraffitiCorner(this Stage room)
    {
        room.AddGraffitiWall(5160, 602, isBegun: true);
        room.Person(StudioPeople.Emilio, 5320, 706).Holds(Papers.NewDrawing(DrawingRocketBegun)); // it tells him how to go on

        Surface pots = room.AddHighShelf(5498, 290), treasures = room.AddHighShelf(5498, 150);
        treasures.Toy(Icons.Microscope, Stuff.Metal, -78, high: 70).Says(Sounds.Switch.Knob);
        treasures.Toy(Icons.Abacus, Stuff.Wood, 0, high: 66).Says(Sounds.Toy.Blocks);
        treasures.Toy(Playthings.Trophy, 78);
        pots.AddPaintPot(0xf2705f, BrushCoral, -76);
        pots.AddPaintPot(0xffc74a, BrushSun, 0);
        pots.AddPaintPot(0x35a9a4, BrushTeal, 76);

        room.AddCanvasEasel(5480, 648, CanvasBoatBegun, CanvasBoat, CanvasSunflower, CanvasBlank, CanvasHand);
        room.AddCanvasEasel(5680, 648, CanvasHamsterBegun, CanvasHamster, CanvasBlank, CanvasCat);
        room.Person(StudioPeople.Saskia, 5582, 716).Holds(Icons.ArtistPalette, Stuff.Wood, high: 50)
            .Holds(NewBrush(BrushCoral), Side.Right);
    }

    private static Surface AddHighShelf(this Stage room, float x, float y)
    {
        Piece board = room.Thing("Wall shelf", x, y);
        board.Put(WallShelf).Answers(Sounds.Tap.Wood);
        return board.Shelf(-116, 116, -2);
    }

    /// <summary>Whatever a brush touches on it becomes another painting.</summary>
    private static void AddCanvasEasel(this Stage room, float x, float y, params Picture[] paintings)
    {
        Piece easel = room.Stand("Canvas easel", x, y, shadow: 66).Layers(Easel), canvas = easel.Put(paintings[0], 0, -112);
        easel.Answers(Sounds.Tap.Wood);
        easel.Feeler("Within a brush's reach", Board.Box(0, -178, 112, 130), _canvas)
            .Entered.Cycles(canvas, paintings).Wobbles(canvas).Sounds(Sounds.Studio.Brush).Puffs(Puff.Sparkles, 0, -180);
    }

    private static Toy NewBrush(Picture look) => Toy.Loose(look, Stuff.Wood).HoversOver(_canvas);

    private static void AddPaintPot(this Surface shelf, int color, Picture brush, float x)
    {
        Piece pot = shelf.Thing("Paint pot", x).Layers(PaintPotBack);
        pot.Put(PaintPotPaint).Tinted(Color.Hex(color));
        pot.Spot(0, -6, SocketTagValues.SHELF).Take(NewBrush(brush));
        pot.Put(PaintPotFront).Answers(Sounds.Tap.Glass);
    }

    private static void AddMaterials(this Stage room, float x, float y)
    {
        Piece shelf = room.Stand("Materials", x, y, shadow: 140);
        shelf.Put(Shelf).Answers(Sounds.Tap.Wood);
        Surface low = shelf.Shelf(-128, 128, -28), high = shelf.Shelf(-128, 128, -120);
        shelf.Shelf(-140, 140, -216);
        shelf.AddHamsterCage(-44, -216);
        shelf.AddGlobe(92, -216);

        low.AddBox(BoxPencils, -88, Icons.Pencil);
        low.AddBox(BoxScissors, 0, Icons.Scissors);
        low.AddBox(BoxCrayons, 88, Icons.Crayon);
        high.Toy(ClayCat, Stuff.Stone, -88).Says(Sounds.Animal.Cat);
        high.Toy(ClayBowl, Stuff.China, 0);
        high.Toy(ClaySnail, Stuff.Stone, 86).Tapped.Hops(height: 6, sideways: -30, seconds: 1.6f);
    }

    private static void AddBox(this Surface shelf, Picture front, float x, Picture tool)
    {
        Carrier box = Carrier.Basket(front.Value.Name, Stuff.Plastic, BoxBack, front, bottom: -30, capacity: 3).On(shelf, x);
        box.Inside.Toy(tool, Stuff.Wood, high: 52);
    }

    private static void AddGlobe(this Piece shelf, float x, float y)
    {
        Piece globe = shelf.Thing("Globe", x, y).Layers(GlobeStand), ball = globe.Put(GlobeBall1, 0, -72);
        globe.Pressed().Wobbles().Sounds(Sounds.Tap.Spin).Cycles(ball, GlobeBall1, GlobeBall2, GlobeBall3);
    }
}
