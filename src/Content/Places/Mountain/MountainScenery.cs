using static Content.Pictures.Mountain;

namespace Content;

/// <summary>The firs, which shake off their snow at a touch.</summary>
internal static class MountainScenery
{
    private static readonly (Picture Fir, float X)[] _firs =
    [
        (PineSmall, 40), (PineLarge, 400), (PineLarge, 1590), (PineSmall, 2250), (PineLarge, 2420),
        (PineSmall, 2560), (PineLarge, 3500),
    ];

    public static void AddFirs(this Backdrop scenery)
    {
        foreach ((Picture fir, float x) in _firs)
        {
            float top = -Board.Pixels(fir.DrawnArea.Max.Y);
            scenery.Thing("Fir", x, 570).Layers(fir).IgnoredByLamps()
                .TouchArea(0, top / 2, width: Board.Pixels(fir.DrawnArea.Width) * 0.7f, height: -top * 0.8f)
                .Pressed().Swings(degrees: 2).Sounds(Sounds.Tap.Rustle).Puffs(Toys.Snowmen.Snow, 0, top * 0.8f);
        }
    }
}
