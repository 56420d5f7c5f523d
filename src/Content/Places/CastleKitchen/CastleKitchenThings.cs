using Content.Cooking;
using Content.Household;
using Content.Toys;

namespace Content;

/// <summary>What is on the kitchen's floor: baskets with all that a cake needs, and other food.</summary>
internal static class CastleKitchenThings
{
    public static void AddKitchenThings(this Stage room)
    {
        FillBasket(CakeMixers.NewStaples(), room.AddToy(Baskets.Wicker, 600, 742).Inside, spacing: 30);
        FillBasket(CakeMixers.NewSpecialities(), room.AddToy(Baskets.Flat, 1160, 742).Named("Fruit basket").Inside, spacing: 27);
        room.AddToy(Foods.Cherries, 1700, 744);
        room.AddToy(Foods.Cookie, 1732, 738);
        room.AddToy(Foods.CheeseWedge, 838, 742); // in front of the cook, who is a mouse

        room.AddToy(HouseholdThings.Broom, 84, 738);
        room.AddToy(CuddlyToys.Cat, 300, 716).SoundsWhenTapped(Sounds.Animal.Cat, Sounds.Animal.Purr); // by the fire
        AddBreakfast(room, 2330, 738);
    }

    /// <summary>Puts the things side by side into a basket, which has room for exactly these.</summary>
    private static void FillBasket(IEnumerable<Toy> food, Holder basket, float spacing)
    {
        Toy[] things = [.. food];
        basket.Capacity(things.Length);
        float middle = (things.Length - 1) / 2f;
        foreach ((int i, Toy thing) in things.Index()) basket.AddToy(thing, (i - middle) * spacing);
    }

    private static void AddBreakfast(Stage room, float x, float y)
    {
        Holder nest = room.AddToy(Baskets.Flat, x, y).Named("Bread basket").Inside;
        nest.AddToy(Eggs.Egg, -26);
        nest.AddToy(Eggs.Egg, 26);
        room.AddToy(Foods.HoneyPot, x - 92, y - 14);
        room.AddToy(Foods.Pineapple, x + 98, y - 18);
        room.AddToy(Foods.RedApple, x + 126, y + 4);
    }
}
