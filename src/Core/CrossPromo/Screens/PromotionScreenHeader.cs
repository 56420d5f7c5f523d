namespace Framework.Core;

/// <summary>
/// The large place at the top of the page of all games. Games that aren't installed take turns in it, each with an icon, a wide picture,
/// its name and a sentence about it. If no game can be shown, the place disappears.
/// </summary>
public class PromotionScreenHeader : WorkingBehaviour
{
    private const string NAME_IN_REPORTS = "header";
    private const float SECONDS_UNTIL_TEXT_IS_HIDDEN = 0.27f; // from the trigger below until the animation has hidden the texts
    private const string TEXT_ANIMATION_TRIGGER = "Execute"; // of _gameInfoAnimator
    private const string FREE_BADGE_FLAG = "IsVisible"; // of _isFreeGameObjectAnimator

    [Saved] private Button _button = null!;
    [Saved] private AnimationEntry[] _entries = []; // places for the pictures: while one fades out, the next fades in
    [Saved] private float _changeDisplayedGameDelay = 4; // seconds
    [Saved] private Animator? _gameInfoAnimator; // hides the texts for a moment, in which they change. Without it, they never change
    [Saved] private GameObject? _isFreeGameObject;
    [Saved] private Animator? _isFreeGameObjectAnimator;
    [Saved] private Text _titleText = null!;
    [Saved] private TranslatedText? _translatedDescriptionText;

    // Keys of options that the web host can give to the group of games.
    [Saved] private string _randomizeItemsPropertyKey = "randomize_order";
    [Saved] private string _orderNewGames = "order_new";

    // Keys of options in a game's description.
    [Saved] private string _newGamePropertyKey = "new_game";
    [Saved] private string _titlePropertyKey = "game_name";
    [Saved] private string _descriptionPropertyKey = "self_description";
    [Saved] private string _isFreePropertyKey = "is_free";

    private readonly List<GameInfo> _seenGames = [];
    private readonly GameTurns _turns = new(); // with the indices of _games
    private PromotionScreen _page = null!;
    private IFileClient _fileClient = null!;
    private List<ResolvedGameInfo> _games = [];
    private int _shownEntryIndex; // of the place that shows the game's pictures, in _entries
    private CancellationTokenSource? _loading;

    /// <summary>The game on the screen is tapped.</summary>
    public event Action<PromotionScreenHeader, Customizer>? Clicked;

    /// <summary>A game is shown for the first time.</summary>
    public event Action<PromotionScreenHeader, Customizer>? Impression;

    public GamesGroup Group { get; private set; } = null!;

    /// <summary>Sets the parts that every header has. Call the other overload as well.</summary>
    public void SetParts(Button button, AnimationEntry[] entries, Text title, TranslatedText description)
    {
        _button = button;
        _entries = entries;
        _titleText = title;
        _translatedDescriptionText = description;
    }

    /// <summary>Sets the parts that a header from the web host may lack.</summary>
    public void SetParts(Animator information, GameObject isFree, Animator isFreeAnimator)
    {
        _gameInfoAnimator = information;
        _isFreeGameObject = isFree;
        _isFreeGameObjectAnimator = isFreeAnimator;
    }

    /// <summary>Returns the games that have both pictures and aren't installed.</summary>
    public static List<ResolvedGameInfo> FilterGames(IEnumerable<ResolvedGameInfo> games)
    {
        return [.. games.Where(game => HasPictures(game.Info) && !game.Info.IsAppInstalled())];

        static bool HasPictures(GameInfo game) => game.TryGetIcon(out _, out _, out _) && game.TryGetGameBanner(out _, out _, out _);
    }

    protected override void Start() => _button.Clicked.AddListener(Click);

    protected override void WhenEnabled()
    {
        if (_games.Count > 0) ShowNextGame().Forget();
    }

    protected override void WhenDisabled()
    {
        StopTakingTurns();
        DestroyAllPictures();
    }

    protected override void WhenDestroyed() => _button.OrNone()?.Clicked.RemoveListener(Click);

