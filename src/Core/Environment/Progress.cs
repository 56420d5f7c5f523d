namespace Framework.Core;

/// <summary>The clock of a fade that a routine steps through.</summary>
internal static class Progress
{
    /// <summary>How much of the time has passed whenever it is asked, up to a last 1; no time at all gives only that.</summary>
    public static IEnumerable<float> Over(float seconds)
    {
        for (float start = Time.Now; Time.Now - start < seconds;) yield return (Time.Now - start) / seconds;
        yield return 1;
    }
}
