namespace Content;

/// <summary>The stove, and the shelves beside it.</summary>
internal static class CellarStove
{
    public static void AddCellarStove(this Stage room)
    {
    }
}
