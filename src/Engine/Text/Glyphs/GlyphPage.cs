using System.Buffers;
using SkiaSharp;

namespace Engine;

/// <summary>A texture that is filled with white glyphs, shelf by shelf from the bottom.</summary>
internal sealed class GlyphPage(int size)
{
    public const int USUAL_SIZE = 512;
    public const int MAX_SIZE = 1024;

    private int _x;
    private int _shelfBottom;
    private int _shelfTop;
    private bool _hasChanged;

    public Texture2D Texture { get; } = new(size, size, hasMips: false) { Name = "Glyphs" };

    public bool HasRoomFor(int width, int height) =>
        width <= size && (_x + width <= size ? _shelfBottom : _shelfTop) + height <= size;

    /// <returns>Where it was put, in texture coordinates.</returns>
    public Rect Add(SKBitmap coverage)
    {
        var (width, height) = (coverage.Width, coverage.Height);
        if (_x + width > size)
        {
            _x = 0;
            _shelfBottom = _shelfTop;
        }
        var place = new IntRect(_x, _shelfBottom, width, height);
        _x += width;
        _shelfTop = Math.Max(_shelfTop, _shelfBottom + height);

        ByteColor[] pixels = ArrayPool<ByteColor>.Shared.Rent(width * height);
        for (var y = 0; y < height; y++)
        {
            Span<byte> row = coverage.GetPixelSpan().Slice((height - 1 - y) * coverage.RowBytes, width);
            for (var x = 0; x < width; x++) pixels[y * width + x] = new ByteColor(255, 255, 255, row[x]);
        }
        Texture.SetPixels(place, pixels.AsSpan(0, width * height));
        ArrayPool<ByteColor>.Shared.Return(pixels);
        _hasChanged = true;

        float pixel = 1f / size;
        return new Rect(place.X * pixel, place.Y * pixel, width * pixel, height * pixel);
    }

    public void Upload()
    {
        if (_hasChanged) Texture.Apply();
        _hasChanged = false;
    }
}
