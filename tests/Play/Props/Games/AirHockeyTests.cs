using Content;
using Content.Games;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests the air hockey table. A green button begins a match, in which goals are counted and the room doesn't slide. A red button ends it.
/// </summary>
public class AirHockeyTests() : PropTest(FurnishRoom)
{
    private const string ON = "Air hockey/air-hockey-button-on";
    private const string OFF = "Air hockey/air-hockey-button-off";
    private const float SECONDS_UNTIL_GIVEN_UP = 15; // after which a match ends that nobody plays

    private static readonly (string Left, string Right) _noGoals = ("00", "00");
    private static readonly (string Left, string Right) _oneGoalAtLeft = ("01", "00");
    private static readonly (string Left, string Right) _oneGoalAtRight = ("00", "01");

    private static AirHokey Table => Part<AirHokey>("Air hockey/Rink"); // the saved name of the type is misspelt

    private static Rigidbody2D Puck => Part<Rigidbody2D>("Rink/Puck");

    private static (string Left, string Right) Score => (Table.leftScoreDisplay.Text, Table.rightScoreDisplay.Text);

    /// <summary>The middle of the field, from where the puck is served.</summary>
    private static Vector2 Middle => Table.Transform.PositionXY + new Vector2(0, 0.225f);

    private static void FurnishRoom(Stage room)
    {
        room.AddAirHockey(683, 640);
        room.AddToy(Icons.TeddyBear, Stuff.Plush, 200, 720, height: 60);
    }

    /// <param name="direction">1 for the teal pusher, which shoots to the right; -1 for the red one, which shoots to the left.</param>
    [Theory, InlineData(1), InlineData(-1)]
    public void A_pusher_in_the_finger_shoots_the_puck_into_a_goal(int direction)
    {
        Tap(ON);
        Assert.Equal(_noGoals, Score);
        AssertMatchIsOn(true);

        Draggable pusher = Toy(direction > 0 ? "air-hockey-pusher-teal" : "air-hockey-pusher-red");
        Finger finger = Press(pusher);
        WaitUntil(PushPuckIntoGoal, maxSeconds: 10);
        finger.Up();
        Assert.Equal(direction > 0 ? _oneGoalAtRight : _oneGoalAtLeft, Score);

        // The puck is served again.
        WaitSeconds(0.2f);
        Assert.Equal(Middle.X, Puck.Transform.X, 0.3f);
        Assert.InRange(MathF.Abs(Puck.Velocity.X), 0.4f, 1);

        Tap(OFF);
        AssertMatchIsOn(false);
        AssertPuckIsInMiddle();

        // Moves the pusher against the puck, and returns whether there was a goal.
        bool PushPuckIntoGoal()
        {
            finger.MoveTo(Puck.Transform.PositionXY - new Vector2(0.3f * direction, 0), frames: 2);
            return Score != _noGoals;
        }
    }

    [Fact]
    public void Only_the_puck_scores_and_only_in_a_match()
    {
        Vector2 rightGoal = Table.Transform.PositionXY + new Vector2(1.8f, 0.3f);
        Tap(ON);
        Carry(Toy("teddy-bear"), rightGoal);
        Assert.Equal(_noGoals, Score);

        Puck.Transform.PositionXY = rightGoal - new Vector2(0.4f, 0);
        Puck.Velocity = new Vector2(2, 0);
        WaitUntil(() => Score == _oneGoalAtRight, maxSeconds: 1);

        Table.TurnMachineOff(); // before the puck is served again
        WaitSeconds(1);
        AssertPuckIsInMiddle();
    }

    [Fact]
    public void Nobody_scores_while_nobody_plays()
    {
        for (int serve = 0; serve < 6; serve++)
        {
            Tap(ON); // serves the puck to one side, by chance
            WaitSeconds(4);
            Assert.Equal(_noGoals, Score);
        }
    }

    [Fact]
    public void A_match_that_nobody_plays_any_more_ends_and_lets_the_room_slide()
    {
        Tap(ON);
        WaitSeconds(SECONDS_UNTIL_GIVEN_UP - 1);

        // For as long as a finger holds something, and for some time after that, the match goes on.
        Finger finger = Press(Toy("air-hockey-pusher-red")).MoveTo(Middle);
        WaitSeconds(SECONDS_UNTIL_GIVEN_UP - 1);
        finger.Up();
        Assert.True(Rooms.CurrentRoom!.disableSlide);

        WaitSeconds(SECONDS_UNTIL_GIVEN_UP + 1);
        AssertMatchIsOn(false);
    }

    [Fact]
    public void A_pusher_let_go_over_the_other_stays_on_the_table()
    {
        Draggable red = Toy("air-hockey-pusher-red");
        Draggable teal = Toy("air-hockey-pusher-teal");
        Carry(red, Middle + new Vector2(0.5f, 0));
        Carry(teal, red.Transform.PositionXY + new Vector2(0.1f, 0.1f));
        WaitSeconds(1);
        Assert.InRange(teal.Transform.Y, Table.Transform.Y - 1, Table.Transform.Y + 1);
    }

    [Fact]
    public void Left_in_the_middle_of_a_match_it_is_off_with_its_puck_in_the_middle()
    {
        Tap(ON);
        WaitSeconds(0.5f);
        LeaveAndComeBack();
        AssertMatchIsOn(false);
        AssertPuckIsInMiddle();
    }

    /// <summary>Asserts that the score is shown and the room doesn't slide, as during a match, or the contrary of both.</summary>
    private static void AssertMatchIsOn(bool isOn)
    {
        Assert.Equal(isOn, Table.leftScoreDisplay.GameObject.IsActiveInHierarchy);
        Assert.Equal(isOn, Rooms.CurrentRoom!.disableSlide);
    }

    private static void AssertPuckIsInMiddle() => AssertNear(Middle, Puck.Transform.PositionXY, 0.01f);
}
