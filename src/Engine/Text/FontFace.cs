using System.Text;
using System.Text.Unicode;
using SkiaSharp;

namespace Engine;

/// <summary>One font file, left unopened until a character of its scripts is asked for.</summary>
/// <param name="open">Gives the file; the face keeps the stream.</param>
/// <param name="scripts">The characters that it is worth opening the file for; without any, all.</param>
public sealed class FontFace(Func<Stream> open, params UnicodeRange[] scripts)
{
    private const float MEASURING_SIZE = 1000f;
    private const float ITALIC_SKEW = -0.2f;

    private readonly Dictionary<Rune, Glyph> _glyphs = [];
    private SKFont? _font;

    /// <summary>Draws its letters smaller or larger, so that they match those of the faces beside it.</summary>
    public float Scale { get; init; } = 1;

    public bool IsOpen => _font != null;

    /// <summary>The box that stands in for a character which no face has.</summary>
    internal Glyph Missing => Measure(0);

    private SKFont SkiaFont => _font ??= new SKFont(ReadTypeface())
    {
        Hinting = SKFontHinting.None,
        Edging = SKFontEdging.Antialias,
        LinearMetrics = true,
        Subpixel = true,
    };

    internal bool TryGetGlyph(Rune character, out Glyph glyph)
    {
        glyph = default;
        if (!IsMeantFor(character.Value)) return false;
        if (!_glyphs.TryGetValue(character, out glyph))
            _glyphs[character] = glyph = Measure(SkiaFont.GetGlyph(character.Value));
        return glyph.Id != 0;
    }

    /// <summary>A glyph's outline in pixels, y down from the baseline; the caller disposes it.</summary>
    internal SKPath? Outline(ushort id, float size, FontStyle style) => Styled(size, style).GetGlyphPath(id);

    private bool IsMeantFor(int code)
    {
        foreach (UnicodeRange script in scripts)
            if (code >= script.FirstCodePoint && code < script.FirstCodePoint + script.Length) return true;
        return scripts.Length == 0;
    }

    private Glyph Measure(ushort id)
    {
        Span<float> advance = stackalloc float[1];
        Span<SKRect> ink = stackalloc SKRect[1];
        Styled(MEASURING_SIZE, FontStyle.Normal).GetGlyphWidths([id], advance, ink);
        Vector4 box = new Vector4(ink[0].Left, -ink[0].Bottom, ink[0].Width, ink[0].Height) / MEASURING_SIZE;
        return new Glyph(this, id, advance[0] / MEASURING_SIZE, new Rect(box.X, box.Y, box.Z, box.W));
    }

    private SKFont Styled(float size, FontStyle style)
    {
        SKFont font = SkiaFont;
        font.Size = size * Scale;
        font.Embolden = (style & FontStyle.Bold) != 0;
        font.SkewX = (style & FontStyle.Italic) != 0 ? ITALIC_SKEW : 0;
        return font;
    }

    private unsafe SKTypeface ReadTypeface()
    {
        // An embedded file is mapped with its assembly: read in place, only the pages of the glyphs in use take memory.
        Stream stream = open();
        using SKData data = stream is UnmanagedMemoryStream mapped
            ? SKData.Create((nint)mapped.PositionPointer, (int)mapped.Length, (_, _) => stream.Dispose())
            : CopyOf(stream);
        return SKTypeface.FromData(data) ?? throw new InvalidDataException("A font face was given a file that is no font.");
    }

    private static SKData CopyOf(Stream stream)
    {
        using (stream) return SKData.Create(stream);
    }
}
