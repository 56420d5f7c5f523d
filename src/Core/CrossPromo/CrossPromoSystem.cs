namespace Framework.Core;

/// <summary>
/// Shows other games of the family in banners and on pages over the game. A tap on an installed game opens it at once. A tap on any other
/// game opens its page on the web, after a grown-up has solved a sum.
/// </summary>
/// <remarks>The web host publishes which games are shown where, and can replace the views.</remarks>
public class CrossPromoSystem
{
    private static readonly TimeSpan _longestWaitForViews = TimeSpan.FromSeconds(2);

    private static CrossPromoSystem? _instance;
    private static Func<ICrossPromoRedirectHandler> _createHandler = CreateDefaultHandler;

    private readonly IFileClient _fileClient;
    private readonly CrossPromoConfigTracker _crossPromoConfigTracker;
    private CarouselContent _carouselContent = new(new GamesGroup(), [], FirstGame: null);

    // Create sets these two after the constructor, because both may already ask for the Instance.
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

        VerticalBannerSystem = CreateBannerSystem<VerticalBanner>(settings.VerticalBannerProvider);
        VerticalBannerSystem.Loaded += AnswerEventsOf;
        CornerBannerSystem = CreateBannerSystem<CornerBanner>(provider: null); // ChooseCornerBanner sets this later
        CornerBannerSystem.Loaded += AnswerEventsOf;
        PromotionScreenSystem = CreateScreenSystem<PromotionScreen>(settings.PromotionScreenProvider);
        PromotionScreenSystem.Loaded += AnswerEventsOf;

