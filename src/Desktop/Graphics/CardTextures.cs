using Raylib_cs;

namespace Desktop;

/// <summary>The textures on the card, each with a framebuffer from the first time that it is drawn into.</summary>
internal sealed unsafe class CardTextures
{
    private const PixelFormat FORMAT = PixelFormat.UncompressedR8G8B8A8;

    private readonly Dictionary<int, (int Width, int Height, bool HasMips)> _shapes = [];
    private readonly Dictionary<int, uint> _framebuffers = [];

    public int Create(int width, int height, int mipCount, ReadOnlySpan<ByteColor> pixels)
    {
        int texture;
        fixed (ByteColor* data = pixels)
        {
            uint? withMips = mipCount > 1 ? Driver.CreateTexture(width, height, mipCount, data) : null;
            texture = (int)(withMips ?? Rlgl.LoadTexture(data, width, height, FORMAT, mipCount));
        }

        _shapes[texture] = (width, height, mipCount > 1);
        return texture;
    }

    public void Update(int texture, ReadOnlySpan<ByteColor> pixels)
    {
        var (width, height, _) = _shapes[texture];
        fixed (ByteColor* data = pixels[..(width * height)]) Rlgl.UpdateTexture((uint)texture, 0, 0, width, height, FORMAT, data);
    }

    public void SetSampling(int texture, FilterMode filter, Engine.TextureWrap wrapU, Engine.TextureWrap wrapV)
    {
        int enlarging = filter == FilterMode.Point ? Rlgl.TEXTURE_FILTER_NEAREST : Rlgl.TEXTURE_FILTER_LINEAR;
        int withMips = filter == FilterMode.Point ? Rlgl.TEXTURE_FILTER_MIP_NEAREST : Rlgl.TEXTURE_FILTER_MIP_LINEAR;
        Rlgl.TextureParameters((uint)texture, Rlgl.TEXTURE_MAG_FILTER, enlarging);
        Rlgl.TextureParameters((uint)texture, Rlgl.TEXTURE_MIN_FILTER, _shapes[texture].HasMips ? withMips : enlarging);
        Rlgl.TextureParameters((uint)texture, Rlgl.TEXTURE_WRAP_S, NumberOf(wrapU));
        Rlgl.TextureParameters((uint)texture, Rlgl.TEXTURE_WRAP_T, NumberOf(wrapV));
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

    public uint FramebufferOf(int target)
    {
        if (target == IGraphicsDevice.WINDOW) return 0;
        if (_framebuffers.TryGetValue(target, out uint framebuffer)) return framebuffer;
        framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(
            framebuffer, (uint)target, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        return _framebuffers[target] = framebuffer;
    }

    private static int NumberOf(Engine.TextureWrap wrap) => wrap switch
    {
        Engine.TextureWrap.Repeat => Rlgl.TEXTURE_WRAP_REPEAT,
        Engine.TextureWrap.Mirror => Rlgl.TEXTURE_WRAP_MIRROR_REPEAT,
        _ => Rlgl.TEXTURE_WRAP_CLAMP,
    };
}
