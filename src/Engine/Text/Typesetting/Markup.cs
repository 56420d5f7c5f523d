using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>Turns a text into letters, obeying the tags b, i, color and size; any other tag is shown as it stands.</summary>
internal static class Markup
{
    private static readonly Stack<Color> _colors = new();
    private static readonly Stack<float> _scales = new();
    private static int _bold;
    private static int _italic;

    public static void Read(ReadOnlySpan<char> text, Font font, in TextFormat format, List<Letter> letters)
    {
        _colors.Clear();
        _scales.Clear();
        _bold = _italic = 0;
        while (!text.IsEmpty)
        {
            if (format.RichText && text[0] == '<' && text.IndexOf('>') is > 0 and var end && Obey(text[1..end], format.Size))
            {
                text = text[(end + 1)..];
                continue;
            }
            Rune.DecodeFromUtf16(text, out Rune character, out var length);
            text = text[length..];
            letters.Add(new Letter
            {
                Character = character,
                Glyph = character.Value == '\t' ? Tab(font, format.TabSize) : font.GlyphOf(character),
                Style = format.Style | (_bold > 0 ? FontStyle.Bold : 0) | (_italic > 0 ? FontStyle.Italic : 0),
                Color = _colors.TryPeek(out Color color) ? color : null,
                Scale = _scales.TryPeek(out var scale) ? scale : 1,
            });
        }
    }

    private static Glyph Tab(Font font, float blanks)
    {
        Glyph blank = font.GlyphOf(new Rune(' '));
        return blank with { Advance = blank.Advance * blanks };
    }

    private static bool Obey(ReadOnlySpan<char> tag, int fontSize)
    {
        var equals = tag.IndexOf('=');
        ReadOnlySpan<char> value = tag[(equals + 1)..].Trim('"');
        switch (equals < 0 ? tag : tag[..(equals + 1)])
        {
            case "b": _bold++; return true;
            case "i": _italic++; return true;
            case "/b" when _bold > 0: _bold--; return true;
            case "/i" when _italic > 0: _italic--; return true;
            case "color=" when ColorOf(value) is { } color: _colors.Push(color); return true;
            case "size=" when int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var size):
                _scales.Push((float)size / fontSize);
                return true;
            case "/color": return _colors.TryPop(out _);
            case "/size": return _scales.TryPop(out _);
            default: return false;
        }
    }

    private static Color? ColorOf(ReadOnlySpan<char> value)
    {
        if (value is ['#', .. var digits])
        {
            if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out var rgba))
                return null;
            if (digits.Length == 6) rgba = rgba << 8 | 0xFF;
            return Color.Hex((int)(rgba >> 8), (rgba & 0xFF) / 255f);
        }
        var named = System.Drawing.Color.FromName(value.ToString());
        return named.IsKnownColor ? Color.Hex(named.ToArgb(), named.A / 255f) : null;
    }
}
