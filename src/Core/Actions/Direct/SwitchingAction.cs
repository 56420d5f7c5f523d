namespace Framework.Actions;

/// <summary>An action that changes something at once, and tells of it before and after.</summary>
public abstract class SwitchingAction : ActionBase
{
    public FrameworkEvent OnExecuteStart = new();
    public FrameworkEvent OnExecuteEnd = new();
    public FrameworkEvent OnRevertStart = new();
    public FrameworkEvent OnRevertEnd = new();
    public FrameworkEvent OnToggleStart = new();
    public FrameworkEvent OnToggleEnd = new();

    public event Action? ExecuteStart;
    public event Action? ExecuteEnd;
    public event Action? RevertStart;
    public event Action? RevertEnd;
    public event Action? ToggleStart;
    public event Action? ToggleEnd;

    protected virtual bool CanSwitch => true;

    public override void Execute()
    {
        if (!IsEnabled || !CanSwitch) return;
        EventPair.Raise(ExecuteStart, OnExecuteStart);
        Switch(on: true);
        isOn = true;
        EventPair.Raise(ExecuteEnd, OnExecuteEnd);
        AfterChange();
    }

    public override void Revert()
    {
        if (!IsEnabled || !CanSwitch) return;
        EventPair.Raise(RevertStart, OnRevertStart);
        Switch(on: false);
        isOn = false;
        EventPair.Raise(RevertEnd, OnRevertEnd);
        AfterChange();
    }

    public virtual void Toggle()
    {
        if (!IsEnabled) return;
        EventPair.Raise(ToggleStart, OnToggleStart);
        Flip();
        EventPair.Raise(ToggleEnd, OnToggleEnd);
        AfterChange();
    }

    protected abstract void Switch(bool on);

    protected abstract void Flip();

    protected virtual void AfterChange() { }
}
