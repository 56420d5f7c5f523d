namespace Framework.Core;

/// <summary>
/// The uppermost tile in the panel at the side of the main menu. A tap on it opens the page with all games of the family.
/// </summary>
public class VerticalBannerWebViewElement : Behaviour
{
    [Saved] private RawImage _rawTexture = null!; // shows the picture
    [Saved] private Button _button = null!;
    [Saved] private Animator _animator = null!;
    [Saved] private string _isVisibleKey = "IsVisible"; // the animator's flag that shows the tile
    [Saved] private string _offsetKey = "Offset"; // the animator's number from 0 to 1 that says where in its rocking the tile begins

    /// <summary>The tile is tapped.</summary>
    public event Action<VerticalBannerWebViewElement>? Clicked;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>The picture on the tile. It is made as large as fits into the tile.</summary>
    public Texture? Texture
    {
        set
        {
            _rawTexture.Texture = value;
            _rawTexture.SizeToParent();
        }
    }

    /// <summary>Sets the parts of a tile that is built by code. A tile from the web host comes with its parts.</summary>
    public void SetParts(Animator animator, Button button, RawImage picture)
    {
        _animator = animator;
        _button = button;
        _rawTexture = picture;
    }

    protected override void Start()
    {
        _button.Clicked.AddListener(Click);
        _animator.SetFloat(_offsetKey, Chance.Range(0f, 1f)); // so that it doesn't rock in step with the games' tiles below
    }

    protected override void WhenDestroyed() => _button.OrNone()?.Clicked.RemoveListener(Click);

    /// <summary>Makes the tile pop up or disappear.</summary>
    public void SetVisible(bool visible) => _animator.SetBool(_isVisibleKey, visible);

    private void Click() => Clicked?.Invoke(this);
}
