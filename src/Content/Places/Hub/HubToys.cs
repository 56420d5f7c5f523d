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
/// Each group of toys is named after its largest one. It has its x and y in the hub, in pixels, and its toys count from there.
/// </remarks>
internal static class HubToys
{
    public static void AddDreamers(this Stage room)
    {
        room.AddPerson(HubPeople.Selma, 1384, 690);
        room.AddPerson(HubPeople.Luna, 1916, 690).Holds(Playthings.MagicWand, Side.Right);
        room.AddPerson(HubPeople.Odile, 2480, 672).Holds(Toy.FromPicture(Icons.GlassOfMilk, Stuff.Glass, height: 50).Holds(Drinks.Milk));
    }

    public static void AddDreamToys(this Stage room)
    {
        AddCloudTables(room);
        room.AddGroup("Dream bubble", 2316, 500).AddSurpriseBubble(0, 0);
        room.AddMagicHat(760, 730, Sounds.Voice.Baby.Giggle);
        room.AddClothing(BallClothes.PrincesCrown, 872, 742);
        room.AddToy(Playthings.YoYo, 660, 744);
        AddUnicornGroup(room, 520, 736);
        AddRocketGroup(room, 990, 738);
        AddSheepToCount(room, 1570, 744);
        AddSailboatGroup(room, 2250, 738);
        AddThingsBelowSupper(room, 2048, 742);
        AddKiteGroup(room, 2740, 740);
    }

    private static void AddCloudTables(Stage room)
    {
        // An owl reads a book to the other animals.
        Surface animals = room.AddCloudTable("Animals' cloud", 880, 656);
        animals.AddToy(CuddlyToys.Owl, -94);
        animals.AddToy(Reading.OpenBook, -54, height: 32);
        animals.AddToy(CuddlyToys.Dragon, 88);
        animals.AddToy(CuddlyToys.Penguin, 32, height: 56);
        animals.AddToy(CuddlyToys.Rabbit, -12, height: 46);

        Surface supper = room.AddCloudTable("Supper cloud", 2120, 656);
        supper.AddToy(Foods.Cupcake, -78);
        supper.AddToy(Foods.Doughnut, -36);
        supper.AddToy(Foods.Cookie, -2);
        supper.AddToy(Foods.Candy, 88);

        Surface music = room.AddCloudTable("Music cloud", 2740, 660);
        music.AddToy(ToyInstruments.Cornet, -96);
        music.AddToy(ToyInstruments.Drum, -40);
        music.AddToy(ToyInstruments.Maracas, 12);
        music.AddToy(HouseholdThings.Bell, 88);
    }

    private static void AddUnicornGroup(Stage room, float x, float y)
    {
        room.AddToy(CuddlyToys.Unicorn, x, y - 8);
        room.AddToy(Playthings.CrystalBall, x - 72, y - 2);
        room.AddToy(Treasures.GemStone, x + 62, y + 8);
    }

    private static void AddRocketGroup(Stage room, float x, float y)
    {
        room.AddToy(Playthings.Rocket, x, y - 8);
        room.AddToy(Telescopes.Telescope, x + 100, y - 4);
        room.AddToy(Icons.Star, Stuff.Plush, x - 58, y + 4, height: 48).SoundsWhenTapped(Sounds.Magic.Sparkle).Tapped.Hops(height: 22);
        room.AddToy(Foods.Lollipop, x + 52, y + 8);
    }

    /// <summary>Adds three toy sheep in a row, as people count sheep to fall asleep, with a butterfly and an hourglass.</summary>
    private static void AddSheepToCount(Stage room, float x, float y)
    {
        room.AddToy(CuddlyToys.Ewe, x, y - 10, height: 74);
        room.AddToy(CuddlyToys.Ewe, x + 76, y - 2);
        room.AddToy(CuddlyToys.Ewe, x + 136, y + 4, height: 48);
        room.AddToy(CuddlyToys.Butterfly, x + 186, y - 2);
        room.AddToy(Treasures.Hourglass, x - 66, y + 2);
    }

    private static void AddSailboatGroup(Stage room, float x, float y)
    {
        room.AddToy(Playthings.Sailboat, x, y - 8);
        room.AddToy(SeaFinds.SpiralShell, x + 64, y + 4);
        room.AddToy(Playthings.Feather, x - 64, y + 2);
    }

    /// <summary>Adds a crayon and a piece of a puzzle in front of the supper cloud.</summary>
    private static void AddThingsBelowSupper(Stage room, float x, float y)
    {
        room.AddToy(ArtSupplies.Crayon, x, y);
        room.AddToy(Icons.PuzzlePiece, Stuff.Wood, x + 46, y - 8, height: 46).SoundsWhenTapped(Sounds.Tap.Wood).Tapped.Hops(height: 22);
    }

    private static void AddKiteGroup(Stage room, float x, float y)
    {
        room.AddClothing(Clothes.Bow, x + 20, y + 8);
        room.AddToy(Playthings.Kite, x + 72, y);
        room.AddToy(Belongings.Umbrella, x - 140, y + 2);
    }

    private static Surface AddCloudTable(this Stage room, string name, float x, float y) =>
        room.AddFurniture(name, x, y, shadowRadius: 130).Layers(CloudTable).WobblesWhenPressed(Sounds.Tap.Cushion)
            .AddShelf(left: -118, right: 118, y: -64)
            .MadeOf(Grounds.Carpet);
}
