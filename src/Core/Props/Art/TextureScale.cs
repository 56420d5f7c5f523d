namespace Framework.Extensions;

/// <summary>Makes copies of pictures in another size. Each processor takes a band of rows.</summary>
public static class TextureScale
{
    private static readonly Mutex mutex = new();

    // Of the one copy that is being made: only the main thread asks for them.
    private static ByteColor[] texColors = [];
    private static ByteColor[] newColors = [];
    private static int w;
    private static int newW;
    private static volatile int finishCount;
    private static float ratioX;
    private static float ratioY;

    /// <summary>A copy of which each pixel is the nearest one of the texture.</summary>
    public static Texture2D PointScale(Texture2D texture, int newWidth, int newHeight) =>
        ThreadedScale(texture, newWidth, newHeight);

    public static Color ColorLerpUnclamped(Color c1, Color c2, float t) => c1 + (c2 - c1) * t;

    private static Texture2D ThreadedScale(Texture2D texture, int newWidth, int newHeight)
    {
        texColors = texture.GetPixels();
        newColors = new ByteColor[newWidth * newHeight];
        ratioX = (float)texture.Width / newWidth;
        ratioY = (float)texture.Height / newHeight;
        w = texture.Width;
        newW = newWidth;
        finishCount = 0;

        int bands = Math.Max(1, Math.Min(Environment.ProcessorCount, newHeight));
        int rows = newHeight / bands;
        for (int band = 0; band < bands - 1; band++)
        {
            var part = new ThreadData(band * rows, (band + 1) * rows);
            new Thread(() => Scale(part)) { IsBackground = true }.Start();
        }
        Scale(new ThreadData((bands - 1) * rows, newHeight));
        while (finishCount < bands) Thread.Sleep(1);

        var scaled = new Texture2D(newWidth, newHeight, hasMips: true) { Name = texture.Name };
        scaled.SetPixels(newColors);
        scaled.Apply();
        texColors = newColors = [];
        return scaled;
    }

    private static void Scale(ThreadData band)
    {
        for (int y = band.Start; y < band.End; y++)
        {
            int row = (int)(ratioY * y) * w;
            for (int x = 0; x < newW; x++) newColors[y * newW + x] = texColors[row + (int)(ratioX * x)];
        }
        mutex.WaitOne();
        finishCount++;
        mutex.ReleaseMutex();
    }

    private readonly record struct ThreadData(int Start, int End);
}
