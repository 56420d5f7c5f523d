using Content;
using Framework.Diagnostics;
using LanguageLocalization;

namespace Play;

/// <summary>
/// Tests the developer page, which only a development build shows. Its switches change what the game finds around it, such as the internet
/// and other installed games. Its console has options, such as the language.
/// </summary>
public class DeveloperPageTests : DeveloperTest
{
    private const string BAKERY = "talloway.bakery"; // another game of the family

    [Fact]
    public void It_switches_the_outside_world_and_the_next_start_finds_what_that_asks_for()
    {
        LocalPlatform device = StartOnComputer();
        Flip("Internet");
        Flip("Talloway Bakery installed");
        Flip("Analytics, from the next start on");
        Assert.Equal(Reachability.Local, device.Reachability);
        Assert.Contains(BAKERY, device.InstalledApps!);
        Assert.Equal(ServicesManager.State.Initialized, ServicesManager.Instance!.AnalyticsLoadState);

        // The next start remembers the installed games and the analytics, but not the internet.
        device = StartOnComputer();
        ExpectError("Not all dependencies could be resolved");
        Assert.Equal(Reachability.None, device.Reachability);
        Assert.Contains(BAKERY, device.InstalledApps!);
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

        // While the console is open, it sets the game to the language of its own option, which is English at first.
        Find<OptionsConsole>().GameObject.IsActiveSelf = true;
        WaitSeconds(1);
        Assert.Equal(Language.English, Localization.Instance.SelectedLanguage);

        PressButton("Target Language: TargetLanguage"); // chooses the next language
        WaitSeconds(1);
        Assert.Equal(Language.German, Localization.Instance.SelectedLanguage);

        string version = $"{Saves.SharingVersion} ({Saves.BuildVersion})";
        Assert.Contains(Scenes.FindComponents<Text>(), text => text.Value == version);
    }

    private void Flip(string name)
    {
        var fromCornerIntoBox = new Vector2(20, -10); // pixels
        TapOnScreen(Find<Toggle>(name).Transform.PositionXY + fromCornerIntoBox);
    }
}
