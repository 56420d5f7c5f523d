namespace Framework.Core;

/// <summary>Loads a published configuration, and hands each of its groups to whoever asked for that.</summary>
/// <param name="name">What log lines call the configuration.</param>
public abstract class ConfigTracker(IFileClient fileClient, string name)
{
    // Each game has a document of its own and a tile on a page: an endless list would stop the game at every start.
    private const int MAX_GROUPS = 30;
    private const int MAX_GAMES = 200;

    private readonly Dictionary<string, StateData> _dataListeners = [];

    public event Action<CrossPromoConfiguration>? ConfigurationChanged;

    /// <summary>The last that was loaded; none before that.</summary>
    public CrossPromoConfiguration? Configuration { get; private set; }

    /// <summary>None if the host has no such file, or a damaged one: then all stays as it was.</summary>
    /// <exception cref="InternetNotReachableException"/>
    public async Task<CrossPromoConfiguration?> UpdateConfigAsync(
        string configurationKey, CancellationToken cancellation = default)
    {
        var loaded = await fileClient.LoadObjectFromJsonAsync<CrossPromoConfiguration>(configurationKey, cancellation);
        if (loaded is null)
        {
            Log.Error($"Failed to get {name} config {configurationKey}");
            return null;
        }
        Shorten(loaded.Groups, MAX_GROUPS, "groups");
        foreach (GamesGroup group in loaded.Groups) Shorten(group.Items, MAX_GAMES, "games");
        UpdateGroups(loaded);
        return loaded;
    }

    /// <summary>Groups that a newer configuration lacks keep their last value.</summary>
    public void UpdateGroups(CrossPromoConfiguration configuration)
    {
        Configuration = configuration;
        foreach (GamesGroup group in configuration.Groups) StateOf(group.GroupKey ?? "").Announce(group);
        ConfigurationChanged?.Invoke(configuration);
    }

    /// <summary>Calls back with the group whenever one was loaded, and at once if one was already.</summary>
    public void SubscribeGroupChange(Action<GamesGroup> callback, string key)
    {
        ArgumentNullException.ThrowIfNull(callback);
        ArgumentNullException.ThrowIfNull(key);
        StateData state = StateOf(key);
        state.Callbacks += callback;
        if (state.CurrentValue is { } group) callback(group);
    }

    public void UnsubscribeGroupChange(Action<GamesGroup> callback, string key)
    {
        ArgumentNullException.ThrowIfNull(callback);
        ArgumentNullException.ThrowIfNull(key);
        StateOf(key).Callbacks -= callback;
    }

    private void Shorten<T>(List<T> published, int limit, string what)
    {
        if (published.Count <= limit) return;
        Log.Warning($"The {name} config lists {published.Count} {what}. The first {limit} are taken.");
        published.RemoveRange(limit, published.Count - limit);
    }

    private StateData StateOf(string key) =>
        _dataListeners.TryGetValue(key, out StateData? state) ? state : _dataListeners[key] = new StateData();

    /// <summary>A group, and who wants to know of it.</summary>
    public sealed class StateData
    {
        public event Action<GamesGroup>? Callbacks;

        public GamesGroup? CurrentValue { get; private set; }

        internal void Announce(GamesGroup group)
        {
            if (CurrentValue == group) return;
            CurrentValue = group;
            Callbacks?.Invoke(group);
        }
    }
}
