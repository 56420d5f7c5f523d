using Content.Animals;
using Content.Cooking;
using static Content.Pictures.ShipGalley;

namespace Content;

/// <summary>What lies about in the galley to be carried, cooked and eaten, and who waits for it.</summary>
internal static class GalleyLarder
{
    private const float FLOOR = 726;

    public static void AddLarder(this Stage room)
    {
        room.Scatter(
        [
            (Icons.Fish, 40, 250, FLOOR), (Icons.Lemon, 40, 440, FLOOR), (Icons.Pineapple, 70, 540, FLOOR),
            (Icons.BaguetteBread, 60, 740, FLOOR), (Icons.CheeseWedge, 42, 1020, FLOOR), (Icons.Egg, 40, 1110, FLOOR),
            (Icons.Watermelon, 44, 1210, FLOOR), (Icons.Lobster, 62, 1330, FLOOR), (Icons.FishCakeWithSwirl, 42, 2640, FLOOR),
        ]);
        room.Toy(Icons.ForkAndKnife, Stuff.Metal, 1710, FLOOR, high: 50);
        room.Toy(Icons.SpiralShell, Stuff.Stone, 1800, FLOOR, high: 44).Says(Sounds.Weather.Gust);
        room.Toy(Icons.TropicalDrink, Stuff.Glass, 2160, FLOOR, high: 60).Holds(Drinks.Lemonade);
        room.Toy(Icons.BowlWithSpoon, Stuff.China, 2750, FLOOR, high: 42).Says(Sounds.Kitchen.Stir);
        room.Toy(Icons.RingBuoy, Stuff.Plastic, 2870, FLOOR, high: 60).Says(Sounds.Tap.Pop);

        room.Toy(Icons.Teapot, Stuff.China, 3960, FLOOR, high: 50).Holds(Drinks.Tea).NeverRunsOut();
        room.Coin(4040, FLOOR);

        // It has stolen two biscuits.
        room.Toy(Icons.Parrot, Stuff.Plush, 3730, FLOOR, high: 84).Says(Sounds.Animal.Gull, Sounds.Body.Hiccup).Tapped.Hops();
        foreach (float x in (float[])[3660, 3810]) room.Food(BiscuitShell, x, FLOOR);

        room.Person(GalleyPeople.Romy, 5060, 728);
        room.Person(GalleyPeople.Pepper, 880, 726);
        room.Pet(Species.Cat, 3180, FLOOR);

        room.AddStool(4010, 626);
        room.AddPlateShelf(3960, 300);
    }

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
