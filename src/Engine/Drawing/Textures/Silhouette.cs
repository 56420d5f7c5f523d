namespace Engine;

/// <summary>
/// Knows where a picture is solid, so that a finger touches what is drawn and not its empty corners. A coarse grid is enough for
/// a finger, and small enough to be kept when the picture's pixels are freed.
/// </summary>
internal sealed class Silhouette
{
    private const int CELL_SIZE = 4; // pixels of the texture

    // A cell is solid, or even opaque, if any of its pixels has more alpha than this, of 255. Glass is solid, but not opaque.
    private const byte SOLID_ALPHA = 13;
    private const byte OPAQUE_ALPHA = 127;

    // One bit for each cell, row by row from the lower left.
    private readonly BitArray _solid;
    private readonly BitArray _opaque;
    private readonly int _columns;
    private readonly int _rows;

    private float? _solidShare;

    /// <param name="texture">The texture that shows the picture.</param>
    /// <param name="pixels">The picture from the lower left, painted in any size from <see cref="GridSizeFor"/> up.</param>
    public Silhouette(Texture texture, ReadOnlySpan<ByteColor> pixels, int width, int height)
    {
        (_columns, _rows) = GridSizeFor(texture);
        _solid = new BitArray(_columns * _rows);
        _opaque = new BitArray(_columns * _rows);
        for (int y = 0; y < height; y++)
        {
            int row = y * _rows / height;
            MarkRow(row, pixels.Slice(y * width, width));
        }
    }

    /// <summary>How much of the picture's area is solid, from 0 to 1.</summary>
    public float SolidShare => _solidShare ??= (float)_solid.Cast<bool>().Count(isSolid => isSolid) / _solid.Count;

    /// <summary>
    /// Returns the columns and rows of the grid. The pixels for a silhouette must be at least as many in each direction.
    /// </summary>
    public static (int Columns, int Rows) GridSizeFor(Texture texture) =>
        ((texture.Width + CELL_SIZE - 1) / CELL_SIZE, (texture.Height + CELL_SIZE - 1) / CELL_SIZE);

    /// <param name="point">A point of the texture, from (0, 0) in its lower left to (1, 1).</param>
    public bool IsSolidAt(Vector2 point) => _solid[CellAt(point)];

    /// <summary>Whether the picture hides what is behind that point. Glass does not.</summary>
    /// <inheritdoc cref="IsSolidAt"/>
    public bool IsOpaqueAt(Vector2 point) => _opaque[CellAt(point)];

    /// <summary>Marks the cells of one row in which a line of pixels is solid or opaque.</summary>
    private void MarkRow(int row, ReadOnlySpan<ByteColor> line)
    {
        int start = 0; // of the pixels in the next cell
        for (int column = 0; column < _columns; column++)
        {
            int end = ((column + 1) * line.Length + _columns - 1) / _columns; // rounded up, so that each cell has a pixel
            int cell = row * _columns + column;
            if (!_opaque[cell]) // no further pixel can change an opaque cell
            {
                byte alpha = HighestAlpha(line[start..end]);
                _solid[cell] |= alpha > SOLID_ALPHA;
                _opaque[cell] = alpha > OPAQUE_ALPHA;
            }
            start = end;
        }
    }

    private static byte HighestAlpha(ReadOnlySpan<ByteColor> pixels)
    {
        byte alpha = 0;
        foreach (ByteColor pixel in pixels) alpha = Math.Max(alpha, pixel.A);
        return alpha;
    }

    private int CellAt(Vector2 point)
    {
        int column = Math.Clamp((int)(point.X * _columns), 0, _columns - 1);
        int row = Math.Clamp((int)(point.Y * _rows), 0, _rows - 1);
        return row * _columns + column;
    }
}
