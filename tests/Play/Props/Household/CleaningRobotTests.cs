using Content;
using Content.Household;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests the cleaning robot. It drives once round its corners and home again, sweeps up the rubbish on its way, and takes along whatever
/// stands on it.
/// </summary>
public class CleaningRobotTests() : PropTest(FurnishRoom)
{
    private const string BUTTON = "Robot's dock/robot-button";

    // The corners of the robot's round, in pixels.
    private const float LEFT_CORNER_X = 400;
    private const float RIGHT_CORNER_X = 900;
    private const float CORNERS_Y = 720;

    private static Vector2 RobotPosition => Find<CleaningRobot>().Transform.PositionXY;

    private static Draggable Bear => Toy("teddy-bear");

    private static void FurnishRoom(Stage room)
    {
        room.AddCleaningRobot(683, 606, (LEFT_CORNER_X, CORNERS_Y), (RIGHT_CORNER_X, CORNERS_Y));
        room.AddRubbish((600, CORNERS_Y), (400, 660)); // crumbs on the robot's way, and fluff beside it
        room.AddToy(Icons.TeddyBear, Stuff.Plush, 800, 728, height: 60);
    }

    [Fact]
    public void It_drives_round_sweeps_up_rubbish_and_takes_along_who_rides_on_it()
    {
        Vector2 home = RobotPosition;
        Carry(Bear, home + new Vector2(0, 0.7f)); // onto the robot
        Tap(BUTTON);
        WaitUntil(() => RobotPosition.X < Board.Units(LEFT_CORNER_X) + 0.1f, maxSeconds: 3);
        AssertBearRidesOnRobot();
        WaitUntil(() => RobotPosition.X > Board.Units(RIGHT_CORNER_X) - 0.1f, maxSeconds: 5);
        Assert.False(IsShown("rubbish-crumbs"));
        Assert.True(IsShown("rubbish-fluff"));
        Assert.True(IsShown("teddy-bear"));

        // At home, the robot sleeps, and swallows nothing.
        WaitSeconds(3);
        AssertSleepsAt(home);
        Carry(Toy("rubbish-fluff"), home + new Vector2(0, -0.05f));
        WaitSeconds(2);
        Assert.True(IsShown("rubbish-fluff"), "The robot swallows things in its sleep.");
    }

    [Fact]
    public void What_is_put_on_it_as_it_drives_goes_along()
    {
        Tap(BUTTON);
        Finger finger = Hold(Bear, RobotPosition + Vector2.UnitY);

        // The robot has driven on meanwhile. So the bear is moved over it once more before the finger lets go.
        Vector2 aboveRobot = RobotPosition + new Vector2(0, 0.8f);
        Vector2 wayOfBear = aboveRobot - Bear.Transform.PositionXY;
        finger.MoveTo(finger.WorldPoint + wayOfBear, frames: 2).Up();
        WaitSeconds(1);
        AssertBearRidesOnRobot();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_second_tap_or_a_visit_elsewhere_sends_it_home_and_it_starts_again(bool leaves)
    {
        Vector2 home = RobotPosition;
        Tap(BUTTON);
        WaitSeconds(1);
        if (leaves) LeaveAndComeBack();
        else Tap("Cleaning robot");
        AssertSleepsAt(home);

        Tap(BUTTON);
        WaitSeconds(1);
        Assert.NotEqual(home, RobotPosition);
        WaitSeconds(13); // more than a whole round takes
        Assert.Equal(home, RobotPosition);
    }

    private static void AssertBearRidesOnRobot() => AssertNear(RobotPosition, Bear.Transform.PositionXY, within: 0.8f);

    private static void AssertSleepsAt(Vector2 home)
    {
        Assert.Equal(home, RobotPosition);
        Assert.True(IsShown("Cleaning robot/robot-face-asleep"));
    }
}
