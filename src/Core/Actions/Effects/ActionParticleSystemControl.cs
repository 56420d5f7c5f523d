namespace Framework.Actions;

/// <summary>Starts and stops the particles below its target; a burst that does not loop is never "on".</summary>
[Saved]
public sealed class ActionParticleSystemControl : ActionBase
{
    // Saved in this order, under these names.
    public ActionModuleParticleSystemControl control = new();
    public ActionBasicProperty property = new();

    private bool executeOrRevertCalled;

    protected override void Start()
    {
        control ??= new();
        control.debugGO = GameObject;
        control.Init(target);
        if (!executeOrRevertCalled) control.Quietly(ApplySavedState);
    }

    public override void Execute()
    {
        if (!TakesCall()) return;
        control.Execute(target, property);
        isOn = control.HasLoop;
        CallAfterBurst(nameof(Revert), isDue: !control.inversed, ifPlaying: true);
    }

    public override void Revert()
    {
        if (!TakesCall()) return;
        control.Revert(target, property);
        isOn = false;
        CallAfterBurst(nameof(Execute), isDue: control.inversed, ifPlaying: false);
    }

    public void Halt()
    {
        if (IsEnabled && !control.IsSystemHidden) control.Halt();
    }

    public void Clear() => control.Clear();

    private bool TakesCall()
    {
        if (!IsEnabled) return false;
        executeOrRevertCalled = true;
        return !control.IsSystemHidden;
    }

    private void CallAfterBurst(string method, bool isDue, bool ifPlaying)
    {
        CancelCalls();
        if (isDue && control.GetParticleSystem() is { Main.Loops: false } system && system.IsPlaying == ifPlaying)
            CallLater(method, system.Main.Duration);
    }
}
