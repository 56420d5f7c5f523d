namespace Framework.Extensions;

/// <summary>The pixels of a picture that is painted on. What was painted shows from the next <see cref="Show"/> on.</summary>
internal sealed class PaintLayer(Texture2D texture)
{
    private readonly ByteColor[] _pixels = texture.GetPixels();

    public int Width { get; } = texture.Width;

    public int Height { get; } = texture.Height;

    public ByteColor this[int x, int y]
    {
        get => _pixels[y * Width + x];
        set => _pixels[y * Width + x] = value;
    }

    public bool Has(int x, int y) => x >= 0 && x < Width && y >= 0 && y < Height;

    public void Fill(ByteColor color) => Array.Fill(_pixels, color);

    public int Count(ByteColor color) => _pixels.AsSpan().Count(color);

    public Color[] Copy() => Array.ConvertAll(_pixels, pixel => (Color)pixel);

    /// <summary>Takes the pixels of a copy, unless that is of another picture.</summary>
    public void Restore(Color[] copy)
    {
        if (copy.Length == _pixels.Length) Array.ConvertAll(copy, pixel => (ByteColor)pixel).CopyTo(_pixels, 0);
    }

    /// <summary>Moves the pixels under a brush, whose lower left corner is at (left, bottom), towards one colour.</summary>
    public void Cover(PaintBrush brush, int left, int bottom, ByteColor color) =>
        Paint(brush, left, bottom, (_, _) => (color, 255));

    /// <summary>Moves them towards another picture, whose own lower left corner is at (x, y).</summary>
    public void BringOut(PaintBrush brush, int left, int bottom, PaintLayer picture, int x = 0, int y = 0) =>
        Paint(brush, left, bottom, (column, row) =>
            picture.Has(column - x, row - y) && picture[column - x, row - y] is var color ? (color, color.A) : default);

    public void Show()
    {
        texture.SetPixels(_pixels);
        texture.Apply();
    }

    private void Paint(PaintBrush brush, int left, int bottom, Func<int, int, (ByteColor Color, byte Strength)> paintAt)
    {
        for (int row = Math.Max(0, -bottom); row < Math.Min(brush.Rows, Height - bottom); row++)
        {
            for (int column = Math.Max(0, -left); column < Math.Min(brush.Columns, Width - left); column++)
            {
                if (brush[column, row] is not (> 0 and var weight)) continue;
                (ByteColor color, byte strength) = paintAt(left + column, bottom + row);
                if (strength > 0) Mix(ref _pixels[(bottom + row) * Width + left + column], color, weight * strength / 255);
            }
        }
    }

    private static void Mix(ref ByteColor pixel, ByteColor to, int share)
    {
        pixel = new ByteColor(Mixed(pixel.R, to.R), Mixed(pixel.G, to.G), Mixed(pixel.B, to.B), Mixed(pixel.A, to.A));

        byte Mixed(byte from, byte towards) => (byte)((from * (255 - share) + towards * share + 127) / 255);
    }
}
