using Content;
using Content.Water;
using Framework.Custom;

namespace Play;

public class TouchTubTests() : PropTest(FurnishRoom)
{
    private static Color[] Rings => [.. Part<LumaretRippleEffect>("Water").GetComponentsBelow<SpriteRenderer>()
        .Where(ring => ring.Name.StartsWith("ripple")).Select(ring => ring.Color)];

    private static void FurnishRoom(Stage room) => room.AddTouchTub(683, 612);

    [Theory, InlineData(false), InlineData(true)]
    public void Rings_light_up_outwards_and_get_their_own_colours_back_however_fast_one_taps(bool leaves)
    {
        Color[] atRest = Rings;
        List<int> lit = [];
        Tap("Water");
        for (int frame = 0; frame < 60; frame++)
        {
            Tick();
            int brightest = Rings.Index().MaxBy(ring => ring.Item.R - atRest[ring.Index].R).Index;
            if (Rings[brightest].R > 0.95f && !lit.Contains(brightest)) lit.Add(brightest);
        }
        Assert.Equal([1, 2, 3, 4, 5], lit.Where(ring => ring > 0));

        for (int tap = 0; tap < 6; tap++) Tap("Water");
        if (leaves) LeaveAndComeBack();
        else WaitSeconds(3);
        Assert.All(Rings.Zip(atRest), ring => AssertNear(ring.Second.ToVector().AsVector3(), ring.First.ToVector().AsVector3(), 0.01f));
    }
}
