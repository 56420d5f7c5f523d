using SkiaSharp;
using Svg.Skia;

namespace Engine;

/// <summary>Paints an SVG picture in any size. To save memory, the file is read anew for each painting.</summary>
/// <param name="readSvg">Returns the text of the SVG file. Called on any thread.</param>
public sealed class SvgPixels(Func<string> readSvg) : IPixelSource
{
    /// <summary>Returns the same picture, but without all that is filled or drawn in one of these colours.</summary>
    /// <param name="colours">The colours, written exactly as in the file, such as <c>"#fcd53f"</c>.</param>
    public SvgPixels Without(params string[] colours) =>
        new(() => colours.Aggregate(readSvg(), static (svg, colour) => svg.Replace($"\"{colour}\"", "\"none\"")));

    public unsafe void Paint(Span<byte> pixels, int width, int height)
    {
        using var svg = new SKSvg();
        SKPicture picture = svg.FromSvg(readSvg()) ?? throw new FormatException("It is no SVG picture.");
        SKRect area = picture.CullRect;

        var format = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        ArgumentOutOfRangeException.ThrowIfLessThan(pixels.Length, format.BytesSize);
        fixed (byte* start = pixels)
        {
            using var surface = SKSurface.Create(format, (nint)start);
            surface.Canvas.Scale(width / area.Width, height / area.Height);
            surface.Canvas.Translate(-area.Left, -area.Top);
            surface.Canvas.DrawPicture(picture);
        }
    }
}
