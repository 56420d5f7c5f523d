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

/// <summary>Who walks about in the dream, and what lies there.</summary>
internal static class HubToys
{
    public static void AddDreamers(this Stage room)
    {
        room.Person(HubPeople.Selma, 1384, 690);
        room.Person(HubPeople.Luna, 1916, 690).Holds(Playthings.MagicWand, Side.Right);
        room.Person(HubPeople.Oma, 2480, 672).Holds(Toy.Loose(Icons.GlassOfMilk, Stuff.Glass, high: 50).Holds(Drinks.Milk));
    }

    public static void AddDreamToys(this Stage room)
    {
        // The owl reads to the others, who have come as close as they can.
        room.AddCloudTable("Animals' cloud", 880, 656).Scatter(
        [
            (CuddlyToys.Owl, -88, 0), (Reading.OpenBook, -46, 0),
            (CuddlyToys.Dragon, 88, 0), (CuddlyToys.Penguin, 52, 0),
            (CuddlyToys.Rabbit, 16, 0),
        ]);
        // One sweet is left for whoever comes late.
        room.AddCloudTable("Supper cloud", 2120, 656).Scatter(
            [(Foods.Cupcake, -78, 0), (Foods.Doughnut, -36, 0), (Foods.Cookie, -2, 0), (Foods.Candy, 88, 0)]);
        // A band, and the bell that calls it.
        room.AddCloudTable("Music cloud", 2740, 660).Scatter(
        [
            (ToyInstruments.Cornet, -84, 0), (ToyInstruments.Drum, -40, 0),
            (ToyInstruments.Maracas, 4, 0), (HouseholdThings.Bell, 88, 0),
        ]);
        room.Thing("Dream bubble", 2316, 500).AddSurpriseBubble(0, 0);
        room.Clothing(Clothes.TopHat, 760, 730).Lodges(Icons.RabbitFace, Sounds.Voice.Baby.Giggle, high: 48, y: -14);
        room.Clothing(BallClothes.PrincesCrown, 872, 742);
        room.Toy(Playthings.YoYo, 660, 744);
        AddFortuneTeller(room, 520, 736);
        AddFlightToTheMoon(room, 990, 738);
        AddSheepToCount(room, 1570, 744);
        AddVoyage(room, 2250, 738);
        AddWindyDay(room, 2740, 740);
    }

    private static void AddFortuneTeller(Stage room, float x, float y) => room.Scatter(
    [
        (CuddlyToys.Unicorn, x, y - 8), (Playthings.CrystalBall, x - 72, y - 2),
        (Treasures.GemStone, x + 62, y + 8),
    ]);

    private static void AddFlightToTheMoon(Stage room, float x, float y)
    {
        room.Scatter(
        [
            (Playthings.Rocket, x, y - 8), (Telescopes.Telescope, x + 78, y - 4),
            (new(Icons.Star, Stuff.Plush, 48, Sounds.Magic.Sparkle), x - 58, y + 4),
        ]);
        room.Toy(Foods.Lollipop, x + 30, y + 8);
    }

    /// <summary>For whoever cannot sleep. The last one has stopped to look at a butterfly.</summary>
    private static void AddSheepToCount(Stage room, float x, float y) => room.Scatter(
    [
        (CuddlyToys.Ewe, x, y - 10), (CuddlyToys.Ewe, x + 76, y - 2),
        (CuddlyToys.Ewe, x + 136, y + 4), (CuddlyToys.Butterfly, x + 186, y - 2),
        (Treasures.Hourglass, x - 66, y + 2),
    ]);

    private static void AddVoyage(Stage room, float x, float y) => room.Scatter(
    [
        (Playthings.Sailboat, x, y - 8), (SeaFinds.SpiralShell, x + 64, y + 4),
        (Playthings.Feather, x - 64, y + 2), (ArtSupplies.Crayon, 2048, y + 4),
        (new(Icons.PuzzlePiece, Stuff.Wood, 46, Sounds.Tap.Wood), 2094, y - 4),
    ]);

    private static void AddWindyDay(Stage room, float x, float y)
    {
        room.Clothing(Clothes.Bow, x + 20, y + 8);
        room.Scatter(
        [
            (Playthings.Balloon, x, y - 10), (Playthings.Kite, x + 72, y),
        ]);
        room.Umbrella(x - 74, y + 2);
    }

    private static Surface AddCloudTable(this Stage room, string name, float x, float y) =>
        room.Stand(name, x, y, shadow: 130).Layers(CloudTable).Answers(Sounds.Tap.Cushion).Shelf(-118, 118, -64).MadeOf(Grounds.Carpet);
}
