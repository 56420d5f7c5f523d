using Content.Cooking;
using Content.Fairies;
using Content.Household;
using Content.Lights;
using Content.Music;
using Content.Pirates;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.FairyHouse;

namespace Content;

/// <summary>The food, the toys and the cuddly animals on the floor of the fairy's house.</summary>
/// <remarks>Each group of things has its x and y in the house, in pixels. Its things count from there.</remarks>
internal static class FairyHouseThings
{
    private static readonly Puff _seeds =
        new("Dandelion",
            new(LiftSeed) { Count = 5, Size = 0.3f, Speed = 1.1f, Seconds = 2, SpreadDegrees = 60, SpinDegreesPerSecond = 40 });

    public static void AddFairyThings(this Stage room)
    {
        AddSnailWithHoney(room, 430, 734);
        AddHedgehogWithPresents(room, 1740, 738);
        AddFrogWithWand(room, 2700, 740);
        AddBearWithBook(room, 3800, 736);
        room.AddToy(DandelionBrolly, Stuff.Plant, 2216, 738).Tapped.Swings().Puffs(_seeds, 0, -90);
        room.AddToy(FeatherBroom, Stuff.Wood, 2264, 640).SoundsWhenTapped(Sounds.House.Scrub).Tapped.Swings(degrees: 8).Puffs(Puff.Dust);
        room.AddToy(Treasures.OldKey, 2340, 742); // opens the walnut chest
    }

    private static void AddSnailWithHoney(Stage room, float x, float y)
    {
        room.AddToy(Foods.HoneyPot, x, y - 14, height: 84);
        room.AddFood(HoneyDrop, x + 52, y + 6);
        room.AddToy(CuddlyToys.Snail, x + 122, y + 4, height: 58);
    }

    /// <summary>Adds a hedgehog with a present, a rose and a drum, and a ladybird behind a bag that looks like one.</summary>
    private static void AddHedgehogWithPresents(Stage room, float x, float y)
    {
        room.AddToy(BeetleBagClosed, Stuff.Cloth, x - 124, y - 8).Named("Beetle bag")
            .BecomesBag(BeetleBagOpenBack, BeetleBagOpenFront, bottom: -24).SoundsWhenTapped(Sounds.Animal.Wings);
        room.AddToy(CuddlyToys.LadyBeetle, x - 172, y + 8);
        room.AddToy(CuddlyToys.Hedgehog, x, y, height: 66);
        room.AddToy(FairyPortraits.NewPresent(Present4, Icons.Snail, Sounds.Toy.Squeak), x + 72, y - 4);
        room.AddToy(Flowers.Rose, x - 52, y + 2);
        room.AddToy(NutDrum, Stuff.Wood, x + 152, y - 4).SoundsWhenTapped(Sounds.ToyMusic.Drum).SoundsUnderDrumsticks().PlayedWhenGiven();
    }

    /// <summary>Adds a frog with a book and a magic wand.</summary>
    private static void AddFrogWithWand(Stage room, float x, float y)
    {
        room.AddToy(CuddlyToys.Frog, x, y - 10);
        room.AddToy(Reading.OpenBook, x + 54, y + 2);
        room.AddToy(Playthings.MagicWand, x - 44, y + 4);
    }

    /// <summary>Adds a teddy bear with a book by candlelight, and a mouse beside a biscuit.</summary>
    private static void AddBearWithBook(Stage room, float x, float y)
    {
        room.AddToy(Candles.Candle, x - 62, y - 6);
        room.AddToy(CuddlyToys.TeddyBear, x, y - 8, height: 100);
        room.AddToy(CuddlyToys.Mouse, x + 190, y + 4);
        room.AddToy(LeafBook, Stuff.Book, x + 46, y + 8).Tapped.Puffs(Puff.Leaves, 0, -30);
        room.AddFood(CrumbBiscuit, x + 148, y + 8);
    }
}
