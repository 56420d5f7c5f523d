using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// Turns a text into letters. The tags b, i, color=… and size=…, written in angle brackets, change the letters up to their end tag, such as
/// /b. Anything else in angle brackets is shown like other text.
/// </summary>
internal static class Markup
{
    // The tags that are open at the present letter. They are static so that reading allocates nothing; only the game's thread reads texts.
    private static readonly Stack<Color> _colors = new();
    private static readonly Stack<float> _scales = new();
    private static int _boldDepth;
    private static int _italicDepth;

    /// <summary>Adds the letters of a text to the list.</summary>
    public static void Read(ReadOnlySpan<char> text, Font font, in TextFormat format, List<Letter> letters)
    {
        _colors.Clear();
        _scales.Clear();
        _boldDepth = 0;
        _italicDepth = 0;
        while (!text.IsEmpty)
        {
            bool wasTag = format.RichText && TryReadTag(ref text, format.Size);
            if (!wasTag) letters.Add(ReadLetter(ref text, font, format));
        }
    }

    /// <summary>Applies the tag at the beginning of the text to all letters that follow, and removes it from the text.</summary>
    /// <returns>False if the text doesn't begin with a valid tag.</returns>
    private static bool TryReadTag(ref ReadOnlySpan<char> text, int fontSize)
    {
        int end = text[0] == '<' ? text.IndexOf('>') : -1;
        if (end < 0 || !TryApplyTag(text[1..end], fontSize)) return false;
        text = text[(end + 1)..];
        return true;
    }

    private static Letter ReadLetter(ref ReadOnlySpan<char> text, Font font, in TextFormat format)
    {
        Rune.DecodeFromUtf16(text, out Rune character, out int length);
        text = text[length..];
        return new Letter
        {
            Character = character,
            Glyph = character.Value == '\t' ? Tab(font, format.TabSize) : font.GlyphOf(character),
            Style = format.Style | (_boldDepth > 0 ? FontStyle.Bold : 0) | (_italicDepth > 0 ? FontStyle.Italic : 0),
            Color = _colors.TryPeek(out Color color) ? color : null,
            Scale = _scales.TryPeek(out float scale) ? scale : 1,
        };
    }

    private static Glyph Tab(Font font, float blanks)
    {
        Glyph blank = font.GlyphOf(new Rune(' '));
        return blank with { Advance = blank.Advance * blanks };
    }

    /// <param name="tag">What stands between the angle brackets.</param>
    private static bool TryApplyTag(ReadOnlySpan<char> tag, int fontSize)
    {
        int equals = tag.IndexOf('=');
        if (equals >= 0) return TryApplyTagWithValue(name: tag[..equals], value: tag[(equals + 1)..].Trim('"'), fontSize);

        switch (tag)
        {
            case "b": _boldDepth++; return true;
            case "i": _italicDepth++; return true;
            case "/b" when _boldDepth > 0: _boldDepth--; return true;
            case "/i" when _italicDepth > 0: _italicDepth--; return true;
            case "/color": return _colors.TryPop(out _);
            case "/size": return _scales.TryPop(out _);
            default: return false;
        }
    }

    private static bool TryApplyTagWithValue(ReadOnlySpan<char> name, ReadOnlySpan<char> value, int fontSize)
    {
        if (name is "color" && ParseColor(value) is { } color)
        {
            _colors.Push(color);
            return true;
        }
        if (name is "size" && int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out int size))
        {
            _scales.Push((float)size / fontSize);
            return true;
        }
        return false;
    }

    /// <summary>Reads a colour such as "#FF8800", "#FF880080" with alpha, or "orange". Returns null for anything else.</summary>
    private static Color? ParseColor(ReadOnlySpan<char> value)
    {
        if (value is ['#', .. var digits]) return ParseHexColor(digits);
        var named = System.Drawing.Color.FromName(value.ToString());
        return named.IsKnownColor ? Color.Hex(named.ToArgb(), named.A / 255f) : null;
    }

    private static Color? ParseHexColor(ReadOnlySpan<char> digits)
    {
        bool hasAlpha = digits.Length == 8;
        if (!hasAlpha && digits.Length != 6) return null;
        if (!uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out uint number)) return null;

        uint rgb = hasAlpha ? number >> 8 : number;
        uint alpha = hasAlpha ? number & 0xFF : 0xFF;
        return Color.Hex((int)rgb, alpha / 255f);
    }
}
