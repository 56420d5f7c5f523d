namespace Framework.Actions;

/// <summary>
/// Starts the particles at and below its target, such as steam or sparks, and stops them again. Only particles that loop turn the action
/// on: a single burst stops by itself. If its <see cref="control"/> is "inversed", an execute stops the particles, and a revert starts
/// them.
/// </summary>
[Saved]
public sealed class ActionParticleSystemControl : ActionBase
{
    public ActionModuleParticleSystemControl control = new(); // which particles, and whether an execute starts or stops them
    public ActionBasicProperty property = new(); // the delays, and the seconds after which the event for the end is raised

    private bool _wasCalled; // whether the particles were started or stopped before Start, so that the saved state is out of date

    /// <summary>The first particle system, even if it is hidden. The module itself finds only visible ones.</summary>
    private ParticleSystem? FirstSystem =>
        control.GetParticleSystem() ?? target.OrNone()?.GetComponentBelow<ParticleSystem>(includeInactive: true);

    /// <summary>The particle system if it stops by itself. Null if it loops, or if there is none.</summary>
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

        // A burst is followed by a revert. One that is still to come after an earlier burst would cut this one short.
        CancelCalls();
        if (!control.inversed && Burst is { IsPlaying: true } burst) CallLater(nameof(Revert), burst.Main.Duration);
    }

    public override void Revert()
    {
        if (!IsEnabled || TryPostpone(isExecute: false)) return;
        _wasCalled = true;
        control.Revert(target, property);
        isOn = false;

        // If the action is inversed, this revert has started the burst, and an execute follows it.
        CancelCalls();
        if (control.inversed && Burst is { IsPlaying: false } burst) CallLater(nameof(Execute), burst.Main.Duration);
    }

    /// <summary>Stops the particles at once, without the delay of a revert. Hidden particles don't play, and stay as they are.</summary>
    public void Halt()
    {
        if (IsEnabled && !control.IsSystemHidden) control.Halt();
    }

    /// <summary>Removes the particles that are in the air.</summary>
    public void Clear() => control.Clear();

    /// <summary>
    /// If the particles are hidden, only notes whether they are to play. <c>Start</c> and <c>WhenEnabled</c> then start them once they are
    /// shown.
    /// </summary>
    /// <returns>Whether the particles are hidden.</returns>
    private bool TryPostpone(bool isExecute)
    {
        if (FirstSystem is not { GameObject.IsActiveInHierarchy: false } hidden) return false;
        isOn = isExecute && hidden.Main.Loops;
        return true;
    }
}
