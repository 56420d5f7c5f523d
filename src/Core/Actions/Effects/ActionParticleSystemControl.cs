namespace Framework.Actions;

/// <summary>
/// Starts the particles at and below its target, such as steam or sparks, and stops them again. Only particles that loop turn the action
/// on: a single burst stops by itself.
/// </summary>
[Saved]
public sealed class ActionParticleSystemControl : ActionBase
{
    public ActionModuleParticleSystemControl control = new(); // which particles, and whether an execute starts or stops them
    public ActionBasicProperty property = new(); // the delays, and after how many seconds the end is told

    private bool _wasCalled; // before Start, so that the saved state is out of date

    /// <summary>The first particle system, even if it is hidden.</summary>
    private ParticleSystem? FirstSystem =>
        control.GetParticleSystem() ?? target.OrNone()?.GetComponentBelow<ParticleSystem>(includeInactive: true);

    /// <summary>The particle system if it stops by itself, or null if it loops.</summary>
    private ParticleSystem? Burst => control.GetParticleSystem() is { Main.Loops: false } system ? system : null;

    protected override void Start()
    {
        control ??= new(); // null if a save file lacks it
        control.debugGO = GameObject;
        control.Init(target);
        if (!_wasCalled) control.Quietly(ApplySavedState);
    }

    protected override void WhenEnabled()
    {
        if (WasStarted) control.Quietly(ApplySavedState); // the particles stopped when the object was hidden
    }

    public override void Execute()
    {
        if (!IsEnabled || TryPostpone(isExecute: true)) return;
        _wasCalled = true;
        control.Execute(target, property);
        isOn = control.HasLoop;
        CancelCalls(); // a revert that is still to come after an earlier burst
        if (!control.inversed && Burst is { IsPlaying: true } burst) CallLater(nameof(Revert), burst.Main.Duration);
    }

    public override void Revert()
    {
        if (!IsEnabled || TryPostpone(isExecute: false)) return;
        _wasCalled = true;
        control.Revert(target, property);
        isOn = false;
        CancelCalls();

        // If the action is inversed, this revert has started the burst, and an execute stops it.
        if (control.inversed && Burst is { IsPlaying: false } burst) CallLater(nameof(Execute), burst.Main.Duration);
    }

    /// <summary>Stops the particles at once.</summary>
    public void Halt()
    {
        if (IsEnabled && !control.IsSystemHidden) control.Halt();
    }

    /// <summary>Removes the particles that are in the air.</summary>
    public void Clear() => control.Clear();

    /// <summary>If the particles are hidden, only notes whether they are to play once they are shown.</summary>
    /// <returns>Whether they are hidden.</returns>
    private bool TryPostpone(bool isExecute)
    {
        if (FirstSystem is not { GameObject.IsActiveInHierarchy: false } hidden) return false;
        isOn = isExecute && hidden.Main.Loops;
        return true;
    }
}
