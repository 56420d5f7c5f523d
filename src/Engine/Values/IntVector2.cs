namespace Engine;

/// <summary>A point or a size in whole numbers, such as pixels or the cells of a grid.</summary>
public record struct IntVector2(int X, int Y)
{
    public int X = X;
    public int Y = Y;

    public static implicit operator Vector2(IntVector2 v) => new(v.X, v.Y);
}
