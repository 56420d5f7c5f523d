using Content;
using Framework.UI;

namespace Play;

/// <summary>The other game of the family where it plays alone, for the core app is missing or does not answer.</summary>
public class CoreAppPopupTests : PlayTest
{
    private static UIScreenManager Popups => UIScreenManager.Instance!;

    [Fact]
    public void Play_first_asks_for_the_missing_core_app_once_and_coming_back_to_the_menu_starts_nothing()
    {
        Start([App.SEA]);
        TapPlay();
        Assert.False(Popups.BigPopupCoreApp.IsHidden);
        AssertStaysIn(MainMenu.Definition, seconds: 3);
        TapOnScreen(Popups.BigPopupCoreApp.exitButton.Transform.PositionXY);
        AwaitRoom(Street.Definition);

        GoTo(MainMenu.Definition);
        PauseAndResume();
        Tick();
        AwaitRoom(MainMenu.Definition);
        AssertStaysIn(MainMenu.Definition, seconds: 2);
        TapPlay();
        AwaitRoom(Street.Definition);
    }

    [Fact]
    public void The_back_key_closes_the_popup_as_its_button_does_and_not_the_game()
    {
        Start([App.SEA]);
        TapPlay();
        PressBack();
        Assert.False(Popups.BigPopupCoreApp.IsHidden); // its button is yet to appear
        WaitSeconds(1.5f);
        PressBack();
        Assert.Equal((true, false), (Popups.BigPopupCoreApp.IsHidden, Device.IsQuitRequested));
        AwaitRoom(Street.Definition);
    }

    [Fact]
    public void A_core_app_that_does_not_answer_is_told_of_again_only_after_it_has_answered()
    {
        Device.AppIdentifier = App.SEA;
        File.WriteAllText($"{Device.Folders.PersistentData}/CoreAppInformation", "{\"battery"); // cut short by a kill
        Assert.True(AsksIn(answers: false));
        Assert.False(AsksIn(answers: false));
        Assert.False(AsksIn(answers: true));
        Assert.True(AsksIn(answers: false));
        Assert.Equal(2, Device.Events.Count(line => line == "popup_battery_optimization_shown"));

        bool AsksIn(bool answers)
        {
            Start([App.SEA, App.HOME], answers);
            TapPlay();
            return !Popups.PopupCoreApp.IsHidden;
        }
    }

    private void Start(List<string> installed, bool coreAppAnswers = true)
    {
        Device.AppIdentifier = App.SEA;
        Device.InstalledApps = installed;
        RestartGame();
        FileServiceSwitch.Turn(App.HOME, coreAppAnswers);
        AwaitRoom(MainMenu.Definition);
    }

    private void TapPlay()
    {
        Tap(Find<MainMenuNavigator>().Transform.PositionXY);
        WaitSeconds(0.1f);
    }
}
