namespace Engine;

/// <summary>A block of pixels, given by its lowest corner and its size.</summary>
public record struct IntRect(int X, int Y, int Width, int Height)
{
    public int X = X;
    public int Y = Y;
    public int Width = Width;
    public int Height = Height;

    public static implicit operator Rect(IntRect r) => new(r.X, r.Y, r.Width, r.Height);
}
