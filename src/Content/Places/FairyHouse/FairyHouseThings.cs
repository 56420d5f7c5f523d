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
        AddSnailsMeal(room, 500, 734);
        AddReading(room, 752, 736);
        AddBirthday(room, 1560, 734);
        AddSpells(room, 2700, 740);
        AddBedtime(room, 3716, 736);
        room.Toy(DandelionBrolly, Stuff.Plant, 2216, 738).Tapped.Swings().Puffs(_seeds, 0, -90);
        room.Toy(FeatherBroom, Stuff.Wood, 2236, 640).Says(Sounds.House.Scrub).Tapped.Swings(degrees: 8).Puffs(Puff.Dust);
        room.Toy(Icons.OldKey, Stuff.Metal, 2316, 742, high: 44).Says(Sounds.Tap.Metal).Tapped.Hops(height: 22); // of the chest
    }

    private static void AddSnailsMeal(Stage room, float x, float y)
    {
        room.Toy(Icons.HoneyPot, Stuff.China, x, y - 14, high: 84).Says(Sounds.Tap.Glass).Tapped.Hops(height: 22);
        room.Food(HoneyDrop, x + 40, y + 2);
        room.Food(Icons.Strawberry, x - 8, y + 8, high: 44);
        room.Toy(Icons.Snail, Stuff.Plush, x - 58, y + 2, high: 58).Says(Sounds.Tap.Jiggle).Tapped.Hops(height: 22);
    }

    private static void AddReading(Stage room, float x, float y)
    {
        room.Toy(BeetleBag, Stuff.Cloth, x + 40, y - 14).Says(Sounds.Animal.Wings).Tapped.Hops(height: 30);
        room.Toy(LeafBook, Stuff.Book, x, y + 4).Tapped.Puffs(Puff.Leaves, 0, -30);
        room.Toy(Icons.LadyBeetle, Stuff.Plush, x + 72, y + 8, high: 34).Says(Sounds.Animal.Wings).Tapped.Hops(height: 22);
    }

    /// <summary>The hedgehog's.</summary>
    private static void AddBirthday(Stage room, float x, float y)
    {
        room.Toy(NutDrum, Stuff.Wood, x + 62, y - 20).Says(Sounds.Play.Drum).Tapped.Puffs(Puff.Notes, 0, -50);
        room.Take(FairyPortraits.NewPresent(Present4, Icons.Snail, Sounds.Toy.Squeak), x + 10, y - 8);
        room.Toy(Icons.Hedgehog, Stuff.Plush, x - 62, y, high: 66).Says(Sounds.Toy.Squeak).Tapped.Hops(height: 22);
        room.Food(Icons.Cherries, x - 22, y + 8, high: 42);
        room.Food(CrumbBiscuit, x + 44, y + 8);
        room.Toy(Icons.Rose, Stuff.Plant, x + 100, y + 2, high: 58).Says(Sounds.Magic.Sparkle).Tapped.Hops(height: 22);
    }

    /// <summary>The frog was a prince before.</summary>
    private static void AddSpells(Stage room, float x, float y) => room.Scatter(
    [
        (Icons.Frog, Stuff.Plush, 66, Sounds.Animal.Frog, x, y - 10), (Icons.OpenBook, Stuff.Book, 46, Sounds.House.Page, x + 54, y + 2),
        (Icons.MagicWand, Stuff.Wood, 54, Sounds.Magic.Sparkle, x - 44, y + 4),
    ]);

    /// <summary>The mouse hopes that the bear will fall asleep before the cake is gone.</summary>
    private static void AddBedtime(Stage room, float x, float y)
    {
        room.Scatter(
        [
            (Icons.Candle, Stuff.Plastic, 66, Sounds.House.BlowOut, x - 52, y - 10), (Icons.TeddyBear, Stuff.Plush, 100, Sounds.Toy.Squeak, x, y - 8),
            (Icons.Mouse, Stuff.Plush, 42, Sounds.Animal.Mouse, x + 112, y + 2),
        ]);
        room.Food(PetalCake, x + 50, y + 6, high: 52);
        room.Toy(BerryJuice, Stuff.Glass, x - 28, y + 8).Holds(Drinks.BerryJuice);
    }
}
