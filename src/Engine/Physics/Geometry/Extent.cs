namespace Engine;

/// <summary>An upright box around a shape: the cheap test that comes before the exact one.</summary>
internal readonly record struct Extent(Vector2 Min, Vector2 Max)
{
    public static Extent Empty => new(new Vector2(float.MaxValue), new Vector2(float.MinValue));

    public Extent With(Extent other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    public Extent Grown(float margin) => new(Min - new Vector2(margin), Max + new Vector2(margin));

    public Extent Swept(Vector2 move) => With(new Extent(Min + move, Max + move));

    public bool Overlaps(in Extent other) =>
        Min.X <= other.Max.X && other.Min.X <= Max.X && Min.Y <= other.Max.Y && other.Min.Y <= Max.Y;
}
