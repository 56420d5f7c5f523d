namespace Framework.Core;

/// <summary>A game's tile in the panel at the side of the main menu: its icon, and a badge if the game is free.</summary>
public class VerticalBannerElement : Behaviour
{
    private const string NAME_IN_REPORTS = "element";

    [Saved] private Animator _animator = null!;
    [Saved] private Button _button = null!;
    [Saved] private GameObject _isFreeGameObject = null!; // the badge
    [Saved] private string _isVisibleKey = "IsVisible"; // the animator's flag that shows the tile
    [Saved] private string _offsetKey = "Offset"; // the animator's number from 0 to 1 that says where in its rocking the tile begins
    [Saved] private RawImage _rawTexture = null!; // shows the icon
    [Saved] private string _isFreePropertyKey = "is_free"; // the option in the game's description that says whether it is free

    private CancellationTokenSource? _iconLoading;

    /// <summary>The tile is tapped.</summary>
    public event Action<VerticalBannerElement, Customizer>? Clicked;

    /// <summary>The game's icon is about to appear.</summary>
    public event Action<VerticalBannerElement, Customizer>? Impression;

    public ResolvedGameInfo ResolvedGameInfo { get; private set; }

    public RectTransform RectTransform => (RectTransform)Transform;

    public void SetParts(Animator animator, Button button, RawImage icon, GameObject isFree)
    {
        _animator = animator;
        _button = button;
        _rawTexture = icon;
        _isFreeGameObject = isFree;
    }

    protected override void Start() => _button.Clicked.AddListener(Click);

    protected override void WhenDestroyed()
    {
        _button.OrNone()?.Clicked.RemoveListener(Click);
        UnSetup();
    }

    /// <summary>Gives the tile a game, and loads its icon. The tile stays invisible until <see cref="SetVisible"/> is called.</summary>
    public void Setup(ResolvedGameInfo game, IFileClient fileClient) => SetupAsync(game, fileClient).Forget();

    /// <summary>Destroys the icon, or stops loading it.</summary>
    public void UnSetup()
    {
        _iconLoading?.Cancel();
        _iconLoading = null;
        _rawTexture.Replace(null);
    }

    /// <summary>Makes the tile pop up or disappear.</summary>
    public void SetVisible(bool visible) => _animator.SetBool(_isVisibleKey, visible);

    private async Task SetupAsync(ResolvedGameInfo game, IFileClient fileClient)
    {
        UnSetup();
        SetVisible(false);
        _animator.SetFloat(_offsetKey, Chance.Range(0f, 1f)); // so that the tiles don't rock in step
        bool isFree = game.Info.TryGetProperty(_isFreePropertyKey, out BooleanDynamicProperty? option) && option.Value;
        _isFreeGameObject.IsActiveSelf = isFree;
        ResolvedGameInfo = game;
        await LoadIconAsync(game.Info, fileClient);
    }

    private async Task LoadIconAsync(GameInfo game, IFileClient fileClient)
    {
        _iconLoading = new CancellationTokenSource();
        CancellationToken cancellation = _iconLoading.Token;
        try
        {
            game.TryGetIcon(out string? iconKey, out _, out _); // the panel shows only games that have one
            Texture2D? icon = await fileClient.CreateTextureFromKeyAsync(iconKey!, nonReadable: true, cancellation);
            if (icon == null) return;
            Impression?.Invoke(this, DescribePlace());
            _rawTexture.Replace(icon);
        }
        catch (Exception end) when (end is OperationCanceledException or InternetNotReachableException)
        {
            // The tile stays empty.
        }
    }

    private void Click() => Clicked?.Invoke(this, DescribePlace());

    /// <summary>Describes for reports where the game is shown, and which version of its icon.</summary>
    private Customizer DescribePlace() => Customizer.Of(NAME_IN_REPORTS, ResolvedGameInfo.Info, GameInfoExtensions.ICON);
}
