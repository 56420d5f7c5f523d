namespace Engine;

/// <summary>A place or a size in whole steps, such as pixels or cells.</summary>
public record struct IntVector2(int X, int Y)
{
    public int X = X;
    public int Y = Y;

    public static implicit operator Vector2(IntVector2 v) => new(v.X, v.Y);
}
