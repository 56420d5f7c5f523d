namespace Framework.Core;

/// <summary>
/// Loads a document from the web host that lists groups of games. Listeners are told each time that a newer version of their group was
/// loaded.
/// </summary>
/// <param name="name">The name of the document in log messages.</param>
public abstract class ConfigTracker(IFileClient fileClient, string name)
{
    // For each game, a further document is loaded and a tile is shown. A faulty list without end would block every start of the game.
    private const int MAX_GROUPS = 30;
    private const int MAX_GAMES_PER_GROUP = 200;

    private readonly Dictionary<string, StateData> _groups = []; // by their keys

    public event Action<CrossPromoConfiguration>? ConfigurationChanged;

    /// <summary>The document that was loaded last. Null before that.</summary>
    public CrossPromoConfiguration? Configuration { get; private set; }

    /// <summary>Loads the document, and tells the listeners.</summary>
    /// <returns>Null if the host has no such document, or a damaged one. Then everything stays as it was.</returns>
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
        foreach (GamesGroup group in loaded.Groups) Shorten(group.Items, MAX_GAMES_PER_GROUP, "games");
        UpdateGroups(loaded);
        return loaded;
    }

    /// <summary>Takes over a new version of the document. Groups that are missing in it stay as they were.</summary>
    public void UpdateGroups(CrossPromoConfiguration configuration)
    {
        Configuration = configuration;
        foreach (GamesGroup group in configuration.Groups) GetState(group.GroupKey ?? "").Update(group);
        ConfigurationChanged?.Invoke(configuration);
    }

    /// <summary>Begins to listen to a group.</summary>
    /// <param name="callback">
    /// Is called for each new version of the group. If one was loaded already, it is called for that at once.
    /// </param>
    public void SubscribeGroupChange(Action<GamesGroup> callback, string key)
    {
        ArgumentNullException.ThrowIfNull(callback);
        ArgumentNullException.ThrowIfNull(key);
        StateData state = GetState(key);
        state.Callbacks += callback;
        if (state.CurrentValue is { } group) callback(group);
    }

    public void UnsubscribeGroupChange(Action<GamesGroup> callback, string key)
    {
        ArgumentNullException.ThrowIfNull(callback);
        ArgumentNullException.ThrowIfNull(key);
        GetState(key).Callbacks -= callback;
    }

    /// <param name="content">What the list contains, for the log.</param>
    private void Shorten<T>(List<T> list, int limit, string content)
    {
        if (list.Count <= limit) return;
        Log.Warning($"The {name} config lists {list.Count} {content}. The first {limit} are taken.");
        list.RemoveRange(limit, list.Count - limit);
    }

    private StateData GetState(string key)
    {
        if (_groups.TryGetValue(key, out StateData? state)) return state;
        state = new StateData();
        _groups[key] = state;
        return state;
    }

    /// <summary>The last version of a group, and its listeners.</summary>
    public sealed class StateData
    {
        public event Action<GamesGroup>? Callbacks;

        /// <summary>Null before the group was loaded.</summary>
        public GamesGroup? CurrentValue { get; private set; }

        /// <summary>Stores a new version of the group, and tells the listeners.</summary>
        internal void Update(GamesGroup group)
        {
            if (CurrentValue == group) return;
            CurrentValue = group;
            Callbacks?.Invoke(group);
        }
    }
}
