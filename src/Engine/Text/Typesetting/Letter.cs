using System.Text;

namespace Engine;

/// <summary>A character of a text with its look and, once laid out, its place.</summary>
internal struct Letter
{
    public Rune Character;
    public Glyph Glyph;
    public FontStyle Style;

    /// <summary>Set by a colour tag; else the letter has the text's colour.</summary>
    public Color? Color;

    /// <summary>Its size as a multiple of the text's font size.</summary>
    public float Scale;

    /// <summary>The left end of its baseline, from the upper left corner of the text's box, y up.</summary>
    public Vector2 Position;

    public readonly float Advance => Glyph.Advance * Scale;

    public readonly bool IsBlank => Character.Value is ' ' or '\t' or '\u3000' or '\u200B';
}
