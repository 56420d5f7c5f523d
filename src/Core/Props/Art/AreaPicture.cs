namespace Framework.Extensions;

/// <summary>
/// A picture that spray cans can bring out on a <see cref="PaintableArea"/>. It lies in the middle of the area, and is shrunk if it is
/// larger.
/// </summary>
internal sealed class AreaPicture
{
    private const byte LEAST_ALPHA = 153; // 60 %: what is fainter need not be sprayed to finish the picture

    private readonly PaintLayer _layer;

    // Where the picture's lower left corner lies, in pixels of the painting.
    private readonly int _left;
    private readonly int _bottom;

    /// <param name="index">The picture's index among those of the area.</param>
    /// <param name="areaSize">Pixels.</param>
    /// <param name="painting">What is painted on the area.</param>
    public AreaPicture(int index, Texture2D texture, Vector2 areaSize, PaintLayer painting)
    {
        Index = index;
        _layer = new PaintLayer(FitInto(areaSize, texture));
        _left = (painting.Width - _layer.Width) / 2;
        _bottom = (painting.Height - _layer.Height) / 2;
    }

    public int Index { get; }

    /// <summary>Paints the part of the picture that lies under a brush.</summary>
    /// <param name="brushLeft">The x of the brush's lower left corner.</param>
    /// <param name="brushBottom">The y of the brush's lower left corner.</param>
    public void BringOut(PaintLayer painting, PaintBrush brush, int brushLeft, int brushBottom) =>
        painting.BringOut(brush, brushLeft, brushBottom, _layer, _left, _bottom);

    /// <summary>Returns the pixels that the painting must have if the picture is finished.</summary>
    public IEnumerable<Pixel> FindNeededPixels()
    {
        for (int y = 0; y < _layer.Height; y++)
        {
            for (int x = 0; x < _layer.Width; x++)
            {
                ByteColor color = _layer[x, y];
                if (color.A >= LEAST_ALPHA) yield return new Pixel(_left + x, _bottom + y, color);
            }
        }
    }

    private static Texture2D FitInto(Vector2 areaSize, Texture2D texture)
    {
        float scale = MathF.Min(areaSize.X / texture.Width, areaSize.Y / texture.Height);
        if (scale >= 1) return texture;
        int width = Math.Max(1, (int)(scale * texture.Width));
        int height = Math.Max(1, (int)(scale * texture.Height));
        return TextureScale.PointScale(texture, width, height);
    }

    /// <summary>A pixel of the picture, at its position in the painting.</summary>
    public readonly record struct Pixel(int X, int Y, ByteColor Color);
}
