namespace Engine;

/// <summary>
/// The graphics card as the engine uses it; the host of the game implements this. Textures are known by numbers above 0. Pixels are
/// given row by row from the lower left, premultiplied by alpha. All methods are called on the main thread.
/// </summary>
public interface IGraphicsDevice
{
    /// <summary>The number that stands for the window as a target, in place of a texture's number.</summary>
    const int WINDOW = 0;

    /// <summary>How many textures one batch may use, from 1 to <see cref="BatchTextures.CAPACITY"/>.</summary>
    int TextureSlots { get; }

    /// <summary>Creates a texture.</summary>
    /// <param name="pixels">All mip levels, largest first; or nothing, which leaves the content undefined.</param>
    /// <returns>The texture's number.</returns>
    int CreateTexture(int width, int height, int mipCount, ReadOnlySpan<ByteColor> pixels);

    /// <summary>Replaces all pixels of a texture that has a single mip level.</summary>
    void UpdateTexture(int texture, ReadOnlySpan<ByteColor> pixels);

    void SetSampling(int texture, FilterMode filter, TextureWrap wrapU, TextureWrap wrapV);

    /// <summary>Reads the largest mip level of a texture, once all drawing into the texture is finished.</summary>
    /// <param name="pixels">Gets the pixels.</param>
    void ReadTexture(int texture, Span<ByteColor> pixels);

    void DeleteTexture(int texture);

    /// <summary>Fills a part of a texture or of the window with a premultiplied colour.</summary>
    void Clear(int target, IntRect area, ByteColor color);

    /// <summary>Draws batches in their order. Every four vertices are the corners of a quad, in order around it.</summary>
    void Draw(in DrawPass pass, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<Batch> batches);
}
