namespace Engine;

/// <summary>A service that collects statistics about how the game is played.</summary>
public interface IAnalytics
{
    /// <summary>Whether events are sent. While this is false, <see cref="Send"/> does nothing.</summary>
    bool IsCollecting { get; set; }

    /// <summary>
    /// Finds out whether the device has everything that the service needs, such as other programs of its maker, and installs what is
    /// missing if it can.
    /// </summary>
    Task<AnalyticsStatus> CheckAndFixDependenciesAsync();

    /// <summary>Sends an event, such as a visit to a room.</summary>
    void Send(string name, params ReadOnlySpan<AnalyticsParameter> parameters);
}

public enum AnalyticsStatus { Available, Unavailable }

/// <summary>A detail of an event: a text or a whole number with a name.</summary>
public readonly struct AnalyticsParameter
{
    public AnalyticsParameter(string name, string? value)
    {
        Name = name;
        Value = value ?? "";
    }

    public AnalyticsParameter(string name, long value)
    {
        Name = name;
        Value = value;
    }

    public string Name { get; }

    /// <summary>A <see cref="string"/> or a <see cref="long"/>.</summary>
    public object Value { get; }
}
