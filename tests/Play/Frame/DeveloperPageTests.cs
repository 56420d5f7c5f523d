using Content;
using Framework.Diagnostics;
using LanguageLocalization;

namespace Play;

public class DeveloperPageTests : DeveloperTest
{
    private const string BAKERY = "talloway.bakery";

    [Fact]
    public void It_switches_the_outside_world_and_the_next_start_finds_what_that_asks_for()
    {
        LocalPlatform device = StartOnComputer();
        Flip("Internet");
        Flip("Talloway Bakery installed");
        Flip("Analytics, from the next start on");
        Assert.Equal((Reachability.Local, true), (device.Reachability, device.InstalledApps!.Contains(BAKERY)));
        Assert.Equal(ServicesManager.State.Initialized, ServicesManager.Instance!.AnalyticsLoadState);

        device = StartOnComputer();
        ExpectError("Not all dependencies could be resolved");
        Assert.Equal((Reachability.None, true), (device.Reachability, device.InstalledApps!.Contains(BAKERY)));
        Assert.Equal(ServicesManager.State.InitializationError, ServicesManager.Instance!.AnalyticsLoadState);
    }

    [Fact]
    public void No_player_has_it()
    {
        AwaitRoom(MainMenu.Definition);
        Assert.DoesNotContain(Scenes.FindComponents<Canvas>(), canvas => canvas.Name is "Developer page" or "Tester's panel");
    }

    [Fact]
    public void The_language_changes_when_the_options_are_looked_at_after_it_was_chosen()
    {
        StartOnComputer();
        Localization.Instance!.TrySelectLanguage(Language.Danish);
        WaitSeconds(1);
        Assert.Equal(Language.Danish, Localization.Instance.SelectedLanguage);

        Find<OptionsConsole>().GameObject.IsActiveSelf = true;
        WaitSeconds(1);
        Assert.Equal(Language.English, Localization.Instance.SelectedLanguage);
        PressButton("Target Language: TargetLanguage");
        WaitSeconds(1);
        Assert.Equal(Language.German, Localization.Instance.SelectedLanguage);
        Assert.Contains(Scenes.FindComponents<Text>(), text => text.Value == $"{Saves.SharingVersion} ({Saves.BuildVersion})");
    }

    private void Flip(string name) => TapOnScreen(Find<Toggle>(name).Transform.PositionXY + new Vector2(20, -10));
}
