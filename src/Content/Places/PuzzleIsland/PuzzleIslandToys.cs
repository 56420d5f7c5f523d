using Content.Cooking;
using Content.Games;
using Content.Music;
using Content.Pirates;
using Content.Plants;
using Content.Toys;

namespace Content;

/// <summary>What lies on the sand of the puzzle island.</summary>
internal static class PuzzleIslandToys
{
    public static void AddIslandToys(this Stage room)
    {
        room.Person(PuzzleIslanders.Crawler, 250, 728);
        room.Person(PuzzleIslanders.Finder, 1496, 732);
        room.Person(PuzzleIslanders.FruitPicker, 2196, 738).Holds(Foods.Mango);
        room.Person(PuzzleIslanders.Dancer, 2868, 748).Holds(Playthings.Kite);

        AddDrums(room, 500, 706);
        AddPicnic(room, 850, 716);
        room.Scatter(
        [
            (Treasures.WorldMap, 1552, 744), // it shows where the key and the crown were buried
            (CuddlyToys.Parrot, 2056, 744),
            (CuddlyToys.Turtle, 3316, 738), // it races the snail to the flower
            (Flowers.Hibiscus, 3506, 742),
            (CuddlyToys.Lizard, 4108, 742), // the professor studies it
            (Sandpits.Spade, 1604, 724),
        ]);
    }

    private static void AddDrums(Stage room, float x, float y) => room.Scatter(
    [
        (ToyInstruments.LongDrum, x, y),
        (ToyInstruments.Flute, x + 18, y + 28),
    ]);

    /// <summary>A crab has got away with the mango.</summary>
    private static void AddPicnic(Stage room, float x, float y)
    {
        room.Rug(Pictures.Campsite.PicnicBlanket, x, y);
        room.Scatter(
        [
            (Foods.Banana, x - 108, y + 6), (Foods.Watermelon, x - 62, y - 4), (Foods.Coconut, x - 4, y + 4),
            (Foods.Mango, x + 186, y + 28),
        ]);
        room.Toy(CuddlyToys.Crab, x + 234, y + 26);
    }
}
