namespace Engine;

/// <summary>Everything but the text itself that decides where its letters go.</summary>
internal readonly record struct TextFormat(Font? Font, int Size, FontStyle Style, bool RichText, float LineSpacing)
{
    public Vector2 Box { get; init; }
    public TextAnchor Anchor { get; init; }
    public TextAlignment Alignment { get; init; }
    public bool AlignsByInk { get; init; }
    public bool Wraps { get; init; }
    public bool Truncates { get; init; }

    /// <summary>The width of a tab, in blanks.</summary>
    public float TabSize { get; init; } = 4;

    /// <summary>If set, the largest of these sizes at which the text fits its box is used.</summary>
    public (int Min, int Max)? BestFit { get; init; }
}
