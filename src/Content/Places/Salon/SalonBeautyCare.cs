namespace Content;

/// <summary>What does one good, lying down or with one's feet in warm water, and magic sweets.</summary>
internal static class SalonBeautyCare
{
    public static void AddBeautyCare(this Stage room)
    {
    }
}
