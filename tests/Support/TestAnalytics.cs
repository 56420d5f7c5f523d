namespace Support;

/// <summary>An analytics service whose check a test can let fail or hang, and whose events it can read.</summary>
public sealed class TestAnalytics : IAnalytics
{
    public Task<AnalyticsStatus> Check { get; set; } = Task.FromResult(AnalyticsStatus.Available);

    public List<string> Events { get; } = [];

    public bool IsCollecting { get; set; }

    /// <summary>Each event fails.</summary>
    public bool IsBroken { get; set; }

    public Task<AnalyticsStatus> CheckAndFixDependenciesAsync() => Check;

    public void Send(string name, params ReadOnlySpan<AnalyticsParameter> parameters)
    {
        if (IsBroken) throw new InvalidOperationException("The analytics kit is broken.");
        string line = name;
        foreach (AnalyticsParameter parameter in parameters) line += $" {parameter.Name}={parameter.Value}";
        Events.Add(line);
    }
}
