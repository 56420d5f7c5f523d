using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Converts pixels for the graphics card: premultiplies colours by their alpha, flips rows and makes mip levels. Colours that are
/// not premultiplied would give a picture dark edges when the card filters it.
/// </summary>
internal static class Pixels
{
    /// <summary>Returns the number of mip levels that halve a texture until it is a single pixel.</summary>
    public static int MipCount(int width, int height) => BitOperations.Log2((uint)Math.Max(width, height)) + 1;

    /// <summary>Returns how many pixels the first <paramref name="mipCount"/> mip levels have together.</summary>
    public static int Count(int width, int height, int mipCount)
    {
        int count = 0;
        for (int level = 0; level < mipCount; level++) count += Math.Max(1, width >> level) * Math.Max(1, height >> level);
        return count;
    }

    public static ByteColor Premultiplied(Color color) => Premultiplied((ByteColor)color);

    /// <summary>Multiplies each colour by its alpha.</summary>
    /// <param name="to">Takes the result, and is at least as long as the source.</param>
    public static void Premultiply(ReadOnlySpan<ByteColor> from, Span<ByteColor> to)
    {
        // A page of glyphs has a million pixels. Its upper rows, which come last, are mostly clear: these are only cleared, not computed.
        int used = MemoryMarshal.Cast<ByteColor, uint>(from).LastIndexOfAnyExcept(0u) + 1;
        for (int i = 0; i < used; i++) to[i] = Premultiplied(from[i]);
        to[used..from.Length].Clear();
    }

    /// <summary>Divides each colour by its alpha. Clear pixels stay as they are.</summary>
    public static void Unpremultiply(Span<ByteColor> pixels)
    {
        foreach (ref ByteColor pixel in pixels)
        {
            if (pixel.A is 0 or 255) continue;
            pixel = new ByteColor(Divide(pixel.R, pixel.A), Divide(pixel.G, pixel.A), Divide(pixel.B, pixel.A), pixel.A);
        }

        static byte Divide(int channel, int alpha) => (byte)Math.Min(255, (channel * 255 + alpha / 2) / alpha);
    }

    /// <summary>Turns a picture upside down.</summary>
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

    /// <summary>Fills the smaller mip levels, each from the one before.</summary>
    /// <param name="levels">The largest level, followed by room for the others.</param>
    public static void FillMips(Span<ByteColor> levels, int width, int height, int mipCount)
    {
        Span<uint> packed = MemoryMarshal.Cast<ByteColor, uint>(levels); // the four bytes of each colour in one number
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
            var (low, high, upperShare) = NeighboursOf(y, stepY, height);
            ReadOnlySpan<uint> lower = from.Slice(low * width, width);
            ReadOnlySpan<uint> upper = from.Slice(high * width, width);
            for (int x = 0; x < newWidth; x++)
            {
                var (left, right, rightShare) = NeighboursOf(x, stepX, width);
                uint lowerMix = Mix(lower[left], lower[right], rightShare);
                uint upperMix = Mix(upper[left], upper[right], rightShare);
                to[y * newWidth + x] = Mix(lowerMix, upperMix, upperShare);
            }
        }
    }

    /// <summary>Finds the two old rows or columns around the middle of a new one.</summary>
    /// <param name="index">The new row or column.</param>
    /// <param name="step">How many old ones there are for each new one.</param>
    /// <param name="length">How many old ones there are.</param>
    /// <returns>Both, and how much the second one counts, in 256ths.</returns>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static (int First, int Second, uint SecondShare) NeighboursOf(int index, float step, int length)
    {
        int middleIn256ths = (int)(((index + 0.5f) * step - 0.5f) * 256);
        int first = middleIn256ths >> 8;
        return (first, Math.Min(first + 1, length - 1), (uint)middleIn256ths & 255);
    }

    /// <summary>Mixes two pixels. Every second byte is masked out, so that one multiplication mixes two channels.</summary>
    /// <param name="share">How much of the second pixel to take, in 256ths.</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Mix(uint first, uint second, uint share)
    {
        const uint RED_AND_BLUE = 0x00FF00FF;
        const uint ROUNDING = 0x00800080; // half a step for each of the two channels
        uint redBlue = (first & RED_AND_BLUE) * (256 - share) + (second & RED_AND_BLUE) * share + ROUNDING;
        uint greenAlpha = (first >> 8 & RED_AND_BLUE) * (256 - share) + (second >> 8 & RED_AND_BLUE) * share + ROUNDING;
        return (redBlue >> 8 & RED_AND_BLUE) | (greenAlpha & ~RED_AND_BLUE);
    }
}
