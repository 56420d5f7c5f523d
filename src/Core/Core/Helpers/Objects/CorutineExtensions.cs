namespace Framework.Utility;

public static class CorutineExtensions
{
    /// <summary>A routine that does something once a frame, at least once and for as long as it should, and then ends.</summary>
    public static IEnumerator ExecuteWhile(Func<bool> shouldExecute, Action executeCallback, Action? endCallback = null)
    {
        for (executeCallback(); shouldExecute(); executeCallback()) yield return Wait.NextFrame;
        endCallback?.Invoke();
    }
}
