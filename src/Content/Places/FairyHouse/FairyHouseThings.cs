using Content.Cooking;
using Content.Fairies;
using static Content.Pictures.FairyHouse;

namespace Content;

/// <summary>What lies about, most of it as large as its owner.</summary>
internal static class FairyHouseThings
{
    private static readonly Puff _seeds = new("Dandelion", new(LiftSeed) { Count = 5, Size = 0.3f, Speed = 1.1f, Seconds = 2, Fan = 60, Spin = 40 });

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

        (Picture Look, Stuff Stuff, float X, float High, SoundAsset Says)[] toys =
        [
            (Icons.Snail, Stuff.Plush, 440, 40, Sounds.Tap.Jiggle), (Icons.LadyBeetle, Stuff.Plush, 940, 30, Sounds.Animal.Wings),
            (Icons.OldKey, Stuff.Metal, 1170, 40, Sounds.Tap.Metal), (Icons.Hedgehog, Stuff.Plush, 1420, 46, Sounds.Toy.Squeak),
            (Icons.HoneyPot, Stuff.China, 2080, 42, Sounds.Tap.Glass), (Icons.Rose, Stuff.Plant, 2150, 46, Sounds.Magic.Sparkle),
            (Icons.YoYo, Stuff.Wood, 1890, 38, Sounds.Tap.Spin), (Icons.Frog, Stuff.Plush, 2600, 42, Sounds.Animal.Frog),
            (Icons.OpenBook, Stuff.Book, 2830, 38, Sounds.House.Page), (Icons.MagicWand, Stuff.Wood, 2764, 44, Sounds.Magic.Sparkle),
            (Icons.TeddyBear, Stuff.Plush, 3640, 62, Sounds.Toy.Squeak), (Icons.Candle, Stuff.Plastic, 3730, 56, Sounds.House.BlowOut),
            (Icons.Mouse, Stuff.Plush, 3960, 38, Sounds.Animal.Mouse),
        ];
        foreach ((Picture look, Stuff stuff, float x, float high, SoundAsset says) in toys)
            room.Toy(look, stuff, x, 738, high).Says(says).Tapped.Hops(height: 20);
    }
}
