namespace Framework.Core;

/// <summary>
/// Starts the analytics service, which learns how the game is used, and sends events to it. The game works without that service, too.
/// </summary>
public class ServicesManager : BaseManager<ServicesManager>
{
    // If the service hasn't answered after this time, the game goes on without it. Until then, the first room isn't shown.
    private static readonly TimeSpan _longestStart = TimeSpan.FromSeconds(5);

    public enum State { Unknown, Initializing, Initialized, InitializationError }

    /// <summary>How far the start of the analytics service has come. Events are sent only when it is initialized.</summary>
    public State AnalyticsLoadState { get; private set; }

    public static bool IsAnalyticsReady => Instance is { AnalyticsLoadState: State.Initialized };

    public static bool IsInternetConnectionAvailable => Platform.Current.Reachability != Reachability.None;

    /// <summary>Sends an event to the analytics service, if that is ready. A failure is logged.</summary>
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
            if (!check.IsCompleted) await Task.WhenAny(check, MainThread.Delay(_longestStart));
            if (!check.IsCompleted) throw new TimeoutException($"Analytics did not answer for {_longestStart.TotalSeconds} s.");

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
