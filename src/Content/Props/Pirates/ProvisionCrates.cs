using Content.Household;

namespace Content.Pirates;

/// <summary>An open crate of food, which takes along whatever lies in it.</summary>
public static class ProvisionCrates
{
    private const float APART = 34; // pixels

    public static void AddProvisions(this ToyHolder home, string name, float x, float y, params ReadOnlySpan<ToyKind> provisions)
    {
        Holder crate = home.Toy(Baskets.FishCrate, x, y).Named(name).Inside;
        for (int i = 0; i < provisions.Length; i++)
            crate.Toy(provisions[i], (i - (provisions.Length - 1) / 2f) * APART);
    }
}
