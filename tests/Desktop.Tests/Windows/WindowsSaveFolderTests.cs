namespace Desktop.Tests;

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
            using (ChildProcess second = Computer.Start(window.Screen, options)) AssertEndsWell(second);
            Assert.Single(window.Screen.GameWindows);

            Computer.ShutDown(window.Screen);
            window.Program.WaitForExit();
            Assert.All(window.Program.Errors, line => Assert.StartsWith("wine: ", line)); // it may end what is about to end itself
        }

        using TestWindow again = Computer.Play(options);
        again.WaitUntil(ShowsOctopusAt(OtherPlace), "windows-after-shut-down");
    }

    [WindowsFact]
    public void A_folder_that_cannot_be_written_is_named_in_a_box()
    {
        using TestWindow box = Computer.Play("--saves", @"Z:\sys\Talloway"); // where not even root may write
        box.Close();
        AssertEnds(box.Program, exitCode: 1);
        Assert.Contains(@"cannot write to 'Z:\sys\Talloway'", Assert.Single(box.Program.Errors));
    }
}
