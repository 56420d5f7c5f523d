using Content.Cooking;
using Content.Plants;
using Content.Shops;
using static Content.Pictures.Cafe;

namespace Content;

/// <summary>The seats and tables for the guests, the window, and the trolley with the cakes.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. On furniture, they count from where that stands or
/// hangs, and parts that are added later are drawn in front.
/// </remarks>
internal static class CafeFurniture
{
    private const float WINDOW_X = 510;
    private const float SILL_Y = 330;

    public static void AddCafeWindowView(this Backdrop scenery) => scenery.WindowView(Pictures.Views.Hills, WINDOW_X, SILL_Y);

    public static void AddCafeWindow(this Stage room)
    {
        Piece window = room.Thing("Window", WINDOW_X, SILL_Y).Pane(Pictures.LivingRoom.WindowFrame);
        window.Put(Awning).Answers(Sounds.Tap.Rustle);
        window.Shelf(left: -150, right: 150, y: -2).Toy(Flowers.PottedPlant, 120);
    }

    /// <summary>Adds a bench of macarons.</summary>
    /// <returns>Its two seats.</returns>
    public static (Holder Left, Holder Right) AddMacaronBench(this Stage room, float x, float y)
    {
        Piece bench = room.Stand("Bench", x, y, shadow: 150).Layers(BenchBack).Answers(Sounds.Tap.Cushion);
        bench.Shelf(left: -130, right: 134, y: -82);
        Holder left = bench.Seat(-72, -82);
        Holder right = bench.Seat(76, -82);
        bench.Layers(BenchFront);
        return (left, right);
    }

    public static void AddHeartChair(this Stage room, float x, float y)
    {
        Piece chair = room.Stand("Chair", x, y, shadow: 50).Layers(ChairBack).Answers(Sounds.Tap.Metal);
        chair.Chair(0, -80, width: 110);
        chair.Layers(ChairFront);
    }

    public static Holder AddMacaronStool(this Stage room, Picture look, float x, float y) =>
        room.Stand("Stool", x, y, shadow: 40).Layers(look).Answers(Sounds.Tap.Cushion).Chair(0, -86, width: 110);

    /// <summary>Adds a high chair for a baby or a child, with a tray for food.</summary>
    public static (Holder Seat, Surface Tray) AddHighChair(this Stage room, float x, float y)
    {
        Piece chair = room.Stand("High chair", x, y, shadow: 50).Layers(HighChairBack).Answers(Sounds.Tap.Wood);
        Holder seat = chair.Seat(0, -94, width: 110).ForChildren();
        Surface tray = chair.Layers(HighChairFront).Shelf(left: -52, right: 52, y: -126);
        return (seat, tray);
    }

    public static Surface AddCafeTable(this Stage room, float x, float y)
    {
        Piece table = room.Stand("Table", x, y, shadow: 60);
        table.Put(Table).Answers(Sounds.Tap.Wood);
        return table.Shelf(left: -104, right: 104, y: -106);
    }

    /// <summary>Adds a trolley with two boards full of cakes.</summary>
    public static void AddCakeTrolley(this Stage room, float x, float y)
    {
        Holder[] boards = room.AddTrolley(
            "Cake trolley", CakeTrolleyBack, CakeTrolleyFront, x, y, pushedAt: 160, (Y: -116, Width: 232), (Y: -48, Width: 200));
        boards[0].Toy(BirthdayCakes.Cake, -78);
        boards[0].Toy(Foods.Cupcake, -22);
        boards[0].Toy(Foods.Shortcake, 28);
        boards[0].Toy(Foods.Custard, 84);
        boards[1].Toy(Foods.Croissant, -84);
        boards[1].Toy(Foods.Doughnut, -42);
        boards[1].Toy(Foods.Bagel, 0);
        boards[1].Toy(Foods.Pretzel, 42);
        boards[1].Toy(Foods.Cookie, 84);
    }
}
