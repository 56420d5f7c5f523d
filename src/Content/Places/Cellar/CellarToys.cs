using Content.Lights;

namespace Content;

/// <summary>Who plays among the machines, and what has been carried down here.</summary>
internal static class CellarToys
{
    public static void AddCellarToys(this Stage room)
    {
        room.Person(CellarPeople.Fifi, 2660, 726);
        room.Person(CellarPeople.Gustav, 3040, 716).Holds(Icons.LightBulb, Stuff.Glass, high: 46);
        room.Person(CellarPeople.Caspar, 4300, 728).Holds(Torches.New());

        AddSummersRest(room, 318, 738);
        AddRepairs(room, 2890, 736);

        // They were never seen to stop.
        room.Toy(Icons.Yarn, Stuff.Cloth, 3700, 738, high: 50).Rolls().Tapped.Spins();
        room.Toy(Icons.Mouse, Stuff.Plush, 3764, 742, high: 44).Doll().Tapped.Hops(height: 24, sideways: 50);
    }

    /// <summary>What nobody needs before the snow.</summary>
    private static void AddSummersRest(Stage room, float x, float y)
    {
        room.Toy(Icons.Sled, Stuff.Wood, x, y - 12, high: 78);
        room.Toy(Icons.SoccerBall, Stuff.Ball, x + 76, y + 2, high: 54).Bouncy().Tapped.Hops(height: 90);
        room.Clothing(Clothes.RollerSkates, x - 80, y + 4);
    }

    private static void AddRepairs(Stage room, float x, float y)
    {
        room.Toy(Icons.Toolbox, Stuff.Metal, x, y - 8, high: 78).Says(Sounds.Tap.Rattle);
        room.Toy(Icons.NutAndBolt, Stuff.Metal, x - 58, y + 4, high: 38).Says(Sounds.Tap.Spin).Tapped.Spins();
        room.Toy(Icons.Magnet, Stuff.Metal, x + 62, y + 6, high: 46);
    }
}
