namespace Content;

/// <summary>The tingling fence, and what it makes of people.</summary>
internal static class MountainFence
{
    public static void AddFence(this Stage room)
    {
    }
}
