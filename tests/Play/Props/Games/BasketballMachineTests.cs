using Content;
using Content.Games;
using Framework.Custom;

namespace Play;

public class BasketballMachineTests() : PropTest(FurnishRoom)
{
    private static BasketBallArcadeGame Machine => Part<BasketBallArcadeGame>("Basketball machine");

    private static Vector2 Hoop => Part<Transform>("Hoop").PositionXY + new Vector2(0, 2.9f);

    private static (string Time, string Balls) Shown => (Machine.timerText.Text, Machine.scoreText.Text);

    private static bool IsLit => Machine.scoreText.GameObject.IsActiveInHierarchy;

    private static void FurnishRoom(Stage room)
    {
        room.AddBasketballMachine(683, 620);
        room.AddCoin(300, 720);
    }

    [Theory, InlineData(0, 0.2f), InlineData(-0.7f, 0.9f), InlineData(0.7f, 0.9f), InlineData(0.2f, 2)]
    public void A_ball_let_go_near_the_board_counts_once_and_lies_with_the_others_again(float x, float y)
    {
        InsertCoin();
        Carry(Toy("basketball"), Hoop + new Vector2(x, y));
        WaitSeconds(1);
        Assert.Equal("01", Shown.Balls);
        Assert.All(All<Draggable>().Where(toy => toy.Name == "basketball"), AssertIsInTray);
    }

    [Fact]
    public void A_ball_thrown_up_from_below_falls_back_through_the_hoop()
    {
        InsertCoin();
        Draggable ball = Toy("basketball");
        Finger finger = Press(ball).MoveTo(Hoop + new Vector2(0.3f, -2.4f), frames: 8);
        finger.MoveTo(Hoop + new Vector2(0.3f, -0.9f), frames: 3).Up();
        WaitSeconds(3);
        Assert.Equal("01", Shown.Balls);
        AssertIsInTray(ball);
    }

    [Fact]
    public void A_turn_ends_when_its_time_is_up_and_another_coin_begins_it_anew()
    {
        Machine.playTime = 5;
        InsertCoin();
        Assert.Equal((true, "05"), (IsLit, $"{int.Parse(Shown.Time) + 1:00}"));
        InsertCoin();
        WaitSeconds(0.9f);
        Assert.NotEqual("00", Shown.Time); // it runs no faster for a second coin
        WaitUntil(() => !IsLit, maxSeconds: 7);
        Carry(Toy("basketball"), Hoop + new Vector2(0, 0.3f));
        Assert.Equal("00", Shown.Balls);
    }

    [Fact]
    public void Left_with_a_ball_in_the_hoop_it_is_dark_and_the_ball_can_be_taken()
    {
        InsertCoin();
        Draggable ball = Toy("basketball");
        Hold(ball, Hoop + new Vector2(0, 0.5f)).Up();
        WaitUntil(() => ball.GameObject.Layer == LayerTable.OBJECT_WITH_SELF, maxSeconds: 1);
        LeaveAndComeBack();
        WaitSeconds(1);
        Assert.False(IsLit);
        Assert.Equal(3, All<Draggable>().Count(toy => toy.Name == "basketball"));
        Draggable front = All<Draggable>().First(toy => toy.Name == "basketball" && Reach.FindTouchableSpot(toy) is not null);
        Carry(front, Hoop + new Vector2(0, 0.3f));
        WaitSeconds(1);
        AssertIsInTray(front);
    }

    private static void AssertIsInTray(Draggable ball) =>
        Assert.Equal(("Shelf", true, LayerTable.OBJECT_INTERACTIVE), (ball.Transform.Parent?.Name, ball.IsEnabled, ball.GameObject.Layer));

    private void InsertCoin()
    {
        Draggable coin = All<Draggable>(includeInactive: true).Find(toy => toy.Name == "coin")!;
        WaitUntil(() => coin.GameObject.IsActiveInHierarchy && coin.draggableRigidbody2D.IsSimulated, maxSeconds: 8);
        Carry(coin, Machine.coinSocket);
    }
}
