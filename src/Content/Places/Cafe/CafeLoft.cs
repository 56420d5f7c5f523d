using Content.Cooking;
using Content.Ways;
using static Content.Pictures.Cafe;

namespace Content;

/// <summary>
/// The loft above the café, from which sweets fall through a striped pipe. A button beside the pipe takes the view up there. All its
/// positions have a negative y, since it lies above the upper edge of the café.
/// </summary>
internal static class CafeLoft
{
    private const float PIPE_X = 2790;
    private const float WALL_FOOT_Y = -244; // where the wall meets the floor
    private const float WIDTH = 2000; // more than any window shows

    public static Rect View(Place cafe) => cafe.ViewAt(PIPE_X, -Board.HEIGHT / 2);

    public static void PaintLoft(this Backdrop scenery)
    {
        Piece loft = scenery.AddGroup("Loft", PIPE_X, WALL_FOOT_Y);
        loft.AddTileStrip(Wall, 0, WIDTH, left: -WIDTH / 2).AddTileStrip(Pictures.Cafe.Floor, 0, WIDTH, left: -WIDTH / 2);
        scenery.AddWayToLoft(PIPE_X, up: (PIPE_X + 112, 100), down: (PIPE_X, -634)); // both buttons are above people's heads
    }

    public static void AddLoft(this Stage room)
    {
        AddFloor(room, y: -140, depth: -140); // behind the furniture
        AddFloor(room, y: -50, depth: Board.FLOOR_Y); // in front of the furniture and the pipe

        (Holder seat, _) = room.AddMacaronBench(PIPE_X - 350, -116);
        seat.AddPerson(CafePeople.Ludo).Holds(Foods.Doughnut, Side.Right);
        Surface left = room.AddCafeShelf(PIPE_X - 350, -500);
        Surface right = room.AddCafeShelf(PIPE_X + 350, -500);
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
    private static void AddFloor(Stage room, float y, float depth) =>
        room.AddGroup("Loft floor", PIPE_X, y).DrawnAsIfAtY(depth).AddShelf(left: -WIDTH / 2, right: WIDTH / 2, y: 0).MadeOf(Grounds.Wood);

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

    /// <summary>Adds a large doughnut that spins like a wheel, and a chipmunk that runs on it.</summary>
    private static void AddTreadmill(this Stage room, float x, float y)
    {
        Piece wheel = room.AddFurniture("Treadmill", x, y).CastsShadow(radiusX: 80, radiusY: 9);
        Piece ring = wheel.AddGroup("Ring", 0, -92);
        ring.Put(Icons.Doughnut, 0, 92).ScaledToHeight(184);
        Piece runner = wheel.Put(Icons.Chipmunk, 0, -176).ScaledToHeight(92).CanBeTaken();
        wheel.Pulled().Spins(ring, turns: 3, seconds: 2.4f).Shakes(runner, degrees: 8, seconds: 2.4f).Sounds(Sounds.Toy.Clockwork)
            .Sounds(Sounds.Animal.Mouse).Puffs(Puff.Sparkles, 0, -180).Shows(runner);
    }
}
