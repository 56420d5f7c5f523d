namespace Framework.UI;

/// <summary>The base of buttons in service popups. A button bounces when it is tapped, and acts after that.</summary>
[Saved]
public class UIClickable : UIObject, IClickHandler
{
    private const int SWINGS_PER_BOUNCE = 2;

    public bool shakeOnTap = true; // false: the button acts at once
    public float ShakeDuration = 0.1f; // seconds
    public float ShakeStrenght = 0.1f; // how much larger the button becomes, as a fraction of its size

    private Tween? _tweener; // the last bounce

    void IClickHandler.OnClick(PointerEvent pointer) => OnPointerClick(pointer);

    public virtual void OnPointerClick(PointerEvent pointer) => Debug.LogFramework($"### Clicked on: {Name}");

    /// <summary>Bounces, and then makes a call. If the button is tapped again during the bounce, only the second tap counts.</summary>
    public virtual void OnClick(Action? callback)
    {
        if (!shakeOnTap)
        {
            callback?.Invoke();
            return;
        }

        _tweener?.Kill();
        _tweener = Transform.PunchScale(new Vector3(ShakeStrenght), ShakeDuration, SWINGS_PER_BOUNCE).WhenComplete(() =>
        {
            Transform.LocalScale = DefaultScale;
            callback?.Invoke();
        });
    }
}
