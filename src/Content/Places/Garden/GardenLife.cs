namespace Content;

/// <summary>All that creeps, flies and squirts at the garden's far end: x 4,650 to 5,130.</summary>
internal static class GardenLife
{
    public static void AddGardenLife(this Stage room)
    {
    }
}
