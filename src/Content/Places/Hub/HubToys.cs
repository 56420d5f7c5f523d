using Content.Toys;
using static Content.Pictures.Hub;

namespace Content;

/// <summary>Who walks about in the dream, and what lies there.</summary>
internal static class HubToys
{
    public static void AddDreamers(this Stage room)
    {
        room.Person(HubPeople.Selma, 1384, 690);
        room.Person(HubPeople.Luna, 1916, 690).Holds(Icons.MagicWand, Stuff.Wood, high: 62, Side.Right);
        room.Person(HubPeople.Oma, 2480, 672).Holds(Icons.GlassOfMilk, Stuff.Glass, high: 50, Side.Left);
    }

    public static void AddDreamToys(this Stage room)
    {
        room.AddCloudTable("Animals' cloud", 880, 656,
            (Icons.Owl, Stuff.Plush, 60, Sounds.Animal.Bird), (Icons.Rabbit, Stuff.Plush, 64, Sounds.Toy.Squeak),
            (Icons.Dragon, Stuff.Plush, 70, Sounds.Animal.Dinosaur), (Icons.Penguin, Stuff.Plush, 62, Sounds.Animal.Duck));
        Surface supper = room.AddCloudTable("Supper cloud", 2120, 656);
        supper.Food(Icons.Candy, -90, high: 34);
        supper.Food(Icons.Cookie, -32, high: 40);
        supper.Food(Icons.Cupcake, 28, high: 50);
        supper.Food(Icons.Doughnut, 88, high: 42);
        room.AddCloudTable("Music cloud", 2740, 660,
            (Icons.Drum, Stuff.Wood, 58, Sounds.Play.Drum), (Icons.Bell, Stuff.Metal, 52, Sounds.Bell.Desk),
            (Icons.Trumpet, Stuff.Metal, 50, Sounds.Play.Trumpet), (Icons.Maracas, Stuff.Wood, 60, Sounds.Play.Maracas));
        room.Thing("Dream bubble", 2316, 500).AddSurpriseBubble(0, 0);
        room.Toy(Icons.TopHat, Stuff.Cloth, 690, 738, high: 56).Lodges(Icons.RabbitFace, Sounds.Voice.Baby.Giggle);

        room.Scatter(
        [
            (Icons.CrystalBall, Stuff.Glass, 56, Sounds.Magic.Appear, 450, 712),
            (Icons.Unicorn, Stuff.Plush, 76, Sounds.Animal.Horse, 540, 742),
            (Icons.Crown, Stuff.Metal, 46, Sounds.Tap.Metal, 800, 726), (Icons.YoYo, Stuff.Wood, 40, Sounds.Tap.Boing, 890, 744),
            (Icons.GemStone, Stuff.Stone, 40, Sounds.Magic.Sparkle, 980, 720),
            (Icons.Lollipop, Stuff.Food, 60, Sounds.Tap.Plop, 1062, 744),
            (Icons.Butterfly, Stuff.Plush, 48, Sounds.Animal.Wings, 1180, 744),
            (Icons.Rocket, Stuff.Plastic, 72, Sounds.Toy.Rocket, 1290, 738),
            (Icons.Star, Stuff.Plush, 54, Sounds.Magic.Sparkle, 1476, 724),
            (Icons.Ewe, Stuff.Plush, 56, Sounds.Animal.Sheep, 1570, 744),
            (Icons.HourglassDone, Stuff.Glass, 60, Sounds.Tap.Glass, 1660, 718),
            (Icons.Feather, Stuff.Cloth, 56, Sounds.Tap.Rustle, 1750, 742),
            (Icons.SpiralShell, Stuff.Stone, 42, Sounds.Water.Bubbles, 1840, 728),
            (Icons.Ribbon, Stuff.Cloth, 44, Sounds.Tap.Rustle, 2010, 742),
            (Icons.PuzzlePiece, Stuff.Wood, 46, Sounds.Tap.Wood, 2090, 720),
            (Icons.Crayon, Stuff.Wood, 54, Sounds.Tap.Wood, 2170, 744),
            (Icons.Telescope, Stuff.Metal, 68, Sounds.Tap.Metal, 2262, 730),
            (Icons.Whale, Stuff.Plush, 54, Sounds.Water.Squirt, 2360, 744),
            (Icons.Umbrella, Stuff.Cloth, 68, Sounds.Toy.Inflate, 2580, 726),
            (Icons.Sailboat, Stuff.Wood, 70, Sounds.Water.Splash, 2670, 744),
            (Icons.Balloon, Stuff.Plastic, 76, Sounds.Toy.Squeak, 2770, 736),
            (Icons.Kite, Stuff.Paper, 76, Sounds.Weather.Gust, 2860, 744),
        ]);
    }

    private static Surface AddCloudTable(
        this Stage room, string name, float x, float y, params (Picture Look, Stuff Stuff, float High, SoundAsset Says)[] toys)
    {
        Piece cloud = room.Stand(name, x, y, shadow: 130).Layers(CloudTable).Answers(Sounds.Tap.Cushion);
        Surface top = cloud.Shelf(-118, 118, -64).MadeOf(Grounds.Carpet);
        foreach ((int i, (Picture look, Stuff stuff, float high, SoundAsset says)) in toys.Index())
            top.Toy(look, stuff, -90 + 60 * i, high: high).Says(says).Tapped.Hops(height: 20);
        return top;
    }
}
