using Content;
using Framework.Extensions;

namespace Play;

public class FruitGameTests() : PhoneGameTest<PhoneFruitNinja>(FruitGame.Task)
{
    [Fact]
    public void Three_fruits_in_one_stroke_count_more_and_a_bomb_ends_the_game()
    {
        StartRound();
        GameObject[] fruit = [.. PhoneGame.itemsToInstantiate.DistinctBy(item => item.Name).Where(item => Value(item) == 1).Take(3)];
        foreach ((int place, GameObject template) in fruit.Index()) Hang(template, new Vector2(place * 2 - 2, 0));
        Swipe();
        Assert.Equal(3 + 6, PhoneGame.Score);

        Hang(fruit[0], new Vector2(-1, 0));
        Swipe();
        Assert.Equal(10, PhoneGame.Score);

        Hang(PhoneGame.itemsToInstantiate.First(item => Value(item) == 0), Vector2.Zero);
        Swipe();
        Assert.True(GameUI.retryUI!.IsActiveInHierarchy);
        Assert.Equal((false, 10, 10), (PhoneGame.gameIsRunning, PhoneGame.Score, SavedHighScore));

        StartRound();
        WaitSeconds(2);
        Assert.Equal((true, 0), (PhoneGame.gameIsRunning, PhoneGame.Score));
    }

    [Fact]
    public void A_stroke_that_the_end_of_a_game_cuts_off_brings_no_points_in_the_next()
    {
        PhoneGame.gamePlayDuration = 2;
        StartRound();
        PhoneGame.CancelCalls(nameof(PhoneFruitNinja.Spawn));
        WaitSeconds(1.5f);
        for (int x = -2; x <= 2; x += 2) Hang(PhoneGame.itemsToInstantiate[0], new Vector2(x, 0));
        Finger finger = FingerDownOnScreen(ToScreen(new(-4, 0))).MoveOnScreenTo(ToScreen(new(4, 0)), frames: 5);
        for (float x = 4.1f; PhoneGame.gameIsRunning; x += 0.1f) finger.MoveOnScreenTo(ToScreen(new(x, 0)));
        finger.Up();
        Assert.Equal(3, PhoneGame.Score);

        StartRound();
        FingerDownOnScreen(ToScreen(new(0, 3))).Rest().Up();
        Assert.Equal(0, PhoneGame.Score);
    }

    private static int Value(GameObject item) => item.GetRequiredComponent<PhoneFruitNinjaItem>().scoreValue;

    // It is too quick to fall, and the only thing in the air.
    private void Hang(GameObject template, Vector2 place)
    {
        PhoneGame.CancelCalls(nameof(PhoneFruitNinja.Spawn));
        GameObject item = Object.Clone(template, PhoneGame.gameTransform);
        item.Transform.PositionXY = PhoneGame.minigameGameObject!.Transform.ToWorld(place);
        PhoneGame.instantiatedItems.Add(item);
    }

    // As fast as a child's: it leaps over whole fruits from frame to frame.
    private void Swipe()
    {
        FingerDownOnScreen(ToScreen(new(-4, 0))).MoveOnScreenTo(ToScreen(new(4, 0)), frames: 5).Up();
        WaitSeconds(0.7f);
    }
}
