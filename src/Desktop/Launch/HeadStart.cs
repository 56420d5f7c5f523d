using System.Diagnostics;
using Content;
using Framework.Core.Managers;
using Quorrel;
using SkiaSharp;

namespace Desktop;

/// <summary>Does slow work on other processor cores before the game needs the results, so that start-up is short.</summary>
public static class HeadStart
{
    private const int THUMBNAIL_SIZE = 8; // pixels
    private const int BYTES_PER_PIXEL = 4;

    /// <summary>Prepares what the splash screen needs, while the window opens.</summary>
    /// <returns>What <paramref name="makeSetup"/> has made, once that is finished.</returns>
    internal static Task<GameSetup> PrepareSplash(Func<GameSetup> makeSetup)
    {
        // The first picture that a process paints takes as long as a hundred later ones. So a tiny copy of the splash is painted first;
        // this reads the icons too, because the picture contains some.
        var pixels = new byte[THUMBNAIL_SIZE * THUMBNAIL_SIZE * BYTES_PER_PIXEL];
        Task.Run(() => Pictures.Splash.Meadow.Pixels.Paint(pixels, THUMBNAIL_SIZE, THUMBNAIL_SIZE));

        // Makes Skia look through the system's fonts. Otherwise the first text would wait for that.
        Task.Run(() => SKFontManager.Default);

        return Task.Run(() =>
        {
            GameSetup setup = makeSetup();

            // This lists the saved types of all loaded assemblies, and making the setup has loaded the last of them.
            SerializationMappings.InitializeAsync();
            return setup;
        });
    }

    /// <summary>
    /// Loads the code of all places, while the splash screen is shown. Does nothing in a debug build, whose code isn't precompiled.
    /// </summary>
    [Conditional("RELEASE")]
    public static void WarmUpCode() => CodeWarmUp.Begin(
        typeof(Game).Assembly, typeof(SerializationMappings).Assembly, typeof(RoomManager).Assembly, typeof(Place).Assembly);
}
