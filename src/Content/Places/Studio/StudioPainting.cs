using Content.Animals;
using Content.Art;
using static Content.Pictures.Studio;

namespace Content;

/// <summary>Where there is paint on everything: the wall, the sheet on its roll, the bricks and the easels.</summary>
internal static class StudioPainting
{
    private const float WINDOW = 2660, SILL = 256;

    private static readonly Outlook _playground =
        new((WindowDay, WindowNight), (WindowRain, WindowRainNight), (WindowSnow, WindowSnowNight));

    public static void AddStudioWindowView(this Backdrop scenery) => scenery.WindowView(_playground, WINDOW, SILL);

    public static void AddPaintingCorner(this Stage room)
    {
        Surface sill = room.Thing("Window", WINDOW, SILL).Pane(WindowFrame).Shelf(-120, 120, -2);
        sill.Toy(Icons.Sunflower, Stuff.Plant, -52, high: 74).Tapped.Swings();
        sill.Toy(Icons.PottedPlant, Stuff.Plant, 46, high: 66);

        room.AddPaintWall(WINDOW, 602);
        room.Rug(PaintWallSheet, WINDOW, 662);
        room.Person(StudioPeople.Jamal, WINDOW + 70, 690);
        room.AddPaintBucket(0x6cc5ee, WINDOW - 170, 686);
        room.AddPaintBucket(0xf58fb0, WINDOW - 70, 724);
        room.AddPaintBucket(0x7cc36a, WINDOW + 180, 700);

        room.AddPaperRoll(3084, 220);
        Piece board = room.Thing("Wall shelf", 3084, 470);
        board.Put(WallShelf).Answers(Sounds.Tap.Wood);
        board.Shelf(-116, 116, -2).AddPaperCans(left: -84, every: 56);

        room.AddMaterials(3412, 604);
    }

    public static void AddGraffitiCorner(this Stage room)
    {
        room.AddGraffitiWall(5160, 602);
        room.Person(StudioPeople.Emilio, 5320, 706);

        room.AddCanvasEasel(5480, 648).Take(NewCanvas(CanvasBoat));
        room.AddCanvasEasel(5660, 648).Take(NewCanvas(CanvasHamster));
        room.Person(StudioPeople.Saskia, 5570, 716).Holds(Icons.ArtistPalette, Stuff.Wood, high: 50)
            .Holds(BrushCoral, Stuff.Wood, side: Side.Right);
    }

    private static Holder AddCanvasEasel(this Stage room, float x, float y)
    {
        Piece easel = room.Stand("Canvas easel", x, y, shadow: 66).Layers(Easel).Answers(Sounds.Tap.Wood);
        return easel.Spot(0, -112, SocketTagValues.SHELF);
    }

    private static Toy NewCanvas(Picture painting) => Toy.Loose(painting, Stuff.Wood).Hangs();

    private static void AddMaterials(this Stage room, float x, float y)
    {
        Piece shelf = room.Stand("Materials", x, y, shadow: 140);
        shelf.Put(Shelf).Answers(Sounds.Tap.Wood);
        Surface low = shelf.Shelf(-128, 128, -28), high = shelf.Shelf(-128, 128, -120), top = shelf.Shelf(-140, 140, -216);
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
        Carrier box = Carrier.Basket(front.Value.Name, Stuff.Plastic, BoxBack, front, bottom: -10, capacity: 3).On(shelf, x);
        box.Inside.Toy(tool, Stuff.Wood, high: 52);
    }

    private static void AddGlobe(this Piece shelf, float x, float y)
    {
        Piece globe = shelf.Thing("Globe", x, y).Layers(GlobeStand), ball = globe.Put(GlobeBall1, 0, -72);
        globe.Pressed().Wobbles().Sounds(Sounds.Tap.Spin).Cycles(ball, GlobeBall1, GlobeBall2, GlobeBall3);
    }
}
