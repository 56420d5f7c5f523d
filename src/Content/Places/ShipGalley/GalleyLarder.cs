using Content.Animals;
using Content.Cooking;
using Content.Household;
using Content.Toys;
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
        room.Toy(Crockery.MixingBowl, 2700, FLOOR - 4);
        room.Toy(Crockery.ForkAndKnife, 2752, FLOOR + 10);
        room.Toy(Beverages.Teapot, 3950, FLOOR - 6);
        room.Coin(3860, FLOOR + 12);

        // It has stolen two biscuits.
        room.Toy(CuddlyToys.Parrot, 3730, FLOOR).Says(Sounds.Animal.Gull, Sounds.Body.Hiccup);
        foreach (float x in new float[] { 3660, 3810 }) room.Food(BiscuitShell, x, FLOOR);

        room.Person(GalleyPeople.Romy, 5060, 728);
        room.Person(GalleyPeople.Pepper, 880, 726);
        room.Pet(Species.Cat, 3180, FLOOR);

        room.AddStool(4010, 626);
        room.AddPlateShelf(3960, 300);
    }

    /// <summary>Fresh from the sea, and one has got out.</summary>
    private static void AddCatch(Stage room, float x, float y)
    {
        Holder crate = room.Toy(Baskets.FishCrate, x, y).Inside;
        crate.Toy(Foods.Fish, -30);
        crate.Toy(Foods.FishCakeWithSwirl, 34);
        room.Toy(Foods.Lobster, x + 118, y + 2);
        room.Toy(Foods.Lemon, x - 96, y + 6);
    }

    /// <summary>They were to be soup.</summary>
    private static void AddEscape(Stage room, float x, float y)
    {
        room.Toy(CuddlyToys.Rooster, x, y - 6);
        room.Toy(CuddlyToys.Turtle, x + 92, y + 8);
    }

    /// <summary>For the smallest of the crew.</summary>
    private static void AddPicnic(Stage room, float x, float y)
    {
        room.Toy(Foods.BaguetteBread, x, y - 10);
        room.Toy(Foods.CheeseWedge, x - 42, y + 6);
        room.Toy(Foods.Egg, x + 44, y + 8);
    }

    private static void AddHoliday(Stage room, float x, float y)
    {
        room.Toy(SwimRings.Buoy, x, y - 12);
        room.Toy(Beverages.TropicalDrink, x + 66, y);
        room.Toy(SeaFinds.SpiralShell, x - 52, y + 6);
    }

    private static void AddFruit(Stage room, float x, float y)
    {
        room.Toy(Foods.Pineapple, x, y - 14);
        room.Toy(Foods.Watermelon, x + 62, y);
        room.Toy(Foods.Coconut, x - 50, y + 6);
    }

    private static void AddStool(this Stage room, float x, float y)
    {
        Piece stool = room.Stand("Barrel stool", x, y, shadow: 46);
        stool.Put(Stool).Answers(Sounds.Tap.Wood);
        stool.Chair(0, -86, width: 110);
    }

    private static void AddPlateShelf(this Stage room, float x, float y)
    {
        Piece board = room.Thing("Plate shelf", x, y);
        board.Put(Shelf).Answers(Sounds.Tap.Wood);
        Surface shelf = board.Shelf(-120, 120, -4);
        shelf.Toy(Crockery.PlateStack, -62);
        shelf.Toy(Foods.HoneyPot, 24);
        shelf.Toy(Foods.Coconut, 84);
    }
}
