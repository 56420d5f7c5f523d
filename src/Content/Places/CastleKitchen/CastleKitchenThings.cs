using Content.Cooking;
using Content.Household;
using Content.Toys;

namespace Content;

/// <summary>What lies about in the kitchen: all that a cake needs, and more.</summary>
internal static class CastleKitchenThings
{
    public static void AddKitchenThings(this Stage room)
    {
        Unpack(CakeMixers.NewStaples(), Baskets.NewWicker().On(room, 600, 742), apart: 30);
        Unpack(CakeMixers.NewSpecialities(), NewFlatBasket("Fruit basket").On(room, 1160, 742), apart: 27);
        room.Toy(Foods.Cherries, 1700, 744).Tagged(IceCones.Inside);
        room.Toy(Foods.Cookie, 1732, 738).Tagged(IceCones.Inside);
        room.Toy(Foods.CheeseWedge, 838, 742); // the cook's own

        room.Toy(HouseholdThings.Broom, 84, 738);
        room.Toy(CuddlyToys.Cat, 300, 716).Says(Sounds.Animal.Cat, Sounds.Animal.Purr); // by the fire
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
        room.Toy(Foods.HoneyPot, x - 92, y - 14);
        room.Toy(Foods.Pineapple, x + 98, y - 18);
        room.Toy(Foods.RedApple, x + 126, y + 4);
    }
}
