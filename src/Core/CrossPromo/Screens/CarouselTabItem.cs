namespace Framework.Core;

/// <summary>A dot below the pages, which leads to one of them.</summary>
public class CarouselTabItem : Behaviour
{
    [Saved] private Button _button = null!;
    [Saved] private GameObject _activeGameObject = null!;

    public event Action<CarouselTabItem>? Clicked;

    public void SetParts(Button button, GameObject mark)
    {
        _button = button;
        _activeGameObject = mark;
    }

    protected override void Start() => _button.Clicked.AddListener(Click);

    protected override void WhenDestroyed() => _button.OrNone()?.Clicked.RemoveListener(Click);

    /// <summary>Whether its page is the one on the screen.</summary>
    public void SetEnabled(bool enabled) => _activeGameObject.IsActiveSelf = enabled;

    private void Click() => Clicked?.Invoke(this);
}
