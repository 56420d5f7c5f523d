using static Content.Pictures.Common;

namespace Content.Household;

/// <summary>Toolboxes, for what mends things.</summary>
public static class Toolboxes
{
    public static Carrier New() =>
        Carrier.Bag("Toolbox", Stuff.Metal, ToolboxClosed, ToolboxOpenBack, ToolboxOpenFront, bottom: -22);
}
