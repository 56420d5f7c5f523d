namespace Desktop.Tests;

public class WholeGameTests
{
    private const string PLAY_BUTTON = "#3fb54a", LIVING_ROOM_WALL = "#cfe9e1", LETTER_O = "#25b3b9";
    private const int MUCH_WALL = 100_000; // pixels

    [WindowFact]
    public void The_game_opens_on_the_menu_whose_play_button_leads_away()
    {
        using var window = TestWindow.OpenGame();
        window.WaitUntil(AssertShowsMenu, "main-menu");

        window.Tap(683, 512);
        window.WaitUntil(screen => Assert.False(screen.Shows(625, 512, PLAY_BUTTON)), "left-main-menu");
        window.Close();
        Assert.Equal(0, window.Program.WaitForExit());
        Assert.Empty(window.Program.Errors);
    }

    [WindowFact]
    public void Asked_for_a_room_it_goes_there_and_escape_leads_to_the_menu_and_out()
    {
        using var window = TestWindow.OpenGame(options: ["--room", "living-room"]);
        window.WaitUntil(screen => Assert.True(screen.Count(LIVING_ROOM_WALL, tolerance: 2) > MUCH_WALL), "living-room");

        window.Key("Escape");
        window.WaitUntil(AssertShowsMenu, "back-in-main-menu");
        window.Key("Escape");
        Assert.Equal(0, window.Program.WaitForExit());
        Assert.Empty(window.Program.Errors);
    }

    private static void AssertShowsMenu(Screenshot screen)
    {
        screen.AssertShows(625, 512, PLAY_BUTTON);
        Assert.True(screen.Count(LETTER_O, new IntRect(620, 40, 100, 110)) > 1000);
    }
}
