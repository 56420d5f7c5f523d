using Raylib_cs;
using BlendMode = Engine.BlendMode;

namespace Desktop;

/// <summary>The graphics card behind the open window, driven with a vertex buffer and shaders of our own.</summary>
public sealed class RaylibGraphics : IGraphicsDevice, IDisposable
{
    private readonly CardTextures _textures = new();
    private readonly QuadBuffer _quads = new();
    private readonly Dictionary<Shading, QuadShader> _shaders;

    /// <param name="textureSlots">
    /// By default all, but one for a software renderer: it looks into every slot for every pixel, which costs more than the
    /// calls saved.
    /// </param>
    public RaylibGraphics(int? textureSlots = null)
    {
        TextureSlots = textureSlots ?? (Driver.IsSoftware ? 1 : BatchTextures.CAPACITY);
        _shaders = Enum.GetValues<Shading>().ToDictionary(shading => shading, shading => new QuadShader(shading, TextureSlots));
        Driver.ReleaseCompiler();
    }

    public int TextureSlots { get; }

    public int CreateTexture(int width, int height, int mipCount, ReadOnlySpan<ByteColor> pixels) =>
        _textures.Create(width, height, mipCount, pixels);

    public void UpdateTexture(int texture, ReadOnlySpan<ByteColor> pixels) => _textures.Update(texture, pixels);

    public void SetSampling(int texture, FilterMode filter, Engine.TextureWrap wrapU, Engine.TextureWrap wrapV) =>
        _textures.SetSampling(texture, filter, wrapU, wrapV);

    public void ReadTexture(int texture, Span<ByteColor> pixels) => _textures.Read(texture, pixels);

    public void DeleteTexture(int texture) => _textures.Delete(texture);

    public void Clear(int target, IntRect area, ByteColor color)
    {
        Rlgl.EnableFramebuffer(_textures.FramebufferOf(target));
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(area.X, area.Y, area.Width, area.Height);
        Rlgl.ClearColor(color.R, color.G, color.B, target == IGraphicsDevice.WINDOW ? byte.MaxValue : color.A);
        Rlgl.ClearScreenBuffers();
        Rlgl.DisableScissorTest();
        Rlgl.DisableFramebuffer();
    }

    public void Draw(in DrawPass pass, ReadOnlySpan<Vertex> vertices, ReadOnlySpan<Batch> batches)
    {
        Begin(pass);
        (BlendMode, Shading)? state = null;
        foreach (ref readonly Batch batch in batches)
        {
            if (state != (batch.Blend, batch.Shading))
            {
                state = (batch.Blend, batch.Shading);
                SetBlend(batch.Blend);
                _shaders[batch.Shading].Use(pass.Projection);
            }

            for (int slot = 0; slot < batch.TextureCount; slot++) Bind(slot, batch.Textures[slot]);
            _quads.Draw(vertices, batch);
        }

        End();
    }

    public void Dispose()
    {
        foreach (QuadShader shader in _shaders.Values) shader.Dispose();
        _quads.Dispose();
    }

    private static void Bind(int unit, int texture)
    {
        Rlgl.ActiveTextureSlot(unit);
        Rlgl.EnableTexture((uint)texture);
    }

    private void SetBlend(BlendMode blend)
    {
        Rlgl.SetBlendMode(blend == BlendMode.Additive ? Raylib_cs.BlendMode.AddColors : Raylib_cs.BlendMode.AlphaPremultiply);
        if (blend == BlendMode.Copy) Rlgl.DisableColorBlend();
        else Rlgl.EnableColorBlend();
        _quads.Bind(); // a change of blending makes Raylib draw its own batch, which unbinds ours
    }

    private void Begin(in DrawPass pass)
    {
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableFramebuffer(_textures.FramebufferOf(pass.Target));
        Rlgl.Viewport(pass.Viewport.X, pass.Viewport.Y, pass.Viewport.Width, pass.Viewport.Height);
        Rlgl.DisableBackfaceCulling(); // mirrored things wind the other way
        Bind(QuadShader.MASK_UNIT, pass.Mask);
        _quads.Forget();
    }

    // Leaves the card as Raylib's own drawing expects it.
    private void End()
    {
        for (int unit = TextureSlots - 1; unit >= 0; unit--) Bind(unit, 0);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.DisableFramebuffer();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(Raylib_cs.BlendMode.Alpha);
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }
}
