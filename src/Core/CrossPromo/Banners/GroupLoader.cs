namespace Framework.Core;

public delegate void ClickedGameDelegate(GamesGroup gamesGroup, ResolvedGameInfo gameInfo, Customizer customizer);

public delegate void ImpressionDelegate(GamesGroup gamesGroup, GameInfo gameInfo, Customizer customizer);

/// <summary>A view of one of the configuration's groups: it is handed the first few games that may be shown.</summary>
public abstract class GroupLoader : Behaviour
{
    [Saved] private string _groupKey = "";
    [Saved] private string _newGamePropertyKey = "new_game";
    [Saved] private int _shownGamesNumber = 4;
    [Saved] private string _enabledPropertyKey = "enabled";
    [Saved] private string _randomizeItemsPropertyKey = "randomize_order";
    [Saved] private string _orderNewGames = "order_new";

    private readonly List<ResolvedGameInfo> _shownGames = [];

    public string GroupKey { set => _groupKey = value; }

    public int ShownGamesNumber { set => _shownGamesNumber = value; }

    /// <summary>The one last received.</summary>
    public GamesGroup Group { get; set; } = null!;

    public IReadOnlyList<ResolvedGameInfo> ShownGames => _shownGames;

    // Whoever makes the view sets both before it starts.
    public CrossPromoConfigTracker? CrossPromoConfigTracker { get; set; }

    public IFileClient FileClient { get; set; } = null!;

    protected override void Start()
    {
        if (_groupKey == "") throw new InvalidOperationException(nameof(_groupKey));
        if (CrossPromoConfigTracker is null) throw new InvalidOperationException(nameof(CrossPromoConfigTracker));
        CrossPromoConfigTracker.SubscribeGroupChange(Updated, _groupKey);
    }

    protected override void WhenDestroyed() => CrossPromoConfigTracker?.UnsubscribeGroupChange(Updated, _groupKey);

    protected abstract bool ShouldShow(GamesGroup group);

    /// <summary>Fetches what the view needs for its games.</summary>
    protected virtual Task PrepareAsync(GamesGroup group, CancellationToken cancellation) => Task.CompletedTask;

    /// <summary>This game itself is never promoted, nor one that the device has.</summary>
    protected virtual bool ShouldShowGame(GameInfoReference reference, GameInfo info) =>
        info.BundleIdentifier != Platform.Current.AppIdentifier && !info.IsAppInstalled();

    protected abstract void UseShownGames();

    protected void InitializeList(ResolvedGameInfo[] games)
    {
        _shownGames.Clear();
        foreach (ResolvedGameInfo game in games)
        {
            if (ShouldShowGame(game.Reference, game.Info)) _shownGames.Add(game);
            if (_shownGames.Count == _shownGamesNumber) return;
        }
    }

    private void Updated(GamesGroup group) => UpdateAsync(group).Forget();

    private async Task UpdateAsync(GamesGroup group)
    {
        Group = group;
        if (group.TryGetProperty(_enabledPropertyKey, out BooleanDynamicProperty? enabled) && !enabled.Value)
        {
            Debug.LogInfo($"Won t show {group.GroupKey} group because its disabled");
            return;
        }
        if (!ShouldShow(group)) return;
        try
        {
            ResolvedGameInfo[] games = await group.Items.LoadInfosAsync(FileClient);
            if (this == null) return;
            group.CheckRandomize(games, _randomizeItemsPropertyKey);
            group.CheckOrder(games, _orderNewGames, game => game.IsNew(_newGamePropertyKey));
            InitializeList(games);
            await PrepareAsync(group, CancellationToken.None);
            if (this != null) UseShownGames();
        }
        catch (InternetNotReachableException)
        {
            // It goes on with what it has.
        }
    }
}
