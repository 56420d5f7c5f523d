namespace Framework.Actions;

/// <summary>Hides one object and shows another in its place. Objects that a call is given replace those it has.</summary>
[Saved]
public class ActionModuleGameObjectSwap : ActionModuleGameObject
{
    public GameObject? swapTargetGameObject;

    public void Execute() => Execute(null, null);

    public void Execute(GameObject? target, GameObject? swap)
    {
        if (TakeBoth(target, swap)) TellExecute(() => Show(isSwapped: true));
    }

    public void Revert() => Revert(null, null);

    public void Revert(GameObject? target, GameObject? swap)
    {
        if (TakeBoth(target, swap)) TellRevert(() => Show(isSwapped: false));
    }

    public void Toggle(GameObject? target = null, GameObject? swap = null)
    {
        if (targetGameObject == null) return;
        TellToggle(() =>
        {
            if (targetGameObject.IsActiveSelf) Execute(target, swap);
            else Revert(target, swap);
        });
    }

    private bool TakeBoth(GameObject? target, GameObject? swap)
    {
        if (target != null) targetGameObject = target;
        if (swap != null) swapTargetGameObject = swap;
        if (targetGameObject != null && swapTargetGameObject != null) return true;
        Log.Warning($"{GetType().Name} target or swap GO are null.");
        return false;
    }

    private void Show(bool isSwapped)
    {
        targetGameObject.OrNone()?.IsActiveSelf = !isSwapped;
        swapTargetGameObject.OrNone()?.IsActiveSelf = isSwapped;
    }
}
