using System.Buffers;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A texture that shows a picture, which is painted when it is first needed, or pixels that code writes. Written pixels show
/// after <see cref="Apply"/>. All methods give and take pixels row by row from the lower left, not premultiplied by alpha.
/// </summary>
/// <remarks>
/// The pixels are in one of three places:
/// <list type="bullet">
/// <item>A picture (<see cref="FromSource"/>) has a <see cref="LazyPicture"/>, which can paint them again at any time.</item>
/// <item>A texture that code writes has them in memory. After <see cref="Apply"/>, the graphics card has a copy.</item>
/// <item>Once it is no longer readable, a texture has them only on the graphics card.</item>
/// </list>
/// </remarks>
public sealed class Texture2D : Texture
{
    private const int BYTES_PER_PIXEL = 4;

    private ByteColor[]? _pixels; // in memory; null until code reads or writes them

    /// <summary>Creates a texture for code to write. It is clear at first.</summary>
    public Texture2D(int width, int height, bool hasMips = false, TextureFormat format = TextureFormat.Rgba32)
        : base(width, height)
    {
        if (!Enum.IsDefined(format)) throw new ArgumentOutOfRangeException(nameof(format), $"{format} is no texture format.");
        MipCount = hasMips ? Pixels.MipCount(width, height) : 1;
        Format = format;
    }

    public TextureFormat Format { get; }

    public int MipCount { get; }

    /// <summary>Whether code can read and write the pixels. Those of a picture can be read even if this is false.</summary>
    public bool IsReadable { get; private set; } = true;

    /// <summary>The number of bytes that <see cref="GetRawData"/> gives and <see cref="LoadRawData"/> takes.</summary>
    public int RawDataLength => Pixels.Count(Width, Height, MipCount) * BYTES_PER_PIXEL;

    /// <summary>Creates a texture whose picture is painted when it is first needed, as sharp as the window shows it.</summary>
    /// <param name="width">The width for which the game's measures are meant. The picture may be painted in another one.</param>
    public static Texture2D FromSource(string name, int width, int height, IPixelSource source, bool isReadable = false)
    {
        var texture = new Texture2D(width, height) { Name = name, IsReadable = isReadable };
        texture.LazyPicture = new LazyPicture(texture, source);
        return texture;
    }

    /// <summary>
    /// Creates a texture of a PNG or JPEG file. A worker reads and checks the file, so the texture comes in a later frame at the
    /// earliest.
    /// </summary>
    /// <exception cref="FormatException">The file is no PNG or JPEG picture, is too large, or is cut short.</exception>
    public static async Task<Texture2D> FromFileAsync(string path, bool isReadable = false, CancellationToken cancellation = default)
    {
        IFileSystem files = Platform.Current.Files;
        EncodedPixels pixels = await Task.Run(() => new EncodedPixels(files.ReadWhole(path)), cancellation);
        cancellation.ThrowIfCancellationRequested();
        return FromSource(path, pixels.Width, pixels.Height, pixels, isReadable);
    }

    /// <summary>Returns the colour of a pixel. Beyond its edges, the texture repeats.</summary>
    public Color GetPixel(int x, int y) => (Color)LoadPixels()[IndexOf(x, y)];

    public ByteColor[] GetPixels() => [.. LoadPixels()];

    public ByteColor[] GetPixels(IntRect block)
    {
        RequireInside(block, this);
        var pixels = new ByteColor[block.Width * block.Height];
        CopyBlock(LoadPixels(), Width, block, pixels, block.Width, 0, 0);
        return pixels;
    }

    public Color[] GetColors() => Array.ConvertAll(LoadPixels(), pixel => (Color)pixel);

    public Color[] GetColors(IntRect block) => Array.ConvertAll(GetPixels(block), pixel => (Color)pixel);

    /// <summary>Writes a pixel. Beyond its edges, the texture repeats.</summary>
    public void SetPixel(int x, int y, Color color) => PixelsToWrite()[IndexOf(x, y)] = (ByteColor)color;

    public void SetPixels(ReadOnlySpan<ByteColor> pixels) => SetPixels(new IntRect(0, 0, Width, Height), pixels);

    public void SetPixels(IntRect block, ReadOnlySpan<ByteColor> pixels)
    {
        RequireInside(block, this);
        ArgumentOutOfRangeException.ThrowIfLessThan(pixels.Length, block.Width * block.Height);
        CopyBlock(pixels, block.Width, new IntRect(0, 0, block.Width, block.Height), PixelsToWrite(), Width, block.X, block.Y);
    }

    public void SetColors(Color[] colors) => SetColors(new IntRect(0, 0, Width, Height), colors);

    public void SetColors(IntRect block, Color[] colors) => SetPixels(block, Array.ConvertAll(colors, color => (ByteColor)color));

    /// <summary>Copies a block of what another texture shows right now, so that its lower left comes to (x, y).</summary>
    public void ReadPixels(Texture source, IntRect block, int x = 0, int y = 0)
    {
        RequireInside(new IntRect(x, y, block.Width, block.Height), this);
        var whole = new IntRect(0, 0, Width, Height);
        bool copiesAll = block == whole && (source.Width, source.Height) == (Width, Height);
        if (copiesAll && source is RenderTexture)
        {
            source.ReadFromCard(PixelsToWrite()); // some props do this each frame, and so there is no copy in between
            return;
        }

        ByteColor[] pixels = source.ReadAllPixels();
        RequireInside(block, source);
        CopyBlock(pixels, source.Width, block, PixelsToWrite(), Width, x, y);
    }

