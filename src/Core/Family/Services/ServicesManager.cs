namespace Framework.Core;

/// <summary>
/// Starts the analytics service, which learns how the game is used, and sends events to it. The game works without that service, too.
/// </summary>
public class ServicesManager : BaseManager<ServicesManager>
{
    // If the service hasn't answered after this time, the game goes on without it. RoomLoader waits until then with the first room.
    private static readonly TimeSpan _longestStart = TimeSpan.FromSeconds(5);

    public enum State { Unknown, Initializing, Initialized, InitializationError }

    /// <summary>How far the start of the analytics service has come. Events are sent only when it is initialized.</summary>
    public State AnalyticsLoadState { get; private set; }

    public static bool IsAnalyticsReady => Instance is { AnalyticsLoadState: State.Initialized };

    /// <summary>Whether the device is online.</summary>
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

    /// <summary>Starts the analytics service, and waits for its answer. An answer that comes too late is ignored.</summary>
    private async Task CheckAnalyticsAsync()
    {
        IAnalytics analytics = Platform.Current.Analytics;
        try
        {
            Task<AnalyticsStatus> check = analytics.CheckAndFixDependenciesAsync();
            if (!check.IsCompleted) await Task.WhenAny(check, MainThread.Delay(_longestStart));
            if (!check.IsCompleted) throw new TimeoutException($"Analytics did not answer for {_longestStart.TotalSeconds} s.");

            AnalyticsStatus status = await check;
            bool isAvailable = status == AnalyticsStatus.Available;
            analytics.IsCollecting = isAvailable;
            AnalyticsLoadState = isAvailable ? State.Initialized : State.InitializationError;
            if (isAvailable) Debug.LogInfo($"{Tag}Dependencies are checked and resolved: {status}");
            else Debug.LogError($"{Tag}Not all dependencies could be resolved: {status}");
        }
        catch (Exception failure)
        {
            AnalyticsLoadState = State.InitializationError;
            Debug.LogError($"{Tag}{failure.Message}");
        }
    }
}
