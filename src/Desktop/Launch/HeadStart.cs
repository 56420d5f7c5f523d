using Content;
using Quorrel;
using SkiaSharp;

namespace Desktop;

/// <summary>What other cores do while the window opens, so that the splash need not wait for it.</summary>
internal static class HeadStart
{
    private const int THUMBNAIL = 8, BYTES_A_PIXEL = 4;

    public static Task<GameSetup> Begin(Func<GameSetup> makeSetup)
    {
        // The very first painting takes as long as a hundred others. This picture has icons, so they are read too.
        var pixels = new byte[THUMBNAIL * THUMBNAIL * BYTES_A_PIXEL];
        Task.Run(() => Pictures.Splash.Meadow.Pixels.Paint(pixels, THUMBNAIL, THUMBNAIL));
        Task.Run(() => SKFontManager.Default); // looks through the system's fonts, which the first letter would wait for
        return Task.Run(() =>
        {
            GameSetup setup = makeSetup();
            SerializationMappings.InitializeAsync(); // only now are the assemblies loaded whose types it lists
            return setup;
        });
    }
}
