using Content;
using Content.Household;

namespace Play;

public class ShowerTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddShower(683, 640);

    [Fact]
    public void It_runs_behind_its_curtain_until_it_is_turned_off()
    {
        Tap("shower-head");
        Tap("shower-curtain-open");
        Restart();
        Assert.True(IsShown("Shower/Water") && IsShown("shower-curtain-closed"));

        Tap("shower-head");

        Assert.False(IsShown("Shower/Water"));
    }

    [Theory, InlineData(0, true), InlineData(3, true), InlineData(-3, false)]
    public void A_finger_draws_the_curtain_if_it_lingers_or_pulls_it_that_way(float wayOfFinger, bool draws)
    {
        Clickable curtain = Part<Clickable>("shower-curtain-open");
        Vector2 spot = Reach.FindTouchableSpot(curtain)!.Value;
        Finger finger = Press(curtain).Rest(15);
        if (wayOfFinger != 0) finger.MoveTo(spot + new Vector2(wayOfFinger, 0), frames: 10);
        finger.Up();
        Tick();

        Assert.Equal(draws, IsShown("shower-curtain-closed"));
    }
}
