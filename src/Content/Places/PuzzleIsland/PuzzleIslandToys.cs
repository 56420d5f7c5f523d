using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Music;
using Content.Pirates;
using Content.Plants;
using Content.Toys;

namespace Content;

/// <summary>The people and the toys on the sand of the puzzle island.</summary>
internal static class PuzzleIslandToys
{
    public static void AddIslandToys(this Stage room)
    {
        room.AddPerson(PuzzleIslanders.Crawler, 250, 728);
        room.AddPerson(PuzzleIslanders.Finder, 1496, 732);
        room.AddPerson(PuzzleIslanders.FruitPicker, 2196, 738).Holds(Foods.Mango);
        room.AddPerson(PuzzleIslanders.Dancer, 2868, 748).Holds(Playthings.Kite);

        AddDrums(room, 500, 706);
        AddPicnic(room, 850, 716);
        room.AddToy(Treasures.WorldMap, 1552, 744);
        room.AddToy(CuddlyToys.Parrot, 2056, 744);
        room.AddToy(CuddlyToys.Turtle, 3316, 738);
        room.AddToy(Flowers.Hibiscus, 3506, 742);
        room.AddToy(CuddlyToys.Lizard, 4108, 742);
        room.AddToy(Sandpits.Spade, 1604, 724);
    }

    private static void AddDrums(Stage room, float x, float y)
    {
        room.AddToy(ToyInstruments.LongDrum, x, y);
        room.AddToy(ToyInstruments.Flute, x + 18, y + 28);
    }

    /// <summary>Adds a blanket with fruit, and a crab that has carried off a mango.</summary>
    private static void AddPicnic(Stage room, float x, float y)
    {
        room.AddPicnicBlanket(Pictures.Campsite.PicnicBlanket, x, y);
        room.AddToy(Foods.Banana, x - 108, y + 6);
        room.AddToy(Foods.Watermelon, x - 62, y - 4);
        room.AddToy(Foods.Coconut, x - 4, y + 4);
        room.AddToy(Foods.Mango, x + 186, y + 28);
        room.AddToy(CuddlyToys.Crab, x + 234, y + 26);
    }
}
