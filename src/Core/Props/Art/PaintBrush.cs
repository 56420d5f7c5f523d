namespace Framework.Extensions;

/// <summary>The shape of a brush: how strongly it paints each pixel under it, from 0 to 255.</summary>
internal sealed class PaintBrush
{
    private readonly byte[] _strengths; // row by row, from the lower left

    private PaintBrush(int columns, int rows, byte[] strengths)
    {
        Columns = columns;
        Rows = rows;
        _strengths = strengths;
    }

    public int Columns { get; }

    public int Rows { get; }

    public byte this[int column, int row] => _strengths[row * Columns + column];

    /// <summary>Makes a brush that paints as strongly as a picture is opaque.</summary>
    public static PaintBrush FromAlpha(Texture2D picture) =>
        new(picture.Width, picture.Height, Array.ConvertAll(picture.GetPixels(), pixel => pixel.A));

    /// <summary>Makes a round brush that paints at full strength.</summary>
    /// <param name="radius">Pixels.</param>
    public static PaintBrush Round(int radius)
    {
        int size = 2 * radius + 1;
        var strengths = new byte[size * size];
        for (int row = 0; row < size; row++)
        {
            for (int column = 0; column < size; column++)
            {
                int x = column - radius;
                int y = row - radius;
                bool isInDisc = x * x + y * y <= radius * radius + 1; // with the 1, no single pixel sticks out at the disc's four ends
                if (isInDisc) strengths[row * size + column] = 255;
            }
        }
        return new PaintBrush(size, size, strengths);
    }
}
