namespace Engine;

public enum HorizontalOverflow { Wrap, Overflow }

/// <summary>Truncating leaves out the lines that don't fit, but never the first.</summary>
public enum VerticalOverflow { Truncate, Overflow }

/// <summary>How a <see cref="Text"/> is written.</summary>
public class FontSettings
{
    /// <summary>Without one, the game's default font.</summary>
    public Font? Font;
    public int Size = 32;
    public FontStyle Style;

    /// <summary>Whether the text takes the largest size from <see cref="MinSize"/> to <see cref="MaxSize"/> that fits.</summary>
    public bool BestFit;
    public int MinSize = 10;
    public int MaxSize = 40;
    public TextAnchor Alignment;

    /// <summary>Whether what is seen of the letters is aligned, rather than their lines.</summary>
    public bool AlignsByGeometry;

    /// <summary>Whether the tags b, i, color and size are obeyed.</summary>
    public bool RichText = true;
    public HorizontalOverflow HorizontalOverflow;
    public VerticalOverflow VerticalOverflow;
    public float LineSpacing = 1;

    internal TextFormat FormatFor(Vector2 box) => new(Font, Size, Style, RichText, LineSpacing)
    {
        Box = box,
        Anchor = Alignment,
        Alignment = Alignment.Alignment(),
        AlignsByInk = AlignsByGeometry,
        Wraps = HorizontalOverflow == HorizontalOverflow.Wrap,
        Truncates = VerticalOverflow == VerticalOverflow.Truncate,
        BestFit = BestFit ? (MinSize, MaxSize) : null,
    };
}
