namespace Content;

/// <summary>What lies on the sand of the puzzle island.</summary>
internal static class PuzzleIslandToys
{
    public static void AddIslandToys(this Stage room)
    {
        room.Person(PuzzleIslanders.Crawler, 250, 728);
        room.Person(PuzzleIslanders.Finder, 1496, 732);
        room.Person(PuzzleIslanders.FruitPicker, 2196, 738).Holds(Toy.LooseFood(Icons.Mango, high: 38));
        room.Person(PuzzleIslanders.Dancer, 2868, 748).Holds(Icons.Kite, Stuff.Paper, high: 84);

        AddDrums(room, 500, 706);
        AddPicnic(room, 850, 716);
        room.Scatter(
        [
            (Icons.WorldMap, Stuff.Paper, 56, Sounds.House.Page, 1552, 744), // it shows where the key and the crown were buried
            (Icons.Parrot, Stuff.Plush, 70, Sounds.Bay.Parrot, 2056, 744),
            (Icons.Turtle, Stuff.Plush, 56, Sounds.Toy.Squeak, 3316, 738), // it races the snail to the flower
            (Icons.Hibiscus, Stuff.Paper, 48, Sounds.Magic.Sparkle, 3506, 742),
            (Icons.Lizard, Stuff.Plush, 48, Sounds.Toy.Squeak, 4108, 742), // the professor studies it
        ]);
        room.Toy(Pictures.Garden.SandSpade, Stuff.Plastic, 1604, 724);
    }

    private static void AddDrums(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.LongDrum, Stuff.Wood, 88, Sounds.Play.Drum, x, y),
        (Icons.Flute, Stuff.Wood, 52, Sounds.Play.Flute, x + 18, y + 28),
    ]);

    /// <summary>A crab has got away with the mango.</summary>
    private static void AddPicnic(Stage room, float x, float y)
    {
        room.Rug(Pictures.Campsite.PicnicBlanket, x, y);
        room.Scatter(
        [
            (Icons.Banana, 46, x - 108, y + 6), (Icons.Watermelon, 64, x - 62, y - 4), (Icons.Coconut, 44, x - 4, y + 4),
            (Icons.Mango, 40, x + 186, y + 28),
        ]);
        room.Toy(Icons.Crab, Stuff.Plush, x + 234, y + 26, high: 52).Says(Sounds.Toy.Squeak)
            .Tapped.Hops(height: 22, sideways: 40);
    }
}
