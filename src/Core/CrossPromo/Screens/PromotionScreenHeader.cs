namespace Framework.Core;

/// <summary>The large place on top of the page. Games that the device lacks take turns in it.</summary>
public class PromotionScreenHeader : WorkingBehaviour
{
    private const float TEXT_CHANGES_AFTER = 0.27f; // seconds, when the animation hides it

    [Saved] private Button _button = null!;
    [Saved] private AnimationEntry[] _entries = [];
    [Saved] private float _changeDisplayedGameDelay = 4; // seconds
    [Saved] private Animator? _gameInfoAnimator;
    [Saved] private GameObject? _isFreeGameObject;
    [Saved] private Animator? _isFreeGameObjectAnimator;
    [Saved] private Text _titleText = null!;
    [Saved] private TranslatedText? _translatedDescriptionText;
    [Saved] private string _randomizeItemsPropertyKey = "randomize_order";
    [Saved] private string _orderNewGames = "order_new";
    [Saved] private string _newGamePropertyKey = "new_game";
    [Saved] private string _titlePropertyKey = "game_name";
    [Saved] private string _descriptionPropertyKey = "self_description";
    [Saved] private string _isFreePropertyKey = "is_free";

    private readonly List<GameInfo> _impressions = [];
    private readonly HashSet<GameInfo> _unreadable = []; // whose pictures were complained of
    private PromotionScreen _group = null!;
    private IFileClient _fileClient = null!;
    private List<ResolvedGameInfo> _gameInfos = [];
    private int? _activeGameIndex;
    private int _failures; // since that one; each passes a game over whose pictures cannot be had
    private int _activeAnimationEntry;
    private CancellationTokenSource? _tokenSource;

    public event Action<PromotionScreenHeader, Customizer>? Clicked;
    public event Action<PromotionScreenHeader, Customizer>? Impression;

    public GamesGroup Group { get; private set; } = null!;

    public void SetParts(Button button, AnimationEntry[] entries, Text title, TranslatedText description)
    {
        _button = button;
        _entries = entries;
        _titleText = title;
        _translatedDescriptionText = description;
    }

    public void SetParts(Animator information, GameObject isFree, Animator isFreeAnimator)
    {
        _gameInfoAnimator = information;
        _isFreeGameObject = isFree;
        _isFreeGameObjectAnimator = isFreeAnimator;
    }

    /// <summary>The games that have the pictures for it, and are not on the device.</summary>
    public static List<ResolvedGameInfo> FilterGames(IEnumerable<ResolvedGameInfo> games) =>
    [
        .. games.Where(game => game.Info.TryGetIcon(out _, out _, out _) && game.Info.TryGetGameBanner(out _, out _, out _)
            && !game.Info.IsAppInstalled()),
    ];

    protected override void Start() => _button.Clicked.AddListener(Click);

    protected override void WhenEnabled()
    {
        if (_gameInfos.Count > 0) IterateGame().Forget();
    }

    protected override void WhenDisabled()
    {
        CancelIteration();
        FreeArt(keepActive: false);
    }

    protected override void WhenDestroyed() => _button.OrNone()?.Clicked.RemoveListener(Click);

    public void Initialize(PromotionScreen screen, GamesGroup group, IFileClient fileClient) =>
        InitializeAsync(screen, group, fileClient).Forget();

    public bool GetActiveGame(out ResolvedGameInfo game)
    {
        bool isThere = _activeGameIndex is { } index && index < _gameInfos.Count;
        game = isThere ? _gameInfos[_activeGameIndex!.Value] : default;
        return isThere;
    }

    private async Task InitializeAsync(PromotionScreen screen, GamesGroup group, IFileClient fileClient)
    {
        _group = screen;
        SetIsWorking(true);
        CancelIteration();
        FreeArt(keepActive: false);
        _impressions.Clear();
        Group = group;
        _fileClient = fileClient;
        CancellationToken cancellation = (_tokenSource = new CancellationTokenSource()).Token;
        try
        {
            List<ResolvedGameInfo> games = FilterGames(await group.Items.LoadInfosAsync(fileClient, cancellation, trySync: true));
            cancellation.ThrowIfCancellationRequested();
            group.CheckRandomize(games, _randomizeItemsPropertyKey);
            group.CheckOrder(games, _orderNewGames, game => game.IsNew(_newGamePropertyKey));
            _gameInfos = games;
            if (games.Count == 0) Hide();
            else if (IsActiveAndEnabled) await IterateGame();
        }
        catch (Exception end) when (end is OperationCanceledException or InternetNotReachableException)
        {
            // It keeps waiting.
        }
    }

