namespace Framework.Actions;

/// <summary>Shows one object in place of another: the open fridge for the closed one.</summary>
[Saved]
public sealed class ActionGameObjectSwap : ActionBase
{
    public ActionModuleGameObjectSwap actionModule = new();
    public bool updateColliders;
    public bool updateOnStart;

    protected override void Start()
    {
        actionModule ??= new();
        if (updateOnStart) ApplySavedState();
    }

    public override void Execute()
    {
        if (!IsEnabled) return;
        actionModule.Execute();
        isOn = true;
        if (updateColliders) UpdateDraggableColliders();
    }

    public override void Revert()
    {
        if (!IsEnabled) return;
        actionModule.Revert();
        isOn = false;
        if (updateColliders) UpdateDraggableColliders();
    }

    /// <summary>Shows the other of the two, and leaves <see cref="ActionBase.isOn"/> as it is.</summary>
    public void Toggle()
    {
        if (!IsEnabled) return;
        actionModule.Toggle();
        if (updateColliders) UpdateDraggableColliders();
    }

    public void UpdateDraggableColliders() => ColliderUpdates.FitDraggable(this);
}
