namespace Framework.Core;

/// <summary>A game is tapped.</summary>
/// <param name="gamesGroup">The group of games to which the view belongs that shows the game.</param>
/// <param name="customizer">Where the game is shown.</param>
public delegate void ClickedGameDelegate(GamesGroup gamesGroup, ResolvedGameInfo gameInfo, Customizer customizer);

/// <summary>A game is seen for the first time.</summary>
/// <inheritdoc cref="ClickedGameDelegate"/>
public delegate void ImpressionDelegate(GamesGroup gamesGroup, GameInfo gameInfo, Customizer customizer);

/// <summary>
/// A view that shows some games of the family. The web host's configuration has a group of games for it. Whenever that is loaded anew,
/// this class chooses the first few games that may be shown, and hands them to the subclass.
/// </summary>
public abstract class GroupLoader : Behaviour
{
    [Saved] private string _groupKey = ""; // the name of the group, such as "corner"
    [Saved] private string _newGamePropertyKey = "new_game"; // an option of a game that says whether it is new
    [Saved] private int _shownGamesNumber = 4; // at most

    // Keys of options of the group.
    [Saved] private string _enabledPropertyKey = "enabled"; // whether the group is shown at all
    [Saved] private string _randomizeItemsPropertyKey = "randomize_order"; // whether the games are shuffled
    [Saved] private string _orderNewGames = "order_new"; // whether new games come first

    private readonly List<ResolvedGameInfo> _shownGames = [];

    public string GroupKey { set => _groupKey = value; }

    public int ShownGamesNumber { set => _shownGamesNumber = value; }

    /// <summary>The group as the host has published it last.</summary>
    public GamesGroup Group { get; set; } = null!;

    /// <summary>
    /// The games that were chosen last. They may still be prepared: the view shows them only after <see cref="UseShownGames"/>. The list
    /// changes whenever the host publishes the group anew, even while a subclass is waiting for a download.
    /// </summary>
    public IReadOnlyList<ResolvedGameInfo> ShownGames => _shownGames;

    // These two must be set before the view starts.
    public CrossPromoConfigTracker? CrossPromoConfigTracker { get; set; }

    public IFileClient FileClient { get; set; } = null!;

    protected override void Start()
    {
        if (_groupKey == "") throw new InvalidOperationException(nameof(_groupKey));
        if (CrossPromoConfigTracker is null) throw new InvalidOperationException(nameof(CrossPromoConfigTracker));
        CrossPromoConfigTracker.SubscribeGroupChange(Updated, _groupKey);
    }

    protected override void WhenDestroyed() => CrossPromoConfigTracker?.UnsubscribeGroupChange(Updated, _groupKey);

    /// <summary>Whether the group has all that the view needs. If not, the view goes on with its former games.</summary>
    protected abstract bool ShouldShow(GamesGroup group);

    /// <summary>Downloads what the view needs for <see cref="ShownGames"/>, such as pictures, before they are shown.</summary>
    protected virtual Task PrepareAsync(GamesGroup group, CancellationToken cancellation) => Task.CompletedTask;

    /// <summary>Whether a game may be shown. This game itself and installed games never are.</summary>
    protected virtual bool ShouldShowGame(GameInfoReference reference, GameInfo info) =>
        info.BundleIdentifier != Platform.Current.AppIdentifier && !info.IsAppInstalled();

    /// <summary>Shows the <see cref="ShownGames"/>. Called each time that they have changed and are prepared.</summary>
    protected abstract void UseShownGames();

    /// <summary>Makes <see cref="ShownGames"/> a list of the first few games that may be shown.</summary>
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
        bool isDisabled = group.TryGetProperty(_enabledPropertyKey, out BooleanDynamicProperty? enabled) && !enabled.Value;
        if (isDisabled)
        {
            Debug.LogInfo($"Won t show {group.GroupKey} group because its disabled");
            return;
        }
        if (!ShouldShow(group)) return;
        try
        {
            ResolvedGameInfo[] games = await group.Items.LoadInfosAsync(FileClient);
            if (this == null) return; // destroyed while the games were being loaded
            group.CheckRandomize(games, _randomizeItemsPropertyKey); // before CheckOrder, or new games would not stay in front
            group.CheckOrder(games, _orderNewGames, game => game.IsNew(_newGamePropertyKey));
            InitializeList(games);
            await PrepareAsync(group, CancellationToken.None);
            if (this != null) UseShownGames(); // not if this view was destroyed meanwhile
        }
        catch (InternetNotReachableException)
        {
            // The view goes on with its former games.
        }
    }
}
