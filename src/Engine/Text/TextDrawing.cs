namespace Engine;

/// <summary>Draws texts.</summary>
internal static class TextDrawing
{
    /// <summary>Adds a quad for each visible letter of a text.</summary>
    /// <param name="boxToWorld">Converts from the text's box, whose origin is its upper left corner, to the world.</param>
    /// <param name="color">The colour of the text. Letters that a tag has coloured take only its alpha.</param>
    public static void AddText(this GeometrySink sink, TextLayout layout, in Matrix4x4 boxToWorld, Color color)
    {
        float pixelsPerUnit = GeometrySink.LongerSide(boxToWorld, Vector2.One) * sink.PixelsPerUnit;
        bool isVisible = pixelsPerUnit > 0 && color.A > 0;
        if (!isVisible) return;

        for (int i = 0; i < layout.LineCount; i++)
        {
            foreach (ref readonly Letter letter in layout.Line(i))
            {
                if (letter.Glyph.HasInk) AddLetter(sink, letter, letter.Scale * layout.FontSize, pixelsPerUnit, boxToWorld, color);
            }
        }
    }

    private static void AddLetter(
        GeometrySink sink, in Letter letter, float size, float pixelsPerUnit, in Matrix4x4 boxToWorld, Color textColor)
    {
        var (page, uv, area) = GlyphAtlas.FindOrPaint(letter.Glyph, letter.Style, size * pixelsPerUnit);
        if (page == null) return;

        Color color = letter.Color is { } ownColor ? ownColor with { A = ownColor.A * textColor.A } : textColor;
        sink.Use(page);
        sink.AddRect(boxToWorld, new Rect(letter.Position + area.Min * size, area.Size * size), uv, color);
    }
}
