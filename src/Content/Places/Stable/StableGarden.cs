using Content.Castle;
using Content.Household;
using static Content.Pictures.Campsite;
using static Content.Pictures.Stable;

namespace Content;

/// <summary>The castle's garden, and what its visitors have brought.</summary>
internal static class StableGarden
{
    public static void AddCastleGarden(this Stage room)
    {
        room.AddRoseArch(2470, 602);
        room.Person(StablePeople.Rosalie, 2470, 640).Holds(Topiary.NewRose(RosePink), Side.Right);
        room.AddSwanFountain(2780, 640).Toy(Icons.Duck, Stuff.Plastic, -60, high: 46).Says(Sounds.Animal.Duck);
        room.AddSheddingTree(3100, 624);
        room.AddHedgeMaze(3520, 648)[0].Person(StablePeople.Dagny);
        room.AddGardenBench(3964, 650)[0].Person(StablePeople.Percival);

        room.AddPottedBush(TopiaryBalls, 2996, 634, Puff.Leaves);
        room.AddPottedBush(TopiaryHeart, 2330, 650, Puff.Hearts);
        room.AddRedRoses(2620, 716);
        room.AddWhiteRoses(2930, 712);
        room.AddPinkRoses(3290, 716);

        AddCutRoses(room, 2392, 742);
        AddRace(room, 3070, 722);
        AddPicnic(room, 3640, 744);
    }

    /// <summary>The girl in the arch has cut them.</summary>
    private static void AddCutRoses(Stage room, float x, float y)
    {
        Holder basket = Baskets.NewWicker().On(room, x, y).Inside;
        basket.Take(Topiary.NewRose(RoseRed), -38);
        basket.Toy(Icons.Sunflower, Stuff.Plant, high: 74);
        basket.Toy(Icons.Bouquet, Stuff.Plant, 36, high: 62);
        room.Toy(Icons.Snail, Stuff.Plastic, 2716, y, high: 38).Says(Sounds.Toy.WhistleDown); // it likes roses, too
    }

    /// <summary>The hare rests under the tree, and the tortoise is nearly there.</summary>
    private static void AddRace(Stage room, float x, float y)
    {
        room.Toy(Icons.Rabbit, Stuff.Plush, x, y, high: 78).Tapped.Hops(height: 30);
        room.Toy(Icons.Turtle, Stuff.Plush, x + 84, y + 20, high: 46).Tapped.Hops(height: 8, sideways: 40, seconds: 1.4f);
    }

    private static void AddPicnic(Stage room, float x, float y)
    {
        room.Rug(PicnicBlanket, x, y);
        room.Toy(Icons.Umbrella, Stuff.Cloth, x + 108, y - 36, high: 116).Leaning(12).Hangs().Tapped.Spins();
        Holder basket = Baskets.NewWicker().On(room, x - 62, y - 12).Inside;
        basket.Food(Icons.BaguetteBread, -34, high: 84);
        basket.Food(Icons.Pear, 4, high: 48);
        basket.Food(Icons.GreenApple, 38, high: 44);
        room.Food(Icons.Shortcake, x + 46, y - 8, high: 60);
        room.Toy(Icons.Hedgehog, Stuff.Plush, x + 106, y + 2, high: 48).Tapped.Hops(height: 10); // it has smelled the cake
        room.Toy(Icons.Kite, Stuff.Paper, x + 232, y - 8, high: 88).Hangs();
    }
}
