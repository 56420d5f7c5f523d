namespace Framework.Core;

/// <summary>Says how far the start of the analytics service has come. This app starts none.</summary>
public class ServicesManager : BaseManager<ServicesManager>
{
    public enum State { Unknown, Initializing, Initialized, InitializationError }

    public State AnalyticsLoadState { get; set; }
}
