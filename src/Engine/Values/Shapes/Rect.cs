namespace Engine;

/// <summary>A rectangle whose edges are parallel to the axes. X and Y are its lower left corner, unless a size is negative.</summary>
public record struct Rect(float X, float Y, float Width, float Height)
{
    public float X = X;
    public float Y = Y;
    public float Width = Width;
    public float Height = Height;

    public Rect(Vector2 min, Vector2 size) : this(min.X, min.Y, size.X, size.Y) { }

    public readonly Vector2 Min => new(X, Y);
    public readonly Vector2 Max => new(X + Width, Y + Height);
    public readonly Vector2 Size => new(Width, Height);
    public readonly Vector2 Center => Min + Size / 2;

    public static Rect FromCorners(Vector2 min, Vector2 max) => new(min, max - min);

    /// <summary>
    /// Whether a point lies inside, or on the left or lower edge. Points on the other edges belong to the next rectangle.
    /// </summary>
    public readonly bool Contains(Vector2 point) =>
        point.X >= X && point.Y >= Y && point.X < X + Width && point.Y < Y + Height;

    /// <summary>Whether two rectangles share some area. Both may have negative sizes. It isn't enough if they only touch.</summary>
    public readonly bool Overlaps(Rect other)
    {
        Rect a = WithPositiveSize();
        Rect b = other.WithPositiveSize();
        return a.X < b.Max.X && b.X < a.Max.X && a.Y < b.Max.Y && b.Y < a.Max.Y;
    }

    private readonly Rect WithPositiveSize() => FromCorners(Vector2.Min(Min, Max), Vector2.Max(Min, Max));
}
