namespace Desktop.Tests;

/// <summary>Tests on Windows that the game saves when a toy goes through a door.</summary>
public class WindowsDoorTests : WindowsTest
{
    private const string PLAY_BUTTON = "#3fb54a";
    private const string BATHROOM_WALL = "#ffeadd";

    private static readonly IntVector2 _door = new(237, 406); // in the bathroom
    private static readonly IntVector2 _arrival = new(1350, 635); // where a toy lies that has come through that door, in the next room

    [WindowsFact]
    public void A_toy_carried_through_a_door_is_still_there_when_the_game_was_ended_by_force()
    {
        using (TestWindow first = Computer.Play())
        {
            first.WaitUntil(shot => shot.AssertShows(742, 578, PLAY_BUTTON), "windows-first-start");
            first.Close();
            AssertEndsWell(first.Program);
        }
        TestWindow.CountPresentsAsGiven(Computer.UsualSaves);

        using (TestWindow bathroom = Computer.Play("--room", "bathroom"))
        {
            bathroom.WaitUntil(ShowsOctopusAt(Place), "windows-to-carry");
            bathroom.Press(Place.X, Place.Y);
            bathroom.MoveTo(_door.X, _door.Y);
            bathroom.WaitUntil(ShowsOctopusAt(_arrival), "windows-carried");
            bathroom.Program.Kill();
            bathroom.Program.AssertReportedNoError();
        }

        using TestWindow again = Computer.Play("--room", "bathroom");
        again.WaitUntil(shot => shot.AssertShows(1450, 90, BATHROOM_WALL), "windows-after-force");
        again.Tap(_door.X, _door.Y);
        again.WaitUntil(ShowsOctopusAt(_arrival), "windows-found");
    }
}
