using Content;
using Content.Lights;

namespace Play;

public class FairyLightsTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddFairyLights(683, 40);

    [Fact]
    public void Their_show_goes_on_after_leaving_and_ends_dark()
    {
        Tap("pull-cord");
        Assert.Equal((true, false), (IsShown("Star 1/Lit"), IsShown("Star 6/Lit")));
        LeaveAndComeBack();
        WaitSeconds(4);

        Assert.DoesNotContain(Enumerable.Range(1, 6), star => IsShown($"Star {star}/Lit"));
    }
}
