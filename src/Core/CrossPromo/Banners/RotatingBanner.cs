namespace Framework.Core;

/// <summary>A banner with one picture, which shows its games in turn.</summary>
public abstract class RotatingBanner : BaseBanner
{
    private readonly List<GameInfo> _impressions = []; // since it appeared
    private readonly HashSet<GameInfo> _unreadable = []; // whose picture was complained of

    private protected int? _activeGameIndex; // of the game on the screen
    private ResolvedGameInfo? _activeGame; // the same, in whose place the list may have another by now
    private int _failures; // since that one; each passes a game over whose picture cannot be had

    public event ClickedGameDelegate? ClickedGame;

    /// <summary>The pictures of which installs may see different ones.</summary>
    protected abstract string TextureProperty { get; }

    protected abstract string AnalyticsKey { get; }

    /// <summary>Something to tap is on the screen.</summary>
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
            _impressions.Clear();
            _failures = 0;
            SetShown(true);
            IterateGame().Forget();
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

    public void CancelIteration()
    {
        _tokenSource?.Cancel();
        _tokenSource = null;
        CancelCalls(nameof(IterateGame));
    }

    public void Clicked()
    {
        if (_activeGameIndex is { } index && index < ShownGames.Count && IsShowingGame)
            HandleClicked(_activeGame ?? ShownGames[index]);
    }

    protected virtual void HandleClicked(ResolvedGameInfo game) => ClickedGame?.Invoke(Group, game, GetCusomizer(game.Info));

    protected abstract bool TryGetTexture(GameInfo game, out string? key);

    protected abstract void SetShown(bool isShown);

    /// <summary>Takes over the picture; none if the host has none.</summary>
    protected abstract void Show(Texture2D? texture);

    protected abstract void DisposeOldBannerData(bool destroyCurrent);

    protected Customizer GetCusomizer(GameInfo game) => Customizer.Of(AnalyticsKey, game, TextureProperty);

    // Called by name for the next game. The pause between two counts from when the former was there.
    private async Task IterateGame()
    {
        CancelIteration();
        if (ShownGames.Count == 0) return; // the list has just changed, and the banner will hear of it
        CancellationToken cancellation = (_tokenSource = new CancellationTokenSource()).Token;
        int next = ((_activeGameIndex + 1 ?? 0) + _failures++) % ShownGames.Count;
        ResolvedGameInfo shown = ShownGames[next];
        GameInfo game = shown.Info;
        try
        {
            TryGetTexture(game, out string? key);
            Texture2D? texture = await FileClient.CreateTextureFromKeyAsync(key!, nonReadable: true, cancellation);
            _activeGameIndex = next;
            _activeGame = shown;
            _failures = 0;
            Show(texture);
            if (_impressions.Contains(game)) return;
            _impressions.Add(game);
            DispatchImpressionGameEvent(game, GetCusomizer(game));
        }
        catch (Exception end) when (end is OperationCanceledException or InternetNotReachableException)
        {
            // The next one may come.
        }
        catch (FormatException) when (!_unreadable.Add(game))
        {
            // It is passed over at each turn.
        }
        finally
        {
            if (!cancellation.IsCancellationRequested && this != null) CallLater(nameof(IterateGame), _changeDisplayedGameDelay);
        }
    }
}
