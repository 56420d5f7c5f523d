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

    private bool _wasCalled; // the particles were started or stopped already, so that Start needn't apply the saved state

    /// <summary>The first particle system, even if it is hidden. The module itself finds only visible ones.</summary>
    private ParticleSystem? FirstSystem =>
        control.GetParticleSystem() ?? target.OrNone()?.GetComponentBelow<ParticleSystem>(includeInactive: true);

    protected override void Start()
    {
        control ??= new(); // null if a save file lacks it
        control.debugGO = GameObject;
        control.Init(target);
        if (!_wasCalled) control.Quietly(ApplySavedState);
    }

    protected override void WhenEnabled()
    {
        // The particles stopped when the object was hidden. The first time that the object is shown, Start follows and does this.
        if (WasStarted) control.Quietly(ApplySavedState);
    }

    public override void Execute()
    {
        if (!IsEnabled || TryPostpone(isExecute: true)) return;
        _wasCalled = true;
        control.Execute(target, property);
        isOn = control.HasLoop;
        PlanOppositeCall(isExecute: true);
    }

    public override void Revert()
    {
        if (!IsEnabled || TryPostpone(isExecute: false)) return;
        _wasCalled = true;
        control.Revert(target, property);
        isOn = false;
        PlanOppositeCall(isExecute: false);
    }

    /// <summary>Stops the particles at once, without the delay of a revert. Hidden particles don't play, and stay as they are.</summary>
    public void Halt()
    {
        if (IsEnabled && !control.IsSystemHidden) control.Halt();
    }

    /// <summary>Removes the particles that are in the air.</summary>
    public void Clear() => control.Clear();

    /// <summary>
    /// After a call that starts a burst, the opposite call can follow by itself, with its events, when a burst would be over. After an
    /// execute, this only happens if an earlier burst is still playing, and after a revert only if none is.
    /// </summary>
    private void PlanOppositeCall(bool isExecute)
    {
        CancelCalls(); // the one that was planned before would cut the new burst short
        bool startsParticles = isExecute != control.inversed;
        if (!startsParticles || control.GetParticleSystem() is not { Main.Loops: false } burst) return;

        bool isEarlierPlaying = burst.IsPlaying; // the module's timer starts the new burst only later
        if (isEarlierPlaying == isExecute) CallLater(isExecute ? nameof(Revert) : nameof(Execute), burst.Main.Duration);
    }

    /// <summary>
    /// If the particles are hidden, only notes in <see cref="ActionBase.isOn"/> whether they are to play. They start or stop once this
    /// object is shown.
    /// </summary>
    /// <returns>Whether the particles are hidden.</returns>
    private bool TryPostpone(bool isExecute)
    {
        if (FirstSystem is not { GameObject.IsActiveInHierarchy: false } hidden) return false;
        isOn = isExecute && hidden.Main.Loops;
        return true;
    }
}
