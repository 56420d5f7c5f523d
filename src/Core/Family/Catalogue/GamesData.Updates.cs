namespace Framework.Core;

public partial class GamesData
{
    private AppConfigTracker? _appConfigTracker;
    private HostDocuments? _documents;

    /// <summary>The catalogue's folder on the host; none in a game that has no host.</summary>
    public IFileClient? FileClient { get; private set; }

    /// <summary>This app's group in the last configuration that the host published; none before.</summary>
    public GamesGroup? GamesGroup { get; private set; }

    protected override void Start()
    {
        if (Instance != this || _settings.FileClient.OrNone() is not { } host) return;
        FileClient = new FileClientWrapper(host, _settings.LocalPathInProvider);
        _appConfigTracker = new AppConfigTracker(FileClient);
        _appConfigTracker.SubscribeGroupChange(Updated, _settings.AppGroup);
        _documents = new HostDocuments(FileClient, UpdateConfig, $"{GetType().FullName} Internet not reachable!");
    }

    protected override void WhenDestroyed()
    {
        _documents?.Dispose();
        _appConfigTracker?.UnsubscribeGroupChange(Updated, _settings.AppGroup);
    }

    private async Task UpdateConfig()
    {
        if (await _appConfigTracker!.UpdateConfigAsync(_settings.AndroidConfigurationKey) is not null)
            Debug.LogFramework($"{GetType().FullName} Updated app config!");
    }

    private void Updated(GamesGroup group)
    {
        GamesGroup = group;
        ReplaceInfosAsync(group).Forget();
    }

    private async Task ReplaceInfosAsync(GamesGroup group)
    {
        try
        {
            ResolvedGameInfo[] games = await group.Items.LoadInfosAsync(FileClient!);
            if (GamesGroup == group) _gameInfos = Array.ConvertAll(games, game => game.Info);
        }
        catch (InternetNotReachableException)
        {
            Debug.LogFramework("The list of games stays as it is: the internet has gone in the middle of a new one.");
        }
    }
}
