namespace Core.Tests;

// Letting the disk fail at every moment of a save.
public abstract partial class FrameworkTest
{
    private const int FEWEST_STEPS = 10; // with fewer steps on the disk, the tested action has hardly saved anything

    /// <summary>
    /// Repeats an action that saves. The disk fails during each run, one write later than in the run before, until the action ends
    /// before the fault would strike.
    /// </summary>
    /// <param name="prepare">Starts anew, and returns the action.</param>
    /// <param name="check">
    /// Checks the world after the next start of the game. It gets what the files held before the action, and the step at which the disk
    /// failed in words, for its messages.
    /// </param>
    /// <param name="playOn">What the game still does after the fault, unless the fault was a power cut.</param>
    protected void FailAtEveryStep(DiskFault fault, Func<Action> prepare, Action<Census, string> check, Action? playOn = null)
    {
        int steps = 0;
        while (FaultStrikes(afterSteps: steps)) steps++;
        Assert.True(steps > FEWEST_STEPS, $"Only {steps} steps reached the disk.");

        bool FaultStrikes(int afterSteps)
        {
            Action act = prepare();
            Census before = Census.OfFiles(Saves.GetRoomsPath());

            Disk.Plan(fault, afterSteps);
            Guarded.Call(act);
            string? struckAt = Disk.StruckAt;

            // Unless the power was cut, the game is still running: it gets its disk back, and saves what it now believes.
            if (fault != DiskFault.PowerCut || struckAt is null)
            {
                Disk.Repair();
                playOn?.Invoke();
            }
            Game.Dispose();
            Disk.Repair();
            if (struckAt is not null) AllowErrors(TestDisk.TROUBLE);

            Restart();
            check(before, $"after step {afterSteps} ({struckAt})");
            AssertNoErrors();
            return struckAt is not null;
        }
    }
}
