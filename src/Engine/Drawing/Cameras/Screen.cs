namespace Engine;

/// <summary>The inside of the game's window. Its points are pixels from the lower left.</summary>
public static class Screen
{
    public const int DEFAULT_WIDTH = 1365;
    public const int DEFAULT_HEIGHT = 768;
    public const float DEFAULT_DPI = 96;

    public static int Width { get; private set; } = DEFAULT_WIDTH;

    public static int Height { get; private set; } = DEFAULT_HEIGHT;

    public static Vector2 Size => new(Width, Height);

    /// <summary>
    /// The dots per inch of the display. An impossible value, such as from a display that doesn't report it, sets the default.
    /// </summary>
    public static float Dpi { get; set => field = value > 0 && float.IsFinite(value) ? value : DEFAULT_DPI; } = DEFAULT_DPI;

    /// <summary>The part that is not covered by a notch or by bars of the system. On a desktop, this is all of the window.</summary>
    public static Rect SafeArea => new(0, 0, Width, Height);

    /// <summary>Sets the window's size; the host of the game calls this. Sizes of 0, as of a minimised window, are ignored.</summary>
    public static void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0) return;
        Width = width;
        Height = height;
    }

    [WhenGameEnds]
    private static void Reset()
    {
        Width = DEFAULT_WIDTH;
        Height = DEFAULT_HEIGHT;
        Dpi = DEFAULT_DPI;
    }
}
