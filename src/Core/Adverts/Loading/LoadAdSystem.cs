namespace Framework.Ads;

/// <summary>Loads an advert as soon as that is possible, and again whenever it is used up or failed to come.</summary>
public class LoadAdSystem : Behaviour
{
    public const float RetryDelay = 60; // real seconds

    private const float AT_ONCE = float.MaxValue;
    private const float ON_REQUEST = 9999;

    private static readonly List<LoadAdSystem> _loadAdSystems = [];

    private float _retry;
    private IAd _ad = null!;
    private CancellationTokenSource? _cancellationTokenSource;
    private Task? _loadTask;

    /// <summary>Has a driver of its own for each.</summary>
    public static void Initialize(params ReadOnlySpan<IAd> ads)
    {
        var drivers = new GameObject(nameof(LoadAdSystem));
        SurviveSceneLoads(drivers);
        foreach (IAd ad in ads)
        {
            LoadAdSystem driver = drivers.AddComponent<LoadAdSystem>();
            driver._ad = ad;
            _loadAdSystems.Add(driver);
        }
    }

    /// <summary>Has all that wait try again in the next frame.</summary>
    public static void ResetAdSystemsRetryTimerValues()
    {
        foreach (LoadAdSystem driver in _loadAdSystems) driver._retry = ON_REQUEST;
    }

    protected override void Start()
    {
        _ad.EnabledStateChanged += Ad_EnabledStateChanged;
        _ad.LoadStateChanged += Ad_LoadStateChanged;
        CheckState();
        _retry = AT_ONCE;
    }

    protected override void Update(float seconds)
    {
        if (_loadTask is { IsCompleted: false }) return;
        if (_ad.LoadState == AdLoadState.Loaded) IsEnabled = false;
        else if (_retry < RetryDelay) _retry += Time.UnscaledDelta;
        else if (Platform.Current.Reachability != Reachability.None) _loadTask = LoadAdAsync();
        else _retry = 0;
    }

    protected override void WhenDestroyed()
    {
        _ad.EnabledStateChanged -= Ad_EnabledStateChanged;
        _ad.LoadStateChanged -= Ad_LoadStateChanged;
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource?.Dispose();
    }

    private void Ad_EnabledStateChanged(bool isEnabled) => CheckState();

    private void Ad_LoadStateChanged(AdLoadState state) => CheckState();

    private void CheckState()
    {
        IsEnabled = _ad.Enabled && _ad.LoadState is not (AdLoadState.Loading or AdLoadState.Loaded);
        if (!IsEnabled) _retry = AT_ONCE;
    }

    private async Task LoadAdAsync()
    {
        _cancellationTokenSource?.Dispose();
        _cancellationTokenSource = new CancellationTokenSource();
        try
        {
            if (await _ad.RequestAsync(_cancellationTokenSource.Token) != AdLoadState.Loaded) _retry = 0;
        }
        catch (OperationCanceledException)
        {
            // The game has ended.
        }
        catch (Exception failure)
        {
            Log.Error($"Exception during RequestAsync for ad {_ad.GetType().Name}");
            Log.Error($"{failure}");
            _retry = -RetryDelay;
        }
    }

    [WhenGameEnds]
    private static void Reset() => _loadAdSystems.Clear();
}
