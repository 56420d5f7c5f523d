namespace Engine;

/// <summary>
/// The base of everything that can be added to a <see cref="Engine.GameObject"/>. A component is created once, then
/// enabled and disabled any number of times, and destroyed in the end. The engine calls a hook for each of these events, such as
/// <see cref="WhenEnabled"/>.
/// </summary>
public abstract class Component : SceneObject
{
    private bool _isBeingCreated;

    public GameObject GameObject => Owner;

    /// <summary>The name of the object: components have none of their own.</summary>
    public override string Name
    {
        get => Owner.Name;
        set => Owner.Name = value;
    }

    internal ComponentKind Kind => field ??= ComponentKind.Of(GetType());

    /// <summary>Whether <see cref="WhenCreated"/> was called.</summary>
    internal bool WasCreated { get; private set; }

    /// <summary>True from <see cref="WhenEnabled"/> until <see cref="WhenDisabled"/>.</summary>
    internal bool IsRunning { get; private set; }

    /// <summary>
    /// The number of routines that this component runs. Most run none, and <see cref="StopAllRoutines"/> then has nothing to search
    /// for.
    /// </summary>
    internal int RoutineCount { get; set; }

    /// <summary>Whether the component's own switch is on, if it has one.</summary>
    private protected virtual bool IsSwitchedOn => true;

    /// <summary>
    /// Starts a routine: a method with <c>yield return</c>, which can wait between its steps. The steps before the first wait run at
    /// once. The routine ends when the object becomes inactive.
    /// </summary>
    /// <returns>The routine, with which it can be stopped; null if the object is inactive.</returns>
    public Routine? StartRoutine(IEnumerator steps) => Routines.Start(this, steps);

    /// <summary>Stops the routine that a field contains, and starts another one in its place.</summary>
    public void Restart(ref Routine? routine, IEnumerator steps)
    {
        StopRoutine(routine);
        routine = StartRoutine(steps);
    }

    public void StopRoutine(Routine? routine) => routine?.End();

    public void StopAllRoutines() => Routines.StopAll(this);

    /// <summary>
    /// Calls a method of this component, which must have no parameters, after some seconds of game time. It is also called if the component
    /// is inactive by then.
    /// </summary>
    public void CallLater(string name, float seconds) => DelayedCalls.Schedule(this, name, seconds, interval: null);

    /// <summary>Calls a method of this component again and again, at most once a frame.</summary>
    /// <param name="first">Seconds until the first call.</param>
    /// <param name="interval">Seconds between two calls.</param>
    public void CallRepeatedly(string name, float first, float interval) => DelayedCalls.Schedule(this, name, first, interval);

    /// <summary>Cancels everything that <see cref="CallLater"/> and <see cref="CallRepeatedly"/> were told to call.</summary>
    public void CancelCalls() => DelayedCalls.Cancel(this, name: null);

    public void CancelCalls(string name) => DelayedCalls.Cancel(this, name);

    /// <summary>Returns whether <see cref="CallLater"/> or <see cref="CallRepeatedly"/> will still call a method.</summary>
    /// <param name="name">The method; null for any.</param>
    public bool IsCallPending(string? name = null) => DelayedCalls.IsPending(this, name);

    /// <summary>
    /// Gives fields their first values, often from other components of the object. Called when code that builds a scene or a template
    /// adds the component, and not when it is loaded from a save.
    /// </summary>
    protected virtual void SetDefaults() { }

    /// <summary>
    /// Called once, as soon as the component is on an active object. This is so even if the component itself is switched off.
    /// </summary>
    protected virtual void WhenCreated() { }

    /// <summary>Called each time that the component starts to run: its object is active, and its own switch is on.</summary>
    protected virtual void WhenEnabled() { }

    /// <summary>Called each time that the component stops running, also before its destruction.</summary>
    protected virtual void WhenDisabled() { }

    /// <summary>
    /// Called before <see cref="WhenEnabled"/>. The engine's own base classes use it, so that game code can override
    /// <see cref="WhenEnabled"/> without calling the base.
    /// </summary>
    private protected virtual void BeforeEnabled() { }

    internal void RaiseSetDefaults() => SetDefaults();

    /// <summary>
    /// Calls the hooks that are due: <see cref="WhenCreated"/>, and then <see cref="WhenEnabled"/> or <see cref="WhenDisabled"/>.
    /// Each hook may switch or destroy anything, so the state is looked at anew after it.
    /// </summary>
    internal void RunDueHooks()
    {
        if (_isBeingCreated) return; // WhenCreated has led here; the call that goes on after it will do the rest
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
