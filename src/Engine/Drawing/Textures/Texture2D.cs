using System.Buffers;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A picture, or pixels that code writes: from the lower left, row by row, not premultiplied. What is written shows from the
/// next <see cref="Apply"/> on.
/// </summary>
public sealed class Texture2D : Texture
{
    private ByteColor[]? _pixels;

    /// <summary>A readable texture, clear at first.</summary>
    public Texture2D(int width, int height, bool hasMips = false, TextureFormat format = TextureFormat.Rgba32)
        : base(width, height)
    {
        if (!Enum.IsDefined(format)) throw new ArgumentOutOfRangeException(nameof(format), $"{format} is no texture format.");
        MipCount = hasMips ? Pixels.MipCount(width, height) : 1;
        Format = format;
    }

    public TextureFormat Format { get; }

    public int MipCount { get; }

    /// <summary>Whether it keeps its pixels for code to read and write. A picture's can be read either way.</summary>
    public bool IsReadable { get; private set; } = true;

    /// <summary>The number of bytes that <see cref="GetRawData"/> gives and <see cref="LoadRawData"/> takes.</summary>
    public int RawDataLength => Pixels.Count(Width, Height, MipCount) * 4;

    /// <summary>A picture of this size to the game, painted when it is first needed, as sharp as the window.</summary>
    public static Texture2D FromSource(string name, int width, int height, IPixelSource source, bool isReadable = false)
    {
        var texture = new Texture2D(width, height) { Name = name, IsReadable = isReadable };
        texture.LazyPicture = new LazyPicture(texture, source);
        return texture;
    }

    /// <summary>
    /// A PNG or JPEG file as a picture. It is read and checked by a worker, so the texture never comes in the frame that asked.
    /// </summary>
    /// <exception cref="FormatException">It is no such picture, is too large, or is cut short.</exception>
    public static async Task<Texture2D> FromFileAsync(string path, bool isReadable = false, CancellationToken cancellation = default)
    {
        IFileSystem files = Platform.Current.Files;
        EncodedPixels pixels = await Task.Run(() => new EncodedPixels(files.ReadWhole(path)), cancellation);
        cancellation.ThrowIfCancellationRequested();
        return FromSource(path, pixels.Width, pixels.Height, pixels, isReadable);
    }

    /// <summary>Outside the texture it wraps around.</summary>
    public Color GetPixel(int x, int y) => (Color)KeptPixels()[IndexOf(x, y)];

    /// <summary>Whether something shows about there, for fingers. What code has written and can't read back shows all over.</summary>
    /// <param name="share">A fraction of the texture, from its lower left.</param>
    internal bool IsSolidAt(Vector2 share) =>
        LazyPicture?.Silhouette.IsSolidAt(share)
        ?? (!IsReadable || _pixels is null || GetPixel((int)(share.X * Width), (int)(share.Y * Height)).A > 0);

    /// <summary>Whether nothing shows through it there, as it does through glass.</summary>
    internal bool IsOpaqueAt(Vector2 share) => LazyPicture?.Silhouette.IsOpaqueAt(share) ?? IsSolidAt(share);

    internal float SolidShare => LazyPicture?.Silhouette.SolidShare ?? 1;

    public ByteColor[] GetPixels() => [.. KeptPixels()];

    public ByteColor[] GetPixels(IntRect block)
    {
        var pixels = new ByteColor[RequireInside(block).Width * block.Height];
        CopyBlock(KeptPixels(), Width, block, pixels, block.Width, 0, 0);
        return pixels;
    }

    public Color[] GetColors() => Array.ConvertAll(KeptPixels(), pixel => (Color)pixel);

    public Color[] GetColors(IntRect block) => Array.ConvertAll(GetPixels(block), pixel => (Color)pixel);

    /// <summary>Outside the texture it wraps around.</summary>
    public void SetPixel(int x, int y, Color color) => PixelsToWrite()[IndexOf(x, y)] = (ByteColor)color;

    public void SetPixels(ReadOnlySpan<ByteColor> pixels) => SetPixels(new IntRect(0, 0, Width, Height), pixels);

