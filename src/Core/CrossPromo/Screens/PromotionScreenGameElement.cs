namespace Framework.Core;

/// <summary>
/// A game's tile on the page of all games. It shows the game's icon, and badges if the game is free, already installed, or can't be loaded
/// without an internet connection.
/// </summary>
public class PromotionScreenGameElement : WorkingBehaviour
{
    private const string NAME_IN_REPORTS = "gridelement";
    private const float SECONDS_BETWEEN_LOOKS = 0.5f; // at whether the tile is on the screen

    [Saved] private RawImage _rawImage = null!;
    [Saved] private Button _button = null!;
    [Saved] private GameObject? _isFreeGameObject;
    [Saved] private GameObject? _isInstalledGameObject;
    [Saved] private GameObject? _noInternetGameObject;

    // Only for templates of the web host. The tile that comes with the game has no texts.
    [Saved] private Text? _titleText;
    [Saved] private Text? _descriptionText;

    // Keys of options in the game's description.
    [Saved] private string _isFreePropertyKey = "is_free";
    [Saved] private string _gameNamePropertyKey = "game_name";
    [Saved] private string _gameDescriptionPropertyKey = "game_description";

    private CancellationTokenSource? _loading;

    /// <summary>The tile is tapped.</summary>
    public event Action<PromotionScreenGameElement, Customizer>? Clicked;

    /// <summary>The tile is seen for the first time.</summary>
    public event Action<PromotionScreenGameElement, Customizer>? Impression;

    /// <summary>The game. Null until its description is loaded.</summary>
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
        _loading?.Cancel();
        _rawImage.Replace(null);
    }

    /// <summary>Loads a game and shows it. Call this once for each tile.</summary>
    /// <param name="slicer">Tells the tile when it may begin to load.</param>
    /// <param name="group">Not used.</param>
    public void Initialize(TimeSlicer slicer, GamesGroup group, GameInfoReference reference, IFileClient fileClient) =>
        InitializeAsync(slicer, reference, fileClient).Forget();

    private async Task InitializeAsync(TimeSlicer slicer, GameInfoReference reference, IFileClient fileClient)
    {
        GameData = null;
        _rawImage.Replace(null);
        _noInternetGameObject.OrNone()?.IsActiveSelf = false;
        _isFreeGameObject.OrNone()?.IsActiveSelf = false;
        _isInstalledGameObject.OrNone()?.IsActiveSelf = false;
        SetIsWorking(true);
        _loading?.Cancel();
        _loading = new CancellationTokenSource();
        CancellationToken cancellation = _loading.Token;
        try
        {
            await slicer.WaitDrifting(cancellation);
            GameInfo? game = await fileClient.LoadObjectFromJsonAsync<GameInfo>(reference.GameInfoKey ?? "", cancellation);
            if (game is null) throw new InvalidOperationException($"Could not get game info! {reference.GameInfoKey}");
            cancellation.ThrowIfCancellationRequested();
            GameData = new ResolvedGameInfo(reference, game);
            bool isThisGame = game.BundleIdentifier == Platform.Current.AppIdentifier;
            if (isThisGame) RemoveFromGrid(game);
            else await ShowAsync(game, fileClient, cancellation);
        }
        catch (OperationCanceledException)
        {
            // The page has been closed.
        }
        catch (InternetNotReachableException)
        {
            _noInternetGameObject.OrNone()?.IsActiveSelf = true; // the tile goes on showing that it is loading
        }
    }

    private async Task ShowAsync(GameInfo game, IFileClient fileClient, CancellationToken cancellation)
    {
        if (game.TryGetIcon(out string? iconKey, out _, out _))
        {
            Texture2D? icon = await fileClient.CreateTextureFromKeyAsync(iconKey!, nonReadable: true, cancellation);
            _rawImage.Replace(icon);
        }
        ShowTexts(game);
        bool isFree = game.TryGetProperty(_isFreePropertyKey, out BooleanDynamicProperty? option) && option.Value;
        _isInstalledGameObject.OrNone()?.IsActiveSelf = game.IsAppInstalled();
        _isFreeGameObject.OrNone()?.IsActiveSelf = isFree;
        SetIsWorking(false);
        StartRoutine(IE_WaitUntilSeen());
    }

    private void ShowTexts(GameInfo game)
    {
        if (_titleText == null || _descriptionText == null) return;
        _titleText.Value = game.TextOf(_gameNamePropertyKey) ?? "MISSING_TITLE_KEY";
        _descriptionText.Value = game.TextOf(_gameDescriptionPropertyKey) ?? "MISSING_DESCRIPTION_KEY";
    }

    /// <summary>Removes the tile, because a game doesn't promote itself. The last tile of the grid takes its place.</summary>
    private void RemoveFromGrid(GameInfo game)
    {
        Transform grid = Transform.Parent!;
        var lastTile = (RectTransform)grid.GetChild(grid.ChildCount - 1);
        lastTile.AnchoredPosition = ((RectTransform)Transform).AnchoredPosition;
        lastTile.SiblingIndex = Transform.SiblingIndex; // keeps the place when the grid is arranged again
        Destroy(GameObject);
        Debug.LogError($"You have this game {game.BundleIdentifier} in promotion screen, please remove it!");
    }

    /// <summary>Waits until the child has scrolled to the tile, and reports that it was seen.</summary>
    private IEnumerator IE_WaitUntilSeen()
    {
        RectTransform screen = Canvas.Containing(Transform)!.RectTransform;
        var tile = (RectTransform)Transform;
        while (!screen.WorldSpaceOverlaps(tile)) yield return Wait.Seconds(SECONDS_BETWEEN_LOOKS);
        Impression?.Invoke(this, DescribePlace());
    }

    private void Click()
    {
        if (GameData is not null) Clicked?.Invoke(this, DescribePlace());
    }

    /// <summary>Describes for reports where the game is shown, and which version of its icon.</summary>
    private Customizer DescribePlace() => Customizer.Of(NAME_IN_REPORTS, GameData!.Value.Info, GameInfoExtensions.ICON);
}