    private void Hide()
    {
        Transform.LocalScale = Vector3.Zero;
        GameObject.IsActiveSelf = false;
        SetIsWorking(false);
        _group.UpdateLayout();
    }

    private void CancelIteration()
    {
        _tokenSource?.Cancel();
        _tokenSource = null;
        CancelCalls(nameof(IterateGame));
    }

    // Called by name for the next game.
    private async Task IterateGame()
    {
        CancelIteration();
        if (_gameInfos.Count == 0) return;
        int next = ((_activeGameIndex + 1 ?? 0) + _failures++) % _gameInfos.Count;
        CancellationToken cancellation = (_tokenSource = new CancellationTokenSource()).Token;
        GameInfo game = _gameInfos[next].Info;
        ShowIsFree(game);
        ShowTextsAsync(game, cancellation).Forget();
        try
        {
            (Texture2D? icon, Texture2D? banner) = await LoadArtAsync(game, cancellation);
            _activeGameIndex = next;
            _failures = 0;
            ShowArt(icon, banner);
            if (!_impressions.Contains(game))
            {
                _impressions.Add(game);
                Impression?.Invoke(this, GetCustomizer(game));
            }
        }
        catch (OperationCanceledException)
        {
            // It is out of sight.
        }
        catch (InternetNotReachableException)
        {
            if (this != null) Hide();
        }
        catch (FormatException) when (!_unreadable.Add(game))
        {
            // It is passed over at each turn.
        }
        finally
        {
            if (!cancellation.IsCancellationRequested)
            {
                SetIsWorking(false);
                CallLater(nameof(IterateGame), _changeDisplayedGameDelay);
            }
        }
    }

    private async Task<(Texture2D? Icon, Texture2D? Banner)> LoadArtAsync(GameInfo game, CancellationToken cancellation)
    {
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
        if (isKnown) _isFreeGameObjectAnimator.OrNone()?.SetBool("IsVisible", isFree!.Value);
    }

    private async Task ShowTextsAsync(GameInfo game, CancellationToken cancellation)
    {
        if (_gameInfoAnimator == null) return;
        _gameInfoAnimator.SetTrigger("Execute");
        try
        {
            await MainThread.Delay(TimeSpan.FromSeconds(TEXT_CHANGES_AFTER), cancellation);
        }
        catch (OperationCanceledException)
        {
            return;
        }
        _titleText.Value = game.TextOf(_titlePropertyKey) ?? "MISSING_TITLE_KEY";
        if (game.TextOf(_descriptionPropertyKey) is { } key) _translatedDescriptionText.OrNone()?.UpdateKey(key);
    }

    private void ShowArt(Texture2D? icon, Texture2D? banner)
    {
        FreeArt(keepActive: true);
        _entries[_activeAnimationEntry].SetIsVisible(false);
        _activeAnimationEntry = (_activeAnimationEntry + 1) % _entries.Length;
        AnimationEntry entry = _entries[_activeAnimationEntry];
        entry.BannerImage.Replace(banner);
        entry.IconImage.Replace(icon);
        entry.SetIsVisible(true);
    }

    private void FreeArt(bool keepActive)
    {
        foreach ((int index, AnimationEntry entry) in _entries.Index())
        {
            if (!keepActive || index != _activeAnimationEntry) entry.FreeArt();
        }
    }

    private void Click()
    {
        if (Group is not null && GetActiveGame(out ResolvedGameInfo game)) Clicked?.Invoke(this, GetCustomizer(game.Info));
    }

    private static Customizer GetCustomizer(GameInfo game) => new()
    {
        Name = "header",
        Customizations =
        [
            .. ABCustomization.Of(game, GameInfoExtensions.ICON, isMainAB: false),
            .. ABCustomization.Of(game, GameInfoExtensions.BANNER, isMainAB: true),
        ],
    };

    /// <summary>A place for one game's art.</summary>
    public class AnimationEntry
    {
        public Animator Animator = null!;
        public RawImage BannerImage = null!;
        public RawImage IconImage = null!;

        [Saved] private string _isVisibleAnimatorKey = "IsVisible";

        public void SetIsVisible(bool visible) => Animator.SetBool(_isVisibleAnimatorKey, visible);

        public void FreeArt()
        {
            BannerImage.Replace(null);
            IconImage.Replace(null);
        }
    }
}
