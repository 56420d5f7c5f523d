namespace Framework.Core;

/// <summary>Starts the analytics service, and says how far that has come. Nothing else waits for it to succeed.</summary>
public class ServicesManager : BaseManager<ServicesManager>
{
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(5); // the first room waits as long

    public enum State { Unknown, Initializing, Initialized, InitializationError }

    /// <summary>Events are sent in <see cref="State.Initialized"/> only.</summary>
    public State AnalyticsLoadState { get; private set; }

    public static bool IsAnalyticsReady => Instance is { AnalyticsLoadState: State.Initialized };

    public static bool IsInternetConnectionAvailable => Platform.Current.Reachability != Reachability.None;

    /// <summary>Tells the analytics service something, if it is ready. Play goes on whatever it makes of that.</summary>
    public static void SendEvent(string name, params ReadOnlySpan<AnalyticsParameter> parameters)
    {
        if (!IsAnalyticsReady) return;
        try
        {
            Platform.Current.Analytics.Send(name, parameters);
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
        }
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (Instance == this) Initialize();
    }

    public override void Initialize()
    {
        if (IsInitialized) return;
        base.Initialize();
        IsInitialized = true;
        AnalyticsLoadState = State.Initializing;
        CheckAnalyticsAsync().Forget();
    }

    private async Task CheckAnalyticsAsync()
    {
        IAnalytics analytics = Platform.Current.Analytics;
        try
        {
            Task<AnalyticsStatus> check = analytics.CheckAndFixDependenciesAsync();
            if (!check.IsCompleted) await Task.WhenAny(check, MainThread.Delay(_patience));
            if (!check.IsCompleted) throw new TimeoutException($"Analytics did not answer for {_patience.TotalSeconds} s.");

            AnalyticsStatus status = await check;
            analytics.IsCollecting = status == AnalyticsStatus.Available;
            AnalyticsLoadState = analytics.IsCollecting ? State.Initialized : State.InitializationError;
            if (analytics.IsCollecting) Debug.LogInfo($"{Tag}Dependencies are checked and resolved: {status}");
            else Debug.LogError($"{Tag}Not all dependencies could be resolved: {status}");
        }
        catch (Exception failure)
        {
            AnalyticsLoadState = State.InitializationError;
            Debug.LogError($"{Tag}{failure.Message}");
        }
    }
}
