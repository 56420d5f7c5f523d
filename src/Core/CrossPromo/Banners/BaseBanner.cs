namespace Framework.Core;

/// <summary>
/// A banner that promotes other games. It appears once its games are loaded and <see cref="CanShow"/> is true. Subclasses say how it looks.
/// </summary>
public abstract class BaseBanner : GroupLoader
{
    [Saved] private protected string _isVisibleAnimatorKey = "IsVisible"; // the animator's flag that shows the banner
    [Saved] private protected float _changeDisplayedGameDelay = 2; // seconds: how long each game is shown, if they take turns

    private protected CancellationTokenSource? _tokenSource; // with this, a subclass stops loading a picture
    private bool _areGamesLoaded;
    private bool _canShow;

    /// <summary>A game is seen for the first time since the banner has appeared.</summary>
    public event ImpressionDelegate? Impression;

    /// <summary>The banner is due to appear. The argument says whether it has any games to show.</summary>
    public event Action<bool>? Display;

    /// <summary>Whether the banner may be on the screen. Setting this shows or hides it if its games are loaded.</summary>
    public bool CanShow
    {
        get => _canShow;
        set
        {
            if (_canShow == value) return;
            _canShow = value;
            if (!_areGamesLoaded) return;
            if (value) Activate();
            else Deactivate();
        }
    }

    /// <summary>Shows the banner with its games.</summary>
    public abstract void Activate();

    /// <summary>Hides the banner.</summary>
    public abstract void Deactivate();

    protected override bool ShouldShow(GamesGroup group) => true;

    protected override void UseShownGames()
    {
        bool isShowingFormerGames = _areGamesLoaded && _canShow;
        _areGamesLoaded = true;
        if (isShowingFormerGames) Deactivate();
        if (_canShow) Activate();
    }

    /// <summary>Raises <see cref="Impression"/>.</summary>
    protected void DispatchImpressionGameEvent(GameInfo game, Customizer customizer) => Impression?.Invoke(Group, game, customizer);

    /// <summary>Raises <see cref="Display"/>.</summary>
    protected void SendDisplayEvent(bool hasGames) => Display?.Invoke(hasGames);
}
