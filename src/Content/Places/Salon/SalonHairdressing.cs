namespace Content;

/// <summary>Where hair is washed and made over, and faces are painted.</summary>
internal static class SalonHairdressing
{
    public static void AddHairdressing(this Stage room)
    {
    }
}
