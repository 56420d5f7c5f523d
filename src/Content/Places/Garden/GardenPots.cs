namespace Content;

/// <summary>Where one sows and picks, beyond the bee hive: x 4,120 to 4,650.</summary>
internal static class GardenPots
{
    public static void AddPots(this Stage room)
    {
    }
}
