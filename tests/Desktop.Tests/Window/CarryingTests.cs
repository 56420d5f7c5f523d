namespace Desktop.Tests;

/// <summary>Tests that the mouse can carry a toy, in the real window.</summary>
public class CarryingTests
{
    private const string UMBRELLA = "#8d65c5";

    private static readonly IntVector2 _hook = new(660, 275); // in the living room

    [WindowFact]
    public void The_mouse_takes_the_umbrella_off_its_hook_carries_it_in_front_and_lets_it_fall()
    {
        using var window = TestWindow.OpenGame(1365, 768, "--room", "LivingRoom");
        window.WaitUntil(shot => shot.AssertShows(_hook.X, _hook.Y, UMBRELLA));

        // The umbrella opens in the hand. Its canopy is then some 300 pixels above the mouse.
        window.Press(_hook.X, _hook.Y);
        window.MoveTo(900, 330); // over the bookcase
        window.WaitUntil(shot =>
        {
            shot.AssertShows(925, 25, UMBRELLA);
            Assert.False(shot.Shows(_hook.X, _hook.Y, UMBRELLA));
        });
        window.MoveTo(270, 480);
        window.WaitUntil(shot => shot.AssertShows(295, 175, UMBRELLA));

        // It closes again, and lies on the floor.
        var floor = new IntRect(230, 440, 80, 180);
        window.Release();
        window.WaitUntil(shot => Assert.True(shot.Count(UMBRELLA, floor) > 500));
    }
}
