using System.Diagnostics.CodeAnalysis;

namespace Framework.Ads;

/// <summary>
/// Sets up the advert networks that are switched on, and offers their adverts. Each network has one banner and one full-screen advert
/// (interstitial). Of those that are loaded, the one whose network comes first is offered.
/// </summary>
public sealed class AdSystem
{
    private static readonly AdSystemInitializerAttribute[] _networks =
    [
        new(typeof(IronSourceAdSystemInstaller), AdNetworkNames.IRON_SOURCE),
        new(typeof(KidozAdSystemInstaller), AdNetworkNames.KIDOZ),
        new(typeof(SaAdSystemInstaller), AdNetworkNames.SUPER_AWESOME),
    ];

    // The adverts of all networks that are set up, the preferred ones first. Null before the set-up, and if it ends in the state Failed.
    private List<IBannerAd>? _bannerAds;
    private List<IInterstitialAd>? _interstitialAds;

    // The adverts that the last events have offered. The next event is raised only when this changes.
    private IBannerAd? _offeredBanner;
    private IInterstitialAd? _offeredInterstitial;

    private AdSystem() { }

    public enum InitializeState
    {
        None, // the set-up hasn't begun
        Initializing,
        Initialized,
        NoActiveNetworks, // all networks are switched off
        NoSdks, // none of the networks that are switched on works here
        Canceled, // the game has ended during the set-up
        Failed,
    }

    /// <summary>Another banner is offered, or none (null).</summary>
    public event Action<IBannerAd?>? AvailBannerChanged;

    /// <summary>Another full-screen advert is offered, or none (null).</summary>
    public event Action<IInterstitialAd?>? AvailInterstitialChanged;

    /// <summary>All networks are set up. <see cref="InitState"/> changes just after this event.</summary>
    public event Action? OnInitialized;

    public static AdSystem Instance { get => field ??= new AdSystem(); private set; }

    public InitializeState InitState { get; private set; }

    public IReadOnlyList<IBannerAd>? BannerAds => _bannerAds;

    public IReadOnlyList<IInterstitialAd>? InterstitialAds => _interstitialAds;

    /// <summary>Asks the web host which networks are switched on, and sets them up in the background.</summary>
    public static void Install() => Instance.InstallAsync().Forget();

    /// <summary>Finds the banner to show. Returns false if none is loaded.</summary>
    public bool TryGetLoadedBannerAd([NotNullWhen(true)] out IBannerAd? banner)
    {
        banner = FindLoaded(_bannerAds);
        return banner is not null;
    }

    /// <summary>Finds the full-screen advert to show. Returns false if none is loaded.</summary>
    public bool TryGetLoadedInterstitial([NotNullWhen(true)] out IInterstitialAd? interstitial)
    {
        interstitial = FindLoaded(_interstitialAds);
        return interstitial is not null;
    }

    /// <summary>
    /// Sets up networks one after the other. The adverts of a network begin to load at once, while the next network is being set up.
    /// </summary>
    /// <param name="installers">The networks, the preferred ones first.</param>
    /// <returns>
    /// False if a network has failed, or if the set-up was cancelled. The remaining networks are then not set up, and
    /// <see cref="InitState"/> tells which of the two has happened.
    /// </returns>
    public async Task<bool> InitializeAsync(IEnumerable<IInitializeAdSystem> installers, CancellationToken cancellation)
    {
        _bannerAds = [];
        _interstitialAds = [];
        InitState = InitializeState.Initializing;
        try
        {
            foreach (IInitializeAdSystem installer in installers) await AddNetworkAsync(installer, cancellation);
            FollowLoadStates();
            OnInitialized?.Invoke();
            Log.Information("AdSystem initialized!");
            InitState = InitializeState.Initialized;
            return true;
        }
        catch (OperationCanceledException)
        {
            InitState = InitializeState.Canceled;
        }
        catch (Exception failure)
        {
            Log.Error($"{failure}");
            _bannerAds = null;
            _interstitialAds = null;
            InitState = InitializeState.Failed;
        }
        return false;
    }

    private async Task InstallAsync()
    {
        AdServerConfig settings = await AdServerConfig.LoadAsync();
        AdNetworks networks = await settings.InitializeAsync();
        if (!networks.GetAnyEnabled())
        {
            Log.Warning("There are no enabled ads. Ignoring");
            InitState = InitializeState.NoActiveNetworks;
            return;
        }

        IEnumerable<IInitializeAdSystem> usable =
            _networks.Select(network => network.CreateIfUsable(networks)).OfType<IInitializeAdSystem>();
        IInitializeAdSystem[] installers = [.. usable.OrderBy(installer => installer.Priority)];
        if (installers.Length == 0)
        {
            Log.Error("No valid ad systems!");
            InitState = InitializeState.NoSdks;
            return;
        }

        using var playing = AppPlayingTokenSource.Create();
        Log.Information("AdSystem initializing!");
        await InitializeAsync(installers, playing.Token);
    }

    private async Task AddNetworkAsync(IInitializeAdSystem installer, CancellationToken cancellation)
    {
        Log.Information($"Initializing {installer.NetworkName} (priority={installer.Priority})");
        (IBannerAd banner, IInterstitialAd interstitial) = await installer.InitializeAsync(cancellation);
        cancellation.ThrowIfCancellationRequested();
        banner.NetworkName = installer.NetworkName;
        interstitial.NetworkName = installer.NetworkName;
        _interstitialAds!.Add(interstitial);
        _bannerAds!.Add(banner);
        LoadAdSystem.Initialize(banner, interstitial);
    }

    private static T? FindLoaded<T>(List<T>? ads) where T : class, IAd => ads?.Find(ad => ad.CanBeDisplayed);

    /// <summary>
    /// Begins to raise events when other adverts are offered. An advert that has loaded during the set-up is announced when the load state
    /// of any advert of its kind changes next.
    /// </summary>
    private void FollowLoadStates()
    {
        foreach (IBannerAd banner in _bannerAds!) banner.LoadStateChanged += BannerAdLoadStateChanged;
        foreach (IInterstitialAd interstitial in _interstitialAds!) interstitial.LoadStateChanged += InterstitialLoadStateChanged;
    }

    private void BannerAdLoadStateChanged(AdLoadState state)
    {
        IBannerAd? banner = FindLoaded(_bannerAds);
        if (banner == _offeredBanner) return;
        _offeredBanner = banner;
        AvailBannerChanged?.Invoke(banner);
    }

    private void InterstitialLoadStateChanged(AdLoadState state)
    {
        IInterstitialAd? interstitial = FindLoaded(_interstitialAds);
        if (interstitial == _offeredInterstitial) return;
        _offeredInterstitial = interstitial;
        AvailInterstitialChanged?.Invoke(interstitial);
    }

    [WhenGameEnds]
    private static void Reset() => Instance = null!;
}
