using Content;
using Content.Games;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests the basketball machine. A ball that is let go near its board slides into the hoop, and falls through the net into the tray with
/// the other balls. For a coin, the machine counts the balls until the time is up.
/// </summary>
public class BasketballMachineTests() : PropTest(FurnishRoom)
{
    private const int BALLS = 3;

    private static BasketBallArcadeGame Machine => Part<BasketBallArcadeGame>("Basketball machine");

    /// <summary>The middle of the hoop, at the height of its rim.</summary>
    private static Vector2 Hoop => Part<Transform>("Hoop").PositionXY + new Vector2(0, 2.9f);

    private static Vector2 AboveHoop => Hoop + new Vector2(0, 0.3f);

    private static string TimeText => Machine.timerText.Text;

    private static string ScoreText => Machine.scoreText.Text;

    private static bool IsLit => Machine.scoreText.GameObject.IsActiveInHierarchy;

    private static IEnumerable<Draggable> Balls => All<Draggable>().Where(toy => toy.Name == "basketball");

    private static void FurnishRoom(Stage room)
    {
        room.AddBasketballMachine(683, 620);
        room.AddCoin(300, 720);
    }

    /// <param name="x">In units from the middle of the hoop.</param>
    /// <param name="y">In units above the rim.</param>
    [Theory]
    [InlineData(0, 0.2f)] // right over the rim
    [InlineData(-0.7f, 0.9f)] // at the left of the board
    [InlineData(0.7f, 0.9f)] // at the right of the board
    [InlineData(0.2f, 2)] // above the board
    public void A_ball_let_go_near_the_board_counts_once_and_lies_with_the_others_again(float x, float y)
    {
        InsertCoin();
        Carry(Toy("basketball"), Hoop + new Vector2(x, y));
        WaitSeconds(1);
        Assert.Equal("01", ScoreText);
        Assert.All(Balls, AssertIsInTray);
    }

    [Fact]
    public void A_ball_thrown_up_from_below_falls_back_through_the_hoop()
    {
        InsertCoin();
        Draggable ball = Toy("basketball");
        Finger finger = Press(ball).MoveTo(Hoop + new Vector2(0.3f, -2.4f), frames: 8);
        finger.MoveTo(Hoop + new Vector2(0.3f, -0.9f), frames: 3).Up(); // quickly upwards, and let go below the hoop
        WaitSeconds(3);
        Assert.Equal("01", ScoreText);
        AssertIsInTray(ball);
    }

    [Fact]
    public void A_turn_ends_when_its_time_is_up_and_another_coin_begins_it_anew()
    {
        Machine.playTime = 5;
        InsertCoin();
        Assert.True(IsLit);
        Assert.Equal("04", TimeText); // the first second is over

        InsertCoin();
        WaitSeconds(0.9f);
        Assert.NotEqual("00", TimeText); // the time runs no faster for a second coin
        WaitUntil(() => !IsLit, maxSeconds: 7);
        Carry(Toy("basketball"), AboveHoop);
        Assert.Equal("00", ScoreText);
    }

    [Fact]
    public void Left_with_a_ball_in_the_hoop_it_is_dark_and_the_ball_can_be_taken()
    {
        InsertCoin();
        Draggable ball = Toy("basketball");
        Hold(ball, Hoop + new Vector2(0, 0.5f)).Up();
        WaitUntil(() => IsInHoop(ball), maxSeconds: 1);
        LeaveAndComeBack();
        WaitSeconds(1);
        Assert.False(IsLit);
        Assert.Equal(BALLS, Balls.Count());

        Draggable ballInFront = Balls.First(each => Reach.FindTouchableSpot(each) is not null); // the others may be hidden by it
        Carry(ballInFront, AboveHoop);
        WaitSeconds(1);
        AssertIsInTray(ballInFront);
    }

    /// <summary>Returns whether a ball is in the layer in which it meets only the walls of the hoop.</summary>
    private static bool IsInHoop(Draggable ball) => ball.GameObject.Layer == LayerTable.OBJECT_WITH_SELF;

    private static void AssertIsInTray(Draggable ball)
    {
        Assert.Equal("Shelf", ball.Transform.Parent?.Name); // the tray is a shelf of the machine
        Assert.True(ball.IsEnabled);
        Assert.Equal(LayerTable.OBJECT_INTERACTIVE, ball.GameObject.Layer);
    }

    /// <summary>Pays with the coin. If it was used before, it first has to come back.</summary>
    private void InsertCoin()
    {
        Draggable coin = All<Draggable>(includeInactive: true).Find(toy => toy.Name == "coin")!;
        WaitUntil(() => coin.GameObject.IsActiveInHierarchy && coin.draggableRigidbody2D.IsSimulated, maxSeconds: 8);
        Carry(coin, Machine.coinSocket);
    }
}
