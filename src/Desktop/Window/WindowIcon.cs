using Raylib_cs;
using SkiaSharp;
using Image = Raylib_cs.Image;

namespace Desktop;

/// <summary>
/// The icon of the window in the title bar and the task bar. macOS takes the icon of the application bundle instead.
/// </summary>
internal static unsafe class WindowIcon
{
    private static readonly int[] _sizes = [16, 32, 48, 256]; // the pictures that Talloway.ico contains, in pixels

    public static void Set()
    {
        if (OperatingSystem.IsMacOS()) return;
        using SKCodec file = SKCodec.Create(typeof(WindowIcon).Assembly.GetManifestResourceStream("Talloway.ico")!);
        SKBitmap[] pictures = Array.ConvertAll(_sizes, size => Read(file, size));
        fixed (Image* images = Array.ConvertAll(pictures, ToImage)) Raylib.SetWindowIcons(images, pictures.Length);
        Array.ForEach(pictures, picture => picture.Dispose());
    }

    private static SKBitmap Read(SKCodec file, int size)
    {
        var picture = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        file.GetPixels(picture.Info, picture.GetPixels());
        return picture;
    }

    private static Image ToImage(SKBitmap picture) => new()
    {
        Data = (void*)picture.GetPixels(),
        Width = picture.Width,
        Height = picture.Height,
        Mipmaps = 1,
        Format = PixelFormat.UncompressedR8G8B8A8,
    };
}
