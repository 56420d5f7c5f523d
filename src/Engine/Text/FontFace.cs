using System.Text;
using System.Text.Unicode;
using SkiaSharp;

namespace Engine;

/// <summary>One font file. It stays closed until a character of its scripts is needed.</summary>
/// <param name="open">Opens the file. The face keeps the stream.</param>
/// <param name="scripts">The ranges of characters for which the file is used. If there are none, it is used for all characters.</param>
public sealed class FontFace(Func<Stream> open, params UnicodeRange[] scripts)
{
    private const float MEASURING_SIZE = 1000f; // pixels; large, so that measures are exact
    private const float ITALIC_SKEW = -0.2f;
    private const ushort MISSING_GLYPH = 0; // in every font file, this glyph stands for characters that the file doesn't have

    private readonly Dictionary<Rune, Glyph> _glyphs = [];
    private SKFont? _font;

    /// <summary>The factor for the size of all letters, so that they match those of the font's other faces.</summary>
    public float Scale { get; init; } = 1;

    public bool IsOpen => _font != null;

    /// <summary>The box that is drawn for a character that no face has.</summary>
    internal Glyph Missing => Measure(MISSING_GLYPH);

    private SKFont SkiaFont => _font ??= new SKFont(ReadTypeface())
    {
        Hinting = SKFontHinting.None,
        Edging = SKFontEdging.Antialias,
        LinearMetrics = true,
        Subpixel = true,
    };

    /// <returns>False if the file doesn't have the character, or isn't used for it.</returns>
    internal bool TryGetGlyph(Rune character, out Glyph glyph)
    {
        glyph = default;
        if (!IsUsedFor(character)) return false;
        if (!_glyphs.TryGetValue(character, out glyph))
        {
            glyph = Measure(SkiaFont.GetGlyph(character.Value));
            _glyphs[character] = glyph;
        }
        return glyph.Id != MISSING_GLYPH;
    }

    /// <summary>Returns the outline of a glyph in pixels, from the left end of its baseline, y down. The caller disposes of it.</summary>
    internal SKPath? Outline(ushort id, float size, FontStyle style) => FontWith(size, style).GetGlyphPath(id);

    private bool IsUsedFor(Rune character)
    {
        foreach (UnicodeRange script in scripts)
        {
            int index = character.Value - script.FirstCodePoint;
            if (index >= 0 && index < script.Length) return true;
        }
        return scripts.Length == 0;
    }

    private Glyph Measure(ushort id)
    {
        Span<float> advance = stackalloc float[1];
        Span<SKRect> ink = stackalloc SKRect[1];
        FontWith(MEASURING_SIZE, FontStyle.Normal).GetGlyphWidths([id], advance, ink);
        Vector4 box = new Vector4(ink[0].Left, -ink[0].Bottom, ink[0].Width, ink[0].Height) / MEASURING_SIZE;
        return new Glyph(this, id, advance[0] / MEASURING_SIZE, new Rect(box.X, box.Y, box.Z, box.W));
    }

    /// <summary>Sets the only font object of this face to a size and a style, and returns it.</summary>
    private SKFont FontWith(float size, FontStyle style)
    {
        SKFont font = SkiaFont;
        font.Size = size * Scale;
        font.Embolden = (style & FontStyle.Bold) != 0;
        font.SkewX = (style & FontStyle.Italic) != 0 ? ITALIC_SKEW : 0;
        return font;
    }

    private unsafe SKTypeface ReadTypeface()
    {
        // An embedded file lies in memory with its assembly. It is read there, so that only the parts with the needed glyphs are loaded.
        Stream stream = open();
        using SKData data = stream is UnmanagedMemoryStream embedded
            ? SKData.Create((nint)embedded.PositionPointer, (int)embedded.Length, (_, _) => stream.Dispose())
            : CopyOf(stream);
        return SKTypeface.FromData(data) ?? throw new InvalidDataException("A font face was given a file that is no font.");
    }

    private static SKData CopyOf(Stream stream)
    {
        using (stream) return SKData.Create(stream);
    }
}
