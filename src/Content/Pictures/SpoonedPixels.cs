namespace Content;

/// <summary>A dish out of which so large a share was spooned. The vessel itself stays whole.</summary>
internal sealed class SpoonedPixels(IPixelSource full, IPixelSource empty, float share) : IPixelSource
{
    private const float HOLLOW = 0.15f; // of the picture's width: how much deeper a spoon goes in its middle

    // As of bitten food, few are ever seen.
    public bool IsPaintedAhead => false;

    public void Paint(Span<byte> pixels, int width, int height)
    {
        full.Paint(pixels, width, height);
        byte[] vessel = new byte[pixels.Length];
        empty.Paint(vessel, width, height);

        List<float> depths = [];
        for (int i = 0; i < pixels.Length; i += 4)
        {
            if (!pixels.Slice(i, 4).SequenceEqual(vessel.AsSpan(i, 4))) depths.Add(DepthOf(i / 4, width));
        }
        depths.Sort();
        var eaten = (int)(share * depths.Count);
        float level = eaten < depths.Count ? depths[eaten] : float.PositiveInfinity;
        for (int i = 0; i < pixels.Length; i++)
        {
            float kept = Math.Clamp(DepthOf(i / 4, width) - level + 0.5f, 0, 1);
            pixels[i] = (byte)(vessel[i] + (pixels[i] - vessel[i]) * kept);
        }
    }

    private static float DepthOf(int pixel, int width)
    {
        float aside = 2f * (pixel % width) / width - 1;
        return pixel / width + HOLLOW * width * aside * aside;
    }
}
