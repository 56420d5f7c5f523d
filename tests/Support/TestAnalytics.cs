namespace Support;

/// <summary>An analytics service that sends nothing. A test can read its events, and can make it fail or never answer.</summary>
public sealed class TestAnalytics : IAnalytics
{
    /// <summary>What the game gets when it asks whether the service works.</summary>
    public Task<AnalyticsStatus> Check { get; set; } = Task.FromResult(AnalyticsStatus.Available);

    /// <summary>The events that were sent, such as "click placement=Corner ab=-1".</summary>
    public List<string> Events { get; } = [];

    public bool IsCollecting { get; set; }

    /// <summary>Whether each event fails.</summary>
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
