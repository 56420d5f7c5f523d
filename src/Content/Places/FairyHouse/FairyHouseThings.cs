using Content.Cooking;
using Content.Fairies;
using static Content.Pictures.FairyHouse;

namespace Content;

/// <summary>What lies about, most of it as large as its owner.</summary>
internal static class FairyHouseThings
{
    private static readonly Bitten _bitten = new(HoneyDrop, CrumbBiscuit, PetalCake);
    private static readonly Puff _seeds =
        new("Dandelion", new(LiftSeed) { Count = 5, Size = 0.3f, Speed = 1.1f, Seconds = 2, Fan = 60, Spin = 40 });

    public static void AddFairyThings(this Stage room)
    {
        AddSnailsMeal(room, 470, 740);
        AddReading(room, 720, 738);
        AddPresents(room, 1690, 742);
        AddSpells(room, 2790, 740);
        AddBedtime(room, 3700, 738);
        room.Toy(DandelionBrolly, Stuff.Plant, 2216, 738).Tapped.Swings().Puffs(_seeds, 0, -90);
        room.Toy(FeatherBroom, Stuff.Wood, 2236, 640).Says(Sounds.House.Scrub).Tapped.Swings(degrees: 8).Puffs(Puff.Dust);
    }

    private static void AddSnailsMeal(Stage room, float x, float y)
    {
        room.Food(HoneyDrop, x + 66, y - 6);
        room.Food(Icons.Strawberry, x + 18, y + 4, high: 46);
        room.Scatter(
        [
            (Icons.Snail, Stuff.Plush, 56, Sounds.Tap.Jiggle, x - 42, y - 4), (Icons.HoneyPot, Stuff.China, 58, Sounds.Tap.Glass, x + 112, y),
        ]);
    }

    private static void AddReading(Stage room, float x, float y)
    {
        room.Toy(LeafBook, Stuff.Book, x, y).Tapped.Puffs(Puff.Leaves, 0, -30);
        room.Toy(BeetleBag, Stuff.Cloth, x + 76, y - 10).Says(Sounds.Animal.Wings).Tapped.Hops(height: 30);
        room.Scatter(
        [
            (Icons.LadyBeetle, Stuff.Plush, 32, Sounds.Animal.Wings, x + 128, y + 4), (Icons.OldKey, Stuff.Metal, 40, Sounds.Tap.Metal, 1170, y),
            (Icons.Hedgehog, Stuff.Plush, 54, Sounds.Toy.Squeak, 1440, y - 4),
        ]);
        room.Food(Icons.Cherries, 1494, y + 4, high: 40);
    }

    private static void AddPresents(Stage room, float x, float y)
    {
        room.Take(FairyPortraits.NewPresent(Present4, Icons.Snail, Sounds.Toy.Squeak), x, y - 8);
        room.Toy(NutDrum, Stuff.Wood, x - 88, y - 4).Says(Sounds.Play.Drum).Tapped.Puffs(Puff.Notes, 0, -50);
        room.Food(CrumbBiscuit, x - 40, y + 6);
        room.Scatter(
        [
            (Icons.Rose, Stuff.Plant, 56, Sounds.Magic.Sparkle, x + 58, y - 4), (Icons.YoYo, Stuff.Wood, 38, Sounds.Tap.Spin, x + 96, y + 4),
        ]);
        room.Toy(BerryJuice, Stuff.Glass, 2340, 742).Holds(Drinks.BerryJuice);
    }

    /// <summary>It was a prince before.</summary>
    private static void AddSpells(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.Frog, Stuff.Plush, 54, Sounds.Animal.Frog, x - 56, y - 4), (Icons.MagicWand, Stuff.Wood, 50, Sounds.Magic.Sparkle, x, y + 4),
        (Icons.OpenBook, Stuff.Book, 44, Sounds.House.Page, x + 56, y - 2),
    ]);

    private static void AddBedtime(Stage room, float x, float y)
    {
        room.Scatter(
        [
            (Icons.TeddyBear, Stuff.Plush, 84, Sounds.Toy.Squeak, x, y - 8), (Icons.Candle, Stuff.Plastic, 60, Sounds.House.BlowOut, x + 66, y - 2),
            (Icons.Mouse, Stuff.Plush, 40, Sounds.Animal.Mouse, x + 250, y + 4),
        ]);
        room.Food(PetalCake, x + 122, y + 2, high: 50);
        room.Food(Icons.CheeseWedge, x + 294, y, high: 38);
    }
}
