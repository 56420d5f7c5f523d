namespace Engine;

/// <summary>
/// The graphics card as the engine sees it. Textures are numbers above 0; their pixels are premultiplied by alpha and run
/// from the lower left, row by row. Main thread only.
/// </summary>
public interface IGraphicsDevice
{
    /// <summary>The target that stands for the window.</summary>
    const int WINDOW = 0;

    /// <summary>How many textures one batch may use, from 1 to <see cref="BatchTextures.CAPACITY"/>.</summary>
    int TextureSlots { get; }

    /// <summary>Makes a texture from its mip levels, largest first. Without pixels its content is undefined.</summary>
    int CreateTexture(int width, int height, int mipCount, ReadOnlySpan<ByteColor> pixels);

    /// <summary>Replaces all pixels of a texture that has no mips.</summary>
    void UpdateTexture(int texture, ReadOnlySpan<ByteColor> pixels);

    void SetSampling(int texture, FilterMode filter, TextureWrap wrapU, TextureWrap wrapV);

    /// <summary>Waits for all drawing into the texture and gives its largest level.</summary>
    void ReadTexture(int texture, Span<ByteColor> pixels);

    void DeleteTexture(int texture);

    /// <summary>Fills a part of a texture or of the window with a premultiplied colour.</summary>
    void Clear(int target, IntRect area, ByteColor color);

    /// <summary>Draws the batches in order. Every four vertices run round one quad.</summary>
    void Draw(in DrawPass pass, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<Batch> batches);
}
