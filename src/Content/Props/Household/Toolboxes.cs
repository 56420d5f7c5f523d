using static Content.Pictures.Common;

namespace Content.Household;

/// <summary>Toolboxes, for what mends things.</summary>
public static class Toolboxes
{
    public static Carrier New()
    {
        Carrier toolbox = Carrier.Bag("Toolbox", Stuff.Metal, ToolboxClosed, ToolboxOpenBack, ToolboxOpenFront, bottom: -22);
        toolbox.Toy.GrippedAt(0, -70);
        return toolbox;
    }
}
