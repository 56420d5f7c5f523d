namespace Framework.Core;

/// <summary>The tile that leads to the page with all the games.</summary>
public class VerticalBannerWebViewElement : Behaviour
{
    [Saved] private RawImage _rawTexture = null!;
    [Saved] private Button _button = null!;
    [Saved] private Animator _animator = null!;
    [Saved] private string _isVisibleKey = "IsVisible";
    [Saved] private string _offsetKey = "Offset";

    public event Action<VerticalBannerWebViewElement>? Clicked;

    public RectTransform RectTransform => (RectTransform)Transform;

    public Texture? Texture
    {
        set
        {
            _rawTexture.Texture = value;
            _rawTexture.SizeToParent();
        }
    }

    public void SetParts(Animator animator, Button button, RawImage picture)
    {
        _animator = animator;
        _button = button;
        _rawTexture = picture;
    }

    protected override void Start()
    {
        _button.Clicked.AddListener(Click);
        _animator.SetFloat(_offsetKey, Chance.Range(0f, 1f));
    }

    protected override void WhenDestroyed() => _button.OrNone()?.Clicked.RemoveListener(Click);

    public void SetVisible(bool visible) => _animator.SetBool(_isVisibleKey, visible);

    private void Click() => Clicked?.Invoke(this);
}
