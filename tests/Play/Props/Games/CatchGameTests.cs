using Content;
using Content.Games;

namespace Play;

public class CatchGameTests() : PropTest(FurnishRoom)
{
    private static Draggable Ball => Toy("soft-ball");

    private static Socket Mat => Part<Socket>("Second mat/Standing place");

    private static void FurnishRoom(Stage room)
    {
        (Holder left, Holder right) = room.AddCatchGame(500, 742);
        left.AddPerson(Cast.Ollie).Holds(Balls.FoamBall);
        right.Transform.Parent!.Name = "Second mat";
        room.AddPerson(Cast.Mila, 1100, 730).Holds(Icons.TeddyBear, Stuff.Plush, height: 50);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Two_throw_the_ball_until_a_finger_catches_it(bool afterVisit)
    {
        if (afterVisit) LeaveAndComeBack(); // he still has it in his hand
        Carry(Toy("Mila"), Mat);
        Assert.False(Toy("teddy-bear").Transform.IsChildOf(Toy("Mila").Transform), "She has no hand free.");
        Assert.InRange(MeasureMovement(() => Ball.Transform.X), 1.5f, 4);

        Finger finger = Press(Ball).MoveTo(Board.Point(800, 300), frames: 5).Rest(40);
        AssertNear(Board.Point(800, 300), Ball.Transform.PositionXY, within: 0.5f);
        finger.Up();
        WaitSeconds(1);
        Assert.Equal(0, MeasureMovement(() => Ball.Transform.X));
    }

    [Fact]
    public void Who_walks_away_misses_the_ball_and_it_can_be_thrown_again()
    {
        Carry(Toy("Mila"), Mat);
        Carry(Toy("Mila"), 1100, 730);
        WaitSeconds(2);
        Assert.Equal(0, MeasureMovement(() => Ball.Transform.Y));

        Carry(Ball, Person("Ollie").socketData.handRight!);
        Carry(Toy("Mila"), Mat);
        Assert.InRange(MeasureMovement(() => Ball.Transform.X), 1.5f, 4);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Left_in_mid_throw_the_ball_comes_down(bool afterRestart)
    {
        Carry(Toy("Mila"), Mat);
        if (afterRestart) Restart();
        else LeaveAndComeBack();
        WaitSeconds(2);
        Assert.Equal(0, MeasureMovement(() => Ball.Transform.Y));
        Carry(Ball, Person("Mila").socketData.handRight!);
        Assert.InRange(MeasureMovement(() => Ball.Transform.X), 1.5f, 4);
    }

    [Fact]
    public void The_ball_does_not_fly_after_who_is_photographed_for_the_strip()
    {
        Carry(Toy("Mila"), Mat);
        WaitUntil(() => Ball.Transform.X < 4.5f); // about to be back with him
        for (int frame = 0; frame < 40; frame++) Photograph(Person("Mila"));
        Assert.InRange(Ball.Transform.X, 3, 7);
    }

    [Fact]
    public void Hands_that_touch_throw_no_faster_than_one_can_see()
    {
        Press(Ball).MoveTo(Board.Point(300, 200), frames: 5).Rest(3).Up();
        Carry(Toy("Mila"), Mat);
        Mat.Transform.PositionXY += Person("Ollie").socketData.handLeft!.Transform.PositionXY -
            Person("Mila").socketData.handRight!.Transform.PositionXY;

        Person("Ollie").socketData.handLeft!.HoldMe(Ball.GameObject);

        for (int frame = 0; frame < 30; frame++)
        {
            Tick();
            Assert.InRange(CountPlaying(Sounds.ArcadeGame.BallThrown), 0, 1);
        }
    }
}
