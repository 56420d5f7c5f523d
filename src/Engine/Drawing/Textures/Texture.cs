namespace Engine;

/// <summary>Pixels that can be drawn. Whatever still shows a destroyed texture shows nothing.</summary>
public class Texture : Object
{
    /// <summary>The longest side that a texture may have.</summary>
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

    /// <summary>Kept for the save file; flat textures have no third axis.</summary>
    public TextureWrap WrapW { get; set; } = TextureWrap.Clamp;

    /// <summary>Sets all axes, reads the first.</summary>
    public TextureWrap Wrap
    {
        get => WrapU;
        set => WrapU = WrapV = WrapW = value;
    }

    /// <summary>Kept for the save file; it changes nothing on the screen.</summary>
    public int AnisotropicLevel { get; set; }

    internal CardTexture? OnCard { get; private set; }

    /// <summary>Set while its pixels come from an <see cref="IPixelSource"/>.</summary>
    internal LazyPicture? LazyPicture { get; private protected set; }

    /// <summary>Puts premultiplied mip levels on the card, in place of what was there.</summary>
    internal void Upload(int width, int height, int mipCount, ReadOnlySpan<ByteColor> pixels)
    {
        if (Card.Device is not { } device || !IsAlive(this)) return;
        if (OnCard is { MipCount: 1 } old && (old.Width, old.Height, 1) == (width, height, mipCount) && !pixels.IsEmpty)
        {
            device.UpdateTexture(old.Number, pixels);
            return;
        }

        DeleteFromCard();
        OnCard = Card.Create(this, width, height, mipCount, pixels);
        ApplySampling();
    }

    /// <summary>Its number as a target to draw into, clear at first; null where nothing can be drawn.</summary>
    internal int? PrepareAsTarget()
    {
        if (OnCard is not { MipCount: 1 })
        {
            Upload(Width, Height, 1, []);
            if (OnCard is not null) Card.Device!.Clear(OnCard.Number, new IntRect(0, 0, Width, Height), default);
        }

        return OnCard?.Number;
    }

    internal void DeleteFromCard()
    {
        if (OnCard is not null) Card.Delete(OnCard);
        OnCard = null;
    }

    /// <summary>What it shows, in a readable texture of its own. Without a window, what only the card held is clear.</summary>
    public Texture2D ReadableCopy()
    {
        var copy = new Texture2D(Width, Height) { Name = Name };
        copy.SetPixels(ReadAllPixels());
        copy.Apply();
        return copy;
    }

    /// <summary>All its pixels, not premultiplied, in an array that the caller must not change.</summary>
    internal virtual ByteColor[] ReadAllPixels()
    {
        var pixels = new ByteColor[Width * Height];
        ReadFromCard(pixels);
        return pixels;
    }

    /// <summary>Writes what the card has of it, not premultiplied, over all these pixels; clear ones if it has nothing.</summary>
    internal void ReadFromCard(Span<ByteColor> pixels)
    {
        if (OnCard is null)
        {
            pixels.Clear();
            return;
        }
        Card.Device!.ReadTexture(OnCard.Number, pixels);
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
        if (OnCard is not null) Card.Device!.SetSampling(OnCard.Number, Filter, WrapU, WrapV);
    }
}

public enum FilterMode
{
    Point = 0,

    /// <summary>Smooth, and between mip levels too where there are any.</summary>
    Bilinear = 1,
}

public enum TextureWrap
{
    Repeat = 0,
    Clamp = 1,
    Mirror = 2,
}
