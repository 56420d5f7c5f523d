namespace Framework.Actions;

/// <summary>
/// Shows one object in place of another when executed, such as an open fridge instead of the closed one, and swaps them back when reverted.
/// </summary>
[Saved]
public sealed class ActionGameObjectSwap : ActionBase
{
    public ActionModuleGameObjectSwap actionModule = new(); // the two objects
    public bool updateColliders; // fit the area in which the thing is touched to what is shown
    public bool updateOnStart; // show the right object as soon as the room is there

    protected override void Start()
    {
        actionModule ??= new(); // null if a save file lacks it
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

    /// <summary>Shows the object that is hidden and hides the other. This doesn't change <see cref="ActionBase.isOn"/>.</summary>
    public void Toggle()
    {
        if (!IsEnabled) return;
        actionModule.Toggle();
        if (updateColliders) UpdateDraggableColliders();
    }

    public void UpdateDraggableColliders() => ColliderUpdates.FitDraggable(this);
}
