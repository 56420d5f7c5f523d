using System.Diagnostics;

namespace Desktop.Tests;

/// <summary>Waits for what another process does. The limit is generous: it only ends a test that has failed anyway.</summary>
public static class Patience
{
    public static readonly TimeSpan Limit = TimeSpan.FromMinutes(3);

    /// <summary>False if the limit passed first.</summary>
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
