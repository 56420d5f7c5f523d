namespace Content;

/// <summary>The cabinets with a screen and a seat, and what one plays with bats, rackets and balls.</summary>
internal static class ArcadeCabinets
{
    public static void AddCabinets(this Stage room)
    {
    }
}
