using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Music;
using Content.Pirates;
using Content.Plants;
using Content.Toys;

namespace Content;

/// <summary>The people and the toys on the sand of the puzzle island.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. A group of toys lies around the x and y that its
/// method gets.
/// </remarks>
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
        room.Toy(Treasures.WorldMap, 1552, 744);
        room.Toy(CuddlyToys.Parrot, 2056, 744);
        room.Toy(CuddlyToys.Turtle, 3316, 738);
        room.Toy(Flowers.Hibiscus, 3506, 742);
        room.Toy(CuddlyToys.Lizard, 4108, 742);
        room.Toy(Sandpits.Spade, 1604, 724);
    }

    private static void AddDrums(Stage room, float x, float y)
    {
        room.Toy(ToyInstruments.LongDrum, x, y);
        room.Toy(ToyInstruments.Flute, x + 18, y + 28);
    }

    /// <summary>Adds a blanket with fruit, and a crab that has carried off a mango.</summary>
    private static void AddPicnic(Stage room, float x, float y)
    {
        room.PicnicBlanket(Pictures.Campsite.PicnicBlanket, x, y);
        room.Toy(Foods.Banana, x - 108, y + 6);
        room.Toy(Foods.Watermelon, x - 62, y - 4);
        room.Toy(Foods.Coconut, x - 4, y + 4);
        room.Toy(Foods.Mango, x + 186, y + 28);
        room.Toy(CuddlyToys.Crab, x + 234, y + 26);
    }
}
