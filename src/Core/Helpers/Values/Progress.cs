namespace Framework.Core;

/// <summary>The clock of a change that a routine steps through, frame by frame.</summary>
internal static class Progress
{
    /// <summary>For a routine to wait for: tells in each frame how much of the time has passed, up to a last 1.</summary>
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
