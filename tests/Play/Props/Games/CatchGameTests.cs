using Content;
using Content.Games;

namespace Play;

/// <summary>
/// Tests the game of catch. Two people who stand on its mats throw a ball to each other. Ollie is on the left mat from the beginning and
/// has the ball, and Mila can be put onto the right one.
/// </summary>
public class CatchGameTests() : PropTest(FurnishRoom)
{
    private static Draggable Ball => Toy("soft-ball");

    private static Socket MatForMila => Part<Socket>("Second mat/Standing place");

    private static void FurnishRoom(Stage room)
    {
        (Holder left, Holder right) = room.AddCatchGame(500, 742);
        left.AddPerson(Cast.Ollie).Holds(Balls.FoamBall);
        right.Transform.Parent!.Name = "Second mat"; // otherwise it would have the name of the first
        room.AddPerson(Cast.Mila, 1100, 730).Holds(Icons.TeddyBear, Stuff.Plush, height: 50);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Two_throw_the_ball_until_a_finger_catches_it(bool afterVisit)
    {
        if (afterVisit) LeaveAndComeBack(); // Ollie still has the ball in his hand
        Carry(Toy("Mila"), MatForMila);
        Assert.False(Toy("teddy-bear").Transform.IsChildOf(Toy("Mila").Transform), "Mila has no hand free.");
        AssertBallIsThrown();

        Vector2 highUp = Board.Point(800, 300);
        Finger finger = Press(Ball).MoveTo(highUp, frames: 5).Rest(40);
        AssertNear(highUp, Ball.Transform.PositionXY, within: 0.5f);
        finger.Up();
        WaitSeconds(1);
        Assert.Equal(0, MeasureMovement(() => Ball.Transform.X));
    }

    [Fact]
    public void Who_walks_away_misses_the_ball_and_it_can_be_thrown_again()
    {
        Carry(Toy("Mila"), MatForMila);
        Carry(Toy("Mila"), 1100, 730);
        WaitSeconds(2);
        Assert.Equal(0, MeasureMovement(() => Ball.Transform.Y));

        Carry(Ball, Person("Ollie").socketData.handRight!);
        Carry(Toy("Mila"), MatForMila);
        AssertBallIsThrown();
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Left_in_mid_throw_the_ball_comes_down(bool afterRestart)
    {
        Carry(Toy("Mila"), MatForMila);
        if (afterRestart) Restart();
        else LeaveAndComeBack();
        WaitSeconds(2);
        Assert.Equal(0, MeasureMovement(() => Ball.Transform.Y));
        Carry(Ball, Person("Mila").socketData.handRight!);
        AssertBallIsThrown();
    }

    [Fact]
    public void The_ball_does_not_fly_after_who_is_photographed_for_the_strip()
    {
        Carry(Toy("Mila"), MatForMila);
        WaitUntil(() => Ball.Transform.X < 4.5f); // almost back at Ollie, who throws it to Mila next

        // For each photograph, Mila is far outside the room for a frame.
        for (int frame = 0; frame < 40; frame++) Photograph(Person("Mila"));
        Assert.InRange(Ball.Transform.X, 3, 7);
    }

    [Fact]
    public void Hands_that_touch_throw_no_faster_than_one_can_see()
    {
        Press(Ball).MoveTo(Board.Point(300, 200), frames: 5).Rest(3).Up(); // takes the ball from Ollie
        Carry(Toy("Mila"), MatForMila);

        // The mat is moved so that Mila's right hand is where Ollie's left hand is. The ball then has no way to fly.
        Socket handOfOllie = Person("Ollie").socketData.handLeft!;
        Socket handOfMila = Person("Mila").socketData.handRight!;
        MatForMila.Transform.PositionXY += handOfOllie.Transform.PositionXY - handOfMila.Transform.PositionXY;
        handOfOllie.HoldMe(Ball.GameObject);

        // If it were thrown in each frame, several throws would be heard at once.
        for (int frame = 0; frame < 30; frame++)
        {
            Tick();
            Assert.InRange(CountPlaying(Sounds.ArcadeGame.BallThrown), 0, 1);
        }
    }

    /// <summary>Asserts that the ball flies to and fro between the mats.</summary>
    private void AssertBallIsThrown() => Assert.InRange(MeasureMovement(() => Ball.Transform.X), 1.5f, 4); // units
}
