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
        room.Clothing(Clothes.TopHat, 760, 730).Lodges(Icons.RabbitFace, Sounds.Voice.Baby.Giggle, high: 48, y: -14);
        room.Clothing(BallClothes.PrincesCrown, 872, 742);
        room.Toy(Icons.YoYo, Stuff.Wood, 660, 744, high: 40).Says(Sounds.Tap.Boing).Tapped.Hops(height: 22);
        AddFortuneTeller(room, 520, 736);
        AddFlightToTheMoon(room, 1160, 738);
        AddSheepToCount(room, 1570, 744);
        AddVoyage(room, 2250, 738);
        AddWindyDay(room, 2740, 740);
    }

    private static void AddFortuneTeller(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.Unicorn, Stuff.Plush, 96, Sounds.Animal.Horse, x, y - 8), (Icons.CrystalBall, Stuff.Glass, 58, Sounds.Magic.Appear, x - 72, y - 2),
        (Icons.GemStone, Stuff.Stone, 38, Sounds.Magic.Sparkle, x + 62, y + 8),
    ]);

    private static void AddFlightToTheMoon(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.Rocket, Stuff.Plastic, 92, Sounds.Toy.Rocket, x, y - 8), (Icons.Telescope, Stuff.Metal, 72, Sounds.Tap.Metal, x + 78, y - 4),
        (Icons.Star, Stuff.Plush, 48, Sounds.Magic.Sparkle, x - 58, y + 4), (Icons.Lollipop, Stuff.Food, 54, Sounds.Tap.Plop, x + 30, y + 8),
    ]);

    /// <summary>For whoever cannot sleep. The last one has stopped to look at a butterfly.</summary>
    private static void AddSheepToCount(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.Ewe, Stuff.Plush, 74, Sounds.Animal.Sheep, x, y - 10), (Icons.Ewe, Stuff.Plush, 60, Sounds.Animal.Sheep, x + 76, y - 2),
        (Icons.Ewe, Stuff.Plush, 48, Sounds.Animal.Sheep, x + 136, y + 4), (Icons.Butterfly, Stuff.Plush, 44, Sounds.Animal.Wings, x + 186, y - 2),
        (Icons.HourglassDone, Stuff.Glass, 58, Sounds.Tap.Glass, x - 66, y + 2),
    ]);

    private static void AddVoyage(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.Sailboat, Stuff.Wood, 90, Sounds.Water.Splash, x, y - 8), (Icons.SpiralShell, Stuff.Stone, 44, Sounds.Water.Bubbles, x + 64, y + 4),
        (Icons.Feather, Stuff.Cloth, 52, Sounds.Tap.Rustle, x - 64, y + 2), (Icons.Crayon, Stuff.Wood, 48, Sounds.Tap.Wood, 2048, y + 4),
        (Icons.PuzzlePiece, Stuff.Wood, 46, Sounds.Tap.Wood, 2094, y - 4),
    ]);

    private static void AddWindyDay(Stage room, float x, float y)
    {
        room.Clothing(Clothes.Bow, x + 20, y + 8);
        room.Scatter(
        [
            (Icons.Balloon, Stuff.Plastic, 92, Sounds.Toy.Squeak, x, y - 10), (Icons.Kite, Stuff.Paper, 88, Sounds.Weather.Gust, x + 72, y),
            (Icons.Umbrella, Stuff.Cloth, 72, Sounds.Toy.Inflate, x - 74, y + 2),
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