    public void SetPixels(IntRect block, ReadOnlySpan<ByteColor> pixels)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(pixels.Length, RequireInside(block).Width * block.Height);
        CopyBlock(pixels, block.Width, new IntRect(0, 0, block.Width, block.Height), PixelsToWrite(), Width, block.X, block.Y);
    }

    public void SetColors(Color[] colors) => SetColors(new IntRect(0, 0, Width, Height), colors);

    public void SetColors(IntRect block, Color[] colors) => SetPixels(block, Array.ConvertAll(colors, color => (ByteColor)color));

    /// <summary>Takes a block of what another texture shows right now, and writes it with its lower left at (x, y).</summary>
    public void ReadPixels(Texture source, IntRect block, int x = 0, int y = 0)
    {
        RequireInside(new IntRect(x, y, block.Width, block.Height));
        var whole = new IntRect(0, 0, Width, Height);
        if (block == whole && (source.Width, source.Height) == (Width, Height) && source is RenderTexture)
            source.ReadFromCard(PixelsToWrite()); // a live picture leaves no garbage
        else
            CopyBlock(source.ReadAllPixels(), source.Width, RequireInside(block, source), PixelsToWrite(), Width, x, y);
    }

    /// <summary>Red, green, blue and alpha bytes of all mip levels, largest first.</summary>
    public byte[] GetRawData()
    {
        var data = new byte[RawDataLength];
        Span<ByteColor> levels = MemoryMarshal.Cast<byte, ByteColor>(data.AsSpan());
        PixelsToRead().CopyTo(levels);
        Pixels.FillMips(levels, Width, Height, MipCount);
        return data;
    }

    /// <summary>Takes what <see cref="GetRawData"/> gave. The smaller levels are always made anew from the largest.</summary>
    public void LoadRawData(ReadOnlySpan<byte> data)
    {
        if (data.Length < RawDataLength)
            throw new ArgumentException($"'{Name}' needs {RawDataLength} bytes, but got {data.Length}.", nameof(data));
        SetPixels(MemoryMarshal.Cast<byte, ByteColor>(data));
    }

    /// <summary>Shows what was written. A picture stops following the window's sharpness from here on.</summary>
    public void Apply(bool keepReadable = true)
    {
        ByteColor[] pixels = PixelsToWrite();
        DetachSource();
        IsReadable = keepReadable;
        if (Card.Device is null) return;

        int count = Pixels.Count(Width, Height, MipCount);
        ByteColor[] levels = ArrayPool<ByteColor>.Shared.Rent(count);
        Pixels.Premultiply(pixels, levels);
        Pixels.FillMips(levels, Width, Height, MipCount);
        Upload(Width, Height, MipCount, levels.AsSpan(0, count));
        ArrayPool<ByteColor>.Shared.Return(levels);
        if (!keepReadable) _pixels = null;
    }

    /// <summary>Shows what another texture shows, copied on the card. It is not readable afterwards.</summary>
    public void CopyFrom(Texture source)
    {
        DetachSource();
        DeleteFromCard();
        _pixels = null;
        IsReadable = false;
        ImmediateDrawing.Copy(source, this);
    }

    internal override ByteColor[] ReadAllPixels() => LazyPicture is null ? _pixels ?? base.ReadAllPixels() : KeptPixels();

    private static void CopyBlock(
        ReadOnlySpan<ByteColor> from, int fromWidth, IntRect block, Span<ByteColor> to, int toWidth, int x, int y)
    {
        for (int row = 0; row < block.Height; row++)
            from.Slice((block.Y + row) * fromWidth + block.X, block.Width).CopyTo(to[((y + row) * toWidth + x)..]);
    }

    private static IntRect RequireInside(IntRect block, Texture texture)
    {
        bool fits = block is { X: >= 0, Y: >= 0, Width: >= 0, Height: >= 0 }
            && block.Width <= texture.Width - block.X && block.Height <= texture.Height - block.Y;
        return fits ? block : throw new ArgumentOutOfRangeException(
            nameof(block), $"{block} does not lie inside '{texture.Name}', which is {texture.Width} by {texture.Height}.");
    }

    private IntRect RequireInside(IntRect block) => RequireInside(block, this);

    private int IndexOf(int x, int y) => (y % Height + Height) % Height * Width + (x % Width + Width) % Width;

    private ByteColor[] PixelsToWrite()
    {
        RequireReadable();
        return KeptPixels();
    }

    private ByteColor[] KeptPixels() => _pixels = PixelsToRead();

    // Not kept, unless they are already.
    private ByteColor[] PixelsToRead()
    {
        if (LazyPicture is null) RequireReadable();
        return _pixels ?? LazyPicture?.PaintForReading() ?? new ByteColor[Width * Height];
    }

    private void RequireReadable()
    {
        if (!IsReadable) throw new InvalidOperationException($"'{Name}' is not readable. Work on its {nameof(ReadableCopy)}.");
    }

    private void DetachSource()
    {
        LazyPicture?.Evict();
        LazyPicture = null;
    }
}

/// <summary>How pixels lie in raw data. The numbers are saved.</summary>
public enum TextureFormat : byte
{
    /// <summary>One byte each of red, green, blue and alpha, in sRGB.</summary>
    Rgba32 = 4,
}
