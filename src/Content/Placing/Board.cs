namespace Content;

/// <summary>
/// The drawing board on which content is laid out. Its positions are pixels to the right and down, from the upper left corner of a place.
/// The scene counts to the right and up instead, in units of 100 pixels.
/// </summary>
public static class Board
{
    /// <summary>Height of every place, and of what a window shows.</summary>
    public const float HEIGHT = 768;

    /// <summary>Width of the part of a place that a window shows at a time.</summary>
    public const float VIEW_WIDTH = 1366;

    /// <summary>The y at which the wall of a room meets its floor.</summary>
    public const float FLOOR_Y = 548;

    /// <summary>The least width and height of anything that takes touches.</summary>
    public const float FINGER_SIZE = 44;

    public static float Pixels(float units) => units * Sprite.DEFAULT_PIXELS_PER_UNIT;

    public static float Units(float pixels) => pixels / Sprite.DEFAULT_PIXELS_PER_UNIT;

    /// <summary>Turns a point of the board into units, from the lower left corner of the place.</summary>
    public static Vector2 Point(float x, float y) => Offset(x, y - HEIGHT);

    /// <summary>Turns a distance to the right and down into units.</summary>
    public static Vector2 Offset(float x, float y) => new(Units(x), -Units(y));

    /// <summary>Turns a box into units. It is given by its middle and its size in pixels.</summary>
    public static Rect Box(float x, float y, float width, float height) =>
        new(Offset(x - width / 2, y + height / 2), new Vector2(Units(width), Units(height)));

    /// <summary>How far a cord hangs down at one point, below the height of its two ends.</summary>
    /// <param name="x">Distance of the point from the cord's middle.</param>
    /// <param name="reach">Distance of either end from the cord's middle.</param>
    /// <param name="sag">How far the cord hangs down in its middle.</param>
    public static float SagAt(float x, float reach, float sag) => sag * (1 - MathF.Pow(x / reach, 2));

    /// <summary>The sorting order of something that stands on the floor at this y.</summary>
    public static int OrderAt(float y) => ComponentExtensions.GetOrderByY(Point(0, y).Y);

    public static Vector2[] CornersOf(Rect box) => [box.Min, box.Max, new(box.Min.X, box.Max.Y), new(box.Max.X, box.Min.Y)];

    /// <summary>The smallest box that holds all points; an empty one if there are none.</summary>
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
