namespace Engine;

/// <summary>One ability of an object. Its hooks tell it when it comes, runs, rests and goes.</summary>
public abstract class Component : SceneObject
{
    private bool _isBeingCreated;

    public GameObject GameObject => Owner;

    /// <summary>The name of its object.</summary>
    public override string Name
    {
        get => Owner.Name;
        set => Owner.Name = value;
    }

    internal ComponentKind Kind => field ??= ComponentKind.Of(GetType());

    internal bool WasCreated { get; private set; }

    /// <summary>Between <see cref="WhenEnabled"/> and <see cref="WhenDisabled"/>.</summary>
    internal bool IsRunning { get; private set; }

    /// <summary>How many routines it hosts, so that switching off the many that host none costs nothing.</summary>
    internal int RoutineCount { get; set; }

    private protected virtual bool IsSwitchedOn => true;

    /// <summary>Runs the steps up to their first wait at once, and on from there while the object stays active.</summary>
    /// <returns>None if the object is inactive.</returns>
    public Routine? StartRoutine(IEnumerator steps) => Routines.Start(this, steps);

    /// <summary>Stops the routine that the field holds and puts a new one in its place.</summary>
    public void Restart(ref Routine? routine, IEnumerator steps)
    {
        StopRoutine(routine);
        routine = StartRoutine(steps);
    }

    public void StopRoutine(Routine? routine) => routine?.End();

    public void StopAllRoutines() => Routines.StopAll(this);

    /// <summary>Calls a method of this component after some game time, also if it is inactive or off by then.</summary>
    public void CallLater(string name, float seconds) => DelayedCalls.Schedule(this, name, seconds, interval: null);

    /// <summary>The same again and again, at most once a frame.</summary>
    public void CallRepeatedly(string name, float first, float interval) => DelayedCalls.Schedule(this, name, first, interval);

    public void CancelCalls() => DelayedCalls.Cancel(this, name: null);

    public void CancelCalls(string name) => DelayedCalls.Cancel(this, name);

    /// <summary>Whether a call of that name, or without a name any call, is still to come.</summary>
    public bool IsCallPending(string? name = null) => DelayedCalls.IsPending(this, name);

    /// <summary>Fills empty fields from the object's other components, when content adds it; never at a load.</summary>
    protected virtual void SetDefaults() { }

    /// <summary>Once, when it first is on an active object, even if switched off itself.</summary>
    protected virtual void WhenCreated() { }

    /// <summary>Each time that it becomes both active and switched on.</summary>
    protected virtual void WhenEnabled() { }

    /// <summary>Each time that it stops being active or switched on, and before its destruction.</summary>
    protected virtual void WhenDisabled() { }

    /// <summary>Lets the engine follow a component whatever its hooks do.</summary>
    private protected virtual void BeforeEnabled() { }

    internal void RaiseSetDefaults() => SetDefaults();

    /// <summary>Runs the hooks that are due. A hook may change anything, so each step looks at the state anew.</summary>
    internal void RunDueHooks()
    {
        if (_isBeingCreated) return;
        if (!WasCreated && !IsDying && Owner.IsLive)
        {
            WasCreated = _isBeingCreated = true;
            Guarded.Call(static self => self.WhenCreated(), this);
            _isBeingCreated = false;
        }

        bool shouldRun = WasCreated && !IsDying && IsSwitchedOn && Owner.IsLive;
        if (shouldRun == IsRunning) return;
        IsRunning = shouldRun;
        if (shouldRun)
        {
            BeforeEnabled();
            Guarded.Call(static self => self.WhenEnabled(), this);
        }
        else
        {
            Guarded.Call(static self => self.WhenDisabled(), this);
        }
    }

    internal override void Dismantle()
    {
        IsDying = true;
        StopAllRoutines();
        RunDueHooks();
        if (WasCreated) RaiseDestroyed();
        Owner.Components.Remove(this);
        MarkDestroyed();
    }
}
