using SkiaSharp;

namespace Engine;

/// <summary>A glyph's pixels: where they lie on their page, and the rectangle that they fill at a font size of 1.</summary>
internal readonly record struct GlyphPicture(Texture2D? Page, Rect Uv, Rect Area);

/// <summary>The glyphs that were drawn lately, painted at about the size that they have on the screen.</summary>
internal static class GlyphAtlas
{
    private const int MIN_SIZE = 6;
    private const int MAX_SIZE = 512;
    private const int SIZES_PER_DOUBLING = 4;
    private const int MAX_PAGES = 8;
    private const int FRAMES_BETWEEN_CLEARINGS = 300;

    private static readonly Dictionary<(FontFace, ushort, int, FontStyle), GlyphPicture> _pictures = [];
    private static readonly List<GlyphPage> _pages = [];
    private static long _clearedInFrame;

    /// <param name="pixelSize">The font size in pixels of the target.</param>
    public static GlyphPicture FindOrPaint(in Glyph glyph, FontStyle style, float pixelSize)
    {
        // In steps, so that a text which grows or a window which is resized doesn't paint its glyphs anew in each frame.
        var step = MathF.Ceiling(MathF.Log2(Math.Clamp(pixelSize, MIN_SIZE, MAX_SIZE)) * SIZES_PER_DOUBLING);
        var size = (int)MathF.Round(MathF.Pow(2, step / SIZES_PER_DOUBLING));
        var key = (glyph.Face, glyph.Id, size, style);
        if (!_pictures.TryGetValue(key, out GlyphPicture picture)) _pictures[key] = picture = Paint(glyph, style, size);
        return picture;
    }

    /// <summary>Sends what was painted to the graphics card.</summary>
    public static void Upload()
    {
        foreach (GlyphPage page in _pages) page.Upload();
    }

    /// <summary>Starts afresh when too many sizes have piled up. Only between pictures, while no quad names a page.</summary>
    public static void ClearIfFull()
    {
        if (_pages.Count <= MAX_PAGES || Time.Frame - _clearedInFrame < FRAMES_BETWEEN_CLEARINGS) return;
        foreach (GlyphPage page in _pages) Object.DestroyNow(page.Texture);
        Reset();
        _clearedInFrame = Time.Frame;
    }

    private static GlyphPicture Paint(in Glyph glyph, FontStyle style, int size)
    {
        using SKPath? outline = glyph.Face.Outline(glyph.Id, size, style);
        if (outline == null || outline.IsEmpty) return default;

        var box = SKRectI.Ceiling(outline.Bounds, outwards: true);
        box.Inflate(1, 1); // a clear rim, so that filtering fades the edge out and picks up no neighbour
        var side = Math.Max(box.Width, box.Height);
        if (side > GlyphPage.MAX_SIZE) return default;

        using var coverage = new SKBitmap(box.Width, box.Height, SKColorType.Alpha8, SKAlphaType.Premul);
        using var canvas = new SKCanvas(coverage);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Clear();
        canvas.Translate(-box.Left, -box.Top);
        canvas.DrawPath(outline, paint);

        if (_pages.Count == 0 || !_pages[^1].HasRoomFor(box.Width, box.Height))
            _pages.Add(new GlyphPage(side <= GlyphPage.USUAL_SIZE / 2 ? GlyphPage.USUAL_SIZE : GlyphPage.MAX_SIZE));
        var unit = 1f / size;
        var area = new Rect(box.Left * unit, -box.Bottom * unit, box.Width * unit, box.Height * unit);
        return new GlyphPicture(_pages[^1].Texture, _pages[^1].Add(coverage), area);
    }

    [WhenGameEnds]
    private static void Reset()
    {
        _pictures.Clear();
        _pages.Clear();
        _clearedInFrame = 0;
    }
}
