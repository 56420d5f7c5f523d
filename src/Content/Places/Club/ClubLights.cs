namespace Content;

/// <summary>All that shines in the club, and the switches for it.</summary>
internal static class ClubLights
{
    public static void AddLights(this Stage room)
    {
    }
}
