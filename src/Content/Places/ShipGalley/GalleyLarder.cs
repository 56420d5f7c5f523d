using Content.Animals;
using Content.Cooking;
using Content.Household;
using Content.Toys;
using Content.Water;
using static Content.Pictures.ShipGalley;

namespace Content;

/// <summary>
/// What is on the floor of the pirate ship's galley: food, toys, two people and a cat. A shelf of plates hangs above them.
/// </summary>
/// <remarks>Positions are pixels from the upper left corner of the galley; those of parts count from their furniture.</remarks>
internal static class GalleyLarder
{
    private const float FLOOR_Y = 726; // where most toys lie, in front of all furniture

    public static void AddLarder(this Stage room)
    {
        AddFishCrate(room, 430, FLOOR_Y + 8);
        AddBreadAndCheese(room, 1010, FLOOR_Y + 6);
        AddBeachThings(room, 2150, FLOOR_Y + 6);
        AddFruit(room, 4540, FLOOR_Y + 8);
        AddRoosterAndTurtle(room, 4800, FLOOR_Y);
        room.AddToy(Crockery.MixingBowl, 2700, FLOOR_Y - 4);
        room.AddToy(Crockery.ForkAndKnife, 2752, FLOOR_Y + 10);
        room.AddToy(Beverages.Teapot, 3950, FLOOR_Y - 6);
        room.AddCoin(3860, FLOOR_Y + 12);

        // A toy parrot between two biscuits.
        room.AddToy(CuddlyToys.Parrot, 3730, FLOOR_Y).SoundsWhenTapped(Sounds.PirateBay.Parrot, Sounds.Body.Hiccup);
        room.AddFood(BiscuitShell, 3660, FLOOR_Y);
        room.AddFood(BiscuitShell, 3810, FLOOR_Y);

        room.AddPerson(GalleyPeople.Romy, 5060, 728);
        room.AddPerson(GalleyPeople.Pepper, 880, 726);
        room.AddPet(Species.Cat, 3180, FLOOR_Y);

        room.AddBarrelStool(4010, 626);
        room.AddPlateShelf(3960, 300);
    }

    /// <summary>Adds a crate of fish, and a lobster that has got out of it.</summary>
    private static void AddFishCrate(Stage room, float x, float y)
    {
        Holder crate = room.AddToy(Baskets.FishCrate, x, y).Inside;
        crate.AddToy(Foods.Fish, -30);
        crate.AddToy(Foods.FishCakeWithSwirl, 34);
        room.AddToy(Foods.Lobster, x + 118, y + 2);
        room.AddToy(Foods.Lemon, x - 96, y + 6);
    }

    private static void AddRoosterAndTurtle(Stage room, float x, float y)
    {
        room.AddToy(CuddlyToys.Rooster, x, y - 6);
        room.AddToy(CuddlyToys.Turtle, x + 92, y + 8);
    }

    private static void AddBreadAndCheese(Stage room, float x, float y)
    {
        room.AddToy(Foods.BaguetteBread, x, y - 10);
        room.AddToy(Foods.CheeseWedge, x - 42, y + 6);
        room.AddToy(Foods.Egg, x + 44, y + 8);
    }

    private static void AddBeachThings(Stage room, float x, float y)
    {
        room.AddToy(SwimRings.Buoy, x, y - 12);
        room.AddToy(Beverages.TropicalDrink, x + 66, y);
        room.AddToy(SeaFinds.SpiralShell, x - 52, y + 6);
    }

    private static void AddFruit(Stage room, float x, float y)
    {
        room.AddToy(Foods.Pineapple, x, y - 14);
        room.AddToy(Foods.Watermelon, x + 62, y);
        room.AddToy(Foods.Coconut, x - 50, y + 6);
    }

    private static void AddBarrelStool(this Stage room, float x, float y)
    {
        Piece stool = room.AddFurniture("Barrel stool", x, y, shadowRadius: 46);
        stool.Put(Stool).WobblesWhenPressed(Sounds.Tap.Wood);
        stool.AddChair(0, -86, width: 110);
    }

    private static void AddPlateShelf(this Stage room, float x, float y)
    {
        Piece board = room.AddGroup("Plate shelf", x, y);
        board.Put(Shelf).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface shelf = board.AddShelf(left: -120, right: 120, y: -4);
        shelf.AddToy(Crockery.PlateStack, -62);
        shelf.AddToy(Foods.HoneyPot, 24);
        shelf.AddToy(Foods.Coconut, 84);
    }
}
