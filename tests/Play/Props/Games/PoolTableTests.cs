using Content;
using Content.Games;
using Framework.Custom;

namespace Play;

public class PoolTableTests() : PropTest(FurnishRoom)
{
    private const string CUE_BALL = "Pool table/Cue ball";
    private const string CUE = "Pool table/Cue";

    private static PoolTable Table => Part<PoolTable>("Pool table");

    private static bool IsReady => Part<CircleCollider2D>(CUE_BALL).IsEnabled;

    private static Vector2[] Balls => [.. Table.balls.Select(ball => ball.Transform.LocalXY)];

    private static void FurnishRoom(Stage room) => room.AddPoolTable(683, 640);

    [Theory, InlineData(0), InlineData(1), InlineData(2)]
    public void Three_touches_of_the_white_ball_clear_the_table_which_is_then_laid_out_anew(int shot)
    {
        Vector2[] rack = Balls;
        Table.poolAnimations = [Table.poolAnimations[shot]];
        for (int stroke = 1; stroke <= 3; stroke++)
        {
            WaitUntil(() => IsReady, maxSeconds: 8);
            int left = CountBalls();
            Tap(CUE_BALL);
            Assert.Equal((false, true), (IsReady, IsShown(CUE)));
            WaitUntil(() => CountBalls() < left, maxSeconds: 6);
        }
        WaitUntil(() => !Table.balls[0].IsEnabled, maxSeconds: 8);
        Assert.Equal(0, CountBalls());

        WaitUntil(() => IsReady, maxSeconds: 5);
        Assert.Equal((7, false), (Table.balls.Count(ball => ball.IsEnabled && ball.Transform.LocalScale.X == 1), IsShown(CUE)));
        Assert.Equal(rack, Balls);

        static int CountBalls() => Table.balls.Skip(1).Count(ball => ball.Transform.LocalScale.X > 0);
    }

    [Theory, InlineData(0.4f), InlineData(0.8f), InlineData(2.5f)]
    public void Left_in_the_middle_of_a_stroke_it_is_ready_again(float seconds)
    {
        Vector2[] rack = Balls;
        Tap(CUE_BALL);
        WaitSeconds(seconds);
        LeaveAndComeBack();

        Assert.Equal((true, false), (IsReady, IsShown(CUE)));
        Assert.Equal(rack, Balls);
        WaitSeconds(2);
        Assert.Equal(rack, Balls);
        Tap(CUE_BALL);
        WaitUntil(() => Table.balls.Skip(1).Any(ball => ball.Transform.LocalScale.X == 0), maxSeconds: 6);
    }
}
