namespace Framework.Core;

/// <summary>Says how far the start of the analytics service has come. This app starts none.</summary>
public class ServicesManager : BaseManager<ServicesManager>
{
    public enum State { Unknown, Initializing, Initialized, InitializationError }

    public State AnalyticsLoadState { get; set; }

    /// <summary>For the analytics service: an event's name, and the name and value of its one parameter.</summary>
    public event Action<string, string, string>? OnAnalyticsEvent;

    public void SendAnalyticsEvent(string name, string parameter, string value) =>
        OnAnalyticsEvent?.Invoke(name, parameter, value);
}
