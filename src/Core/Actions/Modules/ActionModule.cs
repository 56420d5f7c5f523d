namespace Framework.Actions;

/// <summary>
/// An effect that takes time, such as a slide, a fade or a sound. An action holds it in a field and calls its Execute or Revert. Each call
/// begins a run, which raises an event when it starts and another when it ends. If the room is saved in the middle of a run, that run is
/// played again after the room was loaded.
/// </summary>
/// <remarks>
/// A subclass overrides Execute and Revert. There it calls the base method and starts its effect. When the effect is over, it calls
/// <see cref="ExecuteEnd"/> or <see cref="RevertEnd"/>, and after it has stopped the effect <see cref="FinishHalt"/>.
/// </remarks>
public abstract partial class ActionModule
{
    // Two special values of tweenStartTime.
    private const float IDLE = 0;
    private const float HALTED = -1;

    // Events for content. Components listen to the C# events further down.
    public FrameworkEventTransform? SendActionTarget; // raised before each start and each end, with lastTarget
    public FrameworkEvent? ExecuteStarted;
    public FrameworkEvent? ExecuteEnded;
    public FrameworkEvent? RevertStarted;
    public FrameworkEvent? RevertEnded;
    public FrameworkEvent? Halted;

    public bool subModule; // while this is on, no start and no end raises an event; for a single run, there is noEventsNextRound

    // The game time at which the present run has begun, which has a minus if the run is a revert. Without a run, this is IDLE or HALTED.
    // State tells these cases apart.
    public float tweenStartTime;

    // Nothing reads these two. Only the save format asks for them.
    public bool initedSaveLoad;
    public float tweenSavedTime = -1;

    public ActionBasicProperty? lastProperty; // the timing of the present run
    public Transform? lastTarget; // of the last execute; a save in the middle of a revert puts the target of that revert here
    public bool noEventsNextRound; // the next start and end raise no events; only an end switches this off again, and not a halt
    public GameObject? debugGO; // the object that warnings in the log are about

    private RoomManager? _rooms;
    private Transform? _revertedTarget; // of the last revert
    private bool _hasRunSinceLoad;

    public event Action? OnExecuteStart;
    public event Action? OnExecuteEnd;
    public event Action? OnRevertStart;
    public event Action? OnRevertEnd;
    public event Action? OnHalted;

    private enum RunState
    {
        Idle, // there is no run, or the last one has ended
        Executing,
        Reverting,
        Halted, // the last run was stopped, and must not be played again after a load
    }

    /// <summary>
    /// How far the run has got, from 0 to 1 over the duration and both delays. This is -1 if the run has ended, but 1 if it was halted.
    /// </summary>
    public float tweenProgress
    {
        get
        {
            if (lastProperty is null || State == RunState.Idle) return -1;
            float secondsRun = Time.Now - MathF.Abs(tweenStartTime);
            return Maths.InverseLerp(0, lastProperty.totalDuration, secondsRun);
        }
    }

    /// <summary>Whether the room was saved in the middle of an execute that has yet to be played again.</summary>
    protected bool HasExecuteToReplay => !_hasRunSinceLoad && State == RunState.Executing;

    private bool HasRevertToReplay => !_hasRunSinceLoad && State == RunState.Reverting;

    private RunState State => tweenStartTime switch
    {
        HALTED => RunState.Halted,
        > 0 => RunState.Executing,
        < 0 => RunState.Reverting,
        _ => RunState.Idle,
    };

    public virtual void Execute(Transform? target, float duration, float inDelay) =>
        Execute(target, new ActionBasicProperty(duration, inDelay, outDelay: inDelay));

    public virtual void Execute(Transform? target, ActionBasicProperty? property)
    {
        lastTarget = target;
        if (target == null) WarnOfMissingTarget(nameof(Execute));
        else BeginRun(isExecute: true, property, OnExecuteStart, ExecuteStarted);
    }

    /// <summary>Ends an execute, and raises the event for this. Subclasses call it when their effect is over.</summary>
    public virtual void ExecuteEnd() => EndRun(OnExecuteEnd, ExecuteEnded);

    public virtual void Revert(Transform? target, float duration, float outDelay) =>
        Revert(target, new ActionBasicProperty(duration, inDelay: 0, outDelay));

    /// <param name="target">If null, the target of the last execute is used.</param>
    public virtual void Revert(Transform? target, ActionBasicProperty? property)
    {
        _revertedTarget = OrLastTarget(target);
        if (_revertedTarget is null) WarnOfMissingTarget(nameof(Revert));
        else BeginRun(isExecute: false, property, OnRevertStart, RevertStarted);
    }

