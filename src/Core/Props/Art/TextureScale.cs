namespace Framework.Extensions;

/// <summary>Makes copies of pictures in another size.</summary>
public static class TextureScale
{
    /// <summary>Copies a picture into another size, without smoothing: each new pixel has the colour of the nearest old one.</summary>
    public static Texture2D PointScale(Texture2D texture, int newWidth, int newHeight)
    {
        ByteColor[] oldPixels = texture.GetPixels();
        var newPixels = new ByteColor[newWidth * newHeight];
        int oldWidth = texture.Width;
        float oldColumnsPerNew = (float)oldWidth / newWidth;
        float oldRowsPerNew = (float)texture.Height / newHeight;

        int bandCount = Math.Min(Environment.ProcessorCount, newHeight);
        int bandHeight = newHeight / bandCount;
        Parallel.For(0, bandCount, number =>
        {
            bool isLast = number == bandCount - 1;
            CopyBand(new ThreadData(number * bandHeight, isLast ? newHeight : (number + 1) * bandHeight));
        });

        var scaled = new Texture2D(newWidth, newHeight, hasMips: true) { Name = texture.Name };
        scaled.SetPixels(newPixels);
        scaled.Apply();
        return scaled;

        void CopyBand(ThreadData band)
        {
            for (int y = band.Start; y < band.End; y++)
            {
                int oldRow = (int)(oldRowsPerNew * y);
                for (int x = 0; x < newWidth; x++)
                    newPixels[y * newWidth + x] = oldPixels[oldRow * oldWidth + (int)(oldColumnsPerNew * x)];
            }
        }
    }

    /// <summary>Mixes two colours, or goes beyond the second one if the share is above 1.</summary>
    public static Color ColorLerpUnclamped(Color c1, Color c2, float t) => c1 + (c2 - c1) * t;

    /// <summary>A band of rows, which one processor copies.</summary>
    private readonly record struct ThreadData(int Start, int End);
}
