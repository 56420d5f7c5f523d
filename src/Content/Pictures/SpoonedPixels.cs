namespace Content;

/// <summary>
/// The pixels of a dish from which somebody has eaten with a spoon. The food gets less from the top, and the vessel stays whole.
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

        // Where the two pictures differ, there is food.
        List<float> depths = [];
        for (int i = 0; i < pixels.Length; i += 4)
        {
            if (!pixels.Slice(i, 4).SequenceEqual(vessel.AsSpan(i, 4))) depths.Add(DepthOf(i / 4, width));
        }
        depths.Sort();
        var eaten = (int)(share * depths.Count);
        float level = eaten < depths.Count ? depths[eaten] : float.PositiveInfinity; // the food above this depth is gone

        for (int i = 0; i < pixels.Length; i++)
        {
            float kept = Math.Clamp(DepthOf(i / 4, width) - level + 0.5f, 0, 1);
            pixels[i] = (byte)(vessel[i] + (pixels[i] - vessel[i]) * kept);
        }
    }

    /// <summary>Returns how far below the top of the picture a pixel is. At the sides, it counts as deeper.</summary>
    private static float DepthOf(int pixel, int width)
    {
        float fromMiddle = 2f * (pixel % width) / width - 1; // -1 at the left edge, 1 at the right one
        return pixel / width + HOLLOW_DEPTH * width * fromMiddle * fromMiddle;
    }
}
