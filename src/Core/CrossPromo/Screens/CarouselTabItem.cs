namespace Framework.Core;

/// <summary>A dot below the pages of a <see cref="CarouselScreen"/>. There is one for each page, and a tap on it leads there.</summary>
public class CarouselTabItem : Behaviour
{
    [Saved] private Button _button = null!;
    [Saved] private GameObject _activeGameObject = null!; // shown only while the dot's page is on the screen

    public event Action<CarouselTabItem>? Clicked;

    public void SetParts(Button button, GameObject mark)
    {
        _button = button;
        _activeGameObject = mark;
    }

    protected override void Start() => _button.Clicked.AddListener(Click);

    protected override void WhenDestroyed() => _button.OrNone()?.Clicked.RemoveListener(Click);

    /// <param name="enabled">Whether the dot's page is on the screen.</param>
    public void SetEnabled(bool enabled) => _activeGameObject.IsActiveSelf = enabled;

    private void Click() => Clicked?.Invoke(this);
}
