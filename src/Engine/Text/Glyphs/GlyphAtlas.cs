using SkiaSharp;

namespace Engine;

/// <summary>A glyph that is painted on a texture.</summary>
/// <param name="Page">Null if there is nothing to draw.</param>
/// <param name="Uv">Where on the page the glyph is, in texture coordinates.</param>
/// <param name="Area">The rectangle that it fills at a font size of 1, from the left end of the baseline, y up.</param>
internal readonly record struct GlyphPicture(Texture2D? Page, Rect Uv, Rect Area);

/// <summary>
/// Keeps the glyphs of all texts on a few textures (pages). Each glyph is painted when it is first drawn, once for each size, so that it is
/// sharp on the screen.
/// </summary>
internal static class GlyphAtlas
{
    // Font sizes in pixels. Letters that are larger or smaller on the screen are scaled.
    private const int MIN_SIZE = 6;
    private const int MAX_SIZE = 512;

    private const int SIZES_PER_DOUBLING = 4; // how many sizes are painted from one size up to twice that size
    private const int MAX_PAGES = 8;
    private const int FRAMES_BETWEEN_CLEARINGS = 300; // at least, in case a single frame needs more pages than that

    private static readonly Dictionary<(FontFace, ushort, int, FontStyle), GlyphPicture> _pictures = [];
    private static readonly List<GlyphPage> _pages = [];
    private static long _lastClearing; // the number of a frame

    /// <param name="pixelSize">The font size on the screen.</param>
    public static GlyphPicture FindOrPaint(in Glyph glyph, FontStyle style, float pixelSize)
    {
        int size = RoundUpSize(pixelSize);
        var key = (glyph.Face, glyph.Id, size, style);
        if (!_pictures.TryGetValue(key, out GlyphPicture picture))
        {
            picture = Paint(glyph, style, size);
            _pictures[key] = picture;
        }
        return picture;
    }

    /// <summary>Sends newly painted glyphs to the graphics card.</summary>
    public static void Upload()
    {
        foreach (GlyphPage page in _pages) page.Upload();
    }

    /// <summary>
    /// Forgets all glyphs if there are too many pages. The next frame paints again what it shows. This must not be called while a frame is
    /// drawn, because its quads still use the pages.
    /// </summary>
    public static void ClearIfFull()
    {
        if (_pages.Count <= MAX_PAGES || Time.Frame - _lastClearing < FRAMES_BETWEEN_CLEARINGS) return;
        foreach (GlyphPage page in _pages) Object.DestroyNow(page.Texture);
        Reset();
        _lastClearing = Time.Frame;
    }

    /// <summary>Returns one of a few sizes. Otherwise a text that grows would paint all its glyphs anew in each frame.</summary>
    private static int RoundUpSize(float pixelSize)
    {
        float step = MathF.Ceiling(MathF.Log2(Math.Clamp(pixelSize, MIN_SIZE, MAX_SIZE)) * SIZES_PER_DOUBLING);
        return (int)MathF.Round(MathF.Pow(2, step / SIZES_PER_DOUBLING));
    }

    private static GlyphPicture Paint(in Glyph glyph, FontStyle style, int size)
    {
        using SKPath? outline = glyph.Face.Outline(glyph.Id, size, style);
        if (outline == null || outline.IsEmpty) return default;

        // With one clear pixel all round: smoothed edges fade out there, and show nothing of neighbouring glyphs.
        var box = SKRectI.Ceiling(outline.Bounds, outwards: true);
        box.Inflate(1, 1);
        if (Math.Max(box.Width, box.Height) > GlyphPage.MAX_SIZE) return default;

        using SKBitmap coverage = Rasterize(outline, box);
        GlyphPage page = FindPageFor(box.Width, box.Height);
        float unit = 1f / size;
        var area = new Rect(box.Left * unit, -box.Bottom * unit, box.Width * unit, box.Height * unit);
        return new GlyphPicture(page.Texture, page.Add(coverage), area);
    }

    /// <summary>Returns how much of each pixel in the box the outline covers.</summary>
    private static SKBitmap Rasterize(SKPath outline, SKRectI box)
    {
        var coverage = new SKBitmap(box.Width, box.Height, SKColorType.Alpha8, SKAlphaType.Premul);
        using var canvas = new SKCanvas(coverage);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Clear();
        canvas.Translate(-box.Left, -box.Top);
        canvas.DrawPath(outline, paint);
        return coverage;
    }

    private static GlyphPage FindPageFor(int width, int height)
    {
        if (_pages.Count > 0 && _pages[^1].HasRoomFor(width, height)) return _pages[^1];

        bool isLarge = Math.Max(width, height) > GlyphPage.USUAL_SIZE / 2;
        var page = new GlyphPage(isLarge ? GlyphPage.MAX_SIZE : GlyphPage.USUAL_SIZE);
        _pages.Add(page);
        return page;
    }

    [WhenGameEnds]
    private static void Reset()
    {
        _pictures.Clear();
        _pages.Clear();
        _lastClearing = 0;
    }
}
