namespace Framework.Actions;

/// <summary>
/// An effect that takes time, such as a slide, a fade or a sound. An action holds it in a field and calls its Execute or Revert. Each call
/// begins a run, which tells listeners when it starts and when it ends. If the room is saved in the middle of a run, that run is played
/// again after the room was loaded.
/// </summary>
public abstract partial class ActionModule
{
    private const float HALTED = -1; // a value of tweenStartTime

    public FrameworkEventTransform? SendActionTarget; // raised before each start and each end, with the target
    public FrameworkEvent? ExecuteStarted;
    public FrameworkEvent? ExecuteEnded;
    public FrameworkEvent? RevertStarted;
    public FrameworkEvent? RevertEnded;
    public FrameworkEvent? Halted;
    public bool subModule; // while this is on, no start and no end is told
    public float tweenStartTime; // the game time at which the run began: positive for an execute, negative for a revert; 0 when idle
    public bool initedSaveLoad; // only the save format asks for this
    public float tweenSavedTime = -1; // seconds that the execute had run at the last save; only the save format asks for this
    public ActionBasicProperty? lastProperty; // the timing of the present run
    public Transform? lastTarget; // of the last execute, or after a save in the middle of a revert, of that revert
    public bool noEventsNextRound; // the next run tells neither its start nor its end
    public GameObject? debugGO; // the object that warnings in the log are about

    private RoomManager? _rooms;
    private Transform? _revertedTarget;
    private bool _hasRunSinceLoad;

    // C# code listens to these, and content to the events above.
    public event Action? OnExecuteStart;
    public event Action? OnExecuteEnd;
    public event Action? OnRevertStart;
    public event Action? OnRevertEnd;
    public event Action? OnHalted;

    /// <summary>How far the run has got, from 0 to 1 over the duration and both delays; -1 when idle.</summary>
    public float tweenProgress
    {
        get
        {
            if (lastProperty is null || tweenStartTime == 0) return -1;
            float secondsRun = Time.Now - MathF.Abs(tweenStartTime);
            return Maths.InverseLerp(0, lastProperty.totalDuration, secondsRun);
        }
    }

    /// <summary>Whether the room was saved in the middle of an execute that has yet to be played again.</summary>
    protected bool OwesExecute => !_hasRunSinceLoad && tweenStartTime > 0;

    private bool OwesRevert => !_hasRunSinceLoad && IsReverting;

    private bool IsReverting => tweenStartTime is < 0 and not HALTED;

    public virtual void Execute(Transform? target, float duration, float inDelay) =>
        Execute(target, new ActionBasicProperty(duration, inDelay, inDelay));

    public virtual void Execute(Transform? target, ActionBasicProperty? property)
    {
        lastTarget = target;
        if (target == null) WarnOfMissingTarget(nameof(Execute));
        else BeginRun(Time.Now, property, OnExecuteStart, ExecuteStarted);
    }

    /// <summary>Ends the run and tells so. Subclasses call this when their effect is over.</summary>
    public virtual void ExecuteEnd() => EndRun(OnExecuteEnd, ExecuteEnded);

    public virtual void Revert(Transform? target, float duration, float outDelay) =>
        Revert(target, new ActionBasicProperty(duration, 0, outDelay));

    /// <param name="target">If null, the target of the last execute is used.</param>
    public virtual void Revert(Transform? target, ActionBasicProperty? property)
    {
        _revertedTarget = OrLastTarget(target);
        if (_revertedTarget is null) WarnOfMissingTarget(nameof(Revert));
        else BeginRun(-Time.Now, property, OnRevertStart, RevertStarted);
    }

    /// <summary>Ends the run and tells so. Subclasses call this when their effect is over.</summary>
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

        // An owner that was hidden when its room was loaded is only created once it is shown, and has missed OnRoomLoaded. The timer lets
        // the owner finish its start first.
        if (!rooms.IsLoadingRoom && (OwesExecute || OwesRevert)) Tweens.Timer(this, seconds: 0).WhenComplete(CatchUpWithLoad);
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
        if (OwesExecute) Execute(lastTarget, lastProperty);
        else if (OwesRevert) Revert(lastTarget, lastProperty);
    }

    public virtual void BeforeSave(Room room)
    {
        if (Maths.Approximately(tweenStartTime, 0)) return;
        tweenSavedTime = tweenStartTime > 0 ? Time.Now - tweenStartTime : tweenStartTime - Time.Now;
        if (IsReverting && _revertedTarget != null) lastTarget = _revertedTarget;
    }

    public virtual void SetDebugObject(GameObject owner) => debugGO = owner;

    /// <summary>Forgets the present run, so that it isn't played again after a load.</summary>
    internal void MarkHalted() => tweenStartTime = HALTED;

    /// <summary>Calls an action, and tells of no start and no end meanwhile.</summary>
    internal void Quietly(Action work)
    {
        bool wasSilent = subModule;
        subModule = true;
        try { work(); }
        finally { subModule = wasSilent; }
    }

    /// <returns>The given target, or that of the last execute if it is missing; null if both are.</returns>
    protected Transform? OrLastTarget(Transform? target) => target.OrNone() ?? lastTarget.OrNone();

    /// <summary>Ends the run without telling so.</summary>
    protected void BecomeIdle()
    {
        tweenStartTime = 0;
        lastProperty = null;
    }

    /// <summary>Marks the run as halted and tells so. Subclasses call this after they have stopped their effect.</summary>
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

    private void BeginRun(float startTime, ActionBasicProperty? property, Action? codeEvent, FrameworkEvent? wiredEvent)
    {
        tweenStartTime = startTime;
        lastProperty = property;
        _hasRunSinceLoad = true;
        if (!noEventsNextRound) Tell(codeEvent, wiredEvent);
    }

    private void EndRun(Action? codeEvent, FrameworkEvent? wiredEvent)
    {
        BecomeIdle();
        if (noEventsNextRound) noEventsNextRound = false;
        else Tell(codeEvent, wiredEvent);
    }

    private void Tell(Action? codeEvent, FrameworkEvent? wiredEvent)
    {
        if (subModule) return;
        SendActionTarget?.Invoke(lastTarget);
        EventPair.Raise(codeEvent, wiredEvent);
    }

    private void WarnOfMissingTarget(string operation) => Warn(
        $"{GetType().Name} null target parameter received at {operation}. " +
        "Make sure the target property of the component is set before calling method!");
}
