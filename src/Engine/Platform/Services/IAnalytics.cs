namespace Engine;

/// <summary>The service that counts what the game is played with.</summary>
public interface IAnalytics
{
    /// <summary>Whether an event goes anywhere.</summary>
    bool IsCollecting { get; set; }

    /// <summary>Finds out whether the device has what the service needs, and mends that if it can.</summary>
    Task<AnalyticsStatus> CheckAndFixDependenciesAsync();

    void Send(string name, params ReadOnlySpan<AnalyticsParameter> parameters);
}

public enum AnalyticsStatus { Available, Unavailable }

/// <summary>Something that an event says: a text or a whole number.</summary>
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
