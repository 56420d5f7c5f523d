namespace Desktop.Tests;

public class CarryingTests
{
    private const string UMBRELLA = "#8d65c5";

    [WindowFact]
    public void The_mouse_takes_the_umbrella_off_its_hook_carries_it_in_front_and_lets_it_fall()
    {
        using var window = TestWindow.OpenGame(1365, 768, "--room", "LivingRoom");
        window.WaitUntil(shot => shot.AssertShows(658, 296, UMBRELLA));

        window.Press(658, 296);
        window.MoveTo(900, 330); // over the bookcase
        window.WaitUntil(shot =>
        {
            shot.AssertShows(900, 330, UMBRELLA);
            Assert.False(shot.Shows(658, 296, UMBRELLA));
        });

        window.MoveTo(620, 460);
        window.WaitUntil(shot => shot.AssertShows(620, 460, UMBRELLA));
        window.Release();
        window.WaitUntil(shot => shot.AssertShows(620, 562, UMBRELLA));
    }
}
