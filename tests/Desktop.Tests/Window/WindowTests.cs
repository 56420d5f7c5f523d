namespace Desktop.Tests;

/// <summary>Tests the real window: mouse and keys, its size, and how the game ends.</summary>
public class WindowTests
{
    private const string TEAL = "#00c0c0";

    /// <summary>An empty teal window that prints what happens to it.</summary>
    [GalleryScene]
    private static void Diary() => Stage.AddCamera(Color.Hex(0x00c0c0)).GameObject.AddComponent<Diarist>();

    [WindowFact]
    public void The_mouse_is_a_finger_and_Escape_goes_back()
    {
        using var window = TestWindow.OpenScene(Diary, 400, 300);

        // The mouse is the finger with the number -1. The game counts heights from the lower edge, at 300.
        window.Tap(100, 50); // down and up at once, as a touchpad does it
        window.WaitForLine("-1 Ended at 100, 250");
        window.Drag(10, 20, 210, 120);
        window.WaitForLine("-1 Ended at 210, 180");
        window.Key("Escape");
        window.WaitForLine("back");
        window.Close();

        Assert.Equal(0, window.Program.WaitForExit());
        Assert.Equal(
        [
            "screen 400x300", "-1 Began at 100, 250", "-1 Ended at 100, 250", "-1 Began at 10, 280", "-1 Ended at 210, 180",
            "back", "paused", "destroyed",
        ], window.Program.Output);
        window.Program.AssertReportedNoError();
    }

    [WindowFact]
    public void A_press_counts_where_it_was_made_though_the_mouse_has_moved_on_before_the_next_frame()
    {
        var screen = new VirtualScreen(400, 300);
        using var window = TestWindow.OpenScene(Diary, screen, "--size", "400x300");
        window.WaitForLine("screen 400x300");

        // While the program is halted, the mouse presses and moves on.
        window.Program.Send("STOP");
        screen.Do("mousemove 30 40 mousedown 1 mousemove 150 90 mousemove 330 200");
        window.Program.Send("CONT");
        window.WaitForLine("-1 Began at 30, 260");
        window.Release();
        window.WaitForLine("-1 Ended at 330, 100");
    }

    [WindowFact]
    public void Ctrl_C_pauses_and_then_quits_with_all_written_below_the_save_folder()
    {
        using var window = TestWindow.OpenScene(Diary, new VirtualScreen(800, 600), "--language", "german");
        window.WaitForLine("screen 704x396"); // the usual size on a screen of 800 by 600
        window.Program.Send("INT"); // as Ctrl-C does

        Assert.Equal(0, window.Program.WaitForExit());
        Assert.Equal(["paused", "destroyed"], window.Program.Output.TakeLast(2));
        Assert.Contains("German", File.ReadAllText($"{window.Saves}/preferences.json"));
    }

    [WindowFact]
    public void The_game_is_saved_before_a_lost_screen_ends_it()
    {
        using TestWindow window = OpenOnDesktop();
        window.LoseScreen();
        window.Program.WaitForExit();
        Assert.Equal("paused", window.Program.Output.Last());
    }

    [WindowFact]
    public void Minimising_pauses_and_a_signal_still_ends_the_game()
    {
        using TestWindow window = OpenOnDesktop();
        window.Minimise();
        window.WaitForLine("paused");
        window.Restore();
        window.WaitForLine("resumed");
        window.Minimise();
        window.WaitForLine("paused", times: 2);
        window.Program.Send("TERM");

        Assert.Equal(0, window.Program.WaitForExit());
        Assert.Equal(["paused", "resumed", "paused", "destroyed"], window.Program.Output.TakeLast(4));
    }

    [WindowFact]
    public void The_picture_follows_the_window_to_any_size_and_to_full_screen()
    {
        using TestWindow window = OpenOnDesktop();
        window.Resize(500, 320);
        window.WaitUntil(screen => Assert.Equal(500 * 320, screen.Count(TEAL)));
        window.Key("F11");
        window.WaitUntil(screen => Assert.Equal(800 * 600, screen.Count(TEAL)));
        window.Key("F11");
        window.WaitUntil(screen => Assert.Equal(500 * 320, screen.Count(TEAL)));
    }

    [Theory]
    [InlineData(1920, 1080, 1, 1365, 768)]
    [InlineData(1366, 768, 1, 1201, 675)] // smaller than the screen: otherwise, the title bar would be out of sight
    [InlineData(3840, 2160, 2, 2730, 1536)] // on a fine screen, where two pixels count as one
    public void It_opens_as_large_as_the_screen_has_room_for(int width, int height, float scale, int expectedWidth, int expectedHeight) =>
        Assert.Equal(new IntVector2(expectedWidth, expectedHeight), GameWindow.UsualSizeOn(new IntVector2(width, height), scale));

    /// <summary>Opens a window of 400 by 300 pixels on a screen with a window manager.</summary>
    private static TestWindow OpenOnDesktop()
    {
        var screen = new VirtualScreen(800, 600);
        screen.StartWindowManager();
        return TestWindow.OpenScene(Diary, screen, "--size", "400x300");
    }

    /// <summary>Prints the size of the screen, each touch, the back key, each pause, and the end of the game.</summary>
    private sealed class Diarist : Behaviour
    {
        protected override void Start() => Log.Information($"screen {Screen.Width}x{Screen.Height}");

        protected override void Update(float seconds)
        {
            if (Input.BackWentDown) Log.Information("back");
            foreach (Touch touch in Input.Touches)
            {
                if (touch.Phase == TouchPhase.Began || touch.IsOver)
                    Log.Information($"{touch.FingerId} {touch.Phase} at {touch.Position.X}, {touch.Position.Y}");
            }
        }

        protected override void WhenPaused(bool isPaused)
        {
            Preferences.SetText("language", $"{Platform.Current.Language}"); // for the test that looks into the save folder
            Log.Information(isPaused ? "paused" : "resumed");
        }

        protected override void WhenDestroyed() => Log.Information("destroyed");
    }
}
