using System.Diagnostics;

namespace Desktop.Tests;

/// <summary>Waits for what another process does. The time limit is generous, because it only ends a test that has failed anyway.</summary>
public static class Patience
{
    public static readonly TimeSpan Limit = TimeSpan.FromMinutes(3);

    /// <summary>Waits until a condition holds.</summary>
    /// <returns>False if the time limit has passed before.</returns>
    public static bool WaitFor(Func<bool> isDone, int pauseMilliseconds = 20)
    {
        var waited = Stopwatch.StartNew();
        while (!isDone())
        {
            if (waited.Elapsed > Limit) return false;
            Thread.Sleep(pauseMilliseconds);
        }
        return true;
    }
}
