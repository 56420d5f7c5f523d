namespace Engine;

/// <summary>A place or a size in whole steps, with depth.</summary>
public record struct IntVector3(int X, int Y, int Z)
{
    public int X = X;
    public int Y = Y;
    public int Z = Z;
}