        if (settings.HorizontalBannerProvider != null)
        {
            HorizontalBannerSystem = CreateBannerSystem<HorizontalBanner>(settings.HorizontalBannerProvider);
            HorizontalBannerSystem.Loaded += AnswerEventsOf;
        }
        if (settings.CarouselScreenProvider != null)
        {
            CarouselScreenSystem = CreateScreenSystem<CarouselScreen>(settings.CarouselScreenProvider);
            CarouselScreenSystem.Loaded += CarouselScreen_Loaded;
        }
        if (settings.CarouselBannerProvider != null)
        {
            CarouselBannerSystem = CreateBannerSystem<CarouselBanner>(settings.CarouselBannerProvider);
            CarouselBannerSystem.Loaded += CarouselBanner_Loaded;
        }
    }

    /// <summary>The only instance, which the first call creates. If that fails, the next call tries again.</summary>
    public static CrossPromoSystem Instance => _instance ?? Create();

    public CrossPromoSettings Settings { get; }

    /// <summary>The panel at the main menu's side, with tiles for some games and one that opens the page of all games.</summary>
    public BannerSystem<VerticalBanner> VerticalBannerSystem { get; }

    /// <summary>The small frame in the main menu's corner, in which games take turns.</summary>
    public BannerSystem<CornerBanner> CornerBannerSystem { get; }

    /// <summary>A wide banner in which games take turns. Null if the settings have no view for it.</summary>
    public BannerSystem<HorizontalBanner>? HorizontalBannerSystem { get; }

    /// <summary>A corner banner that opens the carousel screen. Null if the settings have no view for it.</summary>
    public BannerSystem<CarouselBanner>? CarouselBannerSystem { get; }

    /// <summary>A large picture of each game in the carousel banner. Null if the settings have no view for it.</summary>
    public PromotionScreenSystem<CarouselScreen>? CarouselScreenSystem { get; }

    /// <summary>The page of all games.</summary>
    public PromotionScreenSystem<PromotionScreen> PromotionScreenSystem { get; }

    /// <summary>The sum for grown-ups.</summary>
    public ParentalViewSystem ParentalViewSystem { get; }

    /// <summary>The games' short names for reports. Null until the host's list of them is loaded.</summary>
    public BundleIdentifierShortner? IdentifierShortner { get; private set; }

    /// <summary>
    /// Chooses what opens the web pages of games and reports what was shown and tapped. Call this before <see cref="Instance"/> is first
    /// used.
    /// </summary>
    public static void SetRedirectHandlerType<T>() where T : ICrossPromoRedirectHandler, new() => _createHandler = static () => new T();

    /// <summary>Opens a game that was tapped, or its web page.</summary>
    /// <param name="customizer">Where the game was shown.</param>
    public void ListenGameClick(GamesGroup group, ResolvedGameInfo game, Customizer customizer) =>
        FollowClickAsync(group, game, customizer).Forget();

    /// <summary>Reports that a game was shown.</summary>
    /// <param name="customizer">Where the game was shown.</param>
    public void ListenImpression(GamesGroup group, GameInfo game, Customizer customizer) =>
        _redirectHandler.Impression(_crossPromoConfigTracker.Configuration, group, game, customizer);

    /// <summary>Closes the sum for grown-ups and the pages over the game. Banners stay.</summary>
    public void CloseViews()
    {
        ParentalViewSystem.Dispose(cancel: true);
        PromotionScreenSystem.Close();
        CarouselScreenSystem?.Close();
    }

    private static CrossPromoSystem Create()
    {
        var system = new CrossPromoSystem(Resources.Load<CrossPromoSettings>(CrossPromoSettings.RESOURCE_NAME));
        _instance = system;
        try
        {
            system._redirectHandler = _createHandler();
            system._redirectHandler.Initialize(system, system.Settings);

            // Calls LoadDocumentsAsync now, and again when the host may have newer documents.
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

    private BannerSystem<T> CreateBannerSystem<T>(PrefabProvider? provider) where T : BaseBanner =>
        new(_fileClient, _crossPromoConfigTracker, provider);

    private PromotionScreenSystem<T> CreateScreenSystem<T>(PrefabProvider? provider) where T : CrossPromoScreen =>
        new(_fileClient, provider, _crossPromoConfigTracker);

    // Each kind of view has events of its own. Wherever a game is tapped or shown, the same two methods answer.

    private void AnswerEventsOf(RotatingBanner banner)
    {
        banner.ClickedGame += ListenGameClick;
        banner.Impression += ListenImpression;
    }

    private void AnswerEventsOf(VerticalBanner banner)
    {
        banner.ClickedGame += ListenGameClick;
        banner.Impression += ListenImpression;
        banner.ClickedOnWebViewElement += _ =>
        {
            if (!PromotionScreenSystem.IsVisible) PromotionScreenSystem.ShowAsync().Forget();
        };
    }

    private void AnswerEventsOf(CrossPromoScreen screen)
    {
        screen.ClickedGame += ListenGameClick;
        screen.Impression += ListenImpression;
    }

    private void CarouselBanner_Loaded(CarouselBanner banner)
    {
        banner.Impression += ListenImpression;
        banner.ClickedGame += (group, game, _) => OpenCarouselScreen(group, [.. banner.ShownGames], game.Info);
    }

    private void OpenCarouselScreen(GamesGroup group, List<ResolvedGameInfo> games, GameInfo firstGame)
    {
        if (CarouselScreenSystem is not { IsVisible: false }) return;
        _carouselContent = new CarouselContent(group, games, firstGame);
        CarouselScreenSystem.ShowAsync().Forget();
    }

    private void CarouselScreen_Loaded(CarouselScreen screen)
    {
        screen.Setup(_fileClient, _carouselContent.Group, _carouselContent.Games, _carouselContent.FirstGame);
        AnswerEventsOf(screen);
    }

    private async Task FollowClickAsync(GamesGroup group, ResolvedGameInfo game, Customizer customizer)
    {
        if (game.Info.TryOpenApp()) return;
        if (AsksGrownUp(group))
        {
            if (ParentalViewSystem.IsVisible) return; // the sum already waits for an answer to an earlier tap
            bool isSolved = await ParentalViewSystem.Show();
            if (!isSolved) return;
        }
        _redirectHandler.Redirect(_crossPromoConfigTracker.Configuration, group, game, customizer);
    }

    /// <summary>Whether a grown-up must solve a sum before a game of the group leads to the web. The host can switch that off.</summary>
    private bool AsksGrownUp(GamesGroup group) =>
        !group.TryGetProperty(Settings.UseParentalGateKey, out BooleanDynamicProperty? gate) || gate.Value;

    /// <summary>Loads the host's documents, of which the configuration starts the banners.</summary>
    private async Task LoadDocumentsAsync()
    {
        // The views are downloaded at the same time as the list of short names.
        Task views = FetchViewsAsync();
        Task timeout = MainThread.Delay(_longestWaitForViews);
        IdentifierShortner = await _fileClient.LoadObjectFromJsonAsync<BundleIdentifierShortner>(Settings.IdentifierShortnerKey);

        // If the host is slow, the banners don't wait for the views. The downloads go on, and will be used at the next start.
        Task firstToEnd = await Task.WhenAny(views, timeout);
        await firstToEnd; // throws if the host can't be reached

        CrossPromoConfiguration? configuration = await _crossPromoConfigTracker.UpdateConfigAsync(Settings.ConfigurationKey);
        ChooseCornerBanner(configuration);
    }

    /// <summary>Downloads the views that a tap on a banner may open.</summary>
    private async Task FetchViewsAsync()
    {
        foreach (PrefabProvider? provider in Settings.ProvidersToPreload)
        {
            if (provider != null) await provider.FetchRequiredDependenciesAsync(_fileClient, CancellationToken.None);
        }
    }

    private void ChooseCornerBanner(CrossPromoConfiguration? configuration)
    {
        string? variant = configuration?.TextOf(Settings.CornerVariantPropertyKey ?? "");
        bool isKnown = Settings.TryGetCornerBannerProvider(variant, out PrefabProvider? chosen);
        CornerBannerSystem.SetProvider(isKnown ? chosen : Settings.DefaultCornerBanner);
    }

    /// <summary>What the carousel screen shows when it opens.</summary>
    /// <param name="FirstGame">The game whose picture is seen first. Null for the first of the games.</param>
    private sealed record CarouselContent(GamesGroup Group, List<ResolvedGameInfo> Games, GameInfo? FirstGame);
}
