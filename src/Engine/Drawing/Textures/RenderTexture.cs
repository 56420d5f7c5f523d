namespace Engine;

/// <summary>
/// A texture that cameras and <see cref="ImmediateDrawing"/> draw into. What was drawn stays until something is drawn over it.
/// </summary>
public class RenderTexture : Texture
{
    public RenderTexture() : this(256, 256) { }

    /// <param name="depth">Bits of depth, 0 or 16. It only tells <see cref="Depth"/>: everything is drawn back to front.</param>
    public RenderTexture(int width, int height, int depth = 0, TextureFormat format = TextureFormat.Rgba32)
        : base(width, height)
    {
        Depth = depth;
        Format = format;
    }

    public int Depth { get; }

    public TextureFormat Format { get; }

    /// <summary>Fills the whole texture with a colour.</summary>
    public void Clear(Color color)
    {
        if (PrepareAsTarget() is not { } target) return;
        GraphicsCard.Device!.Clear(target, new IntRect(0, 0, Width, Height), Pixels.Premultiplied(color));
    }

    /// <summary>Frees the texture's memory on the graphics card. The next drawing starts on a clear texture.</summary>
    public void Release() => DeleteFromCard();
}
