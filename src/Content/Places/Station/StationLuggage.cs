namespace Content;

/// <summary>The luggage scanner with its suitcases, and the shop with its alarm gate.</summary>
internal static class StationLuggage
{
    public static void AddLuggage(this Stage room)
    {
    }
}
