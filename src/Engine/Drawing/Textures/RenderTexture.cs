namespace Engine;

/// <summary>A texture that cameras and <see cref="ImmediateDrawing"/> draw into. It keeps what it gets.</summary>
public class RenderTexture : Texture
{
    public RenderTexture() : this(256, 256) { }

    /// <param name="depth">Bits of depth, 0 or 16. Only kept: everything is drawn back to front.</param>
    public RenderTexture(int width, int height, int depth = 0, TextureFormat format = TextureFormat.Rgba32)
        : base(width, height)
    {
        Depth = depth;
        Format = format;
    }

    public int Depth { get; }

    public TextureFormat Format { get; }

    public void Clear(Color color)
    {
        if (PrepareAsTarget() is { } target) Card.Device!.Clear(target, new IntRect(0, 0, Width, Height), Pixels.Premultiplied(color));
    }

    /// <summary>Gives its memory back; the next drawing finds it clear.</summary>
    public void Release() => DeleteFromCard();
}
