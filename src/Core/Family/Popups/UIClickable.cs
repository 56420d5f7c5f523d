namespace Framework.UI;

/// <summary>Something to tap on a service screen, which gives a little bounce before it acts.</summary>
[Saved]
public class UIClickable : UIObject, IClickHandler
{
    private const int VIBRATO = 2;

    public bool shakeOnTap = true;
    public float ShakeDuration = 0.1f;
    public float ShakeStrenght = 0.1f;

    private Tween? _tweener;

    void IClickHandler.OnClick(PointerEvent pointer) => OnPointerClick(pointer);

    public virtual void OnPointerClick(PointerEvent pointer) => Debug.LogFramework($"### Clicked on: {Name}");

    /// <summary>Bounces and then acts. Another tap meanwhile takes the place of this one.</summary>
    public virtual void OnClick(Action? callback)
    {
        if (!shakeOnTap)
        {
            callback?.Invoke();
            return;
        }

        _tweener?.Kill();
        _tweener = Transform.PunchScale(new Vector3(ShakeStrenght), ShakeDuration, VIBRATO).WhenComplete(() =>
        {
            Transform.LocalScale = DefaultScale;
            callback?.Invoke();
        });
    }
}
