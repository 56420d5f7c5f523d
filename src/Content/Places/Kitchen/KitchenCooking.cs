using Content.Cooking;
using static Content.Pictures.Kitchen;

namespace Content;

/// <summary>What is on the stove this morning.</summary>
internal static class KitchenCooking
{
    public static void AddStoveWithPancakes(this Stage room, float x, float y)
    {
        (Holder left, Holder right) = room.AddStove(x, y);
        Cookware.NewPot("Pot").On(left).Inside.Toy(Ladle, Stuff.LightMetal, 8).Leaning(14).Hangs().Says(Sounds.Kitchen.Stir);
        Cookware.NewPan().On(right).Inside.Food(Icons.Pancakes, high: 46).Tapped.Hops(height: 110, seconds: 0.8f).Spins();
    }
}
