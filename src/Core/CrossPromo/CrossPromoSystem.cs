namespace Framework.Core;

/// <summary>Shows the family's other apps, and leads to them: to an installed one at once, to others past a grown-up.</summary>
public class CrossPromoSystem
{
    private static CrossPromoSystem? _instance;
    private static Func<ICrossPromoRedirectHandler> _createHandler = CreateDefaultHandler;

    private readonly IFileClient _fileClient;
    private readonly CrossPromoConfigTracker _crossPromoConfigTracker;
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
    }

    /// <summary>Made when it is first asked for; if that fails, the next one to ask tries again.</summary>
    public static CrossPromoSystem Instance => _instance ?? Create();

    public CrossPromoSettings Settings { get; }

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
        (_instance, _createHandler) = (null, CreateDefaultHandler);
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
        IdentifierShortner = await _fileClient.LoadObjectFromJsonAsync<BundleIdentifierShortner>(Settings.IdentifierShortnerKey);
        await dependencies;
        await _crossPromoConfigTracker.UpdateConfigAsync(Settings.ConfigurationKey);
    }

    private async Task FetchDependenciesAsync()
    {
        foreach (PrefabProvider? provider in Settings.ProvidersToPreload)
        {
            if (provider != null) await provider.FetchRequiredDependenciesAsync(_fileClient, CancellationToken.None);
        }
    }
}
