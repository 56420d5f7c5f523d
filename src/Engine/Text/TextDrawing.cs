namespace Engine;

/// <summary>Puts a text that is laid out into the picture.</summary>
internal static class TextDrawing
{
    /// <summary>Adds a quad for each letter. One that a tag has coloured takes only the alpha of the given colour.</summary>
    /// <param name="boxToWorld">Places the upper left corner of the text's box.</param>
    public static void AddText(this GeometrySink sink, TextLayout layout, in Matrix4x4 boxToWorld, Color color)
    {
        var pixelsPerUnit = GeometrySink.LongerSide(boxToWorld, Vector2.One) * sink.PixelsPerUnit;
        if (!(pixelsPerUnit > 0) || color.A <= 0) return;

        for (var i = 0; i < layout.LineCount; i++)
            foreach (ref readonly Letter letter in layout.Line(i))
            {
                if (!letter.Glyph.HasInk) continue;
                var size = letter.Scale * layout.FontSize;
                var (page, uv, area) = GlyphAtlas.FindOrPaint(letter.Glyph, letter.Style, size * pixelsPerUnit);
                if (page == null) continue;

                Color tint = letter.Color is { } own ? own with { A = own.A * color.A } : color;
                sink.Use(page);
                sink.AddRect(boxToWorld, new Rect(letter.Position + area.Min * size, area.Size * size), uv, tint);
            }
    }
}
