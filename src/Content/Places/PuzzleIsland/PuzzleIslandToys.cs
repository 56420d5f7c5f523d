namespace Content;

/// <summary>What lies on the sand of the puzzle island.</summary>
internal static class PuzzleIslandToys
{
    public static void AddIslandToys(this Stage room)
    {
        room.Person(PuzzleIslanders.Crawler, 250, 728);
        room.Person(PuzzleIslanders.Finder, 1456, 732);
        room.Person(PuzzleIslanders.FruitPicker, 2196, 738).Holds(Icons.Mango, Stuff.Food, high: 38);
        room.Person(PuzzleIslanders.Dancer, 2868, 748);

        room.Scatter(
        [
            (Icons.LongDrum, Stuff.Wood, 62, Sounds.Play.Drum, 480, 700),
            (Icons.Compass, Stuff.Metal, 42, Sounds.Tap.Spin, 730, 700),
            (Icons.Scroll, Stuff.Paper, 46, Sounds.House.Page, 1800, 746),
            (Icons.Flute, Stuff.Wood, 44, Sounds.Play.Flute, 1590, 746),
            (Icons.Boomerang, Stuff.Wood, 44, Sounds.Tap.Boing, 1730, 742),
            (Icons.Parrot, Stuff.Plush, 62, Sounds.Bay.Parrot, 2056, 746),
            (Icons.Backpack, Stuff.Cloth, 64, Sounds.Handle.Zip, 2280, 748),
            (Icons.MagnifyingGlassTiltedLeft, Stuff.Glass, 48, Sounds.Tap.Glass, 2540, 738),
            (Icons.Turtle, Stuff.Plush, 42, Sounds.Toy.Squeak, 2630, 748),
            (Icons.GemStone, Stuff.Glass, 40, Sounds.Magic.Sparkle, 2720, 744),
            (Icons.Telescope, Stuff.Metal, 56, Sounds.Toy.WhistleUp, 2810, 738),
            (Icons.Lizard, Stuff.Plush, 46, Sounds.Toy.Squeak, 3010, 746),
            (Icons.WorldMap, Stuff.Paper, 48, Sounds.House.Page, 3290, 742),
            (Icons.Frog, Stuff.Plush, 42, Sounds.Animal.Frog, 3390, 746),
            (Icons.SpiralShell, Stuff.Stone, 40, Sounds.Water.Bubbles, 3480, 738),
            (Icons.Hibiscus, Stuff.Paper, 40, Sounds.Magic.Sparkle, 3570, 748),
            (Icons.Kite, Stuff.Paper, 70, Sounds.Weather.Gust, 3630, 742),
            (Icons.Flashlight, Stuff.Plastic, 44, Sounds.Switch.On, 4330, 744),
            (Icons.Coin, Stuff.LightMetal, 30, Sounds.Shop.Coins, 4390, 748),
            (Icons.Basket, Stuff.Wood, 56, Sounds.Tap.Rustle, 1350, 752),
        ]);

        room.Scatter(
        [
            (Icons.Coconut, 40, 120, 724), (Icons.Banana, 42, 330, 744), (Icons.Mango, 38, 600, 704),
            (Icons.Watermelon, 44, 860, 702), (Icons.KiwiFruit, 36, 2384, 748), (Icons.Grapes, 46, 3096, 744),
            (Icons.Peach, 38, 4040, 742), (Icons.Cherries, 40, 1980, 748), (Icons.Lemon, 36, 1868, 750),
            (Icons.HoneyPot, 44, 4100, 746),
        ]);
    }
}
