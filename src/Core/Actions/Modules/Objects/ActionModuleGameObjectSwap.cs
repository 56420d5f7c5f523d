namespace Framework.Actions;

/// <summary>
/// Hides one object and shows another in its place, such as an open fridge instead of the closed one. Objects that are given to a call
/// replace those that the module had before.
/// </summary>
[Saved]
public class ActionModuleGameObjectSwap : ActionModuleGameObject
{
    public GameObject? swapTargetGameObject; // shown while the target is hidden

    public void Execute() => Execute(target: null, swap: null);

    /// <summary>Hides the target and shows the other object.</summary>
    public void Execute(GameObject? target, GameObject? swap)
    {
        if (TryTakeObjects(target, swap)) ExecuteWithEvents(() => Show(isSwapped: true));
    }

    public void Revert() => Revert(target: null, swap: null);

    /// <summary>Shows the target again and hides the other object.</summary>
    public void Revert(GameObject? target, GameObject? swap)
    {
        if (TryTakeObjects(target, swap)) RevertWithEvents(() => Show(isSwapped: false));
    }

    /// <summary>
    /// Hides the target if it is shown, and shows it otherwise. This asks the target that the module had before the call. If there was
    /// none, nothing happens.
    /// </summary>
    public void Toggle(GameObject? target = null, GameObject? swap = null)
    {
        if (targetGameObject == null) return;
        ToggleWithEvents(() =>
        {
            if (targetGameObject.IsActiveSelf) Execute(target, swap);
            else Revert(target, swap);
        });
    }

    /// <summary>Keeps the objects that are given.</summary>
    /// <returns>Whether the module has both objects now. If not, a warning is logged.</returns>
    private bool TryTakeObjects(GameObject? target, GameObject? swap)
    {
        if (target != null) targetGameObject = target;
        if (swap != null) swapTargetGameObject = swap;
        if (targetGameObject != null && swapTargetGameObject != null) return true;
        Log.Warning($"{GetType().Name} target or swap GO are null.");
        return false;
    }

    private void Show(bool isSwapped)
    {
        // Either object may be gone: the event that comes before the change can have destroyed it.
        targetGameObject.OrNone()?.IsActiveSelf = !isSwapped;
        swapTargetGameObject.OrNone()?.IsActiveSelf = isSwapped;
    }
}
