namespace Framework.Actions;

/// <summary>Switches a scene object at once, and tells of it before and after.</summary>
public abstract class ActionModuleGameObject
{
    public GameObject? targetGameObject;
    public FrameworkEvent? ExecuteStart;
    public FrameworkEvent? ExecuteEnd;
    public FrameworkEvent? RevertStart;
    public FrameworkEvent? RevertEnd;
    public FrameworkEvent? ToggleStart;
    public FrameworkEvent? ToggleEnd;

    private bool inited;

    public event Action? OnExecuteStart;
    public event Action? OnExecuteEnd;
    public event Action? OnRevertStart;
    public event Action? OnRevertEnd;
    public event Action? OnToggleStart;
    public event Action? OnToggleEnd;

    /// <summary>The first time, takes the target's object if it has none.</summary>
    public void Init(Transform? target)
    {
        if (inited) return;
        inited = true;
        if (targetGameObject == null) targetGameObject = target.OrNone()?.GameObject;
    }

    protected void TellExecute(Action change) => Tell(OnExecuteStart, ExecuteStart, change, OnExecuteEnd, ExecuteEnd);

    protected void TellRevert(Action change) => Tell(OnRevertStart, RevertStart, change, OnRevertEnd, RevertEnd);

    protected void TellToggle(Action change) => Tell(OnToggleStart, ToggleStart, change, OnToggleEnd, ToggleEnd);

    private static void Tell(
        Action? codeStart, FrameworkEvent? wiredStart, Action change, Action? codeEnd, FrameworkEvent? wiredEnd)
    {
        EventPair.Raise(codeStart, wiredStart);
        change();
        EventPair.Raise(codeEnd, wiredEnd);
    }
}