    /// <summary>Loads the games of a group, and begins to show them.</summary>
    public void Initialize(PromotionScreen screen, GamesGroup group, IFileClient fileClient) =>
        InitializeAsync(screen, group, fileClient).Forget();

    /// <summary>Finds the game that is on the screen.</summary>
    /// <returns>False if there is none yet.</returns>
    public bool GetActiveGame(out ResolvedGameInfo game)
    {
        if (_turns.ActiveGameIndex is { } index && index < _games.Count)
        {
            game = _games[index];
            return true;
        }
        game = default;
        return false;
    }

    private async Task InitializeAsync(PromotionScreen screen, GamesGroup group, IFileClient fileClient)
    {
        _page = screen;
        SetIsWorking(true);
        StopTakingTurns();
        DestroyAllPictures();
        _seenGames.Clear();
        Group = group;
        _fileClient = fileClient;
        _loading = new CancellationTokenSource();
        CancellationToken cancellation = _loading.Token;
        try
        {
            List<ResolvedGameInfo> games = FilterGames(await group.Items.LoadInfosAsync(fileClient, cancellation, trySync: true));
            cancellation.ThrowIfCancellationRequested();
            group.CheckRandomize(games, _randomizeItemsPropertyKey);
            group.CheckOrder(games, _orderNewGames, game => game.IsNew(_newGamePropertyKey));
            _games = games;
            if (games.Count == 0) Hide();
            else if (IsActiveAndEnabled) await ShowNextGame();
        }
        catch (Exception end) when (end is OperationCanceledException or InternetNotReachableException)
        {
            // The place keeps showing that it is loading, because it has nothing else to show yet.
        }
    }

    /// <summary>Makes the whole place disappear. The games stop taking turns, as whenever the place is switched off.</summary>
    private void Hide()
    {
        Transform.LocalScale = Vector3.Zero;
        GameObject.IsActiveSelf = false;
        SetIsWorking(false);
        _page.UpdateLayout();
    }

    private void StopTakingTurns()
    {
        _loading?.Cancel();
        _loading = null;
        CancelCalls(nameof(ShowNextGame));
    }

    /// <summary>Shows the next game. A few seconds later, this method is called again by its name.</summary>
    private async Task ShowNextGame()
    {
        StopTakingTurns();
        if (_games.Count == 0) return;
        _loading = new CancellationTokenSource();
        CancellationToken cancellation = _loading.Token;
        try
        {
            await ShowGame(_turns.TakeNextIndex(_games.Count), cancellation);
        }
        finally
        {
            // Also after an error, the next game gets its turn.
            if (!cancellation.IsCancellationRequested)
            {
                SetIsWorking(false);
                CallLater(nameof(ShowNextGame), _changeDisplayedGameDelay);
            }
        }
    }

    /// <summary>
    /// Shows a game's texts at once, and its pictures when they are loaded. Until then, a tap still leads to the former game. If the
    /// pictures are broken, this stays so until the next turn.
    /// </summary>
    private async Task ShowGame(int index, CancellationToken cancellation)
    {
        GameInfo game = _games[index].Info;
        ShowIsFree(game);
        ShowTextsAsync(game, cancellation).Forget();
        try
        {
            (Texture2D? icon, Texture2D? banner) = await LoadPicturesAsync(game, cancellation);
            _turns.SetActiveGame(index);
            ShowPictures(icon, banner);
            ReportImpression(game);
        }
        catch (OperationCanceledException)
        {
            // The page was closed or hidden.
        }
        catch (InternetNotReachableException)
        {
            if (this != null) Hide();
        }
        catch (FormatException)
        {
            // The game is skipped. Only its first error is thrown on, which logs it.
            bool isFirstError = _turns.AddBroken(game);
            if (isFirstError) throw;
        }
    }

