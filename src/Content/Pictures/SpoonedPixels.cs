namespace Content;

/// <summary>
/// The pixels of a dish from which somebody has eaten with a spoon. The food is eaten from the top down, and the vessel stays whole.
/// </summary>
/// <param name="empty">The same picture without the food.</param>
/// <param name="share">How much of the food is gone: 0.5 is half of it.</param>
internal sealed class SpoonedPixels(IPixelSource full, IPixelSource empty, float share) : IPixelSource
{
    private const float HOLLOW_DEPTH = 0.15f; // how much lower the food is in the middle than at the sides; a share of the picture's width

    // Few of these pictures are ever seen, so they are painted only when they are needed.
    public bool IsPaintedAhead => false;

    public void Paint(Span<byte> pixels, int width, int height)
    {
        full.Paint(pixels, width, height);
        byte[] vessel = new byte[pixels.Length];
        empty.Paint(vessel, width, height);

        float level = FindLevel(pixels, vessel, width);
        for (int pixel = 0; pixel < pixels.Length / 4; pixel++)
        {
            // The food is kept below the level. At the level itself, one row is half transparent, so that the edge is smooth.
            float kept = Math.Clamp(DepthOf(pixel, width) - level + 0.5f, 0, 1);
            for (int i = pixel * 4; i < pixel * 4 + 4; i++) pixels[i] = (byte)(vessel[i] + (pixels[i] - vessel[i]) * kept);
        }
    }

    /// <summary>Finds the depth above which the right share of the food's pixels lies.</summary>
    private float FindLevel(ReadOnlySpan<byte> dish, ReadOnlySpan<byte> vessel, int width)
    {
        List<float> depths = []; // of all pixels of the food
        for (int pixel = 0; pixel < dish.Length / 4; pixel++)
        {
            bool isFood = !dish.Slice(pixel * 4, 4).SequenceEqual(vessel.Slice(pixel * 4, 4));
            if (isFood) depths.Add(DepthOf(pixel, width));
        }
        depths.Sort();
        var eaten = (int)(share * depths.Count);
        return eaten < depths.Count ? depths[eaten] : float.PositiveInfinity;
    }

    /// <summary>Returns how many pixels below the top of the picture a pixel is. At the sides, it counts as deeper.</summary>
    /// <param name="pixel">The number of the pixel, counted row by row from the upper left corner.</param>
    private static float DepthOf(int pixel, int width)
    {
        float fromMiddle = 2f * (pixel % width) / width - 1; // -1 at the left edge, 1 at the right one
        return pixel / width + HOLLOW_DEPTH * width * fromMiddle * fromMiddle;
    }
}
