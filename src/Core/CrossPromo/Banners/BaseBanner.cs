namespace Framework.Core;

/// <summary>A view of some games that somebody else puts on the screen and takes off it.</summary>
public abstract class BaseBanner : GroupLoader
{
    [Saved] private protected string _isVisibleAnimatorKey = "IsVisible";
    [Saved] private protected float _changeDisplayedGameDelay = 2; // seconds

    private protected CancellationTokenSource? _tokenSource;
    private bool _loaded;
    private bool _canShow;

    public event ImpressionDelegate? Impression;

    /// <summary>It was to appear, and has games to show or not.</summary>
    public event Action<bool>? Display;

    public bool CanShow
    {
        get => _canShow;
        set
        {
            if (_canShow == value) return;
            _canShow = value;
            if (!_loaded) return;
            if (value) Activate();
            else Deactivate();
        }
    }

    public abstract void Activate();

    public abstract void Deactivate();

    protected override bool ShouldShow(GamesGroup group) => true;

    protected override void UseShownGames()
    {
        bool isShown = _loaded && _canShow;
        _loaded = true;
        if (isShown) Deactivate();
        if (_canShow) Activate();
    }

    protected void DispatchImpressionGameEvent(GameInfo game, Customizer customizer) => Impression?.Invoke(Group, game, customizer);

    protected void SendDisplayEvent(bool shown) => Display?.Invoke(shown);
}
