using Content.Cooking;
using Content.Fairies;
using static Content.Pictures.FairyHouse;

namespace Content;

/// <summary>What lies about, most of it as large as its owner.</summary>
internal static class FairyHouseThings
{
    private static readonly Puff _seeds =
        new("Dandelion", new(LiftSeed) { Count = 5, Size = 0.3f, Speed = 1.1f, Seconds = 2, Fan = 60, Spin = 40 });

    public static void AddFairyThings(this Stage room)
    {
        room.Food(HoneyDrop, 600, 738);
        room.Food(CrumbBiscuit, 1790, 738);
        room.Food(Icons.Strawberry, 520, 738, high: 38);
        room.Food(Icons.Cherries, 1480, 738, high: 40);
        room.Food(Icons.CheeseWedge, 4030, 738, high: 34);
        room.Food(PetalCake, 3830, 738, high: 46);

        room.Toy(LeafBook, Stuff.Book, 680, 738).Tapped.Puffs(Puff.Leaves, 0, -30);
        room.Toy(BeetleBag, Stuff.Cloth, 770, 738).Says(Sounds.Animal.Wings).Tapped.Hops(height: 30);
        room.Toy(NutDrum, Stuff.Wood, 1680, 738).Says(Sounds.Play.Drum).Tapped.Puffs(Puff.Notes, 0, -50);
        room.Toy(DandelionBrolly, Stuff.Plant, 2216, 738).Tapped.Swings().Puffs(_seeds, 0, -90);
        room.Toy(FeatherBroom, Stuff.Wood, 2236, 640).Says(Sounds.House.Scrub).Tapped.Swings(degrees: 8).Puffs(Puff.Dust);
        room.Toy(BerryJuice, Stuff.Glass, 2340, 738).Holds(Drinks.BerryJuice);
        room.Take(FairyPortraits.NewPresent(Present4, Icons.Snail, Sounds.Toy.Squeak), 1980, 744);

        room.Scatter(
        [
            (Icons.Snail, Stuff.Plush, 40, Sounds.Tap.Jiggle, 440, 738),
            (Icons.LadyBeetle, Stuff.Plush, 30, Sounds.Animal.Wings, 940, 738),
            (Icons.OldKey, Stuff.Metal, 40, Sounds.Tap.Metal, 1170, 738),
            (Icons.Hedgehog, Stuff.Plush, 46, Sounds.Toy.Squeak, 1420, 738),
            (Icons.HoneyPot, Stuff.China, 42, Sounds.Tap.Glass, 2080, 738),
            (Icons.Rose, Stuff.Plant, 46, Sounds.Magic.Sparkle, 2150, 738),
            (Icons.YoYo, Stuff.Wood, 38, Sounds.Tap.Spin, 1890, 738),
            (Icons.Frog, Stuff.Plush, 42, Sounds.Animal.Frog, 2600, 738),
            (Icons.OpenBook, Stuff.Book, 38, Sounds.House.Page, 2830, 738),
            (Icons.MagicWand, Stuff.Wood, 44, Sounds.Magic.Sparkle, 2764, 738),
            (Icons.TeddyBear, Stuff.Plush, 62, Sounds.Toy.Squeak, 3640, 738),
            (Icons.Candle, Stuff.Plastic, 56, Sounds.House.BlowOut, 3730, 738),
            (Icons.Mouse, Stuff.Plush, 38, Sounds.Animal.Mouse, 3960, 738),
        ]);
    }
}
