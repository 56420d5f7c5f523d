namespace Framework.UI;

/// <summary>One of the panels that the menu manager shows and hides.</summary>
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
