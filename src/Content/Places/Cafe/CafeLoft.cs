using Content.Cooking;
using Content.Ways;
using static Content.Pictures.Cafe;

namespace Content;

/// <summary>
/// The loft above the café, where its sweets come from: the striped pipe leads up there, and so does a button beside it.
/// </summary>
internal static class CafeLoft
{
    private const float X = 2790; // the pipe's
    private const float FLOOR = -244;
    private const float WIDTH = 2000;

    public static Rect View(Place cafe) => cafe.ViewAt(X, -Board.HEIGHT / 2);

    public static void PaintLoft(this Backdrop scenery)
    {
        Piece loft = scenery.Thing("Loft", X, FLOOR);
        loft.Strip(Wall, 0, WIDTH, left: -WIDTH / 2).Strip(Pictures.Cafe.Floor, 0, WIDTH, left: -WIDTH / 2);
        scenery.AddWayToLoft(X, up: (X + 112, 100), down: (X, -634)); // above all heads
    }

    public static void AddLoft(this Stage room)
    {
        // For whoever and whatever is let go there: behind the furniture, and before the pipe.
        foreach ((float y, float depth) in new (float, float)[] { (-140, -140), (-50, Board.FLOOR_LINE) })
            room.Thing("Loft floor", X, y).AtDepth(depth).Shelf(-WIDTH / 2, WIDTH / 2, 0).MadeOf(Grounds.Wood);

        (Holder seat, _) = room.AddMacaronBench(X - 350, -116);
        seat.Person(CafePeople.Ludo).Holds(Foods.Doughnut, Side.Right);
        Surface left = room.AddSugarShelf(X - 350, -500);
        Surface right = room.AddSugarShelf(X + 350, -500);
        left.Toy(Foods.Lollipop, -70);
        left.Toy(Foods.Cupcake, 0);
        left.Toy(Foods.Candy, 70);
        right.Toy(Foods.HoneyPot, -70);
        right.Toy(Foods.Custard, 0);
        right.Toy(Foods.ChocolateBar, 70);

        room.AddSweets(X, -106);
        room.AddTreadmill(X + 330, -110);
    }

    /// <summary>Adds the globe on top of the pipe. It never gets empty, and a mouse looks after that.</summary>
    private static void AddSweets(this Stage room, float x, float y)
    {
        const float LARGE = 1.9f;

        Piece sweets = room.Stand("Sweets", x, y);
        Piece mouse = sweets.Put(Icons.Mouse, -60, -10).High(96).Unmeasured();
        sweets.Put(TreatGlobe).Scaled(LARGE);
        sweets.Put(TreatCap, 0, -308).Scaled(LARGE);
        sweets.Dispenses(TreatMachines.Treats).Wobbles().Sounds(Sounds.Appliance.Rattling).Sounds(Sounds.Animal.Mouse)
            .Peeks(mouse, -130, 0);
    }

    /// <summary>Adds a doughnut as large as a wheel, and who runs on it.</summary>
    private static void AddTreadmill(this Stage room, float x, float y)
    {
        Piece wheel = room.Stand("Treadmill", x, y).Shadow(80, 9);
        Piece ring = wheel.Thing("Ring", 0, -92);
        ring.Put(Icons.Doughnut, 0, 92).High(184);
        Piece runner = wheel.Put(Icons.Chipmunk, 0, -176).High(92).Stowaway();
        wheel.Pulled().Spins(ring, turns: 3, seconds: 2.4f).Shakes(runner, degrees: 8, seconds: 2.4f).Sounds(Sounds.Toy.Clockwork)
            .Sounds(Sounds.Animal.Mouse).Puffs(Puff.Sparkles, 0, -180).Shows(runner);
    }
}
