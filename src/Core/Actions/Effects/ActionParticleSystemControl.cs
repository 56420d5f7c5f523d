namespace Framework.Actions;

/// <summary>Starts and stops the particles below its target; a burst that does not loop is never "on".</summary>
[Saved]
public sealed class ActionParticleSystemControl : ActionBase
{
    public ActionModuleParticleSystemControl control = new();
    public ActionBasicProperty property = new();

    private bool executeOrRevertCalled;

    /// <summary>The first system, also while it is hidden.</summary>
    private ParticleSystem? FirstSystem =>
        control.GetParticleSystem() ?? target.OrNone()?.GetComponentBelow<ParticleSystem>(includeInactive: true);

    protected override void Start()
    {
        control ??= new();
        control.debugGO = GameObject;
        control.Init(target);
        if (!executeOrRevertCalled) control.Quietly(ApplySavedState);
    }

    protected override void WhenEnabled()
    {
        if (WasStarted) control.Quietly(ApplySavedState); // hidden, the particles have stopped
    }

    public override void Execute()
    {
        if (!TakesCall(on: true)) return;
        control.Execute(target, property);
        isOn = control.HasLoop;
        CallAfterBurst(nameof(Revert), isDue: !control.inversed, ifPlaying: true);
    }

    public override void Revert()
    {
        if (!TakesCall(on: false)) return;
        control.Revert(target, property);
        isOn = false;
        CallAfterBurst(nameof(Execute), isDue: control.inversed, ifPlaying: false);
    }

    public void Halt()
    {
        if (IsEnabled && !control.IsSystemHidden) control.Halt();
    }

    public void Clear() => control.Clear();

    // Called while it is hidden, it is only noted what is to be seen when it is shown.
    private bool TakesCall(bool on)
    {
        if (!IsEnabled) return false;
        if (FirstSystem is { GameObject.IsActiveInHierarchy: false } hidden)
        {
            isOn = on && hidden.Main.Loops;
            return false;
        }
        return executeOrRevertCalled = true;
    }

    private void CallAfterBurst(string method, bool isDue, bool ifPlaying)
    {
        CancelCalls();
        if (isDue && control.GetParticleSystem() is { Main.Loops: false } system && system.IsPlaying == ifPlaying)
            CallLater(method, system.Main.Duration);
    }
}
