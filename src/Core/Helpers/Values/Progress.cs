namespace Framework.Core;

/// <summary>Lets a routine change a value bit by bit.</summary>
internal static class Progress
{
    /// <summary>
    /// Calls a method in each frame, for some seconds. A routine waits for the end with <c>yield return Progress.Over(…)</c>.
    /// </summary>
    /// <param name="change">Gets the share of the time that has passed. It is 0 in the first call and 1 in the last.</param>
    public static IEnumerator Over(float seconds, Action<float> change)
    {
        for (float passed = 0; passed < seconds; passed += Time.Delta)
        {
            change(passed / seconds);
            yield return Wait.NextFrame;
        }
        change(1);
    }
}
