namespace Bench;

/// <summary>
/// Stands in for the graphics card when the driver's time shall not be measured. It only copies the vertices, as a driver does too.
/// </summary>
internal sealed class IdleGraphics : IGraphicsDevice
{
    private readonly Vertex[] _vertices = new Vertex[Batch.MAX_QUADS * 4]; // each quad has four
    private int _lastTexture;

    public int TextureSlots => BatchTextures.CAPACITY;

    public int CreateTexture(int width, int height, int mipCount, ReadOnlySpan<ByteColor> pixels) => ++_lastTexture;

    public void UpdateTexture(int texture, ReadOnlySpan<ByteColor> pixels) { }

    public void SetSampling(int texture, FilterMode filter, TextureWrap wrapU, TextureWrap wrapV) { }

    public void ReadTexture(int texture, Span<ByteColor> pixels) { }

    public void DeleteTexture(int texture) { }

    public void Clear(int target, IntRect area, ByteColor color) { }

    public void Draw(in DrawPass pass, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<Batch> batches) => vertices.CopyTo(_vertices);
}
