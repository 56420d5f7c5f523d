namespace Content;

/// <summary>What lies on the sand of the puzzle island.</summary>
internal static class PuzzleIslandToys
{
    public static void AddIslandToys(this Stage room)
    {
        room.Person(PuzzleIslanders.Crawler, 250, 728);
        room.Person(PuzzleIslanders.Finder, 1456, 732);
        room.Person(PuzzleIslanders.FruitPicker, 2196, 738).Holds(Icons.Mango, Stuff.Food, high: 38);
        room.Person(PuzzleIslanders.Dancer, 2868, 748).Holds(Icons.Kite, Stuff.Paper, high: 84);

        AddDrums(room, 500, 706);
        AddFruit(room, 830, 714);
        AddExplorersThings(room, 2560, 740);
        AddRace(room, 3330, 746);
        room.Toy(Icons.Parrot, Stuff.Plush, 2056, 744, high: 70).Says(Sounds.Bay.Parrot).Tapped.Hops(height: 22);
        room.Toy(Icons.Flashlight, Stuff.Plastic, 4330, 744, high: 48).Says(Sounds.Switch.On).Tapped.Hops(height: 22); // for the log's owner
    }

    private static void AddDrums(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.LongDrum, Stuff.Wood, 88, Sounds.Play.Drum, x, y),
        (Icons.Flute, Stuff.Wood, 52, Sounds.Play.Flute, x + 18, y + 28),
    ]);

    /// <summary>Fallen from the trees.</summary>
    private static void AddFruit(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.Watermelon, 64, x, y - 8), (Icons.Coconut, 44, x + 52, y + 4), (Icons.Banana, 46, x - 48, y + 6),
        (Icons.Mango, 40, x + 18, y + 14), (Icons.KiwiFruit, 38, 292, 744), (Icons.Peach, 38, 4050, 744),
        (Icons.HoneyPot, 60, 4092, 734), (Icons.Grapes, 50, 2010, 748),
    ]);

    /// <summary>Whoever looks for treasure has lost the way.</summary>
    private static void AddExplorersThings(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.Backpack, Stuff.Cloth, 92, Sounds.Handle.Zip, x, y - 16),
        (Icons.WorldMap, Stuff.Paper, 56, Sounds.House.Page, x + 74, y + 2),
        (Icons.Telescope, Stuff.Metal, 64, Sounds.Toy.WhistleUp, x - 62, y),
        (Icons.Compass, Stuff.Metal, 42, Sounds.Tap.Spin, x + 22, y + 8),
        (Icons.Scroll, Stuff.Paper, 50, Sounds.House.Page, 1530, 740), // it says what the key is for
    ]);

    /// <summary>To the flower. The snail leads.</summary>
    private static void AddRace(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.Turtle, Stuff.Plush, 56, Sounds.Toy.Squeak, x, y - 14),
        (Icons.Frog, Stuff.Plush, 46, Sounds.Animal.Frog, x + 30, y + 2),
        (Icons.Lizard, Stuff.Plush, 48, Sounds.Toy.Squeak, x + 74, y - 8),
        (Icons.Hibiscus, Stuff.Paper, 48, Sounds.Magic.Sparkle, x + 168, y - 6),
    ]);
}
