namespace Framework.Actions;

/// <summary>Shows or hides an object at once, and raises an event before and one after each change.</summary>
public abstract class ActionModuleGameObject
{
    public GameObject? targetGameObject;

    // Events for content. The C# events below are the same ones for components. A toggle raises its own events, and between them those of
    // the execute or the revert that it leads to.
    public FrameworkEvent? ExecuteStart;
    public FrameworkEvent? ExecuteEnd;
    public FrameworkEvent? RevertStart;
    public FrameworkEvent? RevertEnd;
    public FrameworkEvent? ToggleStart;
    public FrameworkEvent? ToggleEnd;

    private bool _isInitialized;

    public event Action? OnExecuteStart;
    public event Action? OnExecuteEnd;
    public event Action? OnRevertStart;
    public event Action? OnRevertEnd;
    public event Action? OnToggleStart;
    public event Action? OnToggleEnd;

    /// <summary>Makes the module work on the target's object if content has chosen none. Only the first call has an effect.</summary>
    public void Init(Transform? target)
    {
        if (_isInitialized) return;
        _isInitialized = true;
        if (targetGameObject == null) targetGameObject = target.OrNone()?.GameObject;
    }

    /// <summary>Makes a change between the two events of an execute.</summary>
    protected void ExecuteWithEvents(Action change)
    {
        EventPair.Raise(OnExecuteStart, ExecuteStart);
        change();
        EventPair.Raise(OnExecuteEnd, ExecuteEnd);
    }

    /// <summary>Makes a change between the two events of a revert.</summary>
    protected void RevertWithEvents(Action change)
    {
        EventPair.Raise(OnRevertStart, RevertStart);
        change();
        EventPair.Raise(OnRevertEnd, RevertEnd);
    }

    /// <summary>Makes a change between the two events of a toggle.</summary>
    protected void ToggleWithEvents(Action change)
    {
        EventPair.Raise(OnToggleStart, ToggleStart);
        change();
        EventPair.Raise(OnToggleEnd, ToggleEnd);
    }
}
