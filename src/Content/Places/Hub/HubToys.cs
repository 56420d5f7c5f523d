namespace Content;

/// <summary>Who walks about in the dream, and what lies there.</summary>
internal static class HubToys
{
    public static void AddDreamers(this Stage room)
    {
        room.Person(HubPeople.Selma, 966, 676);
        room.Person(HubPeople.Luna, 1730, 680).Holds(Icons.MagicWand, Stuff.Wood, high: 62, Side.Right);
        room.Person(HubPeople.Oma, 2480, 672).Holds(Icons.GlassOfMilk, Stuff.Glass, high: 50, Side.Left);
    }

    public static void AddDreamToys(this Stage room)
    {
        (Picture Look, Stuff Stuff, float High, SoundAsset Says)[] toys =
        [
            (Icons.CrystalBall, Stuff.Glass, 56, Sounds.Magic.Appear), (Icons.Unicorn, Stuff.Plush, 76, Sounds.Magic.Sparkle),
            (Icons.Crown, Stuff.Metal, 46, Sounds.Tap.Metal), (Icons.Telescope, Stuff.Metal, 68, Sounds.Tap.Metal),
            (Icons.Rabbit, Stuff.Plush, 64, Sounds.Toy.Squeak), (Icons.YoYo, Stuff.Wood, 40, Sounds.Tap.Boing),
            (Icons.GemStone, Stuff.Stone, 40, Sounds.Magic.Sparkle), (Icons.Lollipop, Stuff.Food, 60, Sounds.Tap.Plop),
            (Icons.Butterfly, Stuff.Plush, 48, Sounds.Magic.Sparkle), (Icons.Kite, Stuff.Paper, 76, Sounds.Tap.Rustle),
            (Icons.Rocket, Stuff.Plastic, 72, Sounds.Tap.Boing), (Icons.Sailboat, Stuff.Wood, 70, Sounds.Water.Splash),
            (Icons.Star, Stuff.Plush, 54, Sounds.Magic.Sparkle), (Icons.SpiralShell, Stuff.Stone, 42, Sounds.Water.Bubbles),
            (Icons.Feather, Stuff.Cloth, 56, Sounds.Tap.Rustle), (Icons.Ribbon, Stuff.Cloth, 44, Sounds.Tap.Rustle),
            (Icons.Bell, Stuff.Metal, 52, Sounds.Bell.Desk), (Icons.Drum, Stuff.Wood, 60, Sounds.Door.Knock),
            (Icons.Trumpet, Stuff.Metal, 54, Sounds.Play.Trumpet), (Icons.Maracas, Stuff.Wood, 62, Sounds.Tap.Rattle),
            (Icons.PuzzlePiece, Stuff.Wood, 46, Sounds.Tap.Wood), (Icons.Crayon, Stuff.Wood, 54, Sounds.Tap.Wood),
            (Icons.Paintbrush, Stuff.Wood, 58, Sounds.Tap.Wood), (Icons.HourglassDone, Stuff.Glass, 60, Sounds.Tap.Glass),
            (Icons.RingBuoy, Stuff.Plastic, 60, Sounds.Tap.Boing), (Icons.Umbrella, Stuff.Cloth, 68, Sounds.Toy.Inflate),
            (Icons.Owl, Stuff.Plush, 60, Sounds.Animal.Bird), (Icons.Ewe, Stuff.Plush, 56, Sounds.Toy.Squeak),
            (Icons.Dragon, Stuff.Plush, 72, Sounds.Toy.Squeak), (Icons.Whale, Stuff.Plush, 54, Sounds.Water.Squirt),
            (Icons.Penguin, Stuff.Plush, 62, Sounds.Animal.Duck), (Icons.Balloon, Stuff.Plastic, 76, Sounds.Toy.Squeak),
        ];
        foreach ((int i, (Picture look, Stuff stuff, float high, SoundAsset says)) in toys.Index())
            room.Toy(look, stuff, 440 + 74 * i, 728 + 12 * (i * 3 % 5 % 3), high).Says(says).Tapped.Hops(height: 24);

        (Picture Food, float High)[] supper = [(Icons.Candy, 34), (Icons.Cookie, 40), (Icons.Cupcake, 50), (Icons.Doughnut, 42)];
        foreach ((int i, (Picture food, float high)) in supper.Index()) room.Food(food, 1400 + 62 * i, 640, high);
    }
}
