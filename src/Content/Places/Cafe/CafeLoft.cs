using Content.Cooking;
using static Content.Pictures.Cafe;

namespace Content;

/// <summary>
/// The loft above the café, where its sweets come from: the striped pipe leads up there, and so does a button beside it.
/// </summary>
internal static class CafeLoft
{
    private const float X = 2790; // the pipe's
    private const float FLOOR = -244, TILE = 500, VIEW = 1366;

    public static Rect View(Place cafe) =>
        Rect.FromCorners(cafe.Point(X - VIEW / 2, 0), cafe.Point(X + VIEW / 2, -Board.HEIGHT));

    public static void PaintLoft(this Backdrop scenery)
    {
        Piece loft = scenery.Thing("Loft", X, FLOOR);
        loft.Strip(Wall, 0, 4 * TILE, left: -2 * TILE).Strip(Pictures.Cafe.Floor, 0, 4 * TILE, left: -2 * TILE);

        RoomVerticalSlider way = scenery.Thing("Way to the loft").Add<RoomVerticalSlider>();
        Vector2 below = scenery.Location.Point(X, Board.HEIGHT / 2), above = scenery.Location.Point(X, -Board.HEIGHT / 2);
        (way.originalX, way.originalY, way.gotoX, way.goToY) = (below.X, below.Y, above.X, above.Y);
        (way.position, way.xTrigger) = (RoomVerticalSlider.Position.Center, below.X);
        way.upButton = scenery.AddWay(Pictures.Ui.ButtonUp, X + 112, 100);
        way.downButton = scenery.AddWay(Pictures.Ui.ButtonDown, X, -634); // above all heads
    }

    public static void AddLoft(this Stage room)
    {
        foreach (float y in (float[])[-140, -50]) // for whoever and whatever is let go there, before the pipe
            room.Thing("Loft floor", X, y).AtDepth(Board.FLOOR_LINE + y).Shelf(-VIEW / 2, VIEW / 2, 0).MadeOf(Grounds.Wood);

        (Holder seat, _) = room.AddMacaronBench(X - 350, -116);
        seat.Person(CafePeople.Ludo).Holds(Icons.Doughnut, Stuff.Food, high: 44, Side.Right);
        Surface left = room.AddSugarShelf(X - 350, -500), right = room.AddSugarShelf(X + 350, -500);
        left.Food(Icons.Lollipop, -70, high: 58);
        left.Food(Icons.Cupcake, 0, high: 48);
        left.Food(Icons.Candy, 70, high: 42);
        right.Food(Icons.HoneyPot, -70, high: 52);
        right.Food(Icons.Custard, 0, high: 40).Says(Sounds.Tap.Jiggle).Tapped.Swings(degrees: 10);
        right.Food(Icons.ChocolateBar, 70, high: 52);

        room.AddSweets(X, -106);
        room.AddTreadmill(X + 330, -110);
    }

    /// <summary>Adds the globe on top of the pipe. It never gets empty, and a mouse looks after that.</summary>
    private static void AddSweets(this Stage room, float x, float y)
    {
        const float LARGE = 1.9f;

        Piece sweets = room.Stand("Sweets", x, y), mouse = sweets.Put(Icons.Mouse, -60, -10).High(96).Unmeasured();
        sweets.Put(TreatGlobe).Scaled(LARGE);
        sweets.Put(TreatCap, 0, -308).Scaled(LARGE);
        sweets.Dispenses(TreatMachines.Treats).Wobbles().Sounds(Sounds.Appliance.Rattling).Sounds(Sounds.Animal.Mouse)
            .Peeks(mouse, -130, 0);
    }

    /// <summary>Adds a doughnut as large as a wheel, and who runs on it.</summary>
    private static void AddTreadmill(this Stage room, float x, float y)
    {
        Piece wheel = room.Stand("Treadmill", x, y).Shadow(80, 9), ring = wheel.Thing("Ring", 0, -92);
        ring.Put(Icons.Doughnut, 0, 92).High(184);
        Piece runner = wheel.Put(Icons.Chipmunk, 0, -176).High(92);
        wheel.Pressed().Spins(ring, turns: 3, seconds: 2.4f).Shakes(runner, degrees: 8, seconds: 2.4f).Sounds(Sounds.Toy.Clockwork)
            .Sounds(Sounds.Animal.Mouse).Puffs(Puff.Sparkles, 0, -180);
    }

    private static GameObject AddWay(this Backdrop scenery, Picture look, float x, float y)
    {
        Piece button = scenery.Thing(look.Value.Name, x, y).Glowing();
        button.Put(look).Tinted(Color.White.WithAlpha(0)); // it fades in
        button.TouchArea(0, 0, 110, 110).Pressed().Sounds(Sounds.Ui.Travel).CountsAsTap();
        return button.GameObject;
    }
}
