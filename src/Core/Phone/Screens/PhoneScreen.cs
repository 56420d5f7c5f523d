using Framework.UI;

namespace Framework.Core;

/// <summary>One of the toy phone's screens. The phone shows one at a time.</summary>
[Saved]
public class PhoneScreen : Behaviour
{
    public ScreenType screenType; // the name by which buttons find the screen
    public bool isDefaultScreen; // whether the phone opens with this screen

    protected PhoneUI phoneUI = null!;
    protected PhoneSystemManager? phoneSystemManager;

    public event Action? OnShow;
    public event Action? OnHide;

    /// <summary>Prepares the screen. The phone calls this once, when it is created itself.</summary>
    public virtual void Init(PhoneUI phoneUI, PhoneSystemManager? phoneSystemManager)
    {
        this.phoneUI = phoneUI;
        this.phoneSystemManager = phoneSystemManager;
    }

    /// <param name="taskId">The task that the child has chosen last; empty if there is none.</param>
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

    /// <summary>Puts a badge on the buttons of those tasks that the child has never called.</summary>
    /// <param name="taskIds">The tasks that are advertised.</param>
    public virtual void ShowNotifications(string[] taskIds) { }

    /// <summary>Enables the buttons of all tasks.</summary>
    public virtual void EnableButtons() { }

    /// <summary>Enables the button of one task, if the screen has it.</summary>
    public virtual void EnableButton(string taskId) { }
}
