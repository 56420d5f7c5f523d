namespace Content;

/// <summary>Who plays among the machines, and what has been carried down here.</summary>
internal static class CellarToys
{
    public static void AddCellarToys(this Stage room)
    {
        room.Person(CellarPeople.Fifi, 2660, 726);
        room.Person(CellarPeople.Gustav, 3040, 716).Holds(Icons.LightBulb, Stuff.Glass, high: 46);
        room.Person(CellarPeople.Caspar, 4300, 728).Holds(Icons.Flashlight, Stuff.Plastic, high: 46, Side.Right);

        room.Toy(Icons.Sled, Stuff.Wood, 520, 734, high: 56);
        room.Toy(Icons.SoccerBall, Stuff.Ball, 2380, 730, high: 52).Bouncy().Tapped.Hops(height: 90);
        room.Toy(Icons.Toolbox, Stuff.Metal, 2900, 734, high: 60).Says(Sounds.Tap.Rattle);
        room.Toy(Icons.NutAndBolt, Stuff.Metal, 2790, 736, high: 36).Says(Sounds.Tap.Spin).Tapped.Spins();
        room.Toy(Icons.RollerSkate, Stuff.Plastic, 3560, 734, high: 54).Tapped.Hops(sideways: 40);
        room.Toy(Icons.Magnet, Stuff.Metal, 3690, 734, high: 50);
        room.Toy(Icons.Yarn, Stuff.Cloth, 3830, 736, high: 48).Says(Sounds.Tap.Cushion).Tapped.Spins();
        room.Toy(Icons.Mouse, Stuff.Plush, 3960, 736, high: 42).Doll().Tapped.Hops(height: 24, sideways: 50);
    }
}
