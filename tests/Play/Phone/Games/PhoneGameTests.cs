using Content;
using Framework.Extensions;

namespace Play;

public class PhoneGameTests() : PhoneGameTest<PhoneJukeObstacles>(BeeGame.Task)
{
    private static bool IsMusicOn => CountPlaying(Sounds.PhoneGame.BeeMusic) > 0;

    private static bool IsPhoneButtonOn => ManagerRunner.Find<MenuManager>()!.menuMain!.phoneSystemButton!.IsEnabled;

    [Theory, InlineData(false), InlineData(true)]
    public void It_is_left_with_the_phone_in_hand_and_the_next_game_starts(bool byTheBackKey)
    {
        Assert.Equal((true, false), (IsMusicOn, IsPhoneButtonOn));
        if (byTheBackKey) PressBack();
        else Tap(GameUI.exitButton!);
        WaitSeconds(2.2f);
        AssertStreetIsAsBefore();
        Assert.True(Phone.PhoneUI!.IsVisible);

        Phone.StartTask(FruitGame.Task.Id, "");
        WaitSeconds(2.2f);
        Assert.True(Find<PhoneFruitNinja>().minigameGameObject!.IsActiveInHierarchy);
        Assert.True(GameUI.startUI!.IsActiveInHierarchy);
    }

    [Fact]
    public void Away_and_back_in_the_middle_of_a_game_the_child_stands_in_the_street()
    {
        StartRound();
        Game.Pause();
        Assert.False(IsMusicOn);
        Game.Resume();
        Tick(2);
        AssertStreetIsAsBefore();
        Assert.False(Phone.PhoneUI!.IsVisible);

        OpenGame();
        StartRound();
    }

    [Fact]
    public void A_best_score_is_there_after_a_restart_and_one_that_is_broken_off_is_not()
    {
        FlyFor(seconds: 2);
        PhoneGame.StopGame();
        int best = PhoneGame.Score;
        Assert.InRange(best, 18, 22);
        Assert.True(GameUI.cheers!.IsActiveInHierarchy);

        StartRound();
        PhoneGame.StopGame();
        Assert.False(GameUI.cheers!.IsActiveInHierarchy);

        StartRound();
        FlyFor(seconds: 3);
        Assert.True(PhoneGame.Score > best);
        Tap(GameUI.exitButton!);

        Restart();
        OpenGame();
        Assert.Equal((best, $"{best}"), (SavedHighScore, GameUI.highscoreText!.Value));
    }

    [Fact]
    public void Gifts_wait_until_the_game_is_over()
    {
        DailyGiftManager gifts = ManagerRunner.Find<DailyGiftManager>()!;
        WaitSeconds(gifts.data.primalDelay + 1);
        Assert.Equal((false, false), (gifts.enableDailyGifts, Find<DailyGiftMenu>().isShown));

        Tap(GameUI.exitButton!);
        WaitSeconds(2.2f);
        Assert.True(gifts.enableDailyGifts);
    }

    private void FlyFor(float seconds)
    {
        if (!PhoneGame.gameIsRunning) StartRound();
        Finger finger = FingerDownOnScreen(ToScreen(PhoneGame.character.LocalXY));
        WaitSeconds(seconds);
        finger.Up();
    }

    private static void AssertStreetIsAsBefore()
    {
        Assert.Null(Scenes.FindComponent<PhoneMiniGameBase>(includeInactive: true));
        Assert.Null(Phone.CurrentlyStartedTask);
        Assert.Equal((false, true), (IsMusicOn, IsPhoneButtonOn));
        Assert.Equal((Street.Definition.Value, ~0), (Rooms.CurrentRoom, Camera.Main!.CullingMask));
    }
}
