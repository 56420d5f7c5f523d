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
        Parallel.For(0, newHeight, CopyRow);

        var scaled = new Texture2D(newWidth, newHeight, hasMips: true) { Name = texture.Name };
        scaled.SetPixels(newPixels);
        scaled.Apply();
        return scaled;

        void CopyRow(int row)
        {
            int oldRow = (int)(oldRowsPerNew * row);
            for (int column = 0; column < newWidth; column++)
            {
                int oldColumn = (int)(oldColumnsPerNew * column);
                newPixels[row * newWidth + column] = oldPixels[oldRow * oldWidth + oldColumn];
            }
        }
    }

    /// <summary>Mixes two colours.</summary>
    /// <param name="share">How much of the second colour is in the mixture. Above 1, the result lies beyond the second colour.</param>
    public static Color ColorLerpUnclamped(Color from, Color to, float share) => from + (to - from) * share;
}
