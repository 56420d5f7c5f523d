namespace Framework.Ads;

/// <summary>
/// Keeps one advert loaded, so that it can be shown without a delay. It asks for a new advert when the last one is used up, and asks again
/// a minute after a request has failed. While the advert is loaded, this component is switched off.
/// </summary>
public class LoadAdSystem : Behaviour
{
    /// <summary>The time between a failed request and the next one, in real seconds.</summary>
    public const float RetryDelay = 60;

    private static readonly List<LoadAdSystem> _loadAdSystems = [];

    private IAd _ad = null!;
    private float _secondsSinceFailure; // from RetryDelay on, the next request may be made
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
        EndRetryDelay();
    }

    protected override void Update(float seconds)
    {
        if (_loadTask is { IsCompleted: false }) return;
        if (_ad.LoadState == AdLoadState.Loaded)
        {
            IsEnabled = false;
            return;
        }
        if (_secondsSinceFailure < RetryDelay)
        {
            _secondsSinceFailure += Time.UnscaledDelta;
            return;
        }

        bool isOnline = Platform.Current.Reachability != Reachability.None;
        if (isOnline) _loadTask = LoadAdAsync();
        else _secondsSinceFailure = 0;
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

    private void EndRetryDelay() => _secondsSinceFailure = RetryDelay;

    private async Task LoadAdAsync()
    {
        _cancellationTokenSource?.Dispose();
        _cancellationTokenSource = new CancellationTokenSource();
        try
        {
            AdLoadState result = await _ad.RequestAsync(_cancellationTokenSource.Token);
            if (result != AdLoadState.Loaded) _secondsSinceFailure = 0;
        }
        catch (OperationCanceledException)
        {
            // The game has ended.
        }
        catch (Exception failure)
        {
            Log.Error($"Exception during RequestAsync for ad {_ad.GetType().Name}");
            Log.Error($"{failure}");
            _secondsSinceFailure = -RetryDelay; // the network's code is broken, and gets twice the time
        }
    }

    [WhenGameEnds]
    private static void Reset() => _loadAdSystems.Clear();
}
