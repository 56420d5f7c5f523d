namespace Content;

/// <summary>The hut with its stove, the igloo, and who lives there.</summary>
internal static class MountainHomes
{
    public static void AddMountainHomes(this Stage room)
    {
    }
}
