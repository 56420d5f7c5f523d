namespace Engine;

/// <summary>What happens to lines that are too wide for the rectangle of a text.</summary>
public enum HorizontalOverflow { Wrap, Overflow }

/// <summary>What happens to lines that lie below the rectangle of a text, because there are too many.</summary>
public enum VerticalOverflow
{
    /// <summary>They are left out. The first line is always shown.</summary>
    Truncate,
    Overflow,
}

/// <summary>The font, size and arrangement of a <see cref="Text"/>.</summary>
public class FontSettings
{
    /// <summary>Null for the game's default font.</summary>
    public Font? Font;

    /// <summary>The size of the font, in units of the canvas.</summary>
    public int Size = 32;
    public FontStyle Style;

    /// <summary>
    /// Whether the text gets the largest size from <see cref="MinSize"/> to <see cref="MaxSize"/> at which it fits. <see cref="Size"/> then
    /// doesn't count.
    /// </summary>
    public bool BestFit;
    public int MinSize = 10;
    public int MaxSize = 40;

    /// <summary>Where in the rectangle the text stands. This also decides how its lines are lined up with each other.</summary>
    public TextAnchor Alignment;

    /// <summary>Whether the visible parts of the letters are aligned, and not the lines, which are always somewhat taller.</summary>
    public bool AlignsByGeometry;

    /// <summary>Whether the tags b, i, color and size change letters.</summary>
    public bool RichText = true;
    public HorizontalOverflow HorizontalOverflow;
    public VerticalOverflow VerticalOverflow;

    /// <summary>A factor for the distance between lines.</summary>
    public float LineSpacing = 1;

    /// <param name="box">The size of the rectangle in which the text stands.</param>
    internal TextFormat FormatFor(Vector2 box) => new(Font, Size, Style, RichText, LineSpacing)
    {
        Box = box,
        Anchor = Alignment,
        Alignment = Alignment.LineAlignment(),
        AlignsByInk = AlignsByGeometry,
        Wraps = HorizontalOverflow == HorizontalOverflow.Wrap,
        Truncates = VerticalOverflow == VerticalOverflow.Truncate,
        BestFit = BestFit ? (MinSize, MaxSize) : null,
    };
}
