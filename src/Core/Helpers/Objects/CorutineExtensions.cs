namespace Framework.Utility;

/// <summary>Routines made of callbacks.</summary>
public static class CorutineExtensions
{
    /// <summary>A routine that does something once a frame, at least once and for as long as it should, and then ends.</summary>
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
