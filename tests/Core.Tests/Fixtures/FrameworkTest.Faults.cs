namespace Core.Tests;

// Living through a disk that fails.
public abstract partial class FrameworkTest
{
    private const int FEWEST_STEPS = 10; // with fewer, what was done has hardly reached the disk

    /// <summary>Does something again and again while the disk fails one step later each time, until it gets through.</summary>
    /// <param name="prepare">Starts anew, and gives what is to be done.</param>
    /// <param name="check">Runs after the next start, with what the files held before, and the step in words.</param>
    /// <param name="playOn">What a game that has outlived the fault does before it is closed.</param>
    protected void FailAtEveryStep(DiskFault fault, Func<Action> prepare, Action<Census, string> check, Action? playOn = null)
    {
        int steps = 0;
        while (Strikes(afterSteps: steps)) steps++;
        Assert.True(steps > FEWEST_STEPS, $"Only {steps} steps reached the disk.");

        bool Strikes(int afterSteps)
        {
            Action act = prepare();
            Census before = Census.OfFiles(Saves.GetRoomsPath());

            Disk.Plan(fault, afterSteps);
            Guarded.Call(act);
            string? struckAt = Disk.StruckAt;

            // A game that lives on gets its disk back, and saves what it now believes.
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
