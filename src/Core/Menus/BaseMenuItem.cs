namespace Framework.UI;

/// <summary>A menu of the screen that <see cref="MenuManager"/> shows and hides, such as the round menu.</summary>
public abstract class BaseMenuItem : Behaviour, IMenu
{
    public event Action? OnShown;
    public event Action? OnHidden;

    public virtual void Disable() => IsEnabled = false;

    public virtual void Enable() => IsEnabled = true;

    public virtual void Hide()
    {
        GameObject.IsActiveSelf = false;
        DispatchHiddenEvent();
    }

    public virtual void Show()
    {
        GameObject.IsActiveSelf = true;
        DispatchShownEvent();
    }

    protected virtual void DispatchShownEvent() => OnShown?.Invoke();

    protected virtual void DispatchHiddenEvent() => OnHidden?.Invoke();
}
