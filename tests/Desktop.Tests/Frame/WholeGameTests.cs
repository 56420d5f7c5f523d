namespace Desktop.Tests;

/// <summary>Tests the way through the whole game: from its start over the menu to a room, and out again.</summary>
public class WholeGameTests
{
    private const string PLAY_BUTTON = "#3fb54a";
    private const string LIVING_ROOM_WALL = "#cfe9e1";
    private const string LETTER_O = "#25b3b9"; // of the title
    private const string RESET_BUTTON = "#5b6fd0"; // appears when the menu takes touches

    [WindowFact]
    public void The_game_opens_on_the_menu_whose_play_button_leads_away()
    {
        using var window = TestWindow.OpenGame();
        window.WaitUntil(AssertShowsMenu, "main-menu");

        window.Tap(683, 512); // the play button
        window.WaitUntil(screen => Assert.False(ShowsTitle(screen)), "left-main-menu");
        window.Close();
        Assert.Equal(0, window.Program.WaitForExit());
        window.Program.AssertReportedNoError();
    }

    [WindowFact]
    public void Asked_for_a_room_it_goes_there_and_escape_leads_to_the_menu_and_out()
    {
        using var window = TestWindow.OpenGame(options: ["--room", "living-room"]);

        // This wall can also be seen in a tip on the loading screen, but only in its middle.
        var nearTheEdge = new IntRect(130, 0, 100, 60);
        window.WaitUntil(screen => Assert.True(screen.Count(LIVING_ROOM_WALL, nearTheEdge) > 3000), "living-room"); // half of it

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
