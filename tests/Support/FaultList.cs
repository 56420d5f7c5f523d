namespace Support;

/// <summary>For checks that find many faults at once, and say each in a line.</summary>
public static class FaultList
{
    private const int MOST_SHOWN = 50;

    /// <summary>Fails with one line for each fault.</summary>
    /// <param name="when">What the reader needs to find that moment again, such as a seed.</param>
    public static void AssertNone(IEnumerable<string> faults, string when = "")
    {
        List<string> all = [.. faults];
        if (all.Count > 0) Assert.Fail($"{all.Count} faults {when}\n{string.Join('\n', all.Take(MOST_SHOWN))}");
    }
}
