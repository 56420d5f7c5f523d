namespace Content;

/// <summary>The machines that sell snacks, toys and tickets.</summary>
internal static class StationMachines
{
    public static void AddMachines(this Stage room)
    {
    }
}
