using Content;

namespace Desktop.Tests;

/// <summary>Tests two games of the family as two real programs on one screen, with one save folder.</summary>
public class TwoGamesTests
{
    private const string UMBRELLA = "#8d65c5";
    private const string TEAL = "#00c0c0";

    // In the living room
    private static readonly IntVector2 _hook = new(660, 275);
    private static readonly IntVector2 _door = new(270, 480);
    private static readonly IntRect _floorByTheDoor = new(200, 440, 200, 180);

    /// <summary>A teal screen. A tap on it opens the other game, as a door to that game does.</summary>
    [GalleryScene]
    private static void DoorToTheSea() => Stage.AddCamera(Color.Hex(0x00c0c0)).GameObject.AddComponent<Door>();

    [WindowFact]
    public void A_toy_moved_in_one_game_lies_there_in_the_other_and_again_when_that_one_dies()
    {
        using var home = TestWindow.OpenGame(1365, 768, "--room", "LivingRoom");
        home.WaitUntil(shot => shot.AssertShows(_hook.X, _hook.Y, UMBRELLA), "on-its-hook");
        home.Drag(_hook.X, _hook.Y, _door.X, _door.Y);
        home.WaitUntil(AssertUmbrellaLiesByTheDoor, "at-home");
        string homeWindow = Assert.Single(home.Screen.GameWindows);

        using ChildProcess sea = Start(home, "--app", App.SEA, "--room", "LivingRoom");
        AssertWindowReplaced(home, homeWindow, sea);
        home.WaitUntil(shot => Assert.Equal(0, shot.Count(UMBRELLA, _floorByTheDoor)), "sea-opens");
        home.WaitUntil(AssertUmbrellaLiesByTheDoor, "in-the-sea");

        sea.Kill();
        AssertOnlyWindowIs(homeWindow, home);
        home.WaitUntil(AssertUmbrellaLiesByTheDoor, "home-again");
        home.Program.AssertReportedNoError();
        sea.AssertReportedNoError();
    }

    [WindowFact]
    public void A_door_opens_the_other_game_in_the_same_place_and_whoever_closes_that_closes_both()
    {
        var screen = new VirtualScreen(900, 700);
        using var home = TestWindow.OpenScene(DoorToTheSea, screen, "--size", "640x360");
        home.WaitUntil(shot => Assert.Equal(640 * 360, shot.Count(TEAL)), "door");
        string homeWindow = Assert.Single(home.Screen.GameWindows);
        string place = PlaceOf(homeWindow);

        home.Tap(200, 200);
        AssertWindowReplaced(home, homeWindow, home.Program);
        string seaWindow = Assert.Single(home.Screen.GameWindows);
        Assert.Equal(place, PlaceOf(seaWindow));

        // If the game at home is started once more by hand, the one that waits comes to the front, and no third window opens.
        using (ChildProcess again = Start(home)) Assert.Equal(0, again.WaitForExit());
        AssertOnlyWindowIs(homeWindow, home);
        Assert.Equal(place, PlaceOf(homeWindow));
        home.Tap(200, 200);
        AssertOnlyWindowIs(seaWindow, home);

        screen.Connection.AskToClose(nint.Parse(seaWindow));
        Assert.Equal(0, home.Program.WaitForExit());
        home.Program.AssertReportedNoError();

        // Returns the position and the size of a window. The first line that xdotool prints is the window's name.
        string PlaceOf(string window) => string.Join(' ', screen.Do($"getwindowgeometry --shell {window}").Skip(1));
    }

    [WindowFact]
    public void A_game_that_was_called_ends_unseen_if_the_one_that_called_it_is_closed_meanwhile()
    {
        var screen = new VirtualScreen(900, 700);
        using var home = TestWindow.OpenScene(DoorToTheSea, screen, "--size", "640x360");
        home.WaitUntil(shot => Assert.Equal(640 * 360, shot.Count(TEAL)), "closing-door");
        home.Close();
        Assert.Equal(0, home.Program.WaitForExit());

        using ChildProcess sea = Start(home, "--app", App.SEA, "--called");
        Assert.Equal(0, sea.WaitForExit());
        sea.AssertReportedNoError();
    }

    private static void AssertUmbrellaLiesByTheDoor(Screenshot shot) =>
        Assert.True(shot.Count(UMBRELLA, _floorByTheDoor) > 500); // pixels: most of the closed umbrella

    /// <summary>Waits until another window is the only one of the family.</summary>
    /// <param name="program">Its transcript is shown if this fails.</param>
    private static void AssertWindowReplaced(TestWindow home, string replaced, ChildProcess program) =>
        Assert.True(Patience.WaitFor(() => home.Screen.GameWindows is [var only] && only != replaced), program.Transcript);

    /// <summary>Waits until a window is the only one of the family.</summary>
    private static void AssertOnlyWindowIs(string window, TestWindow home) =>
        Assert.True(Patience.WaitFor(() => home.Screen.GameWindows is [var only] && only == window), home.Program.Transcript);

    /// <summary>Starts a game on the screen and the save folder of another one.</summary>
    private static ChildProcess Start(TestWindow first, params string[] options) =>
        ChildProcess.StartBuilt(first.Screen.Display, typeof(Launcher), [.. options, "--saves", first.Saves]);

    private sealed class Door : Behaviour
    {
        protected override void Update(float seconds)
        {
            if (Input.PointerWentDown) Platform.Current.OpenApp(App.SEA);
        }
    }
}
