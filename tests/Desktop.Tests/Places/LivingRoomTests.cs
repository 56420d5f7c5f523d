namespace Desktop.Tests;

public class LivingRoomTests
{
    private const string WALL = "#cfe9e1", FLOOR = "#e3b183", SOFA = "#ef6f6c", SKY_OUTSIDE = "#c9ebf7";

    [WindowFact]
    public void The_game_opens_on_the_living_room_and_the_mouse_slides_it_to_the_door()
    {
        using var window = TestWindow.OpenGame();
        window.WaitUntil(screen =>
        {
            screen.AssertShows(900, 20, WALL);
            screen.AssertShows(20, 750, FLOOR);
            screen.AssertShows(600, 580, SOFA);
        }, "living-room");

        window.Drag(100, 400, 1300, 400);
        window.WaitUntil(screen =>
        {
            screen.AssertShows(116, 280, SKY_OUTSIDE);
            screen.AssertShows(1300, 580, SOFA);
        }, "living-room-door");

        window.Close();
        Assert.Equal(0, window.Program.WaitForExit());
        Assert.Equal("", window.Program.Transcript);
    }
}
