using SkiaSharp;

namespace Engine;

/// <summary>
/// A PNG or JPEG picture from outside the game. To save memory, only the file's bytes are kept. They are decoded each time that the
/// picture is painted.
/// </summary>
internal sealed class EncodedPixels : IPixelSource
{
    /// <summary>
    /// The longest side, in pixels, that a picture may have. A larger one is refused before it is decoded, as a file of a few bytes can
    /// claim to be a picture of gigabytes.
    /// </summary>
    public const int MAX_SIDE = 4096;

    private readonly byte[] _file;

    /// <summary>Decodes the picture once, so that a damaged one is noticed here and not when it is shown.</summary>
    /// <param name="file">The bytes of the file.</param>
    /// <exception cref="FormatException">The file is no PNG or JPEG picture, is too large, or is cut short.</exception>
    public EncodedPixels(byte[] file)
    {
        _file = file;
        using SKBitmap picture = Decode();
        Width = picture.Width;
        Height = picture.Height;
    }

    public int Width { get; }

    public int Height { get; }

    public unsafe void Paint(Span<byte> pixels, int width, int height)
    {
        using SKBitmap picture = Decode();
        using SKImage image = SKImage.FromBitmap(picture);
        var format = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        ArgumentOutOfRangeException.ThrowIfLessThan(pixels.Length, format.BytesSize);
        fixed (byte* start = pixels)
        {
            using var target = new SKPixmap(format, (nint)start);
            image.ScalePixels(target, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
    }

    private SKBitmap Decode()
    {
        using var data = SKData.CreateCopy(_file);
        using SKCodec codec = SKCodec.Create(data) ?? throw new FormatException("It is no picture.");
        if (codec.EncodedFormat is not (SKEncodedImageFormat.Png or SKEncodedImageFormat.Jpeg))
            throw new FormatException($"It is a {codec.EncodedFormat} picture, and neither PNG nor JPEG.");
        if (codec.Info.Width > MAX_SIDE || codec.Info.Height > MAX_SIDE)
            throw new FormatException($"It is {codec.Info.Width} by {codec.Info.Height} pixels, and {MAX_SIDE} is the most.");

        var picture = new SKBitmap(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        SKCodecResult result = codec.GetPixels(picture.Info, picture.GetPixels());
        if (result == SKCodecResult.Success) return picture;
        picture.Dispose();
        throw new FormatException($"It cannot be decoded ({result}).");
    }
}
