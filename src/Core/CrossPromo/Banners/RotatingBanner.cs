namespace Framework.Core;

/// <summary>
/// A banner that shows one picture at a time. Its games take turns every few seconds, and a tap leads to the game that is seen.
/// </summary>
public abstract class RotatingBanner : BaseBanner
{
    private readonly List<GameInfo> _seenGames = []; // since the banner has appeared
    private readonly HashSet<GameInfo> _gamesWithBrokenPictures = [];

    private protected int? _activeGameIndex; // of the game on the screen. Null before the first
    private ResolvedGameInfo? _activeGame; // the game on the screen, also if ShownGames has changed meanwhile
    private int _gamesTried; // since that game was shown. Games whose picture can't be loaded are skipped

    /// <summary>The game on the screen is tapped.</summary>
    public event ClickedGameDelegate? ClickedGame;

    /// <summary>The key of the picture in a game's description.</summary>
    protected abstract string TextureProperty { get; }

    /// <summary>The banner's name in reports.</summary>
    protected abstract string AnalyticsKey { get; }

    /// <summary>Whether there is a picture to tap.</summary>
    protected virtual bool IsShowingGame => true;

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        CancelIteration();
        DisposeOldBannerData(destroyCurrent: true);
    }

    public override void Activate()
    {
        if (ShownGames.Count > 0)
        {
            _seenGames.Clear();
            _gamesTried = 0;
            SetShown(true);
            ShowNextGame().Forget();
        }
        SendDisplayEvent(ShownGames.Count > 0);
    }

    public override void Deactivate()
    {
        CancelIteration();
        _activeGame = null;
        SetShown(false);
        DisposeOldBannerData(destroyCurrent: true);
    }

    /// <summary>Stops the games from taking turns.</summary>
    public void CancelIteration()
    {
        _tokenSource?.Cancel();
        _tokenSource = null;
        CancelCalls(nameof(ShowNextGame));
    }

    public void Clicked()
    {
        if (_activeGameIndex is not { } index || index >= ShownGames.Count || !IsShowingGame) return;
        HandleClicked(_activeGame ?? ShownGames[index]);
    }

    protected virtual void HandleClicked(ResolvedGameInfo game) => ClickedGame?.Invoke(Group, game, GetCusomizer(game.Info));

    /// <summary>Finds the web host's key for a game's picture.</summary>
    protected abstract bool TryGetTexture(GameInfo game, out string? key);

    /// <summary>Shows or hides the whole banner.</summary>
    protected abstract void SetShown(bool isShown);

    /// <summary>Shows a game's picture instead of the last. The banner destroys the picture when it isn't needed any more.</summary>
    /// <param name="texture">Null if the web host has no such picture.</param>
    protected abstract void Show(Texture2D? texture);

    /// <summary>Destroys the pictures of former games.</summary>
    /// <param name="destroyCurrent">Whether to destroy the picture on the screen, too.</param>
    protected abstract void DisposeOldBannerData(bool destroyCurrent);

    /// <summary>Says for reports where a game is shown, and which version of its picture.</summary>
    protected Customizer GetCusomizer(GameInfo game) => Customizer.Of(AnalyticsKey, game, TextureProperty);

    /// <summary>Loads the next game's picture and shows it. A few seconds later, this method is called again by its name.</summary>
    private async Task ShowNextGame()
    {
        CancelIteration();
        if (ShownGames.Count == 0) return; // the list has just changed. UseShownGames will be called soon
        _tokenSource = new CancellationTokenSource();
        CancellationToken cancellation = _tokenSource.Token;
        int index = TakeNextIndex();
        ResolvedGameInfo game = ShownGames[index];
        try
        {
            TryGetTexture(game.Info, out string? pictureKey);
            Texture2D? picture = await FileClient.CreateTextureFromKeyAsync(pictureKey!, nonReadable: true, cancellation);
            _activeGameIndex = index;
            _activeGame = game;
            _gamesTried = 0;
            Show(picture);
            ReportImpression(game.Info);
        }
        catch (Exception end) when (end is OperationCanceledException or InternetNotReachableException)
        {
            // The former picture stays until the next turn.
        }
        catch (FormatException)
        {
            // The game is skipped. The first time, the error is rethrown, so that it is logged.
            bool isLogged = !_gamesWithBrokenPictures.Add(game.Info);
            if (!isLogged) throw;
        }
        finally
        {
            if (!cancellation.IsCancellationRequested && this != null) CallLater(nameof(ShowNextGame), _changeDisplayedGameDelay);
        }
    }

    /// <summary>Chooses the game after the last that was tried.</summary>
    private int TakeNextIndex()
    {
        int indexAfterShown = _activeGameIndex is { } shown ? shown + 1 : 0;
        int next = (indexAfterShown + _gamesTried) % ShownGames.Count;
        _gamesTried++;
        return next;
    }

    private void ReportImpression(GameInfo game)
    {
        if (_seenGames.Contains(game)) return;
        _seenGames.Add(game);
        DispatchImpressionGameEvent(game, GetCusomizer(game));
    }
}
