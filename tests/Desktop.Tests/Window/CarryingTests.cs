namespace Desktop.Tests;

public class CarryingTests
{
    private const string UMBRELLA = "#8d65c5";

    [WindowFact]
    public void The_mouse_takes_the_umbrella_off_its_hook_carries_it_in_front_and_lets_it_fall()
    {
        using var window = TestWindow.OpenGame(1365, 768, "--room", "LivingRoom");
        window.WaitUntil(shot => shot.AssertShows(660, 275, UMBRELLA));

        window.Press(660, 275);
        window.MoveTo(900, 330); // over the bookcase, where it opens
        window.WaitUntil(shot =>
        {
            shot.AssertShows(925, 25, UMBRELLA);
            Assert.False(shot.Shows(660, 275, UMBRELLA));
        });

        window.MoveTo(270, 480);
        window.WaitUntil(shot => shot.AssertShows(295, 175, UMBRELLA));
        window.Release();
        window.WaitUntil(shot => Assert.True(shot.Count(UMBRELLA, new IntRect(230, 440, 80, 180)) > 500)); // closed again
    }
}
