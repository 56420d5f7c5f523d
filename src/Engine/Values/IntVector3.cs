namespace Engine;

/// <summary>A point or a size in three dimensions, in whole numbers.</summary>
public record struct IntVector3(int X, int Y, int Z)
{
    // Fields in place of the properties that a record has by itself: only public fields are saved.
    public int X = X;
    public int Y = Y;
    public int Z = Z;
}
