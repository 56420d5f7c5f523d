using Content.Animals;
using Content.Cooking;
using Content.Water;
using static Content.Pictures.ShipGalley;

namespace Content;

/// <summary>What lies about in the galley to be carried, cooked and eaten, and who waits for it.</summary>
internal static class GalleyLarder
{
    private const float FLOOR = 726;

    private static readonly Bitten _bitten = new(BiscuitShell);

    public static void AddLarder(this Stage room)
    {
        AddCatch(room, 430, FLOOR + 8);
        AddPicnic(room, 1010, FLOOR + 6);
        AddHoliday(room, 2150, FLOOR + 6);
        AddFruit(room, 4540, FLOOR + 8);
        AddEscape(room, 4800, FLOOR);
        room.Toy(Icons.BowlWithSpoon, Stuff.China, 2700, FLOOR - 4, high: 50).Says(Sounds.Kitchen.Stir);
        room.Toy(Icons.ForkAndKnife, Stuff.Metal, 2752, FLOOR + 10, high: 48);
        room.Toy(Icons.Teapot, Stuff.China, 3950, FLOOR - 6, high: 64).Holds(Drinks.Tea).NeverRunsOut();
        room.Coin(3860, FLOOR + 12);

        // It has stolen two biscuits.
        room.Toy(Icons.Parrot, Stuff.Plush, 3730, FLOOR, high: 84).Says(Sounds.Animal.Gull, Sounds.Body.Hiccup).Tapped.Hops();
        foreach (float x in (float[])[3660, 3810]) room.Food(BiscuitShell, x, FLOOR);

        room.Person(GalleyPeople.Romy, 5060, 728);
        room.Person(GalleyPeople.Pepper, 880, 726);
        room.Pet(Species.Cat, 3180, FLOOR);

        room.AddStool(4010, 626);
        room.AddPlateShelf(3960, 300);
    }

    /// <summary>Fresh from the sea, and one has got out.</summary>
    private static void AddCatch(Stage room, float x, float y)
    {
        Holder crate = FishingGear.NewCrate().On(room, x, y).Inside;
        crate.Food(Icons.Fish, -30, high: 46);
        crate.Food(Icons.FishCakeWithSwirl, 34, high: 44);
        room.Food(Icons.Lobster, x + 118, y + 2, high: 66);
        room.Food(Icons.Lemon, x - 96, y + 6, high: 38);
    }

    /// <summary>They were to be soup.</summary>
    private static void AddEscape(Stage room, float x, float y)
    {
        room.Toy(Icons.Rooster, Stuff.Plush, x, y - 6, high: 88).Says(Sounds.Animal.Hen).Tapped.Hops(height: 40, sideways: 60);
        room.Toy(Icons.Turtle, Stuff.Plush, x + 92, y + 8, high: 46).Says(Sounds.Tap.Wood).Tapped.Hops(height: 4, sideways: 40, seconds: 1.6f);
    }

    /// <summary>For the smallest of the crew.</summary>
    private static void AddPicnic(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.BaguetteBread, 72, x, y - 10), (Icons.CheeseWedge, 44, x - 42, y + 6), (Icons.Egg, 38, x + 44, y + 8),
    ]);

    private static void AddHoliday(Stage room, float x, float y)
    {
        room.Toy(Icons.RingBuoy, Stuff.Plastic, x, y - 12, high: 84).Says(Sounds.Tap.Pop);
        room.Toy(Icons.TropicalDrink, Stuff.Glass, x + 66, y, high: 62).Holds(Drinks.Lemonade);
        room.Toy(Icons.SpiralShell, Stuff.Stone, x - 52, y + 6, high: 42).Says(Sounds.Weather.Gust);
    }

    private static void AddFruit(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.Pineapple, 96, x, y - 14), (Icons.Watermelon, 62, x + 62, y), (Icons.Coconut, 44, x - 50, y + 6),
    ]);

    private static void AddStool(this Stage room, float x, float y)
    {
        Piece stool = room.Stand("Barrel stool", x, y, shadow: 46);
        stool.Put(Stool).Answers(Sounds.Tap.Wood);
        stool.Seat(0, -86, width: 110);
    }

    private static void AddPlateShelf(this Stage room, float x, float y)
    {
        Piece board = room.Thing("Plate shelf", x, y);
        board.Put(Shelf).Answers(Sounds.Tap.Wood);
        Surface shelf = board.Shelf(-120, 120, -4);
        shelf.Toy(PlateStack, Stuff.China, -62);
        shelf.Food(Icons.HoneyPot, 24, high: 52);
        shelf.Food(Icons.Coconut, 84, high: 46);
    }
}
