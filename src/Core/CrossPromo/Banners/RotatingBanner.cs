namespace Framework.Core;

/// <summary>
/// A banner that shows one picture at a time. Its games take turns every few seconds, and a tap leads to the game that is seen.
/// </summary>
public abstract class RotatingBanner : BaseBanner
{
    private readonly List<GameInfo> _seenGames = []; // the games that were shown since the banner has appeared

    // The game on the screen, or null before the first game. ShownGames may have changed since the game was shown, so the index in Turns
    // may be that of another game now. A hidden banner only keeps the index, to go on with the next game when it appears again.
    private ResolvedGameInfo? _activeGame;

    /// <summary>The game on the screen is tapped.</summary>
    public event ClickedGameDelegate? ClickedGame;

    /// <summary>Chooses among the <see cref="GroupLoader.ShownGames"/>.</summary>
    private protected GameTurns Turns { get; } = new();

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
            Turns.ForgetTries();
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

    /// <summary>Answers a tap on the banner.</summary>
    public void Clicked()
    {
        if (Turns.ActiveGameIndex is not { } index || index >= ShownGames.Count || !IsShowingGame) return;
        HandleClicked(_activeGame ?? ShownGames[index]); // HorizontalBanner can be tapped before its first picture is loaded
    }

    protected virtual void HandleClicked(ResolvedGameInfo game) => ClickedGame?.Invoke(Group, game, GetCusomizer(game.Info));

    /// <summary>Finds the web host's key for a game's picture.</summary>
    /// <returns>False if the game has no such picture. Then it isn't among the <see cref="GroupLoader.ShownGames"/>.</returns>
    protected abstract bool TryGetPictureKey(GameInfo game, out string? key);

    /// <summary>Shows or hides the whole banner.</summary>
    protected abstract void SetShown(bool isShown);

    /// <summary>Shows a game's picture instead of the last. The banner destroys the picture when it isn't needed any more.</summary>
    /// <param name="texture">Null if the web host has no such picture.</param>
    protected abstract void Show(Texture2D? texture);

    /// <summary>Destroys the pictures of former games.</summary>
    /// <param name="destroyCurrent">Whether to destroy the picture on the screen, too.</param>
    protected abstract void DisposeOldBannerData(bool destroyCurrent);

    /// <summary>Describes for reports where a game is shown, and which version of its picture.</summary>
    protected Customizer GetCusomizer(GameInfo game) => Customizer.Of(AnalyticsKey, game, TextureProperty);

    /// <summary>Loads the next game's picture and shows it. A few seconds later, this method is called again by its name.</summary>
    private async Task ShowNextGame()
    {
        CancelIteration();
        if (ShownGames.Count == 0) return; // the list has just changed. UseShownGames will be called soon
        _tokenSource = new CancellationTokenSource();
        CancellationToken cancellation = _tokenSource.Token;
        int index = Turns.TakeNextIndex(ShownGames.Count);
        ResolvedGameInfo game = ShownGames[index];
        try
        {
            TryGetPictureKey(game.Info, out string? pictureKey);
            Texture2D? picture = await FileClient.CreateTextureFromKeyAsync(pictureKey!, nonReadable: true, cancellation);
            Turns.SetActiveGame(index);
            _activeGame = game;
            Show(picture);
            ReportImpression(game.Info);
        }
        catch (Exception end) when (end is OperationCanceledException or InternetNotReachableException)
        {
            // The former picture stays until the next turn.
        }
        catch (FormatException)
        {
            // The game is skipped. Only its first error is thrown on, which logs it.
            bool isFirstError = Turns.AddBroken(game.Info);
            if (isFirstError) throw;
        }
        finally
        {
            bool isStillWanted = !cancellation.IsCancellationRequested && this != null;
            if (isStillWanted) CallLater(nameof(ShowNextGame), _changeDisplayedGameDelay);
        }
    }

    private void ReportImpression(GameInfo game)
    {
        if (_seenGames.Contains(game)) return;
        _seenGames.Add(game);
        DispatchImpressionGameEvent(game, GetCusomizer(game));
    }
}
