using Content.Cooking;
using Content.Plants;
using Content.Shops;
using static Content.Pictures.Cafe;

namespace Content;

/// <summary>The seats and tables for the guests, the window, and the trolley with the cakes.</summary>
internal static class CafeFurniture
{
    private const float WINDOW_X = 510;
    private const float SILL_Y = 330;

    public static void AddCafeWindowView(this Backdrop scenery) => scenery.AddWindowView(Pictures.Views.Hills, WINDOW_X, SILL_Y);

    public static void AddCafeWindow(this Stage room)
    {
        Piece window = room.AddGroup("Window", WINDOW_X, SILL_Y).WithWindowFrame(Pictures.LivingRoom.WindowFrame);
        window.Put(Awning).WobblesWhenPressed(Sounds.Tap.Rustle);
        window.AddShelf(left: -150, right: 150, y: -2).AddToy(Flowers.PottedPlant, 120);
    }

    /// <summary>Adds a bench of macarons.</summary>
    /// <returns>Its two seats.</returns>
    public static (Holder Left, Holder Right) AddMacaronBench(this Stage room, float x, float y)
    {
        Piece bench = room.AddFurniture("Bench", x, y, shadowRadius: 150).Layers(BenchBack).WobblesWhenPressed(Sounds.Tap.Cushion);
        bench.AddShelf(left: -130, right: 134, y: -82);
        Holder left = bench.AddSeat(-72, -82);
        Holder right = bench.AddSeat(76, -82);
        bench.Layers(BenchFront);
        return (left, right);
    }

    public static void AddHeartChair(this Stage room, float x, float y)
    {
        Piece chair = room.AddFurniture("Chair", x, y, shadowRadius: 50).Layers(ChairBack).WobblesWhenPressed(Sounds.Tap.Metal);
        chair.AddChair(0, -80, width: 110);
        chair.Layers(ChairFront);
    }

    public static Holder AddMacaronStool(this Stage room, Picture look, float x, float y) =>
        room.AddFurniture("Stool", x, y, shadowRadius: 40).Layers(look).WobblesWhenPressed(Sounds.Tap.Cushion).AddChair(0, -86, width: 110);

    /// <summary>Adds a high chair for a baby or a child, with a tray for food.</summary>
    public static (Holder Seat, Surface Tray) AddHighChair(this Stage room, float x, float y)
    {
        Piece chair = room.AddFurniture("High chair", x, y, shadowRadius: 50).Layers(HighChairBack).WobblesWhenPressed(Sounds.Tap.Wood);
        Holder seat = chair.AddSeat(0, -94, width: 110).ForChildren();
        Surface tray = chair.Layers(HighChairFront).AddShelf(left: -52, right: 52, y: -126);
        return (seat, tray);
    }

    public static Surface AddCafeTable(this Stage room, float x, float y)
    {
        Piece table = room.AddFurniture("Table", x, y, shadowRadius: 60);
        table.Put(Table).WobblesWhenPressed(Sounds.Tap.Wood);
        return table.AddShelf(left: -104, right: 104, y: -106);
    }

    /// <summary>Adds a trolley with two boards full of cakes.</summary>
    public static void AddCakeTrolley(this Stage room, float x, float y)
    {
        Holder[] boards = room.AddBoardTrolley(
            "Cake trolley", CakeTrolleyBack, CakeTrolleyFront, x, y, pushedAt: 160, (Y: -116, Width: 232), (Y: -48, Width: 200));
        boards[0].AddToy(BirthdayCakes.Cake, -78);
        boards[0].AddToy(Foods.Cupcake, -22);
        boards[0].AddToy(Foods.Shortcake, 28);
        boards[0].AddToy(Foods.Custard, 84);
        boards[1].AddToy(Foods.Croissant, -84);
        boards[1].AddToy(Foods.Doughnut, -42);
        boards[1].AddToy(Foods.Bagel, 0);
        boards[1].AddToy(Foods.Pretzel, 42);
        boards[1].AddToy(Foods.Cookie, 84);
    }
}
