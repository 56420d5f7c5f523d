using Content;
using Content.Water;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests a tub whose water consists of six rings. After a tap, one after another flashes white, from the middle outwards.
/// </summary>
public class TouchTubTests() : PropTest(FurnishRoom)
{
    /// <summary>The colours of the rings, from the innermost to the outermost.</summary>
    private static Color[] RingColors => [.. Part<LumaretRippleEffect>("Water").GetComponentsBelow<SpriteRenderer>()
        .Where(ring => ring.Name.StartsWith("ripple")).Select(ring => ring.Color)];

    private static void FurnishRoom(Stage room) => room.AddTouchTub(683, 612);

    [Theory, InlineData(false), InlineData(true)]
    public void Rings_light_up_outwards_and_get_their_own_colours_back_however_fast_one_taps(bool leaves)
    {
        Color[] ownColors = RingColors;
        List<int> lit = [];
        Tap("Water");
        for (int frame = 0; frame < 60; frame++)
        {
            Tick();
            int ring = FindLightestRing();
            bool isWhite = RingColors[ring].R > 0.95f;
            if (isWhite && !lit.Contains(ring)) lit.Add(ring);
        }
        lit.Remove(0); // the innermost ring may have flashed before Tap was done
        Assert.Equal([1, 2, 3, 4, 5], lit);

        for (int tap = 0; tap < 6; tap++) Tap("Water");
        if (leaves) LeaveAndComeBack();
        else WaitSeconds(3);
        Color[] colorsAfterwards = RingColors;
        Assert.Equal(ownColors.Length, colorsAfterwards.Length);
        for (int ring = 0; ring < ownColors.Length; ring++)
            AssertNear(ToVector3(ownColors[ring]), ToVector3(colorsAfterwards[ring]), 0.01f);

        // Returns the ring that has changed most towards white.
        int FindLightestRing()
        {
            Color[] colors = RingColors;
            return Enumerable.Range(0, colors.Length).MaxBy(ring => colors[ring].R - ownColors[ring].R);
        }

        static Vector3 ToVector3(Color color) => color.ToVector().AsVector3();
    }
}
