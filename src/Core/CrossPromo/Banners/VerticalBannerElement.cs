namespace Framework.Core;

/// <summary>One game's tile in the panel at the side.</summary>
public class VerticalBannerElement : Behaviour
{
    [Saved] private Animator _animator = null!;
    [Saved] private Button _button = null!;
    [Saved] private GameObject _isFreeGameObject = null!;
    [Saved] private string _isVisibleKey = "IsVisible";
    [Saved] private string _offsetKey = "Offset";
    [Saved] private RawImage _rawTexture = null!;
    [Saved] private string _isFreePropertyKey = "is_free";

    private CancellationTokenSource? _loadTextureSource;

    public event Action<VerticalBannerElement, Customizer>? Clicked;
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

    public void Setup(ResolvedGameInfo game, IFileClient fileClient) => SetupAsync(game, fileClient).Forget();

    public void UnSetup()
    {
        _loadTextureSource?.Cancel();
        _loadTextureSource = null;
        _rawTexture.Replace(null);
    }

    public void SetVisible(bool visible) => _animator.SetBool(_isVisibleKey, visible);

    private async Task SetupAsync(ResolvedGameInfo game, IFileClient fileClient)
    {
        UnSetup();
        SetVisible(false);
        _animator.SetFloat(_offsetKey, Chance.Range(0f, 1f));
        _isFreeGameObject.IsActiveSelf = game.Info.TryGetProperty(_isFreePropertyKey, out BooleanDynamicProperty? isFree) && isFree.Value;
        ResolvedGameInfo = game;
        CancellationToken cancellation = (_loadTextureSource = new CancellationTokenSource()).Token;
        try
        {
            game.Info.TryGetIcon(out string? key, out _, out _);
            Texture2D? icon = await fileClient.CreateTextureFromKeyAsync(key!, nonReadable: true, cancellation);
            if (icon == null) return;
            Impression?.Invoke(this, GetCustomizer());
            _rawTexture.Replace(icon);
        }
        catch (Exception end) when (end is OperationCanceledException or InternetNotReachableException)
        {
            // The tile stays empty.
        }
    }

    private void Click() => Clicked?.Invoke(this, GetCustomizer());

    private Customizer GetCustomizer() => Customizer.Of("element", ResolvedGameInfo.Info, GameInfoExtensions.ICON);
}
