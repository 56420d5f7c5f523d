using Content;
using Framework.Extensions;

namespace Play;

public class FruitGameTests() : PhoneGameTest<PhoneFruitNinja>(FruitGame.Task)
{
    [Fact]
    public void Three_fruits_in_one_stroke_count_more_and_a_bomb_ends_the_game()
    {
        Play();
        GameObject[] fruit = [.. Played.itemsToInstantiate.DistinctBy(item => item.Name).Where(item => Value(item) == 1).Take(3)];
        foreach ((int place, GameObject template) in fruit.Index()) Hang(template, new Vector2(place * 2 - 2, 0));
        Swipe();
        Assert.Equal(3 + 6, Played.Score);

        Hang(fruit[0], new Vector2(-1, 0));
        Swipe();
        Assert.Equal(10, Played.Score);

        Hang(Played.itemsToInstantiate.First(item => Value(item) == 0), Vector2.Zero);
        Swipe();
        Assert.True(Signs.retryUI!.IsActiveInHierarchy);
        Assert.Equal((false, 10, 10), (Played.gameIsRunning, Played.Score, KeptBest));

        Play();
        WaitSeconds(2);
        Assert.Equal((true, 0), (Played.gameIsRunning, Played.Score));
    }

    [Fact]
    public void A_stroke_that_the_end_of_a_game_cuts_off_brings_no_points_in_the_next()
    {
        Played.gamePlayDuration = 2;
        Play();
        Played.CancelCalls(nameof(PhoneFruitNinja.Spawn));
        WaitSeconds(1.5f);
        for (int x = -2; x <= 2; x += 2) Hang(Played.itemsToInstantiate[0], new Vector2(x, 0));
        Finger finger = FingerDownOnScreen(OnScreen(new(-4, 0))).MoveOnScreenTo(OnScreen(new(4, 0)), frames: 5);
        for (float x = 4.1f; Played.gameIsRunning; x += 0.1f) finger.MoveOnScreenTo(OnScreen(new(x, 0)));
        finger.Up();
        Assert.Equal(3, Played.Score);

        Play();
        FingerDownOnScreen(OnScreen(new(0, 3))).Rest().Up();
        Assert.Equal(0, Played.Score);
    }

    private static int Value(GameObject item) => item.GetRequiredComponent<PhoneFruitNinjaItem>().scoreValue;

    // It is too quick to fall, and the only thing in the air.
    private void Hang(GameObject template, Vector2 place)
    {
        Played.CancelCalls(nameof(PhoneFruitNinja.Spawn));
        GameObject item = Object.Clone(template, Played.gameTransform);
        item.Transform.PositionXY = Played.minigameGameObject!.Transform.ToWorld(place);
        Played.instantiatedItems.Add(item);
    }

    // As fast as a child's: it leaps over whole fruits from frame to frame.
    private void Swipe()
    {
        FingerDownOnScreen(OnScreen(new(-4, 0))).MoveOnScreenTo(OnScreen(new(4, 0)), frames: 5).Up();
        WaitSeconds(0.7f);
    }
}
