namespace Framework.Utility;

/// <summary>Makes routines out of methods.</summary>
public static class CorutineExtensions
{
    /// <summary>Makes a routine that calls a method at once, and then again in each frame for as long as a condition is true.</summary>
    /// <param name="endCallback">Is called at the end, in the frame in which the condition is no longer true.</param>
    public static IEnumerator ExecuteWhile(Func<bool> shouldExecute, Action executeCallback, Action? endCallback = null)
    {
        executeCallback();
        while (shouldExecute())
        {
            yield return Wait.NextFrame;
            executeCallback();
        }
        endCallback?.Invoke();
    }
}