    /// <summary>Returns the bytes of all mip levels, largest first: red, green, blue and alpha of each pixel.</summary>
    public byte[] GetRawData()
    {
        var data = new byte[RawDataLength];
        Span<ByteColor> levels = MemoryMarshal.Cast<byte, ByteColor>(data.AsSpan());
        PixelsForOneCall().CopyTo(levels);
        Pixels.FillMips(levels, Width, Height, MipCount);
        return data;
    }

    /// <summary>
    /// Writes the pixels that <see cref="GetRawData"/> gave. Only the largest mip level is read; <see cref="Apply"/> makes the others.
    /// </summary>
    public void LoadRawData(ReadOnlySpan<byte> data)
    {
        if (data.Length < RawDataLength)
            throw new ArgumentException($"'{Name}' needs {RawDataLength} bytes, but got {data.Length}.", nameof(data));
        SetPixels(MemoryMarshal.Cast<byte, ByteColor>(data));
    }

    /// <summary>
    /// Shows what was written. If the texture had a picture, its pixels are ordinary ones from now on, and are no longer painted
    /// anew for a larger window.
    /// </summary>
    /// <param name="keepReadable">Whether code can go on to read and write the pixels. Otherwise their memory is freed.</param>
    public void Apply(bool keepReadable = true)
    {
        ByteColor[] pixels = PixelsToWrite();
        GiveUpPicture();
        IsReadable = keepReadable;
        if (GraphicsCard.Device is null) return; // the pixels stay in memory, since they are nowhere else

        int count = Pixels.Count(Width, Height, MipCount);
        ByteColor[] levels = ArrayPool<ByteColor>.Shared.Rent(count);
        Pixels.Premultiply(pixels, levels);
        Pixels.FillMips(levels, Width, Height, MipCount);
        Upload(Width, Height, MipCount, levels.AsSpan(0, count));
        ArrayPool<ByteColor>.Shared.Return(levels);
        if (!keepReadable) _pixels = null;
    }

    /// <summary>Shows what another texture shows now. The graphics card copies it, so code can't read the pixels afterwards.</summary>
    public void CopyFrom(Texture source)
    {
        GiveUpPicture();
        DeleteFromCard();
        _pixels = null;
        IsReadable = false;
        ImmediateDrawing.Copy(source, this);
    }

    /// <summary>How much of the texture's area shows something, from 0 to 1. Only pictures know this; all others count as solid.</summary>
    internal float SolidShare => LazyPicture?.Silhouette.SolidShare ?? 1;

    /// <summary>Whether the texture shows something near a point, exactly enough for a finger.</summary>
    /// <param name="point">A point of the texture, from (0, 0) in its lower left to (1, 1).</param>
    internal bool IsSolidAt(Vector2 point)
    {
        if (LazyPicture is not null) return LazyPicture.Silhouette.IsSolidAt(point);
        if (!IsReadable || _pixels is null) return true; // without pixels in memory, all of it counts
        return GetPixel((int)(point.X * Width), (int)(point.Y * Height)).A > 0;
    }

    /// <summary>Whether the texture hides what is behind a point. Glass does not.</summary>
    /// <inheritdoc cref="IsSolidAt"/>
    internal bool IsOpaqueAt(Vector2 point) => LazyPicture?.Silhouette.IsOpaqueAt(point) ?? IsSolidAt(point);

    internal override ByteColor[] ReadAllPixels()
    {
        if (LazyPicture is not null) return LoadPixels();
        return _pixels ?? base.ReadAllPixels();
    }

    /// <summary>Copies a block of pixels, so that its lower left comes to (x, y).</summary>
    private static void CopyBlock(
        ReadOnlySpan<ByteColor> from, int fromWidth, IntRect block, Span<ByteColor> to, int toWidth, int x, int y)
    {
        for (int row = 0; row < block.Height; row++)
            from.Slice((block.Y + row) * fromWidth + block.X, block.Width).CopyTo(to[((y + row) * toWidth + x)..]);
    }

    private static void RequireInside(IntRect block, Texture texture)
    {
        bool fits = block is { X: >= 0, Y: >= 0, Width: >= 0, Height: >= 0 }
            && block.Width <= texture.Width - block.X && block.Height <= texture.Height - block.Y;
        if (!fits)
        {
            throw new ArgumentOutOfRangeException(
                nameof(block), $"{block} does not lie inside '{texture.Name}', which is {texture.Width} by {texture.Height}.");
        }
    }

    private int IndexOf(int x, int y)
    {
        int column = (x % Width + Width) % Width; // never negative, unlike x % Width
        int row = (y % Height + Height) % Height;
        return row * Width + column;
    }

    /// <summary>Returns the pixels in memory, for code that writes them.</summary>
    private ByteColor[] PixelsToWrite()
    {
        RequireReadable();
        return LoadPixels();
    }

    /// <summary>Returns the pixels, and keeps them in memory for further calls.</summary>
    private ByteColor[] LoadPixels()
    {
        _pixels = PixelsForOneCall();
        return _pixels;
    }

    /// <summary>Returns the pixels for reading. Those of a picture are painted for this call only, if they aren't in memory.</summary>
    private ByteColor[] PixelsForOneCall()
    {
        if (LazyPicture is null) RequireReadable();
        return _pixels ?? LazyPicture?.PaintForReading() ?? new ByteColor[Width * Height];
    }

    private void RequireReadable()
    {
        if (!IsReadable) throw new InvalidOperationException($"'{Name}' is not readable. Work on its {nameof(ReadableCopy)}.");
    }

    /// <summary>Gives up the picture, and what the graphics card has of it.</summary>
    private void GiveUpPicture()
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
