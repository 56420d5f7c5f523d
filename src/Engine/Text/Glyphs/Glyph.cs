namespace Engine;

/// <summary>The drawing for a character in a font file. All measures are for a font size of 1.</summary>
/// <param name="Id">The number of the drawing in the font file.</param>
/// <param name="Advance">How far to the right the next letter begins.</param>
/// <param name="Ink">The rectangle around what is drawn, from the left end of the baseline, y up.</param>
internal readonly record struct Glyph(FontFace Face, ushort Id, float Advance, Rect Ink)
{
    /// <summary>Whether there is anything to draw. Blanks have no ink.</summary>
    public bool HasInk => Ink.Width > 0 && Ink.Height > 0;
}
