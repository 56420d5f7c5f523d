namespace Framework.Utility;

/// <summary>Makes routines out of methods.</summary>
public static class CorutineExtensions
{
    /// <summary>
    /// Makes a routine that calls a method at once, and then asks a condition. As long as that is true, the method is called in the next
    /// frame too, and the condition is asked again.
    /// </summary>
    /// <param name="endCallback">Is called as soon as the condition is false.</param>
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
