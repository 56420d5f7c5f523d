using Content.Animals;
using Content.Art;
using Content.Beauty;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.Studio;

namespace Content;

/// <summary>
/// Where people paint in the art room: on a wall below the window, on a roll of paper, on a brick wall and at easels. The shelves with what
/// they need are here, too.
/// </summary>
internal static class StudioPainting
{
    private const float WINDOW_X = 2660;
    private const float SILL_Y = 256;

    public static void AddStudioWindowView(this Backdrop scenery) => scenery.AddWindowView(Window, WINDOW_X, SILL_Y);

    public static void AddPaintingCorner(this Stage room)
    {
        Surface sill = room.AddGroup("Window", WINDOW_X, SILL_Y).WithWindowFrame(WindowFrame).AddShelf(left: -120, right: 120, y: -2);
        sill.AddToy(Flowers.Sunflower, -52);
        sill.AddToy(Flowers.PottedPlant, 46);

        room.AddPaintWall(WINDOW_X, 602);
        room.AddRug(PaintWallSheet, WINDOW_X, 662);
        room.AddPerson(StudioPeople.Jamal, WINDOW_X + 246, 690);
        room.AddPaintBucket(0x6cc5ee, WINDOW_X - 170, 686);
        room.AddPaintBucket(0xf58fb0, WINDOW_X - 70, 724);
        room.AddPaintBucket(0x7cc36a, WINDOW_X + 60, 706);

        room.AddPaperRoll(3084, 220);
        room.AddHighShelf(3084, 470).AddPaperCans(left: -84, spacing: 56);

        room.AddMaterials(3412, 604);
    }

    public static void AddGraffitiCorner(this Stage room)
    {
        room.AddGraffitiWall(5160, 602, isBegun: true);
        room.AddPerson(StudioPeople.Emilio, 5320, 706).Holds(Papers.NewDrawing(DrawingRocketBegun));

        Surface pots = room.AddHighShelf(5498, 290);
        Surface treasures = room.AddHighShelf(5498, 150);
        treasures.AddToy(Icons.Microscope, Stuff.Metal, -78, height: 70).SoundsWhenTapped(Sounds.Switch.Knob);
        treasures.AddToy(Icons.Abacus, Stuff.Wood, 0, height: 66).SoundsWhenTapped(Sounds.Toy.Blocks);
        treasures.AddToy(Playthings.Trophy, 78);
        pots.AddPaintPot(0xf2705f, ArtSupplies.CoralBrush, -76);
        pots.AddPaintPot(0xffc74a, ArtSupplies.YellowBrush, 0);
        pots.AddPaintPot(0x35a9a4, ArtSupplies.TealBrush, 76);

        room.AddCanvasEasel(5480, 648, CanvasBoatBegun, CanvasBoat, CanvasSunflower, CanvasBlank, CanvasHand);
        room.AddCanvasEasel(5680, 648, CanvasHamsterBegun, CanvasHamster, CanvasBlank, CanvasCat);
        room.AddPerson(StudioPeople.Saskia, 5582, 716).Holds(ArtSupplies.Palette).Holds(ArtSupplies.CoralBrush, Side.Right);
    }

    /// <summary>Adds a shelf on the wall.</summary>
    /// <returns>Its top, on which the x of toys counts from the middle.</returns>
    private static Surface AddHighShelf(this Stage room, float x, float y)
    {
        Piece board = room.AddGroup("Wall shelf", x, y);
        board.Put(WallShelf).WobblesWhenPressed(Sounds.Tap.Wood);
        return board.AddShelf(left: -116, right: 116, y: -2);
    }

    /// <summary>Adds a pot of paint in which a brush stands.</summary>
    /// <param name="color">The colour of the paint, as 0xRRGGBB.</param>
    private static void AddPaintPot(this Surface shelf, int color, ToyKind brush, float x)
    {
        Piece pot = shelf.AddGroup("Paint pot", x).Layers(PaintPotBack);
        pot.Put(PaintPotPaint).Tinted(Color.Hex(color));
        pot.AddSpot(0, -6, SocketTagValues.SHELF).AddToy(brush);
        pot.Put(PaintPotFront).WobblesWhenPressed(Sounds.Tap.Glass);
    }

    /// <summary>Adds a large shelf with boxes of pencils, scissors and crayons, things of clay, a hamster and a globe.</summary>
    private static void AddMaterials(this Stage room, float x, float y)
    {
        Piece shelf = room.AddFurniture("Materials", x, y, shadowRadius: 140);
        shelf.Put(Shelf).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface low = shelf.AddShelf(left: -128, right: 128, y: -28);
        Surface high = shelf.AddShelf(left: -128, right: 128, y: -120);
        shelf.AddHamsterCage(-44, -216);
        shelf.AddGlobe(92, -216);
        shelf.AddShelf(left: -140, right: 140, y: -216); // in front of the cage and the globe

        high.AddBox(BoxPencils, -88, ArtSupplies.Pencil);
        high.AddBox(BoxScissors, 0, Cosmetics.Scissors);
        high.AddBox(BoxCrayons, 88, ArtSupplies.Crayon);
        low.AddToy(ClayCat, Stuff.Stone, -88).OfClay().SoundsWhenTapped(Sounds.Animal.Cat);
        low.AddToy(ClayBowlBack, Stuff.China).Named("Clay bowl").Carries(ClayBowlFront, bottom: -18, capacity: 2).OfClay();
        low.AddToy(ClaySnail, Stuff.Stone, 86).OfClay().Tapped.Hops(height: 6, sideways: -30, seconds: 1.6f);
    }

    /// <summary>Adds a box for three things with one tool in it.</summary>
    /// <param name="front">The front of the box, which is drawn over the tools.</param>
    private static void AddBox(this Surface shelf, Picture front, float x, ToyKind tool)
    {
        Toy box = shelf.AddToy(BoxBack, Stuff.Plastic, x).Named(front.Value.Name).Carries(front, bottom: -30, capacity: 3);
        box.Inside.AddToy(tool, height: 52);
    }

    private static void AddGlobe(this Piece shelf, float x, float y)
    {
        Piece globe = shelf.AddGroup("Globe", x, y).Layers(GlobeStand);
        Piece ball = globe.Put(GlobeBall1, 0, -72);
        globe.Pulled().Wobbles().Sounds(Sounds.Tap.Spin).Cycles(ball, GlobeBall1, GlobeBall2, GlobeBall3);
    }
}
