namespace Desktop.Tests;

/// <summary>The base of tests that play the game on Windows, with a toy octopus that lies on the bathroom's floor.</summary>
public abstract class WindowsTest : IDisposable
{
    /// <summary>The middle of the octopus at first.</summary>
    protected static readonly IntVector2 Place = new(1103, 766);

    /// <summary>A free spot of the floor, to which the octopus can be moved.</summary>
    protected static readonly IntVector2 OtherPlace = new(680, 766);

    private const string OCTOPUS = "#ff8257";
    private const int OCTOPUS_PIXELS = 1000; // fewer than the octopus has of its main colour
    private const int KILLED = 137; // the exit code if Wine has ended the program, which it does after one second of shutting down

    protected WindowsComputer Computer { get; } = new();

    public void Dispose() => Computer.Dispose();

    protected static Action<Screenshot> ShowsOctopusAt(IntVector2 place) => shot =>
        Assert.True(shot.Count(OCTOPUS, new IntRect(place.X - 60, place.Y - 60, 120, 120), tolerance: 2) > OCTOPUS_PIXELS);

    /// <summary>Moves the octopus from its first place to the other.</summary>
    protected static void MoveOctopus(TestWindow bathroom)
    {
        bathroom.WaitUntil(ShowsOctopusAt(Place), "windows-bathroom");
        bathroom.Drag(Place.X, Place.Y, OtherPlace.X, OtherPlace.Y);
        bathroom.WaitUntil(ShowsOctopusAt(OtherPlace), "windows-moved");
    }

    /// <summary>Waits for a program's end, and asserts that it has ended by itself without an error.</summary>
    protected static void AssertEndsWell(ChildProcess program)
    {
        AssertEnds(program, exitCode: 0);
        program.AssertReportedNoError();
    }

    protected static void AssertEnds(ChildProcess program, int exitCode)
    {
        int code = program.WaitForExit();
        Assert.True(code == exitCode || code == KILLED, $"The exit code is {code}.\n{program.Transcript}");
    }
}
