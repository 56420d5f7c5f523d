namespace Desktop.Tests;

public class WholeGameTests
{
    private const string PLAY_BUTTON = "#3fb54a";
    private const string LIVING_ROOM_WALL = "#cfe9e1";
    private const string LETTER_O = "#25b3b9";
    private const string RESET_BUTTON = "#5b6fd0"; // comes when the menu has loaded and takes touches

    [WindowFact]
    public void The_game_opens_on_the_menu_whose_play_button_leads_away()
    {
        using var window = TestWindow.OpenGame();
        window.WaitUntil(AssertShowsMenu, "main-menu");

        window.Tap(683, 512);
        window.WaitUntil(screen => Assert.False(ShowsTitle(screen)), "left-main-menu");
        window.Close();
        Assert.Equal(0, window.Program.WaitForExit());
        window.Program.AssertReportedNoError();
    }

    [WindowFact]
    public void Asked_for_a_room_it_goes_there_and_escape_leads_to_the_menu_and_out()
    {
        using var window = TestWindow.OpenGame(options: ["--room", "living-room"]);
        var nearTheEdge = new IntRect(130, 0, 100, 60); // a tip in the middle of the loading screen shows this wall too
        window.WaitUntil(screen => Assert.True(screen.Count(LIVING_ROOM_WALL, nearTheEdge) > 3000), "living-room");

        window.Key("Escape");
        window.WaitUntil(AssertShowsMenu, "back-in-main-menu");
        window.Key("Escape");
        Assert.Equal(0, window.Program.WaitForExit());
        window.Program.AssertReportedNoError();
    }

    private static void AssertShowsMenu(Screenshot screen)
    {
        screen.AssertShows(625, 512, PLAY_BUTTON);
        screen.AssertShows(1290, 660, RESET_BUTTON);
        Assert.True(ShowsTitle(screen));
    }

    private static bool ShowsTitle(Screenshot screen) => screen.Count(LETTER_O, new IntRect(620, 40, 100, 110)) > 1000;
}
