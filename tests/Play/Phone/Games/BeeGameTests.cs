using Content;
using Framework.Extensions;

namespace Play;

public class BeeGameTests() : PhoneGameTest<PhoneJukeObstacles>(BeeGame.Task)
{
    [Fact]
    public void Points_run_only_while_the_bee_is_led_and_a_touch_ends_the_game()
    {
        StartRound();
        FingerDownOnScreen(ToScreen(new(4, 2))).Rest(30).Up();
        Assert.Equal(0, PhoneGame.Score);

        Finger finger = TakeBee();
        WaitSeconds(2.35f);
        finger.Up();
        int score = PhoneGame.Score;
        Assert.InRange(score, 23, 24);
        WaitSeconds(1);
        Assert.Equal((score, true), (PhoneGame.Score, PhoneGame.gameIsRunning));

        Collider2D obstacle = Obstacles().MinBy(it => Vector2.Distance(it.Bounds.Center.XY(), PhoneGame.character.PositionXY))!;
        finger = TakeBee();
        finger.MoveOnScreenTo(ToScreen(Field.ToLocal(obstacle.Bounds.Center.XY())), frames: 10);
        finger.Rest().Up();
        Assert.False(PhoneGame.gameIsRunning);
        Assert.Equal(SavedHighScore, PhoneGame.Score);

        StartRound();
        WaitSeconds(0.5f);
        Assert.True(PhoneGame.gameIsRunning);
    }

    [Fact]
    public void The_bee_can_be_led_in_an_upright_window()
    {
        Screen.Resize(700, 1000);
        StartRound();
        Assert.InRange(ToScreen(Field.ToLocal(PhoneGame.character.PositionXY)).X, 30, 670);
        Finger finger = TakeBee();
        WaitSeconds(1);
        finger.Up();
        Assert.NotEqual(0, PhoneGame.Score);
    }

    [Fact]
    public void The_way_has_no_end()
    {
        StartRound();
        foreach (Collider2D obstacle in Obstacles()) obstacle.IsEnabled = false;
        PhoneGame.gamePlayDuration = 0;
        Finger finger = TakeBee();
        for (int look = 0; look < 60; look++)
        {
            WaitSeconds(2);
            List<Rect> blocks = [.. PhoneGame.obstacleBlocks.Where(block => block.isActive).Select(BoxOf).OrderBy(box => box.Min.X)];
            Assert.Equal(PhoneGame.maxNumberOfActiveBlocks, blocks.Count);
            Assert.All(blocks.Zip(blocks.Skip(1)), pair => Assert.InRange(pair.First.Max.X - pair.Second.Min.X, 0.01f, 0.2f));
            Assert.True(blocks[0].Min.X < -7 && blocks[^1].Max.X > 7);
        }
        finger.Up();
    }

    private Transform Field => PhoneGame.minigameGameObject!.Transform;

    private static Rect BoxOf(PhoneJukeObstaclesObstacleBlock block)
    {
        Bounds bounds = block.GetRequiredComponent<SpriteRenderer>().Bounds;
        return new Rect(bounds.Min.XY(), bounds.Size.XY());
    }

    private IEnumerable<Collider2D> Obstacles() => PhoneGame.obstacleBlocks.SelectMany(block => block.GetComponents<Collider2D>());

    private Finger TakeBee() => FingerDownOnScreen(ToScreen(PhoneGame.character.LocalXY));
}