    private async Task<(Texture2D? Icon, Texture2D? Banner)> LoadPicturesAsync(GameInfo game, CancellationToken cancellation)
    {
        // FilterGames has left out games that lack one of the two.
        game.TryGetIcon(out string? iconKey, out _, out _);
        game.TryGetGameBanner(out string? bannerKey, out _, out _);
        Task<Texture2D?> icon = _fileClient.CreateTextureFromKeyAsync(iconKey!, nonReadable: true, cancellation);
        Task<Texture2D?> banner = _fileClient.CreateTextureFromKeyAsync(bannerKey!, nonReadable: true, cancellation);
        try
        {
            await Task.WhenAll(icon, banner);
            cancellation.ThrowIfCancellationRequested();
            return (icon.Result, banner.Result);
        }
        catch
        {
            // One of the two may have been loaded.
            if (icon.IsCompletedSuccessfully) Destroy(icon.Result);
            if (banner.IsCompletedSuccessfully) Destroy(banner.Result);
            throw;
        }
    }

    private void ShowIsFree(GameInfo game)
    {
        if (_isFreeGameObject == null) return;
        bool isKnown = game.TryGetProperty(_isFreePropertyKey, out BooleanDynamicProperty? isFree);
        _isFreeGameObject.IsActiveSelf = isKnown;
        if (isKnown) _isFreeGameObjectAnimator.OrNone()?.SetBool(FREE_BADGE_FLAG, isFree!.Value);
    }

    private async Task ShowTextsAsync(GameInfo game, CancellationToken cancellation)
    {
        if (_gameInfoAnimator == null) return;
        _gameInfoAnimator.SetTrigger(TEXT_ANIMATION_TRIGGER);
        try
        {
            await MainThread.Delay(TimeSpan.FromSeconds(SECONDS_UNTIL_TEXT_IS_HIDDEN), cancellation);
        }
        catch (OperationCanceledException)
        {
            return;
        }
        _titleText.Value = game.TextOf(_titlePropertyKey) ?? "MISSING_TITLE_KEY";
        if (game.TextOf(_descriptionPropertyKey) is { } key) _translatedDescriptionText.OrNone()?.UpdateKey(key);
    }

    /// <summary>Shows the pictures in the next place, while those of the last game fade out.</summary>
    private void ShowPictures(Texture2D? icon, Texture2D? banner)
    {
        for (int i = 0; i < _entries.Length; i++)
        {
            if (i != _shownEntryIndex) _entries[i].FreeArt();
        }
        _entries[_shownEntryIndex].SetIsVisible(false);

        _shownEntryIndex = (_shownEntryIndex + 1) % _entries.Length;
        AnimationEntry entry = _entries[_shownEntryIndex];
        entry.BannerImage.Replace(banner);
        entry.IconImage.Replace(icon);
        entry.SetIsVisible(true);
    }

    private void DestroyAllPictures()
    {
        foreach (AnimationEntry entry in _entries) entry.FreeArt();
    }

    private void ReportImpression(GameInfo game)
    {
        if (_seenGames.Contains(game)) return;
        _seenGames.Add(game);
        Impression?.Invoke(this, DescribePlace(game));
    }

    private void Click()
    {
        if (Group is not null && GetActiveGame(out ResolvedGameInfo game)) Clicked?.Invoke(this, DescribePlace(game.Info));
    }

    /// <summary>Describes for reports where a game is shown, and which versions of its pictures.</summary>
    private static Customizer DescribePlace(GameInfo game) => new()
    {
        Name = NAME_IN_REPORTS,
        Customizations =
        [
            .. ABCustomization.Of(game, GameInfoExtensions.ICON, isMainAB: false),
            .. ABCustomization.Of(game, GameInfoExtensions.BANNER, isMainAB: true),
        ],
    };

    /// <summary>A place for the pictures of one game, which fades in and out.</summary>
    public class AnimationEntry
    {
        public Animator Animator = null!;
        public RawImage BannerImage = null!;
        public RawImage IconImage = null!;

        [Saved] private string _isVisibleAnimatorKey = "IsVisible"; // the animator's flag

        public void SetIsVisible(bool visible) => Animator.SetBool(_isVisibleAnimatorKey, visible);

        /// <summary>Destroys the pictures.</summary>
        public void FreeArt()
        {
            BannerImage.Replace(null);
            IconImage.Replace(null);
        }
    }
}
