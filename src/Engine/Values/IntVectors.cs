/*
 * Whole-number points, sizes and rectangles, compared by value; the two-dimensional ones convert
 * implicitly to Vector2 or Rect.
 */
namespace Engine;

public record struct IntVector2(int X, int Y)
{
    public int X = X, Y = Y;

    /// <summary>
    /// Exact up to 16,777,216; beyond that floats may round, so 16,777,217 becomes 16,777,216.
    /// </summary>
    public static implicit operator Vector2(IntVector2 v) => new(v.X, v.Y);
}

public record struct IntVector3(int X, int Y, int Z)
{
    public int X = X, Y = Y, Z = Z;
}

public record struct IntRect(int X, int Y, int Width, int Height)
{
    public int X = X, Y = Y, Width = Width, Height = Height;

    public static implicit operator Rect(IntRect r) => new(r.X, r.Y, r.Width, r.Height);
}
