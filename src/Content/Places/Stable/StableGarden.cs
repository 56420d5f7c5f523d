using Content.Castle;
using static Content.Pictures.Stable;

namespace Content;

/// <summary>The castle's garden, and what lies about there and in the stable.</summary>
internal static class StableGarden
{
    public static void AddCastleGarden(this Stage room)
    {
        room.AddRoseArch(2470, 602);
        room.Person(StablePeople.Rosalie, 2470, 640).Holds(Topiary.NewRose(RosePink), Side.Right);
        room.AddSwanFountain(2780, 640).Toy(Icons.Duck, Stuff.Plastic, -60, high: 46).Says(Sounds.Animal.Duck);
        room.AddSheddingTree(3100, 624);
        room.AddHedgeMaze(3556, 648)[0].Person(StablePeople.Dagny);
        room.AddGardenBench(3990, 650)[0].Person(StablePeople.Percival);

        room.AddPottedBush(TopiaryBalls, 2996, 634, Puff.Leaves);
        room.AddPottedBush(TopiaryHeart, 2330, 650, Puff.Hearts);
        room.AddRedRoses(2620, 716);
        room.AddWhiteRoses(2930, 712);
        room.AddPinkRoses(3330, 716);
    }

    public static void AddStableToys(this Stage room)
    {
        room.Toy(Pictures.Farm.HayBale, Stuff.Plant, 260, 650).Bulky();
        room.Toy(Pictures.Farm.HayFork, Stuff.Wood, 34, 640);
        room.Take(HorseStalls.NewCarrot(high: 50), 200, 742);
        room.Food(Icons.RedApple, 290, 744, high: 40);
        room.Toy(Icons.Bucket, Stuff.LightMetal, 640, 742, high: 54).Hangs();
        room.Toy(Icons.Cat, Stuff.Plush, 1120, 738, high: 86).Says(Sounds.Animal.Cat).Tapped.Hops(height: 20);
        room.Food(Icons.EarOfCorn, 860, 744, high: 48);
        room.Take(HorseStalls.NewCarrot(high: 50), 790, 742);
        room.Toy(Icons.Bell, Stuff.Metal, 1210, 744, high: 44).Says(Sounds.Bell.Hand).Tapped.Swings();
        room.Food(Icons.GreenApple, 1280, 744, high: 40);
        room.Toy(Icons.Sponge, Stuff.Cloth, 1480, 738, high: 38).Wipes();
        room.Toy(Icons.Soap, Stuff.Plastic, 1570, 740, high: 34).Says(Sounds.Water.Bubbles);
        room.Take(HorseFigure.NewHeaddress(HorsePlume), 2010, 746);
        room.Toy(Horseshoe, Stuff.Metal, 1930, 748).Says(Sounds.Magic.Sparkle).Tapped.Spins();
        room.Toy(Icons.Broom, Stuff.Wood, 2100, 746, high: 70);

        room.Take(Topiary.NewRose(RoseRed), 2420, 738);
        room.Toy(Icons.Snail, Stuff.Plastic, 2520, 744, high: 38).Says(Sounds.Toy.WhistleDown);
        room.Toy(Icons.Frog, Stuff.Plush, 2740, 742, high: 50).Says(Sounds.Animal.Frog).Tapped.Hops();
        room.Toy(Icons.Bouquet, Stuff.Plant, 2840, 744, high: 58);
        room.Toy(Icons.Camera, Stuff.Plastic, 3030, 746, high: 44).Says(Sounds.House.Camera);
        room.Toy(Icons.Rabbit, Stuff.Plush, 3200, 736, high: 64).Tapped.Hops(height: 30);
        room.Toy(Icons.Turtle, Stuff.Plush, 3440, 744, high: 42).Tapped.Hops(height: 8, sideways: 40, seconds: 1.4f);
        room.Toy(Icons.Umbrella, Stuff.Cloth, 3530, 746, high: 60).Hangs().Tapped.Spins();
        room.Toy(Icons.Kite, Stuff.Paper, 3630, 746, high: 56).Hangs();
        room.Toy(Icons.Crown, Stuff.LightMetal, 3710, 746, high: 42);
        room.Food(Icons.Pear, 3890, 744, high: 44);
        room.Toy(Icons.Hedgehog, Stuff.Plush, 3970, 746, high: 44).Tapped.Hops(height: 10);
        room.Toy(Icons.Sunflower, Stuff.Plant, 4050, 746, high: 60);
    }
}
