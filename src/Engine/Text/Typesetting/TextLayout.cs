using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Works out where each letter of a text goes. Whoever draws a text keeps one of these, and calls <see cref="Arrange"/> in every frame:
/// as long as text and format stay the same, that does nothing.
/// </summary>
internal sealed class TextLayout
{
    private const float TOLERANCE = 0.01f; // so that a text fits a box of exactly its own size, in spite of rounding

    private readonly List<Letter> _letters = [];
    private readonly List<TextLine> _lines = []; // at least one, also for an empty text
    private string? _text;
    private TextFormat _format;

    /// <summary>The size of the letters: that of the format, or the one that was chosen so that the text fits its box.</summary>
    public int FontSize { get; private set; }

    /// <summary>
    /// The rectangle around all lines, from the upper left corner of the text's box, y up. It ignores <see cref="TextFormat.AlignsByInk"/>.
    /// </summary>
    public Rect Block { get; private set; }

    public int LineCount => _lines.Count;

    private Span<Letter> Letters => CollectionsMarshal.AsSpan(_letters);

    public Span<Letter> Line(int index) => Letters[_lines[index].Start.._lines[index].End];

    /// <returns>This layout.</returns>
    public TextLayout Arrange(string? text, TextFormat format)
    {
        text ??= "";
        format = format with { Font = format.Font.OrNone() ?? Font.Default, Size = Math.Max(1, format.Size) };
        if (text == _text && format == _format) return this;
        _text = text;
        _format = format;

        _letters.Clear();
        if (format.Font != null) Markup.Read(text, format.Font, format, _letters);
        FontSize = format.BestFit is var (min, max) ? FindLargestFittingSize(Math.Max(min, 1), max) : format.Size;
        BreakLines(FontSize); // also after a search, which may have tried another size last
        if (format.Truncates) RemoveLinesBelowBox();
        PlaceLetters();
        if (format.AlignsByInk) MoveInkToAnchor();
        return this;
    }

    /// <summary>Searches by halving. Returns the smallest size if not even that fits.</summary>
    private int FindLargestFittingSize(int min, int max)
    {
        while (min < max)
        {
            int size = (min + max + 1) / 2;
            if (TrySize(size)) min = size;
            else max = size - 1;
        }
        return min;
    }

    /// <summary>Breaks the lines anew for a font size, and returns whether the text then fits its box.</summary>
    private bool TrySize(int size)
    {
        bool wordsAreWhole = BreakLines(size);
        return wordsAreWhole && FitsHeight(size) && Width() * size <= _format.Box.X + TOLERANCE;
    }

    private bool FitsHeight(int size) => Height() * size <= _format.Box.Y + TOLERANCE;

    /// <summary>Fills the list of lines for a font size.</summary>
    /// <returns>False if a word had to be cut.</returns>
    private bool BreakLines(int size)
    {
        float width = _format.Wraps ? _format.Box.X / size : float.PositiveInfinity;
        return LineBreaker.Break(Letters, width, _lines);
    }

    private void RemoveLinesBelowBox()
    {
        while (_lines.Count > 1 && !FitsHeight(FontSize)) _lines.RemoveAt(_lines.Count - 1);
    }

    /// <summary>The width of the longest line, as a multiple of the font size.</summary>
    private float Width()
    {
        float width = 0;
        foreach (TextLine line in _lines) width = Math.Max(width, line.Width);
        return width;
    }

    /// <summary>The height of all lines, as a multiple of the font size.</summary>
    private float Height()
    {
        float height = _lines[^1].Scale; // line spacing changes nothing below the last line
        for (int i = 0; i < _lines.Count - 1; i++) height += _lines[i].Scale * _format.LineSpacing;
        return height * Font.LINE_HEIGHT;
    }

    /// <summary>
    /// Returns where the upper left corner of something that stands at the anchor lies, from that of the text's box, y up.
    /// </summary>
    private Vector2 CornerAtAnchor(Vector2 size)
    {
        Vector2 freeSpace = (_format.Box - size) * _format.Anchor.PositionInBox(); // on the left and above
        return new Vector2(freeSpace.X, -freeSpace.Y);
    }

    private void PlaceLetters()
    {
        Vector2 size = new Vector2(Width(), Height()) * FontSize;
        Vector2 corner = CornerAtAnchor(size);
        Block = new Rect(corner.X, corner.Y - size.Y, size.X, size.Y);

        float top = corner.Y;
        foreach (TextLine line in _lines)
        {
            float indent = (size.X - line.Width * FontSize) * (int)_format.Alignment / 2; // 0, a half or all of the free width
            float x = corner.X + indent;
            float baseline = top - Font.ASCENT * line.Scale * FontSize;
            foreach (ref Letter letter in Letters[line.Start..line.End])
            {
                letter.Position = new Vector2(x, baseline);
                x += letter.Advance * FontSize;
            }
            top -= Font.LINE_HEIGHT * line.Scale * FontSize * _format.LineSpacing;
        }
    }

    /// <summary>Moves the text so that what is visible of its letters, instead of its lines, stands at the anchor.</summary>
    private void MoveInkToAnchor()
    {
        Vector2 min = Vector2.PositiveInfinity;
        Vector2 max = Vector2.NegativeInfinity;
        for (int i = 0; i < LineCount; i++)
        {
            foreach (ref readonly Letter letter in Line(i))
            {
                if (!letter.Glyph.HasInk) continue;
                min = Vector2.Min(min, letter.Position + letter.Glyph.Ink.Min * letter.Scale * FontSize);
                max = Vector2.Max(max, letter.Position + letter.Glyph.Ink.Max * letter.Scale * FontSize);
            }
        }
        bool isBlank = min.X > max.X;
        if (isBlank) return;

        var inkCorner = new Vector2(min.X, max.Y);
        Vector2 shift = CornerAtAnchor(max - min) - inkCorner;
        foreach (ref Letter letter in Letters) letter.Position += shift;
    }
}
