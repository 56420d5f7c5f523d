using Content.Cooking;
using Content.Household;

namespace Content;

/// <summary>What lies about in the kitchen: all that a cake needs, and more.</summary>
internal static class CastleKitchenThings
{
    public static void AddKitchenThings(this Stage room)
    {
        Unpack(CakeMixers.NewStaples(), Baskets.NewWicker().On(room, 600, 742), apart: 30);
        Unpack(CakeMixers.NewSpecialities(), NewFlatBasket("Fruit basket").On(room, 1160, 742), apart: 27);
        room.Food(Icons.Cherries, 1700, 744, high: 38).Tagged(IceCones.Inside);
        room.Food(Icons.Cookie, 1732, 738, high: 34).Tagged(IceCones.Inside);
        room.Food(Icons.CheeseWedge, 838, 742, high: 46); // the cook's own

        room.Toy(Icons.Broom, Stuff.Wood, 84, 738, high: 96).Says(Sounds.House.Scrub).Tapped.Swings();
        room.Toy(Icons.Cat, Stuff.Plush, 300, 716, high: 92).Says(Sounds.Animal.Cat, Sounds.Animal.Purr).Tapped.Hops(height: 18); // by the fire
        AddBreakfast(room, 2330, 738);
    }

    /// <summary>Fresh from the market.</summary>
    private static void Unpack(IEnumerable<Toy> shopping, Carrier basket, float apart)
    {
        Toy[] things = [.. shopping];
        basket.Inside.For(things.Length);
        foreach ((int i, Toy thing) in things.Index()) basket.Inside.Take(thing, (i - (things.Length - 1) / 2f) * apart);
    }

    private static Carrier NewFlatBasket(string name) => Carrier.Basket(
        name, Stuff.Wood, Pictures.PuzzleIsland.SoftBasketBack, Pictures.PuzzleIsland.SoftBasketFront, bottom: -46);

    private static void AddBreakfast(Stage room, float x, float y)
    {
        Holder nest = NewFlatBasket("Bread basket").On(room, x, y).Inside;
        nest.AddEgg(-26);
        nest.AddEgg(26);
        room.Scatter(
        [
            (Icons.HoneyPot, 68, x - 92, y - 14), (Icons.Pineapple, 88, x + 98, y - 18), (Icons.RedApple, 42, x + 126, y + 4),
        ]);
    }
}
