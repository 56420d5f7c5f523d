using System.Buffers;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A square texture with white glyphs. They stand in rows (shelves) from the bottom up, and each shelf is filled from the left. The tallest
/// glyph of a shelf decides where the next shelf begins.
/// </summary>
/// <param name="size">The width and height in pixels.</param>
internal sealed class GlyphPage(int size)
{
    public const int USUAL_SIZE = 512;
    public const int MAX_SIZE = 1024;

    // The shelf that is being filled.
    private int _x; // where the next glyph goes
    private int _shelfBottom;
    private int _shelfTop;

    private bool _hasChanged;

    public Texture2D Texture { get; } = new(size, size, hasMips: false) { Name = "Glyphs" };

    public bool HasRoomFor(int width, int height)
    {
        int bottom = FitsOnShelf(width) ? _shelfBottom : _shelfTop;
        return width <= size && bottom + height <= size;
    }

    /// <summary>Copies a glyph onto the page, which must have room for it.</summary>
    /// <param name="coverage">How much of each pixel the glyph covers. Its rows begin at the top, those of textures at the bottom.</param>
    /// <returns>Where the glyph is now, in texture coordinates.</returns>
    public Rect Add(SKBitmap coverage)
    {
        int width = coverage.Width;
        int height = coverage.Height;
        IntRect place = TakePlace(width, height);

        ByteColor[] pixels = ArrayPool<ByteColor>.Shared.Rent(width * height);
        for (int y = 0; y < height; y++)
        {
            Span<byte> row = coverage.GetPixelSpan().Slice((height - 1 - y) * coverage.RowBytes, width);
            for (int x = 0; x < width; x++) pixels[y * width + x] = new ByteColor(255, 255, 255, row[x]);
        }
        Texture.SetPixels(place, pixels.AsSpan(0, width * height));
        ArrayPool<ByteColor>.Shared.Return(pixels);
        _hasChanged = true;

        float pixel = 1f / size;
        return new Rect(place.X * pixel, place.Y * pixel, width * pixel, height * pixel);
    }

    /// <summary>Sends the texture to the graphics card if glyphs were added since the last time.</summary>
    public void Upload()
    {
        if (_hasChanged) Texture.Apply();
        _hasChanged = false;
    }

    private bool FitsOnShelf(int width) => _x + width <= size;

    private IntRect TakePlace(int width, int height)
    {
        if (!FitsOnShelf(width))
        {
            _x = 0;
            _shelfBottom = _shelfTop;
        }
        var place = new IntRect(_x, _shelfBottom, width, height);
        _x += width;
        _shelfTop = Math.Max(_shelfTop, _shelfBottom + height);
        return place;
    }
}
