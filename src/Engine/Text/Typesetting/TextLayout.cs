using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Where each letter of a text goes. Arranging the same text in the same format again costs nothing.</summary>
internal sealed class TextLayout
{
    private readonly List<Letter> _letters = [];
    private readonly List<TextLine> _lines = [];
    private string? _text;
    private TextFormat _format;

    /// <summary>The size that the letters got, which best fit may have chosen.</summary>
    public int FontSize { get; private set; }

    /// <summary>What the lines cover, from the upper left corner of the box, y up.</summary>
    public Rect Block { get; private set; }

    public int LineCount => _lines.Count;

    private Span<Letter> Letters => CollectionsMarshal.AsSpan(_letters);

    public Span<Letter> Line(int index) => Letters[_lines[index].Start.._lines[index].End];

    public TextLayout Arrange(string? text, TextFormat format)
    {
        text ??= "";
        format = format with { Font = format.Font.OrNone() ?? Font.Default, Size = Math.Max(1, format.Size) };
        if (text == _text && format == _format) return this;
        _text = text;
        _format = format;

        _letters.Clear();
        if (format.Font != null) Markup.Read(text, format.Font, format, _letters);
        FontSize = format.BestFit is var (min, max) ? LargestFitting(Math.Max(min, 1), max) : format.Size;
        BreakLines(FontSize);
        while (format.Truncates && _lines.Count > 1 && !IsLowEnough(FontSize)) _lines.RemoveAt(_lines.Count - 1);
        Place();
        return this;
    }

    private int LargestFitting(int min, int max)
    {
        while (min < max)
        {
            var size = (min + max + 1) / 2;
            if (BreakLines(size) && IsLowEnough(size) && Width() * size <= _format.Box.X + 0.01f) min = size;
            else max = size - 1;
        }
        return min;
    }

    private bool BreakLines(int size) =>
        LineBreaker.Break(Letters, _format.Wraps ? _format.Box.X / size : float.PositiveInfinity, _lines);

    private bool IsLowEnough(int size) => Height() * size <= _format.Box.Y + 0.01f;

    private float Width()
    {
        var width = 0f;
        foreach (TextLine line in _lines) width = Math.Max(width, line.Width);
        return width;
    }

    private float Height()
    {
        var height = _lines[^1].Scale;
        for (var i = 0; i < _lines.Count - 1; i++) height += _lines[i].Scale * _format.LineSpacing;
        return height * Font.LINE_HEIGHT;
    }

    private void Place()
    {
        Vector2 size = new Vector2(Width(), Height()) * FontSize;
        Vector2 corner = (_format.Box - size) * _format.Anchor.PositionInBox();
        Block = new Rect(corner.X, -corner.Y - size.Y, size.X, size.Y);

        var top = -corner.Y;
        foreach (TextLine line in _lines)
        {
            var x = corner.X + (size.X - line.Width * FontSize) * (int)_format.Alignment / 2;
            foreach (ref Letter letter in Letters[line.Start..line.End])
            {
                letter.Position = new Vector2(x, top - Font.ASCENT * line.Scale * FontSize);
                x += letter.Advance * FontSize;
            }
            top -= Font.LINE_HEIGHT * line.Scale * FontSize * _format.LineSpacing;
        }
        if (_format.AlignsByInk) AlignInk();
    }

    /// <summary>Moves the text so that what is seen of it, not its lines, stands at the anchor.</summary>
    private void AlignInk()
    {
        Vector2 min = Vector2.PositiveInfinity;
        Vector2 max = Vector2.NegativeInfinity;
        for (var i = 0; i < LineCount; i++)
            foreach (Letter letter in Line(i))
            {
                if (!letter.Glyph.HasInk) continue;
                min = Vector2.Min(min, letter.Position + letter.Glyph.Ink.Min * letter.Scale * FontSize);
                max = Vector2.Max(max, letter.Position + letter.Glyph.Ink.Max * letter.Scale * FontSize);
            }
        if (min.X > max.X) return;

        Vector2 corner = (_format.Box - (max - min)) * _format.Anchor.PositionInBox();
        var shift = new Vector2(corner.X - min.X, -corner.Y - max.Y);
        foreach (ref Letter letter in Letters) letter.Position += shift;
    }
}
