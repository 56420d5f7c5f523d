using Content.Cooking;
using static Content.Pictures.Kitchen;

namespace Content;

/// <summary>What is on the stove, and nearly in the oven.</summary>
internal static class KitchenCooking
{
    public static void AddStoveWithDinner(this Stage room, float x, float y)
    {
        (Holder left, Holder right, Holder oven) = room.AddStove(x, y, isOvenOpen: true);
        Cookware.NewPot("Pot").On(left).Inside.Toy(Ladle, Stuff.LightMetal, 8).Leaning(14).Hangs().Says(Sounds.Kitchen.Stir);
        Cookware.NewPan().On(right).Inside.Take(Meats.NewFriedEgg()).Tapped.Hops(height: 110, seconds: 0.8f).Spins();
        oven.Take(Meats.NewChicken());
    }
}
