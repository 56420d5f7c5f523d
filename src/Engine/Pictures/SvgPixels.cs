using SkiaSharp;
using Svg.Skia;

namespace Engine;

/// <summary>Paints an SVG picture at whatever size is asked for. Nothing of it is kept between two paintings.</summary>
public sealed class SvgPixels(Func<string> readSvg) : IPixelSource
{
    /// <summary>The same drawing without all that has one of these colours, written as there: <c>"#fcd53f"</c>.</summary>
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
