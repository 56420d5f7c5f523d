namespace Engine;

/// <summary>A rectangle of whole pixels. X and Y are its lower left corner.</summary>
public record struct IntRect(int X, int Y, int Width, int Height)
{
    public int X = X;
    public int Y = Y;
    public int Width = Width;
    public int Height = Height;

    public static implicit operator Rect(IntRect r) => new(r.X, r.Y, r.Width, r.Height);
}
