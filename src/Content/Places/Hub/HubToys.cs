using Content.Cooking;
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
        room.Person(HubPeople.Oma, 2480, 672).Holds(Toy.Loose(Icons.GlassOfMilk, Stuff.Glass, high: 50).Holds(Drinks.Milk));
    }

    public static void AddDreamToys(this Stage room)
    {
        // The owl reads to the others, who have come as close as they can.
        room.AddCloudTable("Animals' cloud", 880, 656).Scatter(
        [
            (Icons.Owl, Stuff.Plush, 72, Sounds.Animal.Bird, -88, 0), (Icons.OpenBook, Stuff.Book, 32, Sounds.House.Page, -46, 0),
            (Icons.Dragon, Stuff.Plush, 72, Sounds.Animal.Dinosaur, 88, 0), (Icons.Penguin, Stuff.Plush, 56, Sounds.Animal.Duck, 52, 0),
            (Icons.Rabbit, Stuff.Plush, 46, Sounds.Toy.Squeak, 16, 0),
        ]);
        // One sweet is left for whoever comes late.
        room.AddCloudTable("Supper cloud", 2120, 656).Scatter(
            [(Icons.Cupcake, 56, -78, 0), (Icons.Doughnut, 42, -36, 0), (Icons.Cookie, 36, -2, 0), (Icons.Candy, 34, 88, 0)]);
        // A band, and the bell that calls it.
        room.AddCloudTable("Music cloud", 2740, 660).Scatter(
        [
            (Icons.Trumpet, Stuff.Metal, 50, Sounds.Play.Trumpet, -84, 0), (Icons.Drum, Stuff.Wood, 64, Sounds.Play.Drum, -40, 0),
            (Icons.Maracas, Stuff.Wood, 56, Sounds.Play.Maracas, 4, 0), (Icons.Bell, Stuff.Metal, 44, Sounds.Bell.Desk, 88, 0),
        ]);
        room.Thing("Dream bubble", 2316, 500).AddSurpriseBubble(0, 0);
        room.Clothing(Clothes.TopHat, 760, 730).Lodges(Icons.RabbitFace, Sounds.Voice.Baby.Giggle, high: 48, y: -14);
        room.Clothing(BallClothes.PrincesCrown, 872, 742);
        room.Toy(Icons.YoYo, Stuff.Wood, 660, 744, high: 40).Says(Sounds.Tap.Boing).Tapped.Hops(height: 22);
        AddFortuneTeller(room, 520, 736);
        AddFlightToTheMoon(room, 990, 738);
        AddSheepToCount(room, 1570, 744);
        AddVoyage(room, 2250, 738);
        AddWindyDay(room, 2740, 740);
    }

    private static void AddFortuneTeller(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.Unicorn, Stuff.Plush, 96, Sounds.Animal.Horse, x, y - 8), (Icons.CrystalBall, Stuff.Glass, 58, Sounds.Magic.Appear, x - 72, y - 2),
        (Icons.GemStone, Stuff.Stone, 38, Sounds.Magic.Sparkle, x + 62, y + 8),
    ]);

    private static void AddFlightToTheMoon(Stage room, float x, float y)
    {
        room.Scatter(
        [
            (Icons.Rocket, Stuff.Plastic, 92, Sounds.Toy.Rocket, x, y - 8), (Icons.Telescope, Stuff.Metal, 72, Sounds.Tap.Metal, x + 78, y - 4),
            (Icons.Star, Stuff.Plush, 48, Sounds.Magic.Sparkle, x - 58, y + 4),
        ]);
        room.Food(Icons.Lollipop, x + 30, y + 8, high: 54);
    }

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

    private static Surface AddCloudTable(this Stage room, string name, float x, float y) =>
        room.Stand(name, x, y, shadow: 130).Layers(CloudTable).Answers(Sounds.Tap.Cushion).Shelf(-118, 118, -64).MadeOf(Grounds.Carpet);
}
