using Content;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests the phone's game in which fruit is thrown up, and a finger slices it. Each fruit brings points, and several in one stroke bring
/// more. A bomb ends the game.
/// </summary>
public class FruitGameTests() : PhoneGameTest<PhoneFruitNinja>(FruitGame.Task)
{
    // The points of the playfield between which a stroke goes from the left to the right.
    private static readonly Vector2 _strokeStart = new(-4, 0);
    private static readonly Vector2 _strokeEnd = new(4, 0);

    [Fact]
    public void Three_fruits_in_one_stroke_count_more_and_a_bomb_ends_the_game()
    {
        const int BONUS_FOR_THREE = 6;

        StartRound();
        IEnumerable<GameObject> kinds = PhoneGame.itemsToInstantiate.DistinctBy(item => item.Name);
        GameObject[] fruit = [.. kinds.Where(item => PointsFor(item) == 1).Take(3)];
        Hang(fruit[0], new Vector2(-2, 0));
        Hang(fruit[1], new Vector2(0, 0));
        Hang(fruit[2], new Vector2(2, 0));
        Swipe();
        Assert.Equal(3 + BONUS_FOR_THREE, PhoneGame.Score);

        Hang(fruit[0], new Vector2(-1, 0));
        Swipe();
        Assert.Equal(10, PhoneGame.Score);

        GameObject bomb = PhoneGame.itemsToInstantiate.First(item => PointsFor(item) == 0);
        Hang(bomb, Vector2.Zero);
        Swipe();
        Assert.True(GameUI.retryUI!.IsActiveInHierarchy);
        Assert.False(PhoneGame.gameIsRunning);
        Assert.Equal(10, PhoneGame.Score);
        Assert.Equal(10, SavedHighScore);

        StartRound();
        WaitSeconds(2);
        Assert.True(PhoneGame.gameIsRunning);
        Assert.Equal(0, PhoneGame.Score);
    }

    [Fact]
    public void A_stroke_that_the_end_of_a_game_cuts_off_brings_no_points_in_the_next()
    {
        PhoneGame.gamePlayDuration = 2;
        StartRound();
        PhoneGame.CancelCalls(nameof(PhoneFruitNinja.Spawn));
        WaitSeconds(1.5f);
        for (int x = -2; x <= 2; x += 2) Hang(PhoneGame.itemsToInstantiate[0], new Vector2(x, 0));

        // The stroke slices three fruits, and then creeps on until the time is up. So the bonus for three is never counted.
        Finger finger = FingerDownOnScreen(ToScreen(_strokeStart)).MoveOnScreenTo(ToScreen(_strokeEnd), frames: 5);
        Vector2 point = _strokeEnd;
        while (PhoneGame.gameIsRunning)
        {
            point.X += 0.1f;
            finger.MoveOnScreenTo(ToScreen(point));
        }
        finger.Up();
        Assert.Equal(3, PhoneGame.Score);

        StartRound();
        FingerDownOnScreen(ToScreen(new Vector2(0, 3))).Rest().Up(); // another stroke, which slices nothing
        Assert.Equal(0, PhoneGame.Score);
    }

    /// <summary>Returns the points for an item. A bomb has none.</summary>
    private static int PointsFor(GameObject item) => item.GetRequiredComponent<PhoneFruitNinjaItem>().scoreValue;

    /// <summary>
    /// Puts an item into the air, and ends the throws of others. A swipe right after this slices the item before it has fallen far.
    /// </summary>
    /// <param name="place">A point of the playfield.</param>
    private void Hang(GameObject template, Vector2 place)
    {
        PhoneGame.CancelCalls(nameof(PhoneFruitNinja.Spawn));
        GameObject item = Object.Clone(template, PhoneGame.gameTransform);
        item.Transform.PositionXY = PhoneGame.minigameGameObject!.Transform.ToWorld(place);
        PhoneGame.instantiatedItems.Add(item);
    }

    /// <summary>Draws a stroke as fast as a child does: from frame to frame, the finger leaps over whole fruits.</summary>
    private void Swipe()
    {
        FingerDownOnScreen(ToScreen(_strokeStart)).MoveOnScreenTo(ToScreen(_strokeEnd), frames: 5).Up();
        WaitSeconds(0.7f);
    }
}
