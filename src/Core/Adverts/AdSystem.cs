using System.Diagnostics.CodeAnalysis;

namespace Framework.Ads;

/// <summary>
/// Sets up the networks that are on, in their order, and knows of each the banner and the full-screen advert. The first that is
/// loaded is the one to show.
/// </summary>
public sealed class AdSystem
{
    private static readonly AdSystemInitializerAttribute[] _installers =
    [
        new(typeof(IronSourceAdSystemInstaller), AdNetworkNames.IRON_SOURCE),
        new(typeof(KidozAdSystemInstaller), AdNetworkNames.KIDOZ),
        new(typeof(SaAdSystemInstaller), AdNetworkNames.SUPER_AWESOME),
    ];

    private List<IBannerAd>? _bannerAds;
    private List<IInterstitialAd>? _interstitialAds;
    private IBannerAd? _cBanner; // last announced
    private IInterstitialAd? _cInterstitial; // last announced

    private AdSystem() { }

    public enum InitializeState { None, Initializing, Initialized, NoActiveNetworks, NoSdks, Canceled, Failed }

    /// <summary>Another banner is the one to show, or none is.</summary>
    public event Action<IBannerAd?>? AvailBannerChanged;

    public event Action<IInterstitialAd?>? AvailInterstitialChanged;

    public event Action? OnInitialized;

    public static AdSystem Instance { get => field ??= new AdSystem(); private set; }

    public InitializeState InitState { get; private set; }

    public IReadOnlyList<IBannerAd>? BannerAds => _bannerAds;

    public IReadOnlyList<IInterstitialAd>? InterstitialAds => _interstitialAds;

    /// <summary>Asks the host which networks are on, and sets them up. Nothing waits for it.</summary>
    public static void Install() => Instance.InstallAsync().Forget();

    public bool TryGetLoadedBannerAd([NotNullWhen(true)] out IBannerAd? banner) =>
        (banner = _bannerAds?.Find(ad => ad.CanBeDisplayed)) is not null;

    public bool TryGetLoadedInterstitial([NotNullWhen(true)] out IInterstitialAd? interstitial) =>
        (interstitial = _interstitialAds?.Find(ad => ad.CanBeDisplayed)) is not null;

    /// <summary>Sets the networks up one after the other; each begins to load while the next is being set up.</summary>
    public async Task<bool> InitializeAsync(IEnumerable<IInitializeAdSystem> installers, CancellationToken cancellation)
    {
        _bannerAds = [];
        _interstitialAds = [];
        InitState = InitializeState.Initializing;
        try
        {
            foreach (IInitializeAdSystem installer in installers)
            {
                Log.Information($"Initializing {installer.NetworkName} (priority={installer.Priority})");
                (IBannerAd banner, IInterstitialAd interstitial) = await installer.InitializeAsync(cancellation);
                cancellation.ThrowIfCancellationRequested();
                banner.NetworkName = interstitial.NetworkName = installer.NetworkName;
                _interstitialAds.Add(interstitial);
                _bannerAds.Add(banner);
                LoadAdSystem.Initialize(banner, interstitial);
            }
            TrackState();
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

        IInitializeAdSystem[] installers =
            [.. _installers.Select(entry => entry.Create(networks)).OfType<IInitializeAdSystem>().OrderBy(each => each.Priority)];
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

    private void TrackState()
    {
        foreach (IBannerAd banner in _bannerAds!) banner.LoadStateChanged += BannerAdLoadStateChanged;
        foreach (IInterstitialAd interstitial in _interstitialAds!) interstitial.LoadStateChanged += InterstitialLoadStateChanged;
    }

    private void BannerAdLoadStateChanged(AdLoadState state)
    {
        TryGetLoadedBannerAd(out IBannerAd? available);
        if (available == _cBanner) return;
        _cBanner = available;
        AvailBannerChanged?.Invoke(available);
    }

    private void InterstitialLoadStateChanged(AdLoadState state)
    {
        TryGetLoadedInterstitial(out IInterstitialAd? available);
        if (available == _cInterstitial) return;
        _cInterstitial = available;
        AvailInterstitialChanged?.Invoke(available);
    }

    [WhenGameEnds]
    private static void Reset() => Instance = null!;
}
