using System.Globalization;
using Desktop.Tests;
using Xunit.Abstractions;

namespace HardUse.Tests;

/// <summary>Tests that nothing is lost or doubled if the program is killed at any moment.</summary>
public class KillTests(ITestOutputHelper output) : WorldTest
{
    private const int LONGEST_LIFE = 2000; // milliseconds of play

    [Fact]
    public void Whichever_game_is_killed_at_any_moment_each_opens_again_with_every_thing_once()
    {
        string saves = Device.Folders.Root;
        Device.InstalledApps = [App.HOME, App.SEA];
        var dice = new Dice(Effort.Seed);
        for (int kill = 1; kill <= Effort.Kills; kill++)
        {
            Game.Dispose(); // lets go of the save folder
            string seed = dice.Range(0, int.MaxValue).ToString(CultureInfo.InvariantCulture);

            // A toddler plays one of the two games in another process, until that is killed.
            using (var played = ChildProcess.StartBuilt(display: null, typeof(Program), Program.HEADLESS, saves, seed, DrawApp()))
            {
                Assert.True(Patience.WaitFor(() => played.HasEnded || played.Output.Contains(Program.PLAYING)), played.Transcript);
                Thread.Sleep(dice.Range(0, LONGEST_LIFE));
                Assert.False(played.HasEnded, played.Transcript);
                played.Kill();
                Assert.True(played.Errors.Count == 0, played.Transcript);
            }

            // Either game must open in this process.
            Device.AppIdentifier = DrawApp();
            RestartGame();
            AwaitAnyRoom();
            AssertNoErrors();
            AssertEveryThingExistsOnce($"after kill {kill} of seed {Effort.Seed}");
        }
        output.WriteLine($"{Effort.Kills} kills; each of {AuthoredThings} authored things exists once.");

        string DrawApp() => dice.Range(0, 2) == 0 ? App.HOME : App.SEA;
    }
}
