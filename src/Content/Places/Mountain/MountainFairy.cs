namespace Content;

/// <summary>The fairy of the mountain, and the girl whom she keeps company.</summary>
internal static class MountainFairy
{
    public static void AddFairy(this Stage room)
    {
    }
}
