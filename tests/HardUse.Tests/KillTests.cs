using System.Globalization;
using Desktop.Tests;
using Xunit.Abstractions;

namespace HardUse.Tests;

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
            using (var played = ChildProcess.StartBuilt(null, typeof(Program), Program.HEADLESS, saves, seed, AnyApp()))
            {
                Assert.True(
                    Patience.WaitFor(() => played.HasEnded || played.Output.Contains(Program.PLAYING)), played.Transcript);
                Thread.Sleep(dice.Range(0, LONGEST_LIFE));
                Assert.False(played.HasEnded, played.Transcript);
                played.Kill();
                Assert.True(played.Errors.Count == 0, played.Transcript);
            }

            Device.AppIdentifier = AnyApp();
            RestartGame();
            AwaitAnyRoom();
            AssertNoErrors();
            AssertEveryThingExistsOnce($"after kill {kill} of seed {Effort.Seed}");
        }
        output.WriteLine($"{Effort.Kills} kills; each of {AuthoredThings} authored things exists once.");

        string AnyApp() => dice.Range(0, 2) == 0 ? App.HOME : App.SEA;
    }
}
