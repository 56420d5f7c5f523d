namespace Desktop.Tests;

/// <summary>Plays the Windows game with an octopus that lies on the bathroom's floor.</summary>
public abstract class WindowsTest : IDisposable
{
    /// <summary>Where it lies at first, and where else there is room.</summary>
    protected static readonly IntVector2 Place = new(1103, 766);
    protected static readonly IntVector2 OtherPlace = new(680, 766);

    private const string OCTOPUS = "#ff8257";
    private const int OCTOPUS_PIXELS = 1000;
    private const int KILLED = 137; // by Wine, which gives a program one second to end once it has begun to

    protected WindowsComputer Computer { get; } = new();

    public void Dispose() => Computer.Dispose();

    protected static Action<Screenshot> ShowsOctopusAt(IntVector2 place) => shot =>
        Assert.True(shot.Count(OCTOPUS, new IntRect(place.X - 60, place.Y - 60, 120, 120), tolerance: 2) > OCTOPUS_PIXELS);

    /// <summary>Moves it from the one place to the other.</summary>
    protected static void MoveOctopus(TestWindow bathroom)
    {
        bathroom.WaitUntil(ShowsOctopusAt(Place), "windows-bathroom");
        bathroom.Drag(Place.X, Place.Y, OtherPlace.X, OtherPlace.Y);
        bathroom.WaitUntil(ShowsOctopusAt(OtherPlace), "windows-moved");
    }

    protected static void AssertEndsWell(ChildProcess program)
    {
        AssertEnds(program, exitCode: 0);
        program.AssertReportedNoError();
    }

    protected static void AssertEnds(ChildProcess program, int exitCode)
    {
        int code = program.WaitForExit();
        Assert.True(code == exitCode || code == KILLED, $"It ended with {code}.\n{program.Transcript}");
    }
}
