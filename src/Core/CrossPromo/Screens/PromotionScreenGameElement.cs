namespace Framework.Core;

/// <summary>One game's tile on the page. It says when it is seen for the first time.</summary>
public class PromotionScreenGameElement : WorkingBehaviour
{
    private const float LOOKS_EVERY = 0.5f; // seconds

    [Saved] private RawImage _rawImage = null!;
    [Saved] private Button _button = null!;
    [Saved] private GameObject? _isFreeGameObject;
    [Saved] private GameObject? _isInstalledGameObject;
    [Saved] private GameObject? _noInternetGameObject;
    [Saved] private Text? _titleText;
    [Saved] private Text? _descriptionText;
    [Saved] private string _isFreePropertyKey = "is_free";
    [Saved] private string _gameNamePropertyKey = "game_name";
    [Saved] private string _gameDescriptionPropertyKey = "game_description";

    private CancellationTokenSource? _loadSource;

    public event Action<PromotionScreenGameElement, Customizer>? Clicked;
    public event Action<PromotionScreenGameElement, Customizer>? Impression;

    public ResolvedGameInfo? GameData { get; private set; }

    public void SetParts(RawImage icon, Button button, GameObject isFree, GameObject isInstalled, GameObject isOffline)
    {
        _rawImage = icon;
        _button = button;
        _isFreeGameObject = isFree;
        _isInstalledGameObject = isInstalled;
        _noInternetGameObject = isOffline;
    }

    protected override void Start() => _button.Clicked.AddListener(Click);

    protected override void WhenDestroyed()
    {
        _button.OrNone()?.Clicked.RemoveListener(Click);
        _loadSource?.Cancel();
        _rawImage.Replace(null);
    }

    public void Initialize(TimeSlicer slicer, GamesGroup group, GameInfoReference reference, IFileClient fileClient) =>
        InitializeAsync(slicer, reference, fileClient).Forget();

    private async Task InitializeAsync(TimeSlicer slicer, GameInfoReference reference, IFileClient fileClient)
    {
        GameData = null;
        _rawImage.Replace(null);
        foreach (GameObject? marker in (ReadOnlySpan<GameObject?>)[_noInternetGameObject, _isFreeGameObject, _isInstalledGameObject])
            marker.OrNone()?.IsActiveSelf = false;
        SetIsWorking(true);
        _loadSource?.Cancel();
        CancellationToken cancellation = (_loadSource = new CancellationTokenSource()).Token;
        try
        {
            await slicer.WaitDrifting(cancellation);
            GameInfo game = await fileClient.LoadObjectFromJsonAsync<GameInfo>(reference.GameInfoKey ?? "", cancellation)
                ?? throw new InvalidOperationException($"Could not get game info! {reference.GameInfoKey}");
            cancellation.ThrowIfCancellationRequested();
            GameData = new ResolvedGameInfo(reference, game);
            if (game.BundleIdentifier == Platform.Current.AppIdentifier) LeaveGrid(game);
            else await ShowAsync(game, fileClient, cancellation);
        }
        catch (OperationCanceledException)
        {
            // The page has been closed.
        }
        catch (InternetNotReachableException)
        {
            _noInternetGameObject.OrNone()?.IsActiveSelf = true;
        }
    }

    private async Task ShowAsync(GameInfo game, IFileClient fileClient, CancellationToken cancellation)
    {
        if (game.TryGetIcon(out string? key, out _, out _))
        {
            Texture2D? icon = await fileClient.CreateTextureFromKeyAsync(key!, nonReadable: true, cancellation);
            _rawImage.Replace(icon);
        }
        if (_titleText != null && _descriptionText != null)
        {
            _titleText.Value = game.TextOf(_gameNamePropertyKey) ?? "MISSING_TITLE_KEY";
            _descriptionText.Value = game.TextOf(_gameDescriptionPropertyKey) ?? "MISSING_DESCRIPTION_KEY";
        }
        _isInstalledGameObject.OrNone()?.IsActiveSelf = game.IsAppInstalled();
        _isFreeGameObject.OrNone()?.IsActiveSelf =
            game.TryGetProperty(_isFreePropertyKey, out BooleanDynamicProperty? isFree) && isFree.Value;
        SetIsWorking(false);
        StartRoutine(IE_WaitUntilSeen());
    }

    // The last tile fills the gap, at once and whenever the page is laid out again.
    private void LeaveGrid(GameInfo game)
    {
        Transform grid = Transform.Parent!;
        var last = (RectTransform)grid.GetChild(grid.ChildCount - 1);
        last.AnchoredPosition = ((RectTransform)Transform).AnchoredPosition;
        last.SiblingIndex = Transform.SiblingIndex;
        Destroy(GameObject);
        Debug.LogError($"You have this game {game.BundleIdentifier} in promotion screen, please remove it!");
    }

    private IEnumerator IE_WaitUntilSeen()
    {
        RectTransform view = Canvas.Above(Transform)!.RectTransform;
        RectTransform tile = (RectTransform)Transform;
        while (!view.WorldSpaceOverlaps(tile)) yield return Wait.Seconds(LOOKS_EVERY);
        Impression?.Invoke(this, GetCustomizer());
    }

    private void Click()
    {
        if (GameData is not null) Clicked?.Invoke(this, GetCustomizer());
    }

    private Customizer GetCustomizer() => Customizer.Of("gridelement", GameData!.Value.Info, GameInfoExtensions.ICON);
}
