namespace Framework.Extensions;

/// <summary>
/// The pixels of a texture that is painted on while the game runs. Positions count from the lower left pixel. Changes appear on the screen
/// only when <see cref="Show"/> is called.
/// </summary>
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

    public bool Contains(int x, int y) => x >= 0 && x < Width && y >= 0 && y < Height;

    public void Fill(ByteColor color) => Array.Fill(_pixels, color);

    /// <summary>Counts the pixels that have exactly this colour.</summary>
    public int Count(ByteColor color) => _pixels.AsSpan().Count(color);

    /// <summary>Copies all pixels, for a save.</summary>
    public Color[] Copy() => Array.ConvertAll(_pixels, pixel => (Color)pixel);

    /// <summary>Brings back the pixels of a <see cref="Copy"/>. A copy of another size is ignored.</summary>
    public void Restore(Color[] copy)
    {
        if (copy.Length == _pixels.Length) Array.ConvertAll(copy, pixel => (ByteColor)pixel).CopyTo(_pixels, 0);
    }

    /// <summary>Paints once with a brush, in one colour.</summary>
    /// <param name="left">The x of the brush's lower left corner.</param>
    /// <param name="bottom">The y of the brush's lower left corner.</param>
    public void Cover(PaintBrush brush, int left, int bottom, ByteColor color) =>
        Paint(brush, left, bottom, (_, _) => (color, 255));

    /// <summary>Paints the part of a picture that lies under a brush. Where the picture is clear, nothing changes.</summary>
    /// <param name="left">The x of the brush's lower left corner.</param>
    /// <param name="bottom">The y of the brush's lower left corner.</param>
    /// <param name="pictureLeft">The x at which the picture's lower left corner lies on this layer.</param>
    /// <param name="pictureBottom">The y at which the picture's lower left corner lies on this layer.</param>
    public void BringOut(
        PaintBrush brush, int left, int bottom, PaintLayer picture, int pictureLeft = 0, int pictureBottom = 0)
    {
        Paint(brush, left, bottom, (x, y) =>
        {
            int column = x - pictureLeft;
            int row = y - pictureBottom;
            if (!picture.Contains(column, row)) return (default, 0);
            ByteColor color = picture[column, row];
            return (color, color.A);
        });
    }

    public void Show()
    {
        texture.SetPixels(_pixels);
        texture.Apply();
    }

    /// <param name="paintAt">Returns the paint for a pixel of this layer, and how strong the paint is, from 0 to 255.</param>
    private void Paint(PaintBrush brush, int left, int bottom, Func<int, int, (ByteColor Color, byte Strength)> paintAt)
    {
        int firstX = Math.Max(0, left);
        int firstY = Math.Max(0, bottom);
        int endX = Math.Min(Width, left + brush.Columns);
        int endY = Math.Min(Height, bottom + brush.Rows);
        for (int y = firstY; y < endY; y++)
        {
            for (int x = firstX; x < endX; x++)
            {
                int brushStrength = brush[x - left, y - bottom];
                if (brushStrength == 0) continue;
                (ByteColor paint, byte paintStrength) = paintAt(x, y);
                if (paintStrength > 0) this[x, y] = Mix(this[x, y], paint, brushStrength * paintStrength / 255);
            }
        }
    }

    /// <param name="strength">How much of the paint is in the mixture, from 0 to 255.</param>
    private static ByteColor Mix(ByteColor old, ByteColor paint, int strength)
    {
        return new ByteColor(
            MixPart(old.R, paint.R), MixPart(old.G, paint.G), MixPart(old.B, paint.B), MixPart(old.A, paint.A));

        // Adding half of 255 before the division rounds to the nearest whole number.
        byte MixPart(byte from, byte to) => (byte)((from * (255 - strength) + to * strength + 127) / 255);
    }
}
