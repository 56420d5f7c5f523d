namespace Engine;

/// <summary>
/// Pixels that can be drawn: a picture (<see cref="Texture2D"/>) or a target to draw into (<see cref="RenderTexture"/>). Where a
/// destroyed texture is still in use, nothing shows.
/// </summary>
public class Texture : Object
{
    /// <summary>The longest side that a texture may have, in pixels.</summary>
    public const int MAX_SIZE = 16384;

    private protected Texture(int width, int height)
    {
        if (width is < 1 or > MAX_SIZE || height is < 1 or > MAX_SIZE)
            throw new ArgumentOutOfRangeException(null, $"A texture can't be {width} by {height}: each side is 1 to {MAX_SIZE}.");
        Width = width;
        Height = height;
    }

    public int Width { get; }

    public int Height { get; }

    public FilterMode Filter
    {
        get;
        set
        {
            field = value;
            ApplySampling();
        }
    } = FilterMode.Bilinear;

    public TextureWrap WrapU
    {
        get;
        set
        {
            field = value;
            ApplySampling();
        }
    } = TextureWrap.Clamp;

    public TextureWrap WrapV
    {
        get;
        set
        {
            field = value;
            ApplySampling();
        }
    } = TextureWrap.Clamp;

    /// <summary>Changes nothing on the screen, as textures are flat; only the save file needs it.</summary>
    public TextureWrap WrapW { get; set; } = TextureWrap.Clamp;

    /// <summary>Sets the wrapping of all axes, and returns that of the first.</summary>
    public TextureWrap Wrap
    {
        get => WrapU;
        set => WrapU = WrapV = WrapW = value;
    }

    /// <summary>Changes nothing on the screen; only the save file needs it.</summary>
    public int AnisotropicLevel { get; set; }

    /// <summary>The pixels on the graphics card; null while there are none.</summary>
    internal CardTexture? OnCard { get; private set; }

    /// <summary>Paints the pixels when they are needed. Null for textures that code writes or draws into.</summary>
    internal LazyPicture? LazyPicture { get; private protected set; }

    /// <summary>Puts pixels onto the graphics card, in place of those that are there.</summary>
    /// <param name="pixels">All mip levels, largest first, premultiplied; or none to leave the content undefined.</param>
    internal void Upload(int width, int height, int mipCount, ReadOnlySpan<ByteColor> pixels)
    {
        if (GraphicsCard.Device is not { } device || !IsAlive(this)) return;

        bool canReplacePixels = OnCard is { MipCount: 1 } && mipCount == 1 && !pixels.IsEmpty;
        if (canReplacePixels && OnCard!.Width == width && OnCard.Height == height)
        {
            device.UpdateTexture(OnCard.Number, pixels);
            return;
        }

        DeleteFromCard();
        OnCard = GraphicsCard.Create(this, width, height, mipCount, pixels);
        ApplySampling();
    }

    /// <summary>Makes sure that the graphics card can draw into the texture, which is clear at first.</summary>
    /// <returns>The texture's number on the card; null without a card.</returns>
    internal int? PrepareAsTarget()
    {
        if (OnCard is not { MipCount: 1 })
        {
            Upload(Width, Height, 1, []);
            if (OnCard is not null) GraphicsCard.Device!.Clear(OnCard.Number, new IntRect(0, 0, Width, Height), default);
        }

        return OnCard?.Number;
    }

    internal void DeleteFromCard()
    {
        if (OnCard is not null) GraphicsCard.Delete(OnCard);
        OnCard = null;
    }

    /// <summary>
    /// Copies what the texture shows into a new one that code can read. Without a window, the copy of a texture that was drawn into
    /// is clear.
    /// </summary>
    public Texture2D ReadableCopy()
    {
        var copy = new Texture2D(Width, Height) { Name = Name };
        copy.SetPixels(ReadAllPixels());
        copy.Apply();
        return copy;
    }

    /// <summary>Returns all pixels, not premultiplied. The caller must not change the array.</summary>
    internal virtual ByteColor[] ReadAllPixels()
    {
        var pixels = new ByteColor[Width * Height];
        ReadFromCard(pixels);
        return pixels;
    }

    /// <summary>Fills an array with the pixels on the graphics card, not premultiplied; with clear ones if there are none.</summary>
    internal void ReadFromCard(Span<ByteColor> pixels)
    {
        if (OnCard is null)
        {
            pixels.Clear();
            return;
        }
        GraphicsCard.Device!.ReadTexture(OnCard.Number, pixels);
        Pixels.Unpremultiply(pixels);
    }

    protected override void WhenDestroyed()
    {
        LazyPicture?.Evict();
        LazyPicture = null;
        DeleteFromCard();
    }

    private void ApplySampling()
    {
        if (OnCard is not null) GraphicsCard.Device!.SetSampling(OnCard.Number, Filter, WrapU, WrapV);
    }
}

/// <summary>How a texture looks when it is shown larger or smaller than it is.</summary>
public enum FilterMode
{
    /// <summary>Each point shows the nearest pixel.</summary>
    Point = 0,

    /// <summary>Neighbouring pixels are mixed, and so are neighbouring mip levels if there are any.</summary>
    Bilinear = 1,
}

/// <summary>What shows beyond the edges of a texture. The numbers are saved.</summary>
public enum TextureWrap
{
    Repeat = 0,
    Clamp = 1,
    Mirror = 2,
}
