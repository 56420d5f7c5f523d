using Content;
using Framework.UI;

namespace Play;

/// <summary>Tests what the game reports to the analytics service, and that children can play if that service doesn't work.</summary>
public class AnalyticsTests : PlayTest
{
    private static MenuMain Menu => ManagerRunner.Find<MenuManager>()!.menuMain!;

    [Fact]
    public void Rooms_menus_and_their_buttons_are_reported_under_names_without_blanks()
    {
        GoTo(Kitchen.Definition);
        WaitSeconds(0.5f);
        Assert.Contains("screen_view room_name=Kitchen", Device.Events);

        OpenMenu();
        Assert.Contains("Menu_Open", Device.Events);

        Menu.dayNightButton!.Tap();
        Assert.Equal("Menu_Day_and_night", Device.Events[^1]);
        Assert.DoesNotContain(Device.Events, line => line.StartsWith("Menu_Menu"));
    }

    [Fact]
    public void Each_round_of_a_little_game_and_each_change_of_a_favourite_is_reported_once()
    {
        // The reports look for a little game in each room that is entered. This one is found in two rooms, and must not be reported twice.
        LittleGame game = new GameObject("Pond").AddComponent<LittleGame>();
        game.GameName = "Fishing";
        Object.SurviveSceneLoads(game);
        GoTo(Kitchen.Definition);
        GoTo(LivingRoom.Definition);
        OpenPeopleStrip("Male Adult");
        WaitSeconds(1);
        Device.Events.Clear();

        for (int round = 1; round <= 2; round++)
        {
            game.StartGame();
            game.StopGame(score: round, highScore: 2);
        }
        MenuCharacterElement dad = Find<MenuCharacterElement>("Element: Dad");
        dad.ToggleFavourite();
        dad.ToggleFavourite();

        ILookup<bool, string> events = Device.Events.ToLookup(line => line.StartsWith("MiniGameStart name=Fishing time="));
        string date = $"{Time.LocalNow:MM'/'dd'/'yyyy}";
        Assert.Equal(2, events[true].Count());
        Assert.Equal(
            [
                $"MiniGameStop name=Fishing score=1 high_score=2 time={date}",
                $"MiniGameStop name=Fishing score=2 high_score=2 time={date}",
                "FavoriteCharacter character=Dad favorite=True",
                "FavoriteCharacter character=Dad favorite=False",
            ],
            events[false]);
    }

    [Fact]
    public void A_service_that_comes_too_late_hears_nothing()
    {
        Task<AnalyticsStatus> neverEnds = new TaskCompletionSource<AnalyticsStatus>().Task;
        Device.Analytics = new TestAnalytics { Check = neverEnds };
        RestartGame();
        GoTo(Kitchen.Definition);
        WaitSeconds(6); // the game waits 5 seconds for the service
        Assert.Empty(Device.Events);
        ExpectError("did not answer");
    }

    [Fact]
    public void A_service_that_fails_keeps_nobody_from_playing()
    {
        Device.Analytics = new TestAnalytics { IsBroken = true };
        RestartGame();
        GoTo(Kitchen.Definition);
        WaitSeconds(0.5f);
        OpenMenu();
        Assert.True(Menu.IsOpen);
        ExpectError("kit is broken");
    }

    private void OpenMenu()
    {
        Menu.Open();
        WaitSeconds(1);
    }

    public class LittleGame : MiniGameBase;
}
