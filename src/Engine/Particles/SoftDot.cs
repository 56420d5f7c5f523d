namespace Engine;

/// <summary>The white dot with a soft rim that particles show when they were given no picture.</summary>
internal sealed class SoftDot : IPixelSource
{
    private const int SIZE = 64;
    private const float RIM_START = 0.4f; // of the radius

    private static readonly Asset<Texture2D> _texture =
        new("Textures/soft-dot", () => Texture2D.FromSource("soft-dot", SIZE, SIZE, new SoftDot()));

    public static Texture2D Texture => _texture;

    public void Paint(Span<byte> pixels, int width, int height)
    {
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                float radius = (new Vector2((x + 0.5f) / width, (y + 0.5f) / height) * 2f - Vector2.One).Length();
                float cover = Ease.InOutSine.Evaluate(Maths.InverseLerp(1f, RIM_START, radius));
                pixels.Slice((y * width + x) * 4, 4).Fill((byte)(cover * byte.MaxValue));
            }
        }
    }
}
