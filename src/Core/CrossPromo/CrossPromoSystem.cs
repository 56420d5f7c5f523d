namespace Framework.Core;

/// <summary>Shows the family's other apps, and leads to them: to an installed one at once, to others past a grown-up.</summary>
public class CrossPromoSystem
{
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(2);

    private static CrossPromoSystem? _instance;
    private static Func<ICrossPromoRedirectHandler> _createHandler = CreateDefaultHandler;

    private readonly IFileClient _fileClient;
    private readonly CrossPromoConfigTracker _crossPromoConfigTracker;
    private readonly List<ResolvedGameInfo> _carouselGames = []; // what the carousel's page shows, and with which it opens
    private GamesGroup _carouselGroup = new();
    private GameInfo? _carouselTarget;
    private ICrossPromoRedirectHandler _redirectHandler = null!;
    private HostDocuments? _documents;

    private CrossPromoSystem(CrossPromoSettings? settings)
    {
        ArgumentNullException.ThrowIfNull(settings);
        Settings = settings;
        ScriptableFileClient? client = Platform.Current.IsDevelopment ? settings.DevelopmentClient : settings.FileClient;
        _fileClient = new FileClientWrapper(client!, settings.LocalPathInProvider);
        _crossPromoConfigTracker = new CrossPromoConfigTracker(_fileClient);
        ParentalViewSystem = new ParentalViewSystem(_fileClient, settings.ParentalGateProvider);
        VerticalBannerSystem = NewBannerSystem<VerticalBanner>(settings.VerticalBannerProvider);
        VerticalBannerSystem.Loaded += Listen;
        CornerBannerSystem = NewBannerSystem<CornerBanner>(provider: null); // the configuration chooses one
        CornerBannerSystem.Loaded += Listen;
        PromotionScreenSystem = new PromotionScreenSystem<PromotionScreen>(
            _fileClient, settings.PromotionScreenProvider, _crossPromoConfigTracker);
        PromotionScreenSystem.Loaded += Listen;
        if (settings.HorizontalBannerProvider != null)
        {
            HorizontalBannerSystem = NewBannerSystem<HorizontalBanner>(settings.HorizontalBannerProvider);
            HorizontalBannerSystem.Loaded += Listen;
        }
        if (settings.CarouselScreenProvider != null)
        {
            CarouselScreenSystem = new PromotionScreenSystem<CarouselScreen>(
                _fileClient, settings.CarouselScreenProvider, _crossPromoConfigTracker);
            CarouselScreenSystem.Loaded += CarouselScreen_Loaded;
        }
        if (settings.CarouselBannerProvider != null)
        {
            CarouselBannerSystem = NewBannerSystem<CarouselBanner>(settings.CarouselBannerProvider);
            CarouselBannerSystem.Loaded += CarouselBanner_Loaded;
        }
    }

    /// <summary>Made when it is first asked for; if that fails, the next one to ask tries again.</summary>
    public static CrossPromoSystem Instance => _instance ?? Create();

    public CrossPromoSettings Settings { get; }

    public BannerSystem<VerticalBanner> VerticalBannerSystem { get; }

    public BannerSystem<CornerBanner> CornerBannerSystem { get; }

    // The game chooses whether it has these three.
    public BannerSystem<HorizontalBanner>? HorizontalBannerSystem { get; }

    public BannerSystem<CarouselBanner>? CarouselBannerSystem { get; }

    public PromotionScreenSystem<CarouselScreen>? CarouselScreenSystem { get; }

    public PromotionScreenSystem<PromotionScreen> PromotionScreenSystem { get; }

    public ParentalViewSystem ParentalViewSystem { get; }

    /// <summary>None before its document has come.</summary>
    public BundleIdentifierShortner? IdentifierShortner { get; private set; }

    /// <summary>Chooses who hears of what is shown and tapped. It counts for a system that is yet to be made.</summary>
    public static void SetRedirectHandlerType<T>() where T : ICrossPromoRedirectHandler, new() => _createHandler = static () => new T();

    /// <summary>An app was tapped.</summary>
    public void ListenGameClick(GamesGroup group, ResolvedGameInfo game, Customizer customizer) =>
        FollowClickAsync(group, game, customizer).Forget();

    /// <summary>An app was shown.</summary>
    public void ListenImpression(GamesGroup group, GameInfo game, Customizer customizer) =>
        _redirectHandler.Impression(_crossPromoConfigTracker.Configuration, group, game, customizer);