    /// <summary>Ends a revert, and raises the event for this. Subclasses call it when their effect is over.</summary>
    public virtual void RevertEnd() => EndRun(OnRevertEnd, RevertEnded);

    public virtual void DispatchHaltEvent() => EventPair.Raise(OnHalted, Halted);

    /// <summary>Starts listening for saves and loads of the room. The owner calls this when it is created.</summary>
    public virtual void InitSaveLoad()
    {
        if (_rooms != null || ManagerRunner.Find<RoomManager>() is not { } rooms) return;
        _rooms = rooms;
        rooms.OnRoomBeforeSave += BeforeSave;
        rooms.OnRoomLoaded += AfterLoad;
        initedSaveLoad = true;

        // An owner that was hidden when its room was loaded is created only when it is shown, and has missed OnRoomLoaded. So it catches up
        // here, but a moment later, because it has to finish its own start first.
        bool hasRunToReplay = HasExecuteToReplay || HasRevertToReplay;
        if (!rooms.IsLoadingRoom && hasRunToReplay) Tweens.Timer(this, seconds: 0).WhenComplete(CatchUpWithLoad);
    }

    /// <summary>Stops listening for saves and loads. The owner calls this when it is destroyed.</summary>
    public virtual void UninitSaveLoad()
    {
        if (_rooms is null) return;
        _rooms.OnRoomBeforeSave -= BeforeSave;
        _rooms.OnRoomLoaded -= AfterLoad;
        _rooms = null;
        initedSaveLoad = false;
    }

    /// <summary>If the room was saved in the middle of a run, plays that run again.</summary>
    public virtual void AfterLoad(Room room)
    {
        if (HasExecuteToReplay) Execute(lastTarget, lastProperty);
        else if (HasRevertToReplay) Revert(lastTarget, lastProperty);
    }

    public virtual void BeforeSave(Room room)
    {
        if (Maths.Approximately(tweenStartTime, IDLE)) return;

        // Only the save format asks for this time.
        tweenSavedTime = State == RunState.Executing ? Time.Now - tweenStartTime : tweenStartTime - Time.Now;

        if (State == RunState.Reverting && _revertedTarget != null) lastTarget = _revertedTarget;
    }

    public virtual void SetDebugObject(GameObject owner) => debugGO = owner;

    /// <summary>Forgets the present run, so that it isn't played again after a load.</summary>
    internal void MarkHalted() => tweenStartTime = HALTED;

    /// <summary>Calls an action, during which no start and no end of a run raises an event.</summary>
    internal void Quietly(Action work)
    {
        bool wasSilent = subModule;
        subModule = true;
        try { work(); }
        finally { subModule = wasSilent; }
    }

    /// <returns>The given target, or that of the last execute if the given one is missing; null if both are.</returns>
    protected Transform? OrLastTarget(Transform? target) => target.OrNone() ?? lastTarget.OrNone();

    /// <summary>Ends the run without an event.</summary>
    protected void BecomeIdle()
    {
        tweenStartTime = IDLE;
        lastProperty = null;
    }

    /// <summary>Marks the run as halted, and raises the event for this. Subclasses call it after they have stopped their effect.</summary>
    protected void FinishHalt()
    {
        MarkHalted(); // before the event, because a listener may start a new run
        DispatchHaltEvent();
    }

    protected void Warn(string message) => Log.Warning(message, debugGO);

    private void CatchUpWithLoad()
    {
        if (_rooms?.CurrentRoom is { } room) AfterLoad(room);
    }

    private void BeginRun(bool isExecute, ActionBasicProperty? property, Action? codeEvent, FrameworkEvent? wiredEvent)
    {
        tweenStartTime = isExecute ? Time.Now : -Time.Now;
        lastProperty = property;
        _hasRunSinceLoad = true;
        if (!noEventsNextRound) Raise(codeEvent, wiredEvent);
    }

    private void EndRun(Action? codeEvent, FrameworkEvent? wiredEvent)
    {
        BecomeIdle();
        if (noEventsNextRound) noEventsNextRound = false;
        else Raise(codeEvent, wiredEvent);
    }

    private void Raise(Action? codeEvent, FrameworkEvent? wiredEvent)
    {
        if (subModule) return;
        SendActionTarget?.Invoke(lastTarget);
        EventPair.Raise(codeEvent, wiredEvent);
    }

    private void WarnOfMissingTarget(string operation) => Warn(
        $"{GetType().Name} null target parameter received at {operation}. " +
        "Make sure the target property of the component is set before calling method!");
}
