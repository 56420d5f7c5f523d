using Content.Cooking;
using Content.Household;
using Content.Toys;

namespace Content;

/// <summary>What lies about in the kitchen: all that a cake needs, and more.</summary>
internal static class CastleKitchenThings
{
    public static void AddKitchenThings(this Stage room)
    {
        Unpack(CakeMixers.NewStaples(), room.Toy(Baskets.Wicker, 600, 742).Inside, apart: 30);
        Unpack(CakeMixers.NewSpecialities(), room.Toy(Baskets.Flat, 1160, 742).Named("Fruit basket").Inside, apart: 27);
        room.Toy(Foods.Cherries, 1700, 744);
        room.Toy(Foods.Cookie, 1732, 738);
        room.Toy(Foods.CheeseWedge, 838, 742); // the cook's own

        room.Toy(HouseholdThings.Broom, 84, 738);
        room.Toy(CuddlyToys.Cat, 300, 716).Says(Sounds.Animal.Cat, Sounds.Animal.Purr); // by the fire
        AddBreakfast(room, 2330, 738);
    }

    /// <summary>Fresh from the market.</summary>
    private static void Unpack(IEnumerable<Toy> shopping, Holder basket, float apart)
    {
        Toy[] things = [.. shopping];
        basket.For(things.Length);
        foreach ((int i, Toy thing) in things.Index()) basket.Take(thing, (i - (things.Length - 1) / 2f) * apart);
    }

    private static void AddBreakfast(Stage room, float x, float y)
    {
        Holder nest = room.Toy(Baskets.Flat, x, y).Named("Bread basket").Inside;
        nest.Toy(Eggs.Egg, -26);
        nest.Toy(Eggs.Egg, 26);
        room.Toy(Foods.HoneyPot, x - 92, y - 14);
        room.Toy(Foods.Pineapple, x + 98, y - 18);
        room.Toy(Foods.RedApple, x + 126, y + 4);
    }
}
