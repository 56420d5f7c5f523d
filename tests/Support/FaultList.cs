namespace Support;

/// <summary>Reports many faults at once, for tests that check many things and should not stop at the first fault.</summary>
public static class FaultList
{
    private const int MOST_SHOWN = 50;

    /// <summary>Fails the test if there are faults, with one line for each.</summary>
    /// <param name="when">What the reader needs to find the moment again at which the faults were found, such as a seed.</param>
    public static void AssertNone(IEnumerable<string> faults, string when = "")
    {
        List<string> all = [.. faults];
        if (all.Count > 0) Assert.Fail($"{all.Count} faults {when}\n{string.Join('\n', all.Take(MOST_SHOWN))}");
    }
}
