using Content;

namespace Desktop.Tests;

/// <summary>Tests the game's own test, which a page for developers starts.</summary>
public class AutoTestWindowTests
{
    private const string RESET_BUTTON = "#5b6fd0"; // appears when the menu takes touches
    private const string PAGE = "#fffaf0";

    [WindowFact]
    public void The_game_plays_through_every_room_of_a_kept_world_by_itself()
    {
        using var window = TestWindow.OpenGameIn("0.1.0.zip", "--developer");
        window.WaitUntil(screen => screen.AssertShows(1290, 660, RESET_BUTTON), "developer-page");
        window.Tap(24, 384); // the gear
        window.Tap(24, 324); // the robot
        window.WaitUntil(screen => screen.AssertShows(210, 70, PAGE), "automatic-test");
        window.Tap(872, 153); // the button that starts the test
        window.Tap(24, 324); // the robot, which shuts the page

        // The whole test may take longer than a test waits. So the limit begins anew whenever the game has printed another line.
        string[] printed = [];
        while (!IsOver()) Assert.True(Patience.WaitFor(HasGoneOn, pauseMilliseconds: 200), window.Program.Transcript);

        IEnumerable<string> failures = window.Program.Errors.Where(line => line.StartsWith("Error:") || line.StartsWith("Exception:"));
        Assert.True(!failures.Any(), $"{printed.Last(line => line.Contains("Loaded"))}\n{window.Program.Transcript}");
        Assert.Contains($"Unique rooms loaded:{GameContent.Rooms.Count} ", printed[^1]);
        Assert.EndsWith(" Gift collected:True <<<<<", printed[^1]);

        bool HasGoneOn()
        {
            int before = printed.Length;
            printed = [.. window.Program.Output.Where(line => line.StartsWith("[AutoTest]"))];
            return printed.Length > before;
        }

        bool IsOver() => printed.Any(line => line.Contains("All tests completed!") || line.Contains("Stopping all tests"));
    }
}
