using Content.Cooking;
using static Content.Pictures.Kitchen;

namespace Content;

/// <summary>The stove, with dinner in a pot, in a pan and in the oven.</summary>
internal static class KitchenCooking
{
    public static void AddStoveWithDinner(this Stage room, float x, float y)
    {
        (Holder left, Holder right, Holder oven) = room.AddStove(x, y, isOvenOpen: true);
        Holder pot = left.AddToy(Cookware.Pot).Inside;
        pot.AddToy(Ladle, Stuff.LightMetal, 8).Leaning(degrees: 14).HangsOnHooks().SoundsWhenTapped(Sounds.Kitchen.Stir).Stirs();
        right.AddToy(Cookware.Pan).Inside.AddToy(Meats.FriedEgg).Tapped.Hops(height: 110, seconds: 0.8f).Spins();
        oven.AddToy(Meats.Chicken);
    }
}
