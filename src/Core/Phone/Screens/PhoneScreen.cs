using Framework.UI;

namespace Framework.Core;

/// <summary>One of the phone's pages.</summary>
[Saved]
public class PhoneScreen : Behaviour
{
    public ScreenType screenType;
    public bool isDefaultScreen;

    protected PhoneUI phoneUI = null!;
    protected PhoneSystemManager? phoneSystemManager;

    public event Action? OnShow;
    public event Action? OnHide;

    /// <summary>Once, while the phone is created.</summary>
    public virtual void Init(PhoneUI phoneUI, PhoneSystemManager? phoneSystemManager)
    {
        this.phoneUI = phoneUI;
        this.phoneSystemManager = phoneSystemManager;
    }

    /// <param name="taskId">What the phone is working on; empty if nothing.</param>
    public virtual void Show(string taskId)
    {
        GameObject.IsActiveSelf = true;
        OnShow?.Invoke();
    }

    public virtual void Hide()
    {
        GameObject.IsActiveSelf = false;
        OnHide?.Invoke();
    }

    /// <summary>Puts a badge on each button for one of these tasks that was never called.</summary>
    public virtual void ShowNotifications(string[] taskIds) { }

    public virtual void EnableButtons() { }

    public virtual void EnableButton(string taskId) { }
}
