using System.Text;

namespace Engine;

/// <summary>A character of a text, with its look. <see cref="TextLayout"/> adds its position.</summary>
internal struct Letter
{
    public Rune Character;
    public Glyph Glyph;
    public FontStyle Style;

    /// <summary>The colour that a tag has given the letter. Without one, the letter has the colour of the text.</summary>
    public Color? Color;

    /// <summary>The size as a multiple of the text's font size.</summary>
    public float Scale;

    /// <summary>The left end of the letter's baseline, from the upper left corner of the text's box, y up.</summary>
    public Vector2 Position;

    /// <summary>How far to the right the next letter begins, as a multiple of the text's font size.</summary>
    public readonly float Advance => Glyph.Advance * Scale;

    /// <summary>Whether this is a space, a tab, or a space of Chinese and Japanese texts, which may be of no width.</summary>
    public readonly bool IsBlank => Character.Value is ' ' or '\t' or '\u3000' or '\u200B';
}
