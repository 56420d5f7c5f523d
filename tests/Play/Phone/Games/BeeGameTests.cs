using Content;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests the phone's game in which a finger leads a bee past obstacles. While the finger holds the bee, the landscape slides past, and the
/// child gets ten points a second.
/// </summary>
public class BeeGameTests() : PhoneGameTest<PhoneJukeObstacles>(BeeGame.Task)
{
    private IEnumerable<Collider2D> Obstacles => PhoneGame.obstacleBlocks.SelectMany(block => block.GetComponents<Collider2D>());

    [Fact]
    public void Points_run_only_while_the_bee_is_led_and_a_touch_ends_the_game()
    {
        var besideBee = new Vector2(4, 2); // in the playfield
        StartRound();
        FingerDownOnScreen(ToScreen(besideBee)).Rest(30).Up();
        Assert.Equal(0, PhoneGame.Score);

        Finger finger = TakeBee();
        WaitSeconds(2.35f);
        finger.Up();
        int score = PhoneGame.Score;
        Assert.InRange(score, 23, 24); // ten points a second
        WaitSeconds(1);
        Assert.Equal(score, PhoneGame.Score);
        Assert.True(PhoneGame.gameIsRunning);

        // The bee flies into the nearest obstacle.
        Collider2D obstacle = Obstacles.MinBy(each => Vector2.Distance(each.Bounds.Center.XY(), PhoneGame.character.PositionXY))!;
        finger = TakeBee();
        finger.MoveOnScreenTo(PixelOf(obstacle.Bounds.Center.XY()), frames: 10);
        finger.Rest().Up();
        Assert.False(PhoneGame.gameIsRunning);
        Assert.Equal(SavedHighScore, PhoneGame.Score);

        // In the next round, the bee is away from the obstacle again.
        StartRound();
        WaitSeconds(0.5f);
        Assert.True(PhoneGame.gameIsRunning);
    }

    [Fact]
    public void The_bee_can_be_led_in_an_upright_window()
    {
        const int WIDTH = 700; // pixels
        const int MARGIN = 30; // pixels
        Screen.Resize(WIDTH, 1000);
        StartRound();
        Assert.InRange(PixelOf(PhoneGame.character.PositionXY).X, MARGIN, WIDTH - MARGIN);
        Finger finger = TakeBee();
        WaitSeconds(1);
        finger.Up();
        Assert.NotEqual(0, PhoneGame.Score);
    }

    [Fact]
    public void The_way_has_no_end()
    {
        const int LOOKS = 60;
        const float SECONDS_BETWEEN_LOOKS = 2;
        const float VIEW_END = 7; // units from the middle of the view to its left and right ends

        StartRound();
        foreach (Collider2D obstacle in Obstacles) obstacle.IsEnabled = false;
        PhoneGame.gamePlayDuration = 0; // no end
        Finger finger = TakeBee();
        for (int look = 0; look < LOOKS; look++)
        {
            WaitSeconds(SECONDS_BETWEEN_LOOKS);
            List<Rect> blocks = [.. PhoneGame.obstacleBlocks.Where(block => block.isActive).Select(BoxOf).OrderBy(box => box.Min.X)];
            Assert.Equal(PhoneGame.maxNumberOfActiveBlocks, blocks.Count);

            // The blocks fill the view without a gap: each overlaps the next one a little.
            for (int i = 1; i < blocks.Count; i++) Assert.InRange(blocks[i - 1].Max.X - blocks[i].Min.X, 0.01f, 0.2f);
            Assert.True(blocks[0].Min.X < -VIEW_END);
            Assert.True(blocks[^1].Max.X > VIEW_END);
        }
        finger.Up();
    }

    private static Rect BoxOf(PhoneJukeObstaclesObstacleBlock block)
    {
        Bounds bounds = block.GetRequiredComponent<SpriteRenderer>().Bounds;
        return new Rect(bounds.Min.XY(), bounds.Size.XY());
    }

    /// <summary>Returns the pixel at which the screen shows a point of the world.</summary>
    private Vector2 PixelOf(Vector2 worldPoint) => ToScreen(PhoneGame.minigameGameObject!.Transform.ToLocal(worldPoint));

    private Finger TakeBee() => FingerDownOnScreen(ToScreen(PhoneGame.character.LocalXY));
}
