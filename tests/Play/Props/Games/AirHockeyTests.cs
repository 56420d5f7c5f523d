using Content;
using Content.Games;
using Framework.Custom;

namespace Play;

public class AirHockeyTests() : PropTest(FurnishRoom)
{
    private const string ON = "Air hockey/air-hockey-button-on";
    private const string OFF = "Air hockey/air-hockey-button-off";

    private static AirHokey Match => Part<AirHokey>("Air hockey/Rink");

    private static Rigidbody2D Puck => Part<Rigidbody2D>("Rink/Puck");

    private static (string, string) Score => (Match.leftScoreDisplay.Text, Match.rightScoreDisplay.Text);

    private static Vector2 Middle => Match.Transform.PositionXY + new Vector2(0, 0.225f);

    private static void FurnishRoom(Stage room)
    {
        room.AddAirHockey(683, 640);
        room.AddToy(Icons.TeddyBear, Stuff.Plush, 200, 720, height: 60);
    }

    [Theory, InlineData(1), InlineData(-1)]
    public void A_pusher_in_the_finger_shoots_the_puck_into_a_goal(int side)
    {
        Tap(ON);
        Assert.Equal(
            (("00", "00"), true, true),
            (Score, Match.leftScoreDisplay.GameObject.IsActiveInHierarchy, Rooms.CurrentRoom!.disableSlide));

        Draggable pusher = Toy(side > 0 ? "air-hockey-pusher-teal" : "air-hockey-pusher-red");
        Finger finger = Press(pusher);
        WaitUntil(() =>
        {
            finger.MoveTo(Puck.Transform.PositionXY - new Vector2(0.3f * side, 0), frames: 2);
            return Score != ("00", "00");
        }, maxSeconds: 10);
        finger.Up();
        Assert.Equal(side > 0 ? ("00", "01") : ("01", "00"), Score);
        WaitSeconds(0.2f);
        Assert.Equal(Middle.X, Puck.Transform.X, 0.3f);
        Assert.InRange(MathF.Abs(Puck.Velocity.X), 0.4f, 1);

        Tap(OFF);
        Assert.Equal((false, false), (Match.leftScoreDisplay.GameObject.IsActiveInHierarchy, Rooms.CurrentRoom!.disableSlide));
        AssertNear(Middle, Puck.Transform.PositionXY, 0.01f);
    }

    [Fact]
    public void Only_the_puck_scores_and_only_in_a_match()
    {
        Vector2 goal = Match.Transform.PositionXY + new Vector2(1.8f, 0.3f);
        Tap(ON);
        Carry(Toy("teddy-bear"), goal);
        Assert.Equal(("00", "00"), Score);

        Puck.Transform.PositionXY = goal - new Vector2(0.4f, 0);
        Puck.Velocity = new Vector2(2, 0);
        WaitUntil(() => Score == ("00", "01"), maxSeconds: 1);
        Match.TurnMachineOff();
        WaitSeconds(1);
        AssertNear(Middle, Puck.Transform.PositionXY, 0.01f);
    }

    [Fact]
    public void Nobody_scores_while_nobody_plays()
    {
        for (int serve = 0; serve < 6; serve++)
        {
            Tap(ON);
            WaitSeconds(4);
            Assert.Equal(("00", "00"), Score);
        }
    }

    [Fact]
    public void A_match_that_nobody_plays_any_more_ends_and_lets_the_room_slide()
    {
        Tap(ON);
        WaitSeconds(14);
        Finger finger = Press(Toy("air-hockey-pusher-red")).MoveTo(Middle);
        WaitSeconds(14);
        finger.Up();
        Assert.True(Rooms.CurrentRoom!.disableSlide);
        WaitSeconds(16);
        Assert.Equal((false, false), (Match.leftScoreDisplay.GameObject.IsActiveInHierarchy, Rooms.CurrentRoom!.disableSlide));
    }

    [Fact]
    public void A_pusher_let_go_over_the_other_stays_on_the_table()
    {
        Draggable red = Toy("air-hockey-pusher-red");
        Draggable teal = Toy("air-hockey-pusher-teal");
        Carry(red, Middle + new Vector2(0.5f, 0));
        Carry(teal, red.Transform.PositionXY + new Vector2(0.1f, 0.1f));
        WaitSeconds(1);
        Assert.InRange(teal.Transform.Y, Match.Transform.Y - 1, Match.Transform.Y + 1);
    }

    [Fact]
    public void Left_in_the_middle_of_a_match_it_is_off_with_its_puck_in_the_middle()
    {
        Tap(ON);
        WaitSeconds(0.5f);
        LeaveAndComeBack();
        Assert.Equal((false, false), (Match.leftScoreDisplay.GameObject.IsActiveInHierarchy, Rooms.CurrentRoom!.disableSlide));
        AssertNear(Middle, Puck.Transform.PositionXY, 0.01f);
    }
}
