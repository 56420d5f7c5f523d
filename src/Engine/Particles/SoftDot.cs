namespace Engine;

/// <summary>Paints the white dot with a soft rim that particles show if they have no picture of their own.</summary>
internal sealed class SoftDot : IPixelSource
{
    private const int SIZE = 64; // pixels
    private const float RIM_START = 0.4f; // the part of the radius within which the dot is fully opaque
    private const int BYTES_PER_PIXEL = 4;

    private static readonly Asset<Texture2D> _texture =
        new("Textures/soft-dot", () => Texture2D.FromSource("soft-dot", SIZE, SIZE, new SoftDot()));

    public static Texture2D Texture => _texture;

    public void Paint(Span<byte> pixels, int width, int height)
    {
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                // From −1 to 1 on both axes, so that the middle of the dot is at 0 and its rim has a distance of 1 from there.
                Vector2 position = new Vector2((x + 0.5f) / width, (y + 0.5f) / height) * 2f - Vector2.One;
                float opacity = Ease.InOutSine.Evaluate(Maths.InverseLerp(1f, RIM_START, position.Length()));
                Span<byte> pixel = pixels.Slice((y * width + x) * BYTES_PER_PIXEL, BYTES_PER_PIXEL);
                pixel.Fill((byte)(opacity * byte.MaxValue)); // white, with its colours multiplied by the opacity
            }
        }
    }
}
