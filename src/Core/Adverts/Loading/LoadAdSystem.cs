namespace Framework.Ads;

/// <summary>
/// Keeps one advert loaded, so that it can be shown without a delay. It asks for a new advert when the last one is used up, and asks again
/// a minute after a request has failed. The component is switched on only while an advert is wanted, and none is loaded or being loaded.
/// </summary>
public class LoadAdSystem : Behaviour
{
    /// <summary>The time between a failed request and the next one, in real seconds.</summary>
    public const float RetryDelay = 60;

    private const float DELAY_AFTER_EXCEPTION = 2 * RetryDelay; // the network's own code is broken

    private static readonly List<LoadAdSystem> _loadAdSystems = [];

    private IAd _ad = null!;
    private float _secondsToWait; // from the last failure to the next request; 0 if that may be made at once
    private float _secondsWaited;
    private Task? _loadTask; // the last request
    private CancellationTokenSource? _cancellationTokenSource; // cancels that request

    /// <summary>Begins to load adverts. Each gets a component of its own, and all of them stay until the game ends.</summary>
    public static void Initialize(params ReadOnlySpan<IAd> ads)
    {
        var loaders = new GameObject(nameof(LoadAdSystem));
        SurviveSceneLoads(loaders);
        foreach (IAd ad in ads)
        {
            LoadAdSystem loader = loaders.AddComponent<LoadAdSystem>();
            loader._ad = ad;
            _loadAdSystems.Add(loader);
        }
    }

    /// <summary>Lets all adverts that failed to load be requested again in the next frame.</summary>
    public static void ResetAdSystemsRetryTimerValues()
    {
        foreach (LoadAdSystem loader in _loadAdSystems) loader.EndRetryDelay();
    }

    protected override void Start()
    {
        _ad.EnabledStateChanged += Ad_EnabledStateChanged;
        _ad.LoadStateChanged += Ad_LoadStateChanged;
        RunWhileAdIsMissing();
    }

    protected override void Update(float seconds)
    {
        bool isRequestRunning = _loadTask is { IsCompleted: false };
        if (isRequestRunning) return;
        if (_secondsWaited < _secondsToWait)
        {
            _secondsWaited += Time.UnscaledDelta;
            return;
        }

        bool isOnline = Platform.Current.Reachability != Reachability.None;
        if (isOnline) _loadTask = LoadAdAsync();
        else WaitBeforeNextRequest(RetryDelay);
    }

    protected override void WhenDestroyed()
    {
        _ad.EnabledStateChanged -= Ad_EnabledStateChanged;
        _ad.LoadStateChanged -= Ad_LoadStateChanged;
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource?.Dispose();
    }

    private void Ad_EnabledStateChanged(bool isEnabled) => RunWhileAdIsMissing();

    private void Ad_LoadStateChanged(AdLoadState state) => RunWhileAdIsMissing();

    /// <summary>Switches this component on if an advert has to be loaded, and off otherwise.</summary>
    private void RunWhileAdIsMissing()
    {
        IsEnabled = _ad.Enabled && _ad.LoadState is not (AdLoadState.Loading or AdLoadState.Loaded);
        if (!IsEnabled) EndRetryDelay(); // the next advert can be requested as soon as this one is used up
    }

    private void WaitBeforeNextRequest(float seconds)
    {
        _secondsToWait = seconds;
        _secondsWaited = 0;
    }

    private void EndRetryDelay() => _secondsToWait = 0;

    private async Task LoadAdAsync()
    {
        _cancellationTokenSource?.Dispose();
        _cancellationTokenSource = new CancellationTokenSource();
        try
        {
            AdLoadState result = await _ad.RequestAsync(_cancellationTokenSource.Token);
            if (result != AdLoadState.Loaded) WaitBeforeNextRequest(RetryDelay);
        }
        catch (OperationCanceledException)
        {
            // The game has ended.
        }
        catch (Exception failure)
        {
            Log.Error($"Exception during RequestAsync for ad {_ad.GetType().Name}");
            Log.Error($"{failure}");
            WaitBeforeNextRequest(DELAY_AFTER_EXCEPTION);
        }
    }

    [WhenGameEnds]
    private static void Reset() => _loadAdSystems.Clear();
}
