using System.Buffers.Binary;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Desktop.Tests;

/// <summary>What was on the screen. Positions are pixels from the upper left corner, and colours are written as "#rrggbb".</summary>
public sealed class Screenshot
{
    private const int TOLERANCE = 8; // how far each of red, green and blue may be off, of 255

    private readonly SKColor[] _pixels;

    private Screenshot(int width, int height, SKColor[] pixels)
    {
        Width = width;
        Height = height;
        _pixels = pixels;
    }

    public int Width { get; }

    public int Height { get; }

    public SKColor this[int x, int y] => _pixels[y * Width + x];

    public bool Shows(int x, int y, string color, int tolerance = TOLERANCE) =>
        IsNear(this[x, y], SKColor.Parse(color), tolerance);

    public void AssertShows(int x, int y, string color, int tolerance = TOLERANCE) =>
        Assert.True(Shows(x, y, color, tolerance), $"At {x}, {y} the screen is #{this[x, y].ToString()[3..]}, not {color}.");

    /// <summary>Returns how many pixels have a colour, in an area or on the whole screen.</summary>
    public int Count(string color, IntRect? area = null, int tolerance = TOLERANCE) => Find(color, area, tolerance).Count();

    /// <summary>Returns the smallest rectangle around all pixels of a colour, and fails if there is none.</summary>
    public IntRect BoundsOf(string color, IntRect? area = null, int tolerance = TOLERANCE)
    {
        List<IntVector2> found = [.. Find(color, area, tolerance)];
        Assert.True(found.Count > 0, $"Nothing on the screen is {color}.");
        int left = found.Min(pixel => pixel.X);
        int top = found.Min(pixel => pixel.Y);
        int right = found.Max(pixel => pixel.X);
        int bottom = found.Max(pixel => pixel.Y);
        return new IntRect(left, top, right - left + 1, bottom - top + 1);
    }

    public void Save(string path)
    {
        using var bitmap = new SKBitmap(Width, Height) { Pixels = _pixels };
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>
    /// Reads an X window dump with 32 bits for each pixel. The file consists of a header of big-endian numbers, a table of colours, and the
    /// rows of pixels.
    /// </summary>
    /// <param name="top">The first row to read.</param>
    /// <param name="rowCount">How many rows to read; null for all.</param>
    internal static Screenshot FromDump(string path, int top = 0, int? rowCount = null)
    {
        const int HEADER_FIELDS = 20; // the least number of fields in a header
        const int TABLE_ENTRY_SIZE = 12; // bytes

        using var dump = File.OpenHandle(path, share: FileShare.ReadWrite);
        var header = new byte[HEADER_FIELDS * sizeof(int)];
        RandomAccess.Read(dump, header, 0);
        int headerSize = Field(0);
        int width = Field(4);
        int height = rowCount ?? Field(5);
        int tableEntries = Field(19);

        int rowsStart = headerSize + tableEntries * TABLE_ENTRY_SIZE;
        var rows = new byte[width * height * sizeof(uint)];
        RandomAccess.Read(dump, rows, rowsStart + top * width * sizeof(uint));
        var pixels = Array.ConvertAll(MemoryMarshal.Cast<byte, uint>(rows).ToArray(), pixel => new SKColor(pixel | 0xff000000)); // opaque
        return new Screenshot(width, height, pixels);

        int Field(int index) => BinaryPrimitives.ReadInt32BigEndian(header.AsSpan(index * sizeof(int)));
    }

    private IEnumerable<IntVector2> Find(string color, IntRect? area, int tolerance)
    {
        SKColor wanted = SKColor.Parse(color);
        IntRect within = area ?? new IntRect(0, 0, Width, Height);
        for (int y = within.Y; y < within.Y + within.Height; y++)
        {
            for (int x = within.X; x < within.X + within.Width; x++)
            {
                if (IsNear(this[x, y], wanted, tolerance)) yield return new IntVector2(x, y);
            }
        }
    }

    private static bool IsNear(SKColor a, SKColor b, int tolerance) =>
        Math.Abs(a.Red - b.Red) <= tolerance && Math.Abs(a.Green - b.Green) <= tolerance
        && Math.Abs(a.Blue - b.Blue) <= tolerance;
}
