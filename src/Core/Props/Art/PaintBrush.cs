namespace Framework.Extensions;

/// <summary>How strongly a brush paints each pixel under it, from 0 to 255.</summary>
internal sealed class PaintBrush
{
    private readonly byte[] _weights;

    private PaintBrush(int columns, int rows, byte[] weights)
    {
        Columns = columns;
        Rows = rows;
        _weights = weights;
    }

    public int Columns { get; }

    public int Rows { get; }

    public byte this[int column, int row] => _weights[row * Columns + column];

    /// <summary>The alpha of a picture.</summary>
    public static PaintBrush Of(Texture2D picture) =>
        new(picture.Width, picture.Height, Array.ConvertAll(picture.GetPixels(), pixel => pixel.A));

    public static PaintBrush Round(int radius)
    {
        int size = 2 * radius + 1;
        var weights = new byte[size * size];
        for (int i = 0; i < weights.Length; i++)
        {
            int y = i / size - radius;
            int x = i % size - radius;
            if (x * x + y * y <= radius * radius + 1) weights[i] = 255;
        }
        return new PaintBrush(size, size, weights);
    }
}
