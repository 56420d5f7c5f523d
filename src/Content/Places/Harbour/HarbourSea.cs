namespace Content;

/// <summary>The sea: what swims in it and what floats on it.</summary>
internal static class HarbourSea
{
    public static void AddSea(this Stage room)
    {
    }
}
