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
        SetUp = toy => toy.BecomesBag(BackpackOpenBack, BackpackOpenFront, bottom: -46).HangsOnHooks(),
        GrippedAt = new(0, -80),
    };
    public static readonly ToyKind Handbag = new(HandbagClosed, Stuff.Cloth)
    {
        Name = "Handbag",
        SetUp = toy => toy.BecomesBag(HandbagOpenBack, HandbagOpenFront, bottom: -30).HangsOnHooks(),
        GrippedAt = new(0, -76),
    };
    public static readonly ToyKind Purse = new(PurseClosed, Stuff.Cloth)
    {
        Name = "Purse",
        SetUp = toy => toy.BecomesBag(PurseOpenBack, PurseOpenFront, bottom: -18),
        GrippedAt = new(-26, -8),
    };
    public static readonly ToyKind Toolbox = new(ToolboxClosed, Stuff.Metal)
    {
        Name = "Toolbox",
        SetUp = toy => toy.BecomesBag(ToolboxOpenBack, ToolboxOpenFront, bottom: -22),
        GrippedAt = new(0, -70),
    };

    public static readonly ToyKind Chest = new(ChestClosed, Stuff.Wood)
    {
        Name = "Chest",
        SetUp = toy => toy.BecomesBag(ChestOpenBack, ChestOpenFront, bottom: -30).Bulky(),
    };

    public static readonly ToyKind BlueSuitcase = Suitcase(SuitcaseBlueClosed, SuitcaseBlueOpenBack, SuitcaseBlueOpenFront);
    public static readonly ToyKind CoralSuitcase = Suitcase(SuitcaseCoralClosed, SuitcaseCoralOpenBack, SuitcaseCoralOpenFront);
    public static readonly ToyKind YellowSuitcase = Suitcase(SuitcaseYellowClosed, SuitcaseYellowOpenBack, SuitcaseYellowOpenFront);

    private static ToyKind Suitcase(Picture closed, Picture back, Picture front) => new(closed, Stuff.Heavy)
    {
        Name = "Suitcase",
        SetUp = toy => toy.BecomesBag(back, front, bottom: -14),
        GrippedAt = new(0, -117),
    };
}
