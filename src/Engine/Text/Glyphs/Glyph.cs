namespace Engine;

/// <summary>One drawing of a face, measured for a font size of 1 with y up from the baseline.</summary>
internal readonly record struct Glyph(FontFace Face, ushort Id, float Advance, Rect Ink)
{
    public bool HasInk => Ink.Width > 0 && Ink.Height > 0;
}
