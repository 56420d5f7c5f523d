namespace Framework.Actions;

/// <summary>Switches a scene object at once, and tells of it before and after.</summary>
public abstract class ActionModuleGameObject
{
    // Saved in this order, under these names.
    public GameObject? targetGameObject;
    public FrameworkEvent? ExecuteStart, ExecuteEnd, RevertStart, RevertEnd, ToggleStart, ToggleEnd;

    private bool inited;

    public event Action? OnExecuteStart, OnExecuteEnd, OnRevertStart, OnRevertEnd, OnToggleStart, OnToggleEnd;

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
