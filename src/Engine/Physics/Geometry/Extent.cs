namespace Engine;

/// <summary>
/// The upright box around a shape, from its lower left to its upper right corner. Comparing two boxes is fast, and shapes whose
/// boxes don't overlap need no exact test.
/// </summary>
internal readonly record struct Extent(Vector2 Min, Vector2 Max)
{
    /// <summary>A box that overlaps nothing, and to which others can be added.</summary>
    public static Extent Empty => new(new Vector2(float.MaxValue), new Vector2(float.MinValue));

    /// <summary>Returns the smallest box around both.</summary>
    public Extent With(Extent other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>Returns the box with a margin on all four sides.</summary>
    public Extent Grown(float margin) => new(Min - new Vector2(margin), Max + new Vector2(margin));

    /// <summary>Returns the box around all places that this one passes when it moves by an offset.</summary>
    public Extent Swept(Vector2 offset) => With(new Extent(Min + offset, Max + offset));

    public bool Overlaps(in Extent other) =>
        Min.X <= other.Max.X && other.Min.X <= Max.X && Min.Y <= other.Max.Y && other.Min.Y <= Max.Y;
}
