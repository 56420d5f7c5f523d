using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// A font for many scripts. It consists of several faces, each from one font file, and takes every character from the first face that has
/// it.
/// </summary>
public sealed class Font(params FontFace[] faces) : Object
{
    /// <summary>The asset path of the font for texts that have no font of their own.</summary>
    public const string DEFAULT_PATH = "Fonts/Regular";

    // Both as multiples of the font size. The values in the font files differ widely. With these, all scripts share a baseline and look
    // centred.
    internal const float ASCENT = 0.94f; // from the baseline up to the top of a line
    internal const float LINE_HEIGHT = 1.25f;

    /// <summary>Makes a font without letters. Saves need this constructor: reflection can't call the one with a list.</summary>
    public Font() : this([]) { }

    public static Font? Default => Resources.Load<Font>(DEFAULT_PATH);

    public IReadOnlyList<FontFace> Faces => faces;

    /// <summary>Returns whether some face can draw the character. Invisible ones, such as line breaks, count as well.</summary>
    public bool Covers(Rune character) => IsInvisible(character) || TryGetGlyph(character, out _);

    /// <summary>Returns whether the font covers every character of the text.</summary>
    public bool Covers(string text)
    {
        foreach (Rune character in text.EnumerateRunes())
        {
            if (!Covers(character)) return false;
        }
        return true;
    }

    /// <summary>Returns what to draw for a character: nothing for an invisible one, and a box for one that no face has.</summary>
    internal Glyph GlyphOf(Rune character)
    {
        if (IsInvisible(character) || faces.Length == 0) return default;
        return TryGetGlyph(character, out Glyph glyph) ? glyph : faces[0].Missing;
    }

    private bool TryGetGlyph(Rune character, out Glyph glyph)
    {
        foreach (FontFace face in faces)
        {
            if (face.TryGetGlyph(character, out glyph)) return true;
        }
        glyph = default;
        return false;
    }

    private static bool IsInvisible(Rune character) =>
        Rune.GetUnicodeCategory(character) is UnicodeCategory.Control or UnicodeCategory.Format;
}
