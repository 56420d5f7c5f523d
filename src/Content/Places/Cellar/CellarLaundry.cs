namespace Content;

/// <summary>Washing day: the chute with its trolley, the washing machine, the iron, and a pipe that leaks.</summary>
internal static class CellarLaundry
{
    public static void AddCellarLaundry(this Stage room)
    {
    }
}
