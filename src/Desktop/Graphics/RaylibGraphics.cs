using Raylib_cs;
using BlendMode = Engine.BlendMode;

namespace Desktop;

/// <summary>
/// Draws the game with the graphics card of the open window. Raylib only passes the calls on to OpenGL: the vertex buffer and the shaders
/// are the game's own.
/// </summary>
public sealed class RaylibGraphics : IGraphicsDevice, IDisposable
{
    private readonly CardTextures _textures = new();
    private readonly QuadBuffer _quads = new();
    private readonly Dictionary<Shading, QuadShader> _shaders;

    /// <param name="textureSlots">
    /// How many textures one batch may use. By default as many as possible, but only one for a software renderer: that reads all of them
    /// for every pixel, which takes more time than fewer batches save.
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
        BeginPass(pass);
        (BlendMode, Shading)? current = null; // so that the first batch sets everything, and binds the vertex buffer
        foreach (ref readonly Batch batch in batches)
        {
            if (current != (batch.Blend, batch.Shading))
            {
                current = (batch.Blend, batch.Shading);
                SetBlend(batch.Blend);
                _shaders[batch.Shading].Use(pass.Projection);
            }

            for (int slot = 0; slot < batch.TextureCount; slot++) BindTexture(slot, batch.Textures[slot]);
            _quads.Draw(vertices, batch);
        }

        EndPass();
    }

    public void Dispose()
    {
        foreach (QuadShader shader in _shaders.Values) shader.Dispose();
        _quads.Dispose();
    }

    private static void BindTexture(int unit, int texture)
    {
        Rlgl.ActiveTextureSlot(unit);
        Rlgl.EnableTexture((uint)texture);
    }

    private void SetBlend(BlendMode blend)
    {
        Rlgl.SetBlendMode(blend == BlendMode.Additive ? Raylib_cs.BlendMode.AddColors : Raylib_cs.BlendMode.AlphaPremultiply);
        if (blend == BlendMode.Copy) Rlgl.DisableColorBlend();
        else Rlgl.EnableColorBlend();
        _quads.Bind(); // when the blend mode changes, Raylib draws its own waiting batch, which unbinds our buffer
    }

    private void BeginPass(in DrawPass pass)
    {
        Rlgl.DrawRenderBatchActive(); // what Raylib itself has yet to draw comes first
        Rlgl.EnableFramebuffer(_textures.FramebufferOf(pass.Target));
        Rlgl.Viewport(pass.Viewport.X, pass.Viewport.Y, pass.Viewport.Width, pass.Viewport.Height);
        Rlgl.DisableBackfaceCulling(); // the corners of a mirrored quad run the other way round
        BindTexture(QuadShader.MASK_UNIT, pass.Mask);
        _quads.DiscardVertices();
    }

    // Puts back the settings that Raylib's own drawing relies on.
    private void EndPass()
    {
        for (int unit = TextureSlots - 1; unit >= 0; unit--) BindTexture(unit, texture: 0); // ends with unit 0 as the active one
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.DisableFramebuffer();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(Raylib_cs.BlendMode.Alpha);
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }
}
