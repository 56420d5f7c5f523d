namespace Engine;

/// <summary>Where a picture is solid, as finely as fingers feel. It is kept, and far smaller than the pixels.</summary>
internal sealed class Silhouette
{
    private const int CELL_SIZE = 4; // pixels of the texture
    // Glass lies between them.
    private const byte SOLID_ALPHA = 13;
    private const byte OPAQUE_ALPHA = 127;

    private readonly BitArray _solid;
    private readonly BitArray _opaque;
    private readonly int _columns;
    private readonly int _rows;

    /// <param name="pixels">The picture, at whatever size it was painted, from the lower left.</param>
    public Silhouette(Texture texture, ReadOnlySpan<ByteColor> pixels, int width, int height)
    {
        (_columns, _rows) = GridSizeFor(texture);
        _solid = new BitArray(_columns * _rows);
        _opaque = new BitArray(_columns * _rows);
        for (int y = 0; y < height; y++)
        {
            ReadOnlySpan<ByteColor> line = pixels.Slice(y * width, width);
            int row = y * _rows / height * _columns;
            int start = 0;
            for (int column = 0; column < _columns; column++)
            {
                int end = ((column + 1) * width + _columns - 1) / _columns;
                if (!_opaque[row + column])
                {
                    byte alpha = HighestAlpha(line[start..end]);
                    _solid[row + column] |= alpha > SOLID_ALPHA;
                    _opaque[row + column] = alpha > OPAQUE_ALPHA;
                }
                start = end;
            }
        }
    }

    /// <summary>How much of the picture is solid, as a fraction.</summary>
    public float SolidShare => field == 0 ? field = (float)_solid.Cast<bool>().Count(isSolid => isSolid) / _solid.Count : field;

    /// <summary>The smallest size at which a picture can be painted for this.</summary>
    public static (int Width, int Height) GridSizeFor(Texture texture) =>
        ((texture.Width + CELL_SIZE - 1) / CELL_SIZE, (texture.Height + CELL_SIZE - 1) / CELL_SIZE);

    /// <param name="share">A point of the texture, as a fraction of it from the lower left.</param>
    public bool IsSolidAt(Vector2 share) => _solid[CellAt(share)];

    /// <summary>Whether nothing shows through it there, as it does through glass.</summary>
    public bool IsOpaqueAt(Vector2 share) => _opaque[CellAt(share)];

    private static byte HighestAlpha(ReadOnlySpan<ByteColor> pixels)
    {
        byte alpha = 0;
        foreach (ByteColor pixel in pixels) alpha = Math.Max(alpha, pixel.A);
        return alpha;
    }

    private int CellAt(Vector2 share) =>
        Math.Clamp((int)(share.Y * _rows), 0, _rows - 1) * _columns + Math.Clamp((int)(share.X * _columns), 0, _columns - 1);
}
