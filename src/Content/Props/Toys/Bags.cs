using static Content.Pictures.Common;
using static Content.Pictures.ShipDeck;
using static Content.Pictures.Station;

namespace Content.Toys;

/// <summary>
/// Bags, suitcases and a chest. A tap shuts or opens them. Children pack things into them, and carry them about with all that is inside.
/// </summary>
public static class Bags
{
    public static readonly ToyKind Backpack = new(BackpackClosed, Stuff.Cloth)
    {
        Name = "Backpack",
        Powers = toy => toy.Opens(BackpackOpenBack, BackpackOpenFront, bottom: -46).Hangs(),
        GrippedAt = new(0, -80),
    };
    public static readonly ToyKind Handbag = new(HandbagClosed, Stuff.Cloth)
    {
        Name = "Handbag",
        Powers = toy => toy.Opens(HandbagOpenBack, HandbagOpenFront, bottom: -30).Hangs(),
        GrippedAt = new(0, -76),
    };
    public static readonly ToyKind Purse = new(PurseClosed, Stuff.Cloth)
    {
        Name = "Purse",
        Powers = toy => toy.Opens(PurseOpenBack, PurseOpenFront, bottom: -18),
        GrippedAt = new(-26, -8),
    };
    public static readonly ToyKind Toolbox = new(ToolboxClosed, Stuff.Metal)
    {
        Name = "Toolbox",
        Powers = toy => toy.Opens(ToolboxOpenBack, ToolboxOpenFront, bottom: -22),
        GrippedAt = new(0, -70),
    };

    public static readonly ToyKind Chest = new(ChestClosed, Stuff.Wood)
    {
        Name = "Chest",
        Powers = toy => toy.Opens(ChestOpenBack, ChestOpenFront, bottom: -30).Bulky(),
    };

    public static readonly ToyKind BlueSuitcase = Suitcase(SuitcaseBlueClosed, SuitcaseBlueOpenBack, SuitcaseBlueOpenFront);
    public static readonly ToyKind CoralSuitcase = Suitcase(SuitcaseCoralClosed, SuitcaseCoralOpenBack, SuitcaseCoralOpenFront);
    public static readonly ToyKind YellowSuitcase = Suitcase(SuitcaseYellowClosed, SuitcaseYellowOpenBack, SuitcaseYellowOpenFront);

    private static ToyKind Suitcase(Picture closed, Picture back, Picture front) => new(closed, Stuff.Heavy)
    {
        Name = "Suitcase",
        Powers = toy => toy.Opens(back, front, bottom: -14),
        GrippedAt = new(0, -117),
    };
}
