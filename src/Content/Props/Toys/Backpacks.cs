using static Content.Pictures.Common;

namespace Content.Toys;

/// <summary>Backpacks, to fill, to shut and to take along.</summary>
public static class Backpacks
{
    public static Carrier New()
    {
        Carrier backpack = Carrier.Bag("Backpack", Stuff.Cloth, BackpackClosed, BackpackOpenBack, BackpackOpenFront, bottom: -46);
        backpack.Toy.Hangs().GrippedAt(0, -80);
        return backpack;
    }
}
