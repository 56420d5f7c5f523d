using Content;

namespace Play;

public class SeaStationTests() : PlaceTest(SeaStation.Definition)
{
    private static bool IsWhaleHere => Part<Transform>("Whale's window/Whale").LocalX < 4; // further right, the window hides it

    [Fact]
    public void The_horn_calls_the_whale_which_goes_home_also_if_the_child_leaves_meanwhile()
    {
        for (int visit = 0; visit < 2; visit++)
        {
            Assert.False(IsWhaleHere);
            Tap("Shell horn/Shell");
            WaitSeconds(2.5f);
            Assert.True(IsWhaleHere);
            if (visit == 0) LeaveAndComeBack();
            WaitSeconds(7);
        }
        Assert.False(IsWhaleHere);
    }

    [Fact]
    public void The_plant_before_the_landing_rustles()
    {
        Press(Part<Clickable>("Plant")).Up();
        Assert.True(MeasureMovement(() => TiltOf(Part<Transform>("Plant/plant"))) > 1);
    }
}
