namespace Content;

/// <summary>Places are laid out as on a drawing board: in pixels from the upper left, 768 high, 100 to a unit.</summary>
public static class Board
{
    public const float HEIGHT = 768;

    /// <summary>How much of a place a wide window shows at a time.</summary>
    public const float VIEW = 1366;

    /// <summary>Where the wall meets the floor.</summary>
    public const float FLOOR_LINE = 548;

    /// <summary>Nothing to touch is narrower or lower than this.</summary>
    public const float FINGER = 44;

    public static float Pixels(float units) => units * Sprite.DEFAULT_PIXELS_PER_UNIT;

    public static float Units(float pixels) => pixels / Sprite.DEFAULT_PIXELS_PER_UNIT;

    /// <summary>A point of the board in the world, where y runs up from the lower edge.</summary>
    public static Vector2 Point(float x, float y) => Offset(x, y - HEIGHT);

    /// <summary>A step to the right and down, in units.</summary>
    public static Vector2 Offset(float x, float y) => new(Units(x), -Units(y));

    /// <summary>A box given by its middle and its size, in units.</summary>
    public static Rect Box(float x, float y, float width, float height) =>
        new(Offset(x - width / 2, y + height / 2), new Vector2(Units(width), Units(height)));

    /// <summary>How far a cord hangs down so far from its middle, if it reaches that far to either side.</summary>
    public static float Droop(float x, float reach, float sag) => sag * (1 - MathF.Pow(x / reach, 2));

    /// <summary>The sorting order of what stands at that y.</summary>
    public static int OrderAt(float y) => ComponentExtensions.GetOrderByY(Point(0, y).Y);

    public static Vector2[] CornersOf(Rect box) => [box.Min, box.Max, new(box.Min.X, box.Max.Y), new(box.Max.X, box.Min.Y)];

    /// <summary>The smallest box that holds the points; empty if there are none.</summary>
    public static Rect Around(IEnumerable<Vector2> points)
    {
        Vector2 min = Vector2.PositiveInfinity;
        Vector2 max = Vector2.NegativeInfinity;
        foreach (Vector2 point in points)
        {
            min = Vector2.Min(min, point);
            max = Vector2.Max(max, point);
        }
        return min.X <= max.X ? Rect.FromCorners(min, max) : default;
    }
}
