using static Content.Pictures.Common;

namespace Content.Toys;

/// <summary>Handbags and purses, for the small things that one takes along.</summary>
public static class Handbags
{
    public static Carrier New()
    {
        Carrier handbag = Carrier.Bag("Handbag", Stuff.Cloth, HandbagClosed, HandbagOpenBack, HandbagOpenFront, bottom: -30);
        handbag.Toy.Hangs().GrippedAt(0, -76);
        return handbag;
    }

    public static Carrier NewPurse()
    {
        Carrier purse = Carrier.Bag("Purse", Stuff.Cloth, PurseClosed, PurseOpenBack, PurseOpenFront, bottom: -18);
        purse.Toy.GrippedAt(-26, -8);
        return purse;
    }
}
