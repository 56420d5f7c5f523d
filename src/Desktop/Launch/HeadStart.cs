using System.Diagnostics;
using Content;
using Framework.Core.Managers;
using Quorrel;
using SkiaSharp;

namespace Desktop;

/// <summary>What other cores do ahead of time, so that the game need not wait for it.</summary>
public static class HeadStart
{
    private const int THUMBNAIL = 8;
    private const int BYTES_A_PIXEL = 4;

    /// <summary>While the window opens: what the splash needs.</summary>
    internal static Task<GameSetup> Begin(Func<GameSetup> makeSetup)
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

    /// <summary>During the splash: the code that the places need. Only a release has it precompiled.</summary>
    [Conditional("RELEASE")]
    public static void WarmUpCode() => CodeWarmUp.Begin(
        typeof(Game).Assembly, typeof(SerializationMappings).Assembly, typeof(RoomManager).Assembly, typeof(Place).Assembly);
}
