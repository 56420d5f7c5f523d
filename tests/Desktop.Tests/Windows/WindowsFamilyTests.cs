using Content;

namespace Desktop.Tests;

/// <summary>
/// Tests on Windows that two games of the family share a world, and that only one of them is on the screen. An octopus is moved in the
/// bathroom of one game, and must be seen in its new place in the other one.
/// </summary>
public class WindowsFamilyTests : WindowsTest
{
    [WindowsFact]
    public void The_other_game_opens_on_the_same_world_and_this_one_comes_back()
    {
        TestWindow.CountPresentsAsGiven(Computer.UsualSaves); // otherwise, a present would cover the octopus
        using TestWindow home = Computer.Play("--room", "bathroom");
        MoveOctopus(home);
        string homeWindow = Assert.Single(home.Screen.GameWindows);

        using ChildProcess sea = Computer.Start(home.Screen, "--app", App.SEA, "--room", "bathroom");
        Assert.True(Patience.WaitFor(() => home.Screen.GameWindows is [var only] && only != homeWindow), sea.Transcript);
        home.WaitUntil(ShowsOctopusAt(OtherPlace), "windows-in-the-sea");

        // The game at home is still running, but hidden. If it is started once more, the hidden one comes back.
        using (ChildProcess again = Computer.Start(home.Screen)) AssertEndsWell(again);
        Assert.True(Patience.WaitFor(() => home.Screen.GameWindows is [var only] && only == homeWindow), home.Program.Transcript);
        home.WaitUntil(ShowsOctopusAt(OtherPlace), "windows-home-again");
        home.Close();
        AssertEndsWell(home.Program);
        AssertEndsWell(sea);
    }
}
