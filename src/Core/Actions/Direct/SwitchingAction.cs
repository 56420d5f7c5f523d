namespace Framework.Actions;

/// <summary>An action that changes something at once. It raises one event before each change, and one after.</summary>
public abstract class SwitchingAction : ActionBase
{
    // For content. Other components listen to the C# events below.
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

    /// <summary>Whether there is something to change. If not, an execute or a revert does nothing.</summary>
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

    /// <summary>Changes the target to its other state.</summary>
    public virtual void Toggle()
    {
        if (!IsEnabled) return;
        EventPair.Raise(ToggleStart, OnToggleStart);
        Flip();
        EventPair.Raise(ToggleEnd, OnToggleEnd);
        AfterChange();
    }

    /// <summary>Makes the change of an execute or a revert.</summary>
    /// <param name="on">Whether this is an execute.</param>
    protected abstract void Switch(bool on);

    /// <summary>Makes the change of a toggle. Each subclass decides whether this also switches the action on or off.</summary>
    protected abstract void Flip();

    /// <summary>Called last, after the events.</summary>
    protected virtual void AfterChange() { }
}
