using Content.Cooking;
using Content.Ways;
using static Content.Pictures.Cafe;

namespace Content;

/// <summary>
/// The loft above the café, from which sweets fall through a striped pipe. A button beside the pipe takes the view up there.
/// </summary>
/// <remarks>Positions are pixels from the upper left corner of the café, so everything in the loft has a negative y.</remarks>
internal static class CafeLoft
{
    private const float PIPE_X = 2790;
    private const float WALL_FOOT_Y = -244; // where the wall meets the floor
    private const float WIDTH = 2000; // more than any window shows
    private const float SHELF_DISTANCE = 350; // from the pipe to the middle of the shelf on either side

    /// <summary>Returns what the window shows of the loft.</summary>
    public static Rect View(Place cafe) => cafe.ViewAt(PIPE_X, -Board.HEIGHT / 2);

    public static void PaintLoft(this Backdrop scenery)
    {
        Piece loft = scenery.AddGroup("Loft", PIPE_X, WALL_FOOT_Y);
        loft.AddTileStrip(Wall, 0, WIDTH, left: -WIDTH / 2).AddTileStrip(Pictures.Cafe.Floor, 0, WIDTH, left: -WIDTH / 2);
        scenery.AddWayToLoft(PIPE_X, up: (PIPE_X + 112, 100), down: (PIPE_X, -634)); // the buttons are above people's heads
    }

    public static void AddLoft(this Stage room)
    {
        // Toys and people can be put down behind the furniture, and in front of the furniture and the pipe.
        AddFloorLine(room, y: -140, drawnAsIfAtY: -140);
        AddFloorLine(room, y: -50, drawnAsIfAtY: Board.FLOOR_Y);

        (Holder seat, _) = room.AddMacaronBench(PIPE_X - SHELF_DISTANCE, -116);
        seat.AddPerson(CafePeople.Ludo).Holds(Foods.Doughnut, Side.Right);
        Surface left = room.AddCafeShelf(PIPE_X - SHELF_DISTANCE, -500);
        Surface right = room.AddCafeShelf(PIPE_X + SHELF_DISTANCE, -500);
        left.AddToy(Foods.Lollipop, -70);
        left.AddToy(Foods.Cupcake, 0);
        left.AddToy(Foods.Candy, 70);
        right.AddToy(Foods.HoneyPot, -70);
        right.AddToy(Foods.Custard, 0);
        right.AddToy(Foods.ChocolateBar, 70);

        room.AddTreatGlobe(PIPE_X, -106);
        room.AddTreadmill(PIPE_X + 330, -110);
    }

    /// <summary>Adds a line of the floor, onto which people and toys fall.</summary>
    private static void AddFloorLine(Stage room, float y, float drawnAsIfAtY) =>
        room.AddGroup("Loft floor", PIPE_X, y).DrawnAsIfAtY(drawnAsIfAtY)
            .AddShelf(left: -WIDTH / 2, right: WIDTH / 2, y: 0).MadeOf(Grounds.Wood);

    /// <summary>Adds the globe on top of the pipe. Every touch takes another sweet out of it, and shows the mouse behind it.</summary>
    private static void AddTreatGlobe(this Stage room, float x, float y)
    {
        const float SCALE = 1.9f;

        Piece sweets = room.AddFurniture("Sweets", x, y);
        Piece mouse = sweets.Put(Icons.Mouse, -60, -10).ScaledToHeight(96).IgnoredByFingers();
        sweets.Put(TreatGlobe).Scaled(SCALE);
        sweets.Put(TreatCap, 0, -308).Scaled(SCALE);
        sweets.Dispenses(TreatMachines.Treats).Wobbles().Sounds(Sounds.Appliance.Rattling).Sounds(Sounds.Animal.Mouse)
            .Peeks(mouse, -130, 0);
    }

    /// <summary>
    /// Adds a large doughnut that spins like a wheel, and a chipmunk that runs on it. When a child has taken the chipmunk, the next pull at
    /// the wheel brings another one.
    /// </summary>
    private static void AddTreadmill(this Stage room, float x, float y)
    {
        Piece wheel = room.AddFurniture("Treadmill", x, y).CastsShadow(radiusX: 80, radiusY: 9);
        Piece ring = wheel.AddGroup("Ring", 0, -92);
        ring.Put(Icons.Doughnut, 0, 92).ScaledToHeight(184);
        Piece runner = wheel.Put(Icons.Chipmunk, 0, -176).ScaledToHeight(92).CanBeTaken();
        Moment pulled = wheel.Pulled();
        pulled.Spins(ring, turns: 3, seconds: 2.4f).Shakes(runner, degrees: 8, seconds: 2.4f);
        pulled.Sounds(Sounds.Toy.Clockwork).Sounds(Sounds.Animal.Mouse).Puffs(Puff.Sparkles, 0, -180);
        pulled.Shows(runner);
    }
}
