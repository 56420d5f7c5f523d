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
    private const float ITALIC_SKEW = -0.2f; // a letter's top is shifted to the right by a fifth of its height
    private const ushort MISSING_GLYPH = 0; // in every font file, this glyph stands for characters that the file doesn't have

    private readonly Dictionary<Rune, Glyph> _glyphs = []; // of all characters that were looked up, also of those that are missing
    private SKFont? _font; // null until the file is opened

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
        var box = new Rect(
            ink[0].Left / MEASURING_SIZE, -ink[0].Bottom / MEASURING_SIZE, ink[0].Width / MEASURING_SIZE, ink[0].Height / MEASURING_SIZE);
        return new Glyph(this, id, advance[0] / MEASURING_SIZE, box);
    }

    /// <summary>
    /// Sets the only font object of this face to a size and a style, and returns it. It must be used at once, because the next call changes
    /// it again.
    /// </summary>
    private SKFont FontWith(float size, FontStyle style)
    {
        SKFont font = SkiaFont;
        font.Size = size * Scale;
        font.Embolden = (style & FontStyle.Bold) != 0;
        font.SkewX = (style & FontStyle.Italic) != 0 ? ITALIC_SKEW : 0;
        return font;
    }

    private SKTypeface ReadTypeface()
    {
        Stream stream = open();
        using SKData data = stream is UnmanagedMemoryStream embedded ? DataOf(embedded) : CopyOf(stream);
        SKTypeface? typeface = SKTypeface.FromData(data); // holds on to the data by itself
        return typeface ?? throw new InvalidDataException("A font face was given a file that is no font.");
    }

    /// <summary>
    /// Lets Skia read an embedded file where it lies in memory with its assembly. So only the parts with the needed glyphs are loaded.
    /// </summary>
    private static unsafe SKData DataOf(UnmanagedMemoryStream embedded) =>
        SKData.Create((nint)embedded.PositionPointer, (int)embedded.Length, releaseProc: (_, _) => embedded.Dispose());

    private static SKData CopyOf(Stream stream)
    {
        using (stream) return SKData.Create(stream);
    }
}
