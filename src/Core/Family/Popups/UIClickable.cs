namespace Framework.UI;

/// <summary>
/// The base of buttons in service popups. A button bounces when it is tapped, and acts after that. Subclasses override
/// <see cref="OnPointerClick"/>, and pass on to <see cref="OnClick"/> what the button does.
/// </summary>
[Saved]
public class UIClickable : UIObject, IClickHandler
{
    private const int SWINGS_PER_BOUNCE = 2;

    // How the button bounces.
    public bool shakeOnTap = true; // whether it bounces at all; otherwise, it acts at once
    public float ShakeDuration = 0.1f; // seconds
    public float ShakeStrenght = 0.1f; // how much larger the button becomes, as a fraction of its size

    private Tween? _bounce; // the last one

    void IClickHandler.OnClick(PointerEvent pointer) => OnPointerClick(pointer);

    /// <summary>A finger has tapped the button.</summary>
    public virtual void OnPointerClick(PointerEvent pointer) => Debug.LogFramework($"### Clicked on: {Name}");

    /// <summary>Bounces, and then makes a call. If the button is tapped again during the bounce, only the second tap counts.</summary>
    public virtual void OnClick(Action? callback)
    {
        if (!shakeOnTap)
        {
            callback?.Invoke();
            return;
        }

        _bounce?.Kill();
        _bounce = Transform.PunchScale(new Vector3(ShakeStrenght), ShakeDuration, SWINGS_PER_BOUNCE).WhenComplete(() =>
        {
            Transform.LocalScale = DefaultScale; // if another bounce was cut short, this one has begun with a wrong size
            callback?.Invoke();
        });
    }
}
