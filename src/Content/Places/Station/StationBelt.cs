namespace Content;

/// <summary>The round belt that brings the luggage, and the trolley at its chute.</summary>
internal static class StationBelt
{
    public static void AddLuggageBelt(this Stage room)
    {
    }
}
