using Content;

namespace Desktop.Tests;

/// <summary>Two games of the family as two real programs on one screen, with one save folder.</summary>
public class TwoGamesTests
{
    private const string UMBRELLA = "#8d65c5";
    private const string TEAL = "#00c0c0";

    private static readonly IntRect _byTheDoor = new(200, 440, 200, 180);

    /// <summary>A tap opens the other game, as a door to it does.</summary>
    [GalleryScene]
    private static void DoorToTheSea() => Stage.AddCamera(Color.Hex(0x00c0c0)).GameObject.AddComponent<Door>();

    [WindowFact]
    public void A_toy_moved_in_one_game_lies_there_in_the_other_and_again_when_that_one_dies()
    {
        using var home = TestWindow.OpenGame(1365, 768, "--room", "LivingRoom");
        home.WaitUntil(shot => shot.AssertShows(660, 275, UMBRELLA), "on-its-hook");
        home.Drag(660, 275, 270, 480);
        home.WaitUntil(AssertLiesByTheDoor, "at-home");
        string window = Assert.Single(home.Screen.GameWindows);

        using ChildProcess sea = Start(home, "--app", App.SEA, "--room", "LivingRoom");
        Assert.True(Patience.WaitFor(() => home.Screen.GameWindows is [var only] && only != window), sea.Transcript);
        home.WaitUntil(shot => Assert.Equal(0, shot.Count(UMBRELLA, _byTheDoor)), "sea-opens");
        home.WaitUntil(AssertLiesByTheDoor, "in-the-sea");

        sea.Kill();
        Assert.True(Patience.WaitFor(() => home.Screen.GameWindows is [var only] && only == window), home.Program.Transcript);
        home.WaitUntil(AssertLiesByTheDoor, "home-again");
        home.Program.AssertReportedNoError();
        sea.AssertReportedNoError();
    }

    [WindowFact]
    public void A_door_opens_the_other_game_in_the_same_place_and_whoever_closes_that_closes_both()
    {
        var screen = new VirtualScreen(900, 700);
        using var home = TestWindow.OpenScene(DoorToTheSea, screen, "--size", "640x360");
        home.WaitUntil(shot => Assert.Equal(640 * 360, shot.Count(TEAL)), "door");
        string window = Assert.Single(home.Screen.GameWindows);
        string place = PlaceOf(window);

        home.Tap(200, 200);
        Assert.True(Patience.WaitFor(() => home.Screen.GameWindows is [var only] && only != window), home.Program.Transcript);
        string sea = Assert.Single(home.Screen.GameWindows);
        Assert.Equal(place, PlaceOf(sea));

        // Started once more by hand, the one that waits comes to the front, and no third window opens.
        using (ChildProcess again = Start(home)) Assert.Equal(0, again.WaitForExit());
        Assert.True(Patience.WaitFor(() => home.Screen.GameWindows is [var only] && only == window), home.Program.Transcript);
        Assert.Equal(place, PlaceOf(window));
        home.Tap(200, 200);
        Assert.True(Patience.WaitFor(() => home.Screen.GameWindows is [var only] && only == sea), home.Program.Transcript);

        screen.Connection.AskToClose(nint.Parse(sea));
        Assert.Equal(0, home.Program.WaitForExit());
        home.Program.AssertReportedNoError();

        string PlaceOf(string id) => string.Join(' ', screen.Do($"getwindowgeometry --shell {id}").Skip(1));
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

    private static void AssertLiesByTheDoor(Screenshot shot) => Assert.True(shot.Count(UMBRELLA, _byTheDoor) > 500);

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
