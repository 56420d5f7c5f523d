using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>Letters for many scripts: each character comes from the first face that has it.</summary>
public sealed class Font(params FontFace[] faces) : Object
{
    /// <summary>Where the font is stored that texts without one of their own are written in.</summary>
    public const string DEFAULT_PATH = "Fonts/Regular";

    // In font sizes. The files' own figures differ widely: with these all scripts share a baseline and look centred.
    internal const float ASCENT = 0.94f;
    internal const float LINE_HEIGHT = 1.25f;

    public Font() : this([]) { }

    public static Font? Default => Resources.Load<Font>(DEFAULT_PATH);

    public IReadOnlyList<FontFace> Faces => faces;

    /// <summary>Whether some face can draw the character, or it needs no drawing, as a line break.</summary>
    public bool Covers(Rune character) => IsUnprinted(character) || TryGetGlyph(character, out _);

    /// <summary>Whether every character of the text is covered.</summary>
    public bool Covers(string text)
    {
        foreach (Rune character in text.EnumerateRunes())
            if (!Covers(character)) return false;
        return true;
    }

    internal Glyph GlyphOf(Rune character)
    {
        if (IsUnprinted(character) || faces.Length == 0) return default;
        return TryGetGlyph(character, out Glyph glyph) ? glyph : faces[0].Missing;
    }

    private bool TryGetGlyph(Rune character, out Glyph glyph)
    {
        foreach (FontFace face in faces)
            if (face.TryGetGlyph(character, out glyph)) return true;
        glyph = default;
        return false;
    }

    private static bool IsUnprinted(Rune character) =>
        Rune.GetUnicodeCategory(character) is UnicodeCategory.Control or UnicodeCategory.Format;
}
