using static Content.Pictures.Station;

namespace Content.Railway;

/// <summary>Suitcases, to pack and to shut.</summary>
public static class Suitcases
{
    public static Carrier NewBlue() => New(SuitcaseBlueClosed, SuitcaseBlueOpenBack, SuitcaseBlueOpenFront);

    public static Carrier NewCoral() => New(SuitcaseCoralClosed, SuitcaseCoralOpenBack, SuitcaseCoralOpenFront);

    public static Carrier NewYellow() => New(SuitcaseYellowClosed, SuitcaseYellowOpenBack, SuitcaseYellowOpenFront);

    private static Carrier New(Picture closed, Picture back, Picture front)
    {
        Carrier suitcase = Carrier.Bag("Suitcase", Stuff.Heavy, closed, back, front, bottom: -14);
        suitcase.Toy.GrippedAt(0, -117);
        return suitcase;
    }
}
