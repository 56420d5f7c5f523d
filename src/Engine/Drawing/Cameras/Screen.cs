namespace Engine;

/// <summary>The window's inside, in pixels from its lower left.</summary>
public static class Screen
{
    public const int DEFAULT_WIDTH = 1365;
    public const int DEFAULT_HEIGHT = 768;
    public const float DEFAULT_DPI = 96;

    public static int Width { get; private set; } = DEFAULT_WIDTH;

    public static int Height { get; private set; } = DEFAULT_HEIGHT;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Dots per inch; never 0, also where the display does not tell.</summary>
    public static float Dpi { get; set => field = value > 0 && float.IsFinite(value) ? value : DEFAULT_DPI; } = DEFAULT_DPI;

    /// <summary>The part that nothing covers: on a desktop, all of it.</summary>
    public static Rect SafeArea => new(0, 0, Width, Height);

    /// <summary>For the host to tell. A window without an inside, as a minimised one, keeps its last size.</summary>
    public static void Resize(int width, int height)
    {
        if (width > 0 && height > 0)
        {
            Width = width;
            Height = height;
        }
    }

    [WhenGameEnds]
    private static void Reset()
    {
        Width = DEFAULT_WIDTH;
        Height = DEFAULT_HEIGHT;
        Dpi = DEFAULT_DPI;
    }
}
