using Raylib_cs;

namespace Desktop;

/// <summary>
/// The textures on the graphics card, by the numbers that OpenGL gives them. A texture gets a framebuffer when it is first drawn into.
/// </summary>
internal sealed unsafe class CardTextures
{
    private const PixelFormat FORMAT = PixelFormat.UncompressedR8G8B8A8;

    private readonly Dictionary<int, (int Width, int Height, bool HasMips)> _shapes = [];
    private readonly Dictionary<int, uint> _framebuffers = [];

    /// <inheritdoc cref="IGraphicsDevice.CreateTexture"/>
    public int Create(int width, int height, int mipCount, ReadOnlySpan<ByteColor> pixels)
    {
        bool hasMips = mipCount > 1;
        int texture;
        fixed (ByteColor* data = pixels)
        {
            // A texture with mips takes less memory if the driver makes it, and not Raylib. Without the driver's library, this gives null.
            uint? madeByDriver = hasMips ? Driver.CreateTexture(width, height, mipCount, data) : null;
            texture = (int)(madeByDriver ?? Rlgl.LoadTexture(data, width, height, FORMAT, mipCount));
        }

        _shapes[texture] = (width, height, hasMips);
        return texture;
    }

    /// <param name="pixels">May be longer than the texture needs. What is too much is ignored.</param>
    public void Update(int texture, ReadOnlySpan<ByteColor> pixels)
    {
        var (width, height, _) = _shapes[texture];
        fixed (ByteColor* data = pixels[..(width * height)])
            Rlgl.UpdateTexture((uint)texture, offsetX: 0, offsetY: 0, width, height, FORMAT, data);
    }

    public void SetSampling(int texture, FilterMode filter, Engine.TextureWrap wrapU, Engine.TextureWrap wrapV)
    {
        bool isSmooth = filter != FilterMode.Point;
        int magnifying = isSmooth ? Rlgl.TEXTURE_FILTER_LINEAR : Rlgl.TEXTURE_FILTER_NEAREST;
        int minifyingWithMips = isSmooth ? Rlgl.TEXTURE_FILTER_MIP_LINEAR : Rlgl.TEXTURE_FILTER_MIP_NEAREST;
        int minifying = _shapes[texture].HasMips ? minifyingWithMips : magnifying;

        Rlgl.TextureParameters((uint)texture, Rlgl.TEXTURE_MAG_FILTER, magnifying);
        Rlgl.TextureParameters((uint)texture, Rlgl.TEXTURE_MIN_FILTER, minifying);
        Rlgl.TextureParameters((uint)texture, Rlgl.TEXTURE_WRAP_S, ToOpenGl(wrapU));
        Rlgl.TextureParameters((uint)texture, Rlgl.TEXTURE_WRAP_T, ToOpenGl(wrapV));
    }

    public void Read(int texture, Span<ByteColor> pixels)
    {
        var (width, height, _) = _shapes[texture];
        void* data = Rlgl.ReadTexturePixels((uint)texture, width, height, FORMAT);
        new ReadOnlySpan<ByteColor>(data, width * height).CopyTo(pixels);
        Raylib.MemFree(data);
    }

    public void Delete(int texture)
    {
        if (_framebuffers.Remove(texture, out uint framebuffer)) Rlgl.UnloadFramebuffer(framebuffer);
        if (_shapes.Remove(texture)) Rlgl.UnloadTexture((uint)texture);
    }

    /// <summary>Returns the framebuffer for drawing into a texture or, for <see cref="IGraphicsDevice.WINDOW"/>, into the window.</summary>
    public uint FramebufferOf(int target)
    {
        if (target == IGraphicsDevice.WINDOW) return 0; // OpenGL's own framebuffer
        if (_framebuffers.TryGetValue(target, out uint existing)) return existing;

        uint framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(
            framebuffer, (uint)target, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, mipLevel: 0);
        _framebuffers[target] = framebuffer;
        return framebuffer;
    }

    private static int ToOpenGl(Engine.TextureWrap wrap) => wrap switch
    {
        Engine.TextureWrap.Repeat => Rlgl.TEXTURE_WRAP_REPEAT,
        Engine.TextureWrap.Mirror => Rlgl.TEXTURE_WRAP_MIRROR_REPEAT,
        _ => Rlgl.TEXTURE_WRAP_CLAMP,
    };
}
