using System.Buffers.Binary;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Desktop.Tests;

/// <summary>What was on the screen. Pixels count from the upper left, as in a picture viewer; colours are "#rrggbb".</summary>
public sealed class Screenshot
{
    private const int TOLERANCE = 8; // in each channel, of 255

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

    /// <summary>How many pixels have that colour, in an area or on the whole screen.</summary>
    public int Count(string color, IntRect? area = null, int tolerance = TOLERANCE) => Find(color, area, tolerance).Count();

    /// <summary>The smallest rectangle around all pixels of that colour; fails if there is none.</summary>
    public IntRect BoundsOf(string color, IntRect? area = null, int tolerance = TOLERANCE)
    {
        List<IntVector2> found = [.. Find(color, area, tolerance)];
        Assert.True(found.Count > 0, $"Nothing on the screen is {color}.");
        var (left, top) = (found.Min(pixel => pixel.X), found.Min(pixel => pixel.Y));
        return new IntRect(left, top, found.Max(pixel => pixel.X) - left + 1, found.Max(pixel => pixel.Y) - top + 1);
    }

    public void Save(string path)
    {
        using var bitmap = new SKBitmap(Width, Height) { Pixels = _pixels };
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>Reads an X window dump of 32 bits a pixel: a big-endian header, a colour table, then the rows.</summary>
    internal static Screenshot FromDump(string path, int top = 0, int? rowCount = null)
    {
        using var dump = File.OpenHandle(path, share: FileShare.ReadWrite);
        var header = new byte[20 * sizeof(int)];
        RandomAccess.Read(dump, header, 0);
        int Field(int index) => BinaryPrimitives.ReadInt32BigEndian(header.AsSpan(index * sizeof(int)));
        var (headerSize, width, height, tableEntries) = (Field(0), Field(4), rowCount ?? Field(5), Field(19));

        var rows = new byte[width * height * sizeof(uint)];
        RandomAccess.Read(dump, rows, headerSize + tableEntries * 12 + top * width * sizeof(uint));
        var pixels = Array.ConvertAll(MemoryMarshal.Cast<byte, uint>(rows).ToArray(), pixel => new SKColor(pixel | 0xff000000));
        return new Screenshot(width, height, pixels);
    }

    private IEnumerable<IntVector2> Find(string color, IntRect? area, int tolerance)
    {
        var (wanted, within) = (SKColor.Parse(color), area ?? new IntRect(0, 0, Width, Height));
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
