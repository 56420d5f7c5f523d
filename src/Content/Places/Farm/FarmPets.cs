namespace Content;

/// <summary>The pets' house and all around it, from the garden's gate to the barn: x 240 to 1400.</summary>
internal static class FarmPets
{
    public static void AddPets(this Stage room)
    {
    }
}
