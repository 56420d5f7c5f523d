using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Arithmetic on rows of pixels. The card gets them premultiplied: filtered otherwise, edges turn dark.</summary>
internal static class Pixels
{
    public static int MipCount(int width, int height) => BitOperations.Log2((uint)Math.Max(width, height)) + 1;

    /// <summary>How many pixels that many mip levels have together.</summary>
    public static int Count(int width, int height, int mipCount)
    {
        int count = 0;
        for (int level = 0; level < mipCount; level++) count += Math.Max(1, width >> level) * Math.Max(1, height >> level);
        return count;
    }

    public static ByteColor Premultiplied(Color color) => Premultiplied((ByteColor)color);

    public static void Premultiply(ReadOnlySpan<ByteColor> from, Span<ByteColor> to)
    {
        // A page of glyphs is a million pixels, and those above its last shelf are all clear.
        int used = MemoryMarshal.Cast<ByteColor, uint>(from).LastIndexOfAnyExcept(0u) + 1;
        for (int i = 0; i < used; i++) to[i] = Premultiplied(from[i]);
        to[used..from.Length].Clear();
    }

    public static void Unpremultiply(Span<ByteColor> pixels)
    {
        foreach (ref ByteColor pixel in pixels)
        {
            if (pixel.A is 0 or 255) continue;
            pixel = new ByteColor(Divide(pixel.R, pixel.A), Divide(pixel.G, pixel.A), Divide(pixel.B, pixel.A), pixel.A);
        }

        static byte Divide(int channel, int alpha) => (byte)Math.Min(255, (channel * 255 + alpha / 2) / alpha);
    }

    public static void FlipRows(Span<ByteColor> pixels, int width, int height)
    {
        var spare = new ByteColor[width];
        for (int y = 0; y < height / 2; y++)
        {
            Span<ByteColor> low = pixels.Slice(y * width, width);
            Span<ByteColor> high = pixels.Slice((height - 1 - y) * width, width);
            low.CopyTo(spare);
            high.CopyTo(low);
            spare.CopyTo(high);
        }
    }

    /// <summary>Fills the smaller levels that follow the largest one in <paramref name="levels"/>.</summary>
    public static void FillMips(Span<ByteColor> levels, int width, int height, int mipCount)
    {
        Span<uint> packed = MemoryMarshal.Cast<ByteColor, uint>(levels);
        for (int level = 1; level < mipCount; level++)
        {
            Span<uint> smaller = packed[(width * height)..];
            Halve(packed, width, height, smaller);
            packed = smaller;
            width = Math.Max(1, width / 2);
            height = Math.Max(1, height / 2);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static ByteColor Premultiplied(ByteColor color)
    {
        if (color.A == 255) return color;
        return new ByteColor(Scale(color.R, color.A), Scale(color.G, color.A), Scale(color.B, color.A), color.A);

        static byte Scale(int channel, int alpha) => (byte)((channel * alpha + 127) / 255);
    }

    // An odd side does not halve evenly. Each new pixel mixes the four old ones around its true middle, so that
    // no row is dropped and the picture does not shift from level to level.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Halve(ReadOnlySpan<uint> from, int width, int height, Span<uint> to)
    {
        int newWidth = Math.Max(1, width / 2);
        int newHeight = Math.Max(1, height / 2);
        float stepX = (float)width / newWidth;
        float stepY = (float)height / newHeight;
        for (int y = 0; y < newHeight; y++)
        {
            var (low, high, up) = NeighboursOf(y, stepY, height);
            ReadOnlySpan<uint> lower = from.Slice(low * width, width);
            ReadOnlySpan<uint> upper = from.Slice(high * width, width);
            for (int x = 0; x < newWidth; x++)
            {
                var (left, right, across) = NeighboursOf(x, stepX, width);
                to[y * newWidth + x] = Mix(Mix(lower[left], lower[right], across), Mix(upper[left], upper[right], across), up);
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static (int First, int Second, uint Share) NeighboursOf(int index, float step, int length)
    {
        int middle = (int)(((index + 0.5f) * step - 0.5f) * 256);
        return (middle >> 8, Math.Min((middle >> 8) + 1, length - 1), (uint)middle & 255);
    }

    /// <summary>Mixes two channels at a time; <paramref name="share"/> is that of the second pixel, in 256ths.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Mix(uint first, uint second, uint share)
    {
        const uint EVEN = 0x00FF00FF;
        const uint HALF = 0x00800080;
        uint redBlue = (first & EVEN) * (256 - share) + (second & EVEN) * share + HALF;
        uint greenAlpha = (first >> 8 & EVEN) * (256 - share) + (second >> 8 & EVEN) * share + HALF;
        return (redBlue >> 8 & EVEN) | (greenAlpha & ~EVEN);
    }
}
