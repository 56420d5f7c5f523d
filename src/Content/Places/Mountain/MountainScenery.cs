using static Content.Pictures.Mountain;

namespace Content;

/// <summary>The firs along the mountain, behind everything else. They shake off their snow at a touch.</summary>
internal static class MountainScenery
{
    private static readonly (Picture Fir, float X)[] _firs =
    [
        (PineSmall, 40), (PineLarge, 400), (PineLarge, 1590), (PineSmall, 2250), (PineLarge, 2420),
        (PineSmall, 2560), (PineLarge, 3500),
    ];

    public static void AddFirs(this Backdrop scenery)
    {
        const float FOOT_Y = 570;

        foreach ((Picture fir, float x) in _firs)
        {
            // A finger has to meet the middle of the tree, and not the empty corners of its picture.
            float top = -Board.Pixels(fir.DrawnArea.Max.Y);
            float touchWidth = Board.Pixels(fir.DrawnArea.Width) * 0.7f;
            float touchHeight = -top * 0.8f;
            Piece tree = scenery.AddGroup("Fir", x, FOOT_Y).Layers(fir).IgnoredByLamps().TouchArea(0, top / 2, touchWidth, touchHeight);
            tree.Pressed().Swings(degrees: 2).Sounds(Sounds.Tap.Rustle).Puffs(Toys.Snowmen.Snow, 0, top * 0.8f);
        }
    }
}
