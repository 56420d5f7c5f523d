using Content;

namespace Desktop.Tests;

public class WindowsFamilyTests : WindowsTest
{
    [WindowsFact]
    public void The_other_game_opens_on_the_same_world_and_this_one_comes_back()
    {
        TestWindow.CountPresentsAsGiven(Computer.UsualSaves);
        using TestWindow home = Computer.Play("--room", "bathroom");
        MoveOctopus(home);
        string window = Assert.Single(home.Screen.GameWindows);

        using ChildProcess sea = Computer.Start(home.Screen, "--app", App.SEA, "--room", "bathroom");
        Assert.True(Patience.WaitFor(() => home.Screen.GameWindows is [var only] && only != window), sea.Transcript);
        home.WaitUntil(ShowsOctopusAt(OtherPlace), "windows-in-the-sea");

        using (ChildProcess again = Computer.Start(home.Screen)) AssertEndsWell(again);
        Assert.True(Patience.WaitFor(() => home.Screen.GameWindows is [var only] && only == window), home.Program.Transcript);
        home.WaitUntil(ShowsOctopusAt(OtherPlace), "windows-home-again");
        home.Close();
        AssertEndsWell(home.Program);
        AssertEndsWell(sea);
    }
}
