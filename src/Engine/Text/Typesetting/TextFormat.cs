namespace Engine;

/// <summary>All that decides where the letters of a text go, apart from the text itself.</summary>
/// <param name="RichText">Whether the text may contain tags: see <see cref="Markup"/>.</param>
/// <param name="LineSpacing">A factor for the distance between lines.</param>
internal readonly record struct TextFormat(Font? Font, int Size, FontStyle Style, bool RichText, float LineSpacing)
{
    /// <summary>The size of the rectangle in which the text stands.</summary>
    public Vector2 Box { get; init; }

    /// <summary>Where in the box the text as a whole stands.</summary>
    public TextAnchor Anchor { get; init; }

    /// <summary>How shorter lines are lined up with the longest one.</summary>
    public TextAlignment Alignment { get; init; }

    /// <summary>
    /// Whether the visible parts of the letters stand at the anchor, and not the lines, which are always somewhat taller.
    /// </summary>
    public bool AlignsByInk { get; init; }

    /// <summary>Whether lines that are too long for the box are broken.</summary>
    public bool Wraps { get; init; }

    /// <summary>Whether lines that lie below the box, because there are too many, are left out.</summary>
    public bool Truncates { get; init; }

    /// <summary>The width of a tab, in blanks.</summary>
    public float TabSize { get; init; } = 4;

    /// <summary>If set, the text gets the largest of these font sizes at which it fits the box.</summary>
    public (int Min, int Max)? BestFit { get; init; }
}
