namespace Content;

/// <summary>The hill for sledges, the rink, and all that slides.</summary>
internal static class MountainSports
{
    public static void AddWinterSports(this Stage room)
    {
    }
}
