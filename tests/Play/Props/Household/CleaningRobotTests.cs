using Content;
using Content.Household;
using Framework.Custom;

namespace Play;

public class CleaningRobotTests() : PropTest(FurnishRoom)
{
    private const string BUTTON = "Robot's dock/robot-button";

    private static Vector2 Robot => Find<CleaningRobot>().Transform.PositionXY;

    private static void FurnishRoom(Stage room)
    {
        room.AddCleaningRobot(683, 606, (400, 720), (900, 720));
        room.AddRubbish((600, 720), (400, 660));
        room.AddToy(Icons.TeddyBear, Stuff.Plush, 800, 728, height: 60);
    }

    [Fact]
    public void It_drives_round_sweeps_up_rubbish_and_takes_along_who_rides_on_it()
    {
        Vector2 home = Robot;
        Carry(Toy("teddy-bear"), home + new Vector2(0, 0.7f));
        Tap(BUTTON);
        WaitUntil(() => Robot.X < 4.1f, maxSeconds: 3);
        AssertNear(Robot, Toy("teddy-bear").Transform.PositionXY, within: 0.8f);
        WaitUntil(() => Robot.X > 8.9f, maxSeconds: 5);
        Assert.False(IsShown("rubbish-crumbs"));
        Assert.True(IsShown("rubbish-fluff") && IsShown("teddy-bear"));

        WaitSeconds(3);
        Assert.Equal(home, Robot);
        Assert.True(IsShown("Cleaning robot/robot-face-asleep"));
        Carry(Toy("rubbish-fluff"), home + new Vector2(0, -0.05f));
        WaitSeconds(2);
        Assert.True(IsShown("rubbish-fluff"), "It swallows things in its sleep.");
    }

    [Fact]
    public void What_is_put_on_it_as_it_drives_goes_along()
    {
        Draggable bear = Toy("teddy-bear");
        Tap(BUTTON);
        Finger finger = Hold(bear, Robot + Vector2.UnitY);
        finger.MoveTo(finger.WorldPoint + Robot + new Vector2(0, 0.8f) - bear.Transform.PositionXY, frames: 2).Up();
        WaitSeconds(1);
        AssertNear(Robot, bear.Transform.PositionXY, within: 0.8f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_second_tap_or_a_visit_elsewhere_sends_it_home_and_it_starts_again(bool leaves)
    {
        Vector2 home = Robot;
        Tap(BUTTON);
        WaitSeconds(1);
        if (leaves) LeaveAndComeBack();
        else Tap("Cleaning robot");
        Assert.Equal(home, Robot);
        Assert.True(IsShown("Cleaning robot/robot-face-asleep"));

        Tap(BUTTON);
        WaitSeconds(1);
        Assert.NotEqual(home, Robot);
        WaitSeconds(13);
        Assert.Equal(home, Robot);
    }
}
