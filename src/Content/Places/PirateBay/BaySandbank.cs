using Content.Household;
using static Content.Pictures.Harbour;
using static Content.Pictures.PirateBay;

namespace Content;

/// <summary>The sandbank with its palm at the end of the bay, and what floats on the water before it.</summary>
internal static class BaySandbank
{
    private static readonly Bitten _bitten = new(Sandwich);

    public static void AddWhatFloats(this Surface water)
    {
        water.Toy(ToySailboat, Stuff.Wood, 850).Shadowless();
        water.Toy(Icons.RingBuoy, Stuff.Plastic, 1340, high: 84).Shadowless();
        water.Toy(BeachBall, Stuff.Ball, 2090).Bouncy().Shadowless();
        water.Toy(Turtle, Stuff.Plush, 1780).Shadowless().Says(Sounds.Water.Squirt);
        water.Toy(Icons.Anchor, Stuff.Heavy, 1060, high: 60).Shadowless();
        water.Toy(Icons.Duck, Stuff.Plastic, 2260, high: 60).Shadowless().Says(Sounds.Toy.Squeak);
        water.Toy(BottleLetter, Stuff.Glass, 720, high: 80).Shadowless();
    }

    public static void AddSandbank(this Stage room)
    {
        room.Thing("Sandbank", 2664, 706).AtDepth(PirateBay.WATERLINE + 2).Put(Islet).Scaled(1.5f);
        Piece palm = room.Stand("Palm", 2700, 668, shadow: 30), monkey = palm.Thing("Monkey", -24, -330);
        monkey.Put(Icons.Monkey).High(84);
        palm.Layers(PalmSmall).SnowCovers(PalmSmallSnow);
        palm.TouchArea(20, -330, 250, 170).Pressed().Wobbles().Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, 0, -340)
            .Peeks(monkey, -90, -30);

        room.SunLounger(2800, 716).Person(BayCrew.Castaway);
        room.Toy(Icons.Turtle, Stuff.Plush, 2500, 722, high: 44).Says(Sounds.Water.Squirt)
            .Tapped.Hops(height: 10, sideways: 40, seconds: 1.4f);
        room.Food(Icons.Coconut, 2545, 746, high: 36);
        room.Food(Icons.Coconut, 2650, 750, high: 36);
        room.Toy(CoconutDrink, Stuff.Glass, 2690, 742, high: 60).Says(Sounds.Food.Slurp);
        room.Food(Sandwich, 2466, 744);
        room.Food(Sandwich, 2740, 752);
        room.Toy(Icons.Crab, Stuff.Plastic, 2590, 752, high: 40).Tapped.Hops(height: 6, sideways: 60, seconds: 0.9f);
        room.Toy(StarfishCoral, Stuff.Plush, 2860, 750, high: 46).Tapped.Spins();
        room.Toy(ShellSpiral, Stuff.Stone, 2780, 754, high: 36).Says(Sounds.Water.Bubbles);
        room.Toy(Icons.Lobster, Stuff.Plastic, 2520, 752, high: 44).Tapped.Hops(height: 12);
        room.Food(Icons.Mango, 2624, 736, high: 36);
        room.Toy(Icons.ThongSandal, Stuff.Plastic, 2700, 756, high: 30).Tapped.Hops(height: 16);
        room.Toy(Icons.SoccerBall, Stuff.Ball, 2826, 748, high: 44).Bouncy();
        room.Toy(Icons.Scroll, Stuff.Paper, 2560, 700, high: 48).Says(Sounds.House.Page);
        room.Toy(Icons.Umbrella, Stuff.Cloth, 2840, 700, high: 76).Tapped.Spins();
    }
}
