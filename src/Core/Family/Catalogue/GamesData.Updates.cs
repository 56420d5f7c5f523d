namespace Framework.Core;

// Replaces the built-in list of games by the one that the web host publishes.
public partial class GamesData
{
    private AppConfigTracker? _appConfigTracker; // holds the host's documents, and calls UseGroup when they contain a new list
    private HostDocuments? _listRefresher; // calls UpdateConfig at the start, and when there may be a newer list

    /// <summary>The folder on the web host that contains the list of games and their icons. Null if there is no host.</summary>
    public IFileClient? FileClient { get; private set; }

    /// <summary>The games that the host lists for this game. Null if the host hasn't answered yet.</summary>
    public GamesGroup? GamesGroup { get; private set; }

    protected override void Start()
    {
        if (Instance != this) return; // only the first list of games counts
        if (_settings.FileClient.OrNone() is not { } host) return;
        FileClient = new FileClientWrapper(host, _settings.LocalPathInProvider);
        _appConfigTracker = new AppConfigTracker(FileClient);
        _appConfigTracker.SubscribeGroupChange(UseGroup, _settings.AppGroup);
        _listRefresher = new HostDocuments(FileClient, UpdateConfig, offlineWarning: $"{GetType().FullName} Internet not reachable!");
    }

    protected override void WhenDestroyed()
    {
        _listRefresher?.Dispose();
        _appConfigTracker?.UnsubscribeGroupChange(UseGroup, _settings.AppGroup);
    }

    /// <summary>Asks the host for its documents. If they contain a new list, <see cref="UseGroup"/> is called.</summary>
    private async Task UpdateConfig()
    {
        if (await _appConfigTracker!.UpdateConfigAsync(_settings.AndroidConfigurationKey) is not null)
            Debug.LogFramework($"{GetType().FullName} Updated app config!");
    }

    private void UseGroup(GamesGroup group)
    {
        GamesGroup = group;
        LoadGamesAsync(group).Forget();
    }

    /// <summary>Loads the document of each game in the group. When all are there, they replace the present list.</summary>
    private async Task LoadGamesAsync(GamesGroup group)
    {
        try
        {
            ResolvedGameInfo[] games = await group.Items.LoadInfosAsync(FileClient!);
            bool isStillNewest = GamesGroup == group;
            if (isStillNewest) _gameInfos = Array.ConvertAll(games, game => game.Info);
        }
        catch (InternetNotReachableException)
        {
            Debug.LogFramework("The internet was lost while a new list of games was loading, so the old one stays.");
        }
    }
}
