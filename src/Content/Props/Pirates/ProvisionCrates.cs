using Content.Household;

namespace Content.Pirates;

/// <summary>An open crate of food. A finger can carry the crate about with everything in it.</summary>
public static class ProvisionCrates
{
    private const float FOOD_SPACING = 34; // pixels

    /// <param name="provisions">The food in the crate, from left to right.</param>
    public static void AddProvisions(this ToyHolder home, string name, float x, float y, params ReadOnlySpan<ToyKind> provisions)
    {
        Holder crate = home.AddToy(Baskets.FishCrate, x, y).Named(name).Inside;
        float middle = (provisions.Length - 1) / 2f;
        for (int i = 0; i < provisions.Length; i++) crate.AddToy(provisions[i], (i - middle) * FOOD_SPACING);
    }
}
