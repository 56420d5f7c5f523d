using Content.Art;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Music;
using Content.Pirates;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Hub;

namespace Content;

/// <summary>The people who walk about in the dream, and the toys on its clouds and on the floor.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. Toys on furniture only have an x, which counts from
/// the middle of that.
/// </remarks>
internal static class HubToys
{
    public static void AddDreamers(this Stage room)
    {
        room.Person(HubPeople.Selma, 1384, 690);
        room.Person(HubPeople.Luna, 1916, 690).Holds(Playthings.MagicWand, Side.Right);
        room.Person(HubPeople.Odile, 2480, 672).Holds(Toy.Loose(Icons.GlassOfMilk, Stuff.Glass, height: 50).Holds(Drinks.Milk));
    }

    public static void AddDreamToys(this Stage room)
    {
        AddCloudTables(room);
        room.Thing("Dream bubble", 2316, 500).AddSurpriseBubble(0, 0);
        room.MagicHat(760, 730, Sounds.Voice.Baby.Giggle);
        room.Clothing(BallClothes.PrincesCrown, 872, 742);
        room.Toy(Playthings.YoYo, 660, 744);
        AddCrystalBall(room, 520, 736);
        AddRocket(room, 990, 738);
        AddSheepToCount(room, 1570, 744);
        AddSailboat(room, 2250, 738);
        AddKite(room, 2740, 740);
    }

    private static void AddCloudTables(Stage room)
    {
        // An owl that reads a book to the other animals.
        Surface animals = room.AddCloudTable("Animals' cloud", 880, 656);
        animals.Toy(CuddlyToys.Owl, -94);
        animals.Toy(Reading.OpenBook, -54, height: 32);
        animals.Toy(CuddlyToys.Dragon, 88);
        animals.Toy(CuddlyToys.Penguin, 32, height: 56);
        animals.Toy(CuddlyToys.Rabbit, -12, height: 46);

        Surface supper = room.AddCloudTable("Supper cloud", 2120, 656);
        supper.Toy(Foods.Cupcake, -78);
        supper.Toy(Foods.Doughnut, -36);
        supper.Toy(Foods.Cookie, -2);
        supper.Toy(Foods.Candy, 88);

        Surface music = room.AddCloudTable("Music cloud", 2740, 660);
        music.Toy(ToyInstruments.Cornet, -96);
        music.Toy(ToyInstruments.Drum, -40);
        music.Toy(ToyInstruments.Maracas, 12);
        music.Toy(HouseholdThings.Bell, 88);
    }

    private static void AddCrystalBall(Stage room, float x, float y)
    {
        room.Toy(CuddlyToys.Unicorn, x, y - 8);
        room.Toy(Playthings.CrystalBall, x - 72, y - 2);
        room.Toy(Treasures.GemStone, x + 62, y + 8);
    }

    private static void AddRocket(Stage room, float x, float y)
    {
        room.Toy(Playthings.Rocket, x, y - 8);
        room.Toy(Telescopes.Telescope, x + 100, y - 4);
        room.Toy(Icons.Star, Stuff.Plush, x - 58, y + 4, height: 48).Says(Sounds.Magic.Sparkle).Tapped.Hops(height: 22);
        room.Toy(Foods.Lollipop, x + 52, y + 8);
    }

    /// <summary>Adds three toy sheep in a row and a butterfly. Sheep are counted to fall asleep.</summary>
    private static void AddSheepToCount(Stage room, float x, float y)
    {
        room.Toy(CuddlyToys.Ewe, x, y - 10, height: 74);
        room.Toy(CuddlyToys.Ewe, x + 76, y - 2);
        room.Toy(CuddlyToys.Ewe, x + 136, y + 4, height: 48);
        room.Toy(CuddlyToys.Butterfly, x + 186, y - 2);
        room.Toy(Treasures.Hourglass, x - 66, y + 2);
    }

    private static void AddSailboat(Stage room, float x, float y)
    {
        room.Toy(Playthings.Sailboat, x, y - 8);
        room.Toy(SeaFinds.SpiralShell, x + 64, y + 4);
        room.Toy(Playthings.Feather, x - 64, y + 2);

        // Further left, below the supper cloud.
        room.Toy(ArtSupplies.Crayon, 2048, y + 4);
        room.Toy(Icons.PuzzlePiece, Stuff.Wood, 2094, y - 4, height: 46).Says(Sounds.Tap.Wood).Tapped.Hops(height: 22);
    }

    private static void AddKite(Stage room, float x, float y)
    {
        room.Clothing(Clothes.Bow, x + 20, y + 8);
        room.Toy(Playthings.Kite, x + 72, y);
        room.Toy(Belongings.Umbrella, x - 140, y + 2);
    }

    private static Surface AddCloudTable(this Stage room, string name, float x, float y) =>
        room.Stand(name, x, y, shadow: 130).Layers(CloudTable).Answers(Sounds.Tap.Cushion).Shelf(left: -118, right: 118, y: -64)
            .MadeOf(Grounds.Carpet);
}
