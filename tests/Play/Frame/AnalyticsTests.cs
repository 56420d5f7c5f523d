using Content;
using Framework.UI;

namespace Play;

public class AnalyticsTests : PlayTest
{
    [Fact]
    public void Rooms_menus_and_their_buttons_are_reported_under_names_without_blanks()
    {
        GoTo(Kitchen.Definition);
        WaitSeconds(0.5f);
        Assert.Contains("screen_view room_name=Kitchen", Device.Events);

        MenuMain menu = ManagerRunner.Find<MenuManager>()!.menuMain!;
        menu.Open();
        WaitSeconds(1);
        Assert.Contains("Menu_Open", Device.Events);
        menu.dayNightButton!.Tap();
        Assert.Equal($"Menu_{menu.dayNightButton.Name.Replace("Menu Button ", "").Replace(' ', '_')}", Device.Events[^1]);
        Assert.DoesNotContain(Device.Events, line => line.StartsWith("Menu_Menu"));
    }

    [Fact]
    public void Each_round_of_a_little_game_and_each_change_of_a_favourite_is_reported_once()
    {
        LittleGame game = new GameObject("Pond").AddComponent<LittleGame>();
        game.GameName = "Fishing";
        Object.SurviveSceneLoads(game);
        GoTo(Kitchen.Definition);
        GoTo(LivingRoom.Definition);
        PeopleStrip.Show(0, force: false);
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
        string date = $"{Time.LocalNow:MM'/'dd'/'yyyy}";
        Assert.Equal(
            [
                $"MiniGameStop name=Fishing score=1 high_score=2 time={date}",
                $"MiniGameStop name=Fishing score=2 high_score=2 time={date}",
                "FavoriteCharacter character=Dad favorite=True", "FavoriteCharacter character=Dad favorite=False",
            ],
            Device.Events.Where(line => !line.StartsWith("MiniGameStart name=Fishing time=")));
        Assert.Equal(6, Device.Events.Count);
    }

    [Fact]
    public void A_service_that_comes_too_late_hears_nothing()
    {
        Device.Analytics = new TestAnalytics { Check = new TaskCompletionSource<AnalyticsStatus>().Task };
        RestartGame();
        GoTo(Kitchen.Definition);
        WaitSeconds(6);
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
        MenuMain menu = ManagerRunner.Find<MenuManager>()!.menuMain!;
        menu.Open();
        WaitSeconds(1);
        Assert.True(menu.IsOpen);
        ExpectError("kit is broken");
    }

    public class LittleGame : MiniGameBase;
}
