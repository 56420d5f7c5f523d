namespace Content;

/// <summary>Places are laid out as on a drawing board: in pixels from the upper left, 768 high, 100 to a unit.</summary>
public static class Board
{
    public const float HEIGHT = 768;

    /// <summary>Where the wall meets the floor.</summary>
    public const float FLOOR_LINE = 548;

    public static float Units(float pixels) => pixels / Sprite.DEFAULT_PIXELS_PER_UNIT;

    /// <summary>A point of the board in the world, where y runs up from the lower edge.</summary>
    public static Vector2 Point(float x, float y) => Offset(x, y - HEIGHT);

    /// <summary>A step to the right and down, in units.</summary>
    public static Vector2 Offset(float x, float y) => new(Units(x), -Units(y));
}