    /// <summary>Takes all away that lies over the game.</summary>
    public void CloseViews()
    {
        ParentalViewSystem.Dispose(cancel: true);
        PromotionScreenSystem.Close();
        CarouselScreenSystem?.Close();
    }

    private static CrossPromoSystem Create()
    {
        var system = _instance = new CrossPromoSystem(Resources.Load<CrossPromoSettings>(CrossPromoSettings.RESOURCE_NAME));
        try
        {
            system._redirectHandler = _createHandler();
            system._redirectHandler.Initialize(system, system.Settings);
            system._documents = new HostDocuments(system._fileClient, system.LoadDocumentsAsync, "Internet not reachable!");
            return system;
        }
        catch
        {
            _instance = null;
            throw;
        }
    }

    private static DefaultCrossPromoRedirectHandler CreateDefaultHandler() => new();

    [WhenGameEnds]
    private static void Reset()
    {
        _instance?._documents?.Dispose();
        _instance = null;
        _createHandler = CreateDefaultHandler;
    }

    private BannerSystem<T> NewBannerSystem<T>(PrefabProvider? provider) where T : BaseBanner =>
        new(_fileClient, _crossPromoConfigTracker, provider);

    private void Listen(RotatingBanner banner)
    {
        banner.ClickedGame += ListenGameClick;
        banner.Impression += ListenImpression;
    }

    private void Listen(VerticalBanner banner)
    {
        banner.ClickedGame += ListenGameClick;
        banner.Impression += ListenImpression;
        banner.ClickedOnWebViewElement += _ =>
        {
            if (!PromotionScreenSystem.IsVisible) PromotionScreenSystem.ShowAsync().Forget();
        };
    }

    private void Listen(CrossPromoScreen screen)
    {
        screen.ClickedGame += ListenGameClick;
        screen.Impression += ListenImpression;
    }

    private void CarouselScreen_Loaded(CarouselScreen screen)
    {
        screen.Setup(_fileClient, _carouselGroup, [.. _carouselGames], _carouselTarget);
        Listen(screen);
    }

    // A tap only leads to the game's page, and from there past the parents' gate.
    private void CarouselBanner_Loaded(CarouselBanner banner)
    {
        banner.Impression += ListenImpression;
        banner.ClickedGame += (group, game, _) =>
        {
            if (CarouselScreenSystem is not { IsVisible: false } pages) return;
            _carouselGames.Clear();
            _carouselGames.AddRange(banner.ShownGames);
            _carouselGroup = group;
            _carouselTarget = game.Info;
            pages.ShowAsync().Forget();
        };
    }

    private async Task FollowClickAsync(GamesGroup group, ResolvedGameInfo game, Customizer customizer)
    {
        if (game.Info.TryOpenApp()) return;
        bool isGateOff = group.TryGetProperty(Settings.UseParentalGateKey, out BooleanDynamicProperty? gate) && !gate.Value;
        if (!isGateOff && (ParentalViewSystem.IsVisible || !await ParentalViewSystem.Show())) return;
        _redirectHandler.Redirect(_crossPromoConfigTracker.Configuration, group, game, customizer);
    }

    private async Task LoadDocumentsAsync()
    {
        Task dependencies = FetchDependenciesAsync();
        Task patience = MainThread.Delay(_patience);
        IdentifierShortner = await _fileClient.LoadObjectFromJsonAsync<BundleIdentifierShortner>(Settings.IdentifierShortnerKey);
        await await Task.WhenAny(dependencies, patience); // a host that keeps silent has long sent what is to be shown now
        CrossPromoConfiguration? configuration = await _crossPromoConfigTracker.UpdateConfigAsync(Settings.ConfigurationKey);
        bool isChosen = Settings.TryGetCornerBannerProvider(configuration?.TextOf(Settings.CornerVariantPropertyKey ?? ""), out var chosen);
        CornerBannerSystem.SetProvider(isChosen ? chosen : Settings.DefaultCornerBanner);
    }

    private async Task FetchDependenciesAsync()
    {
        foreach (PrefabProvider? provider in Settings.ProvidersToPreload)
        {
            if (provider != null) await provider.FetchRequiredDependenciesAsync(_fileClient, CancellationToken.None);
        }
    }
}
