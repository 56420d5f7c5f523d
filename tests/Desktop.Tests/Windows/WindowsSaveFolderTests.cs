namespace Desktop.Tests;

/// <summary>Tests save folders with unusual names, and one that can't be written, on Windows.</summary>
public class WindowsSaveFolderTests : WindowsTest
{
    [WindowsFact]
    public void In_a_folder_of_any_name_all_is_kept_when_the_computer_is_shut_down()
    {
        string[] options = ["--saves", @"C:\Für Oma\日本 語", "--room", "bathroom"];
        TestWindow.CountPresentsAsGiven($"{Computer.DriveC}/Für Oma/日本 語");

        using (TestWindow window = Computer.Play(options))
        {
            MoveOctopus(window);

            // A second start finds that the game is open, and ends.
            using (ChildProcess second = Computer.Start(window.Screen, options)) AssertEndsWell(second);
            Assert.Single(window.Screen.GameWindows);

            Computer.ShutDown(window.Screen);
            window.Program.WaitForExit();
            Assert.All(window.Program.Errors, line => Assert.StartsWith("wine: ", line)); // Wine may end programs that are ending already
        }

        using TestWindow again = Computer.Play(options);
        again.WaitUntil(ShowsOctopusAt(OtherPlace), "windows-after-shut-down");
    }

    [WindowsFact]
    public void A_folder_that_cannot_be_written_is_named_in_a_box()
    {
        using TestWindow box = Computer.Play("--saves", @"Z:\sys\Talloway"); // in Linux's folder /sys, where not even root may write
        box.Close();
        AssertEnds(box.Program, exitCode: 1);
        Assert.Contains(@"cannot write to 'Z:\sys\Talloway'", Assert.Single(box.Program.Errors));
    }
}
