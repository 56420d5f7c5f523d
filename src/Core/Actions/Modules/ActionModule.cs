namespace Framework.Actions;

/// <summary>
/// One timed effect on a transform, held in a field of its owner. It tells when a run starts, ends or is halted, and a run
/// that the room was saved in the middle of is played again as soon as its owner is shown.
/// </summary>
public abstract partial class ActionModule
{
    private const float HALTED = -1;

    public FrameworkEventTransform? SendActionTarget;
    public FrameworkEvent? ExecuteStarted;
    public FrameworkEvent? ExecuteEnded;
    public FrameworkEvent? RevertStarted;
    public FrameworkEvent? RevertEnded;
    public FrameworkEvent? Halted;
    public bool subModule; // it tells of no start and no end
    public float tweenStartTime; // game time; negative for a revert, 0 when idle
    public bool initedSaveLoad; // only the save format asks for it
    public float tweenSavedTime = -1; // how long the execute had run at the last save; only the save format asks for it
    public ActionBasicProperty? lastProperty;
    public Transform? lastTarget;
    public bool noEventsNextRound;
    public GameObject? debugGO; // whom its warnings are about

    private RoomManager? _rooms;
    private Transform? _revertedTarget;
    private bool _hasRun; // since it was created, so that it owes nothing from before

    public event Action? OnExecuteStart;
    public event Action? OnExecuteEnd;
    public event Action? OnRevertStart;
    public event Action? OnRevertEnd;
    public event Action? OnHalted;

    /// <summary>From 0 to 1 over the duration and both delays; -1 when idle.</summary>
    public float tweenProgress => lastProperty is null || tweenStartTime == 0
        ? -1
        : Maths.InverseLerp(0, lastProperty.totalDuration, Time.Now - MathF.Abs(tweenStartTime));

    /// <summary>The room was saved in the middle of an execute, which nothing has replaced.</summary>
    protected bool OwesExecute => !_hasRun && tweenStartTime > 0;

    private bool OwesRevert => !_hasRun && IsReverting;

    private bool IsReverting => tweenStartTime is < 0 and not HALTED;

    public virtual void Execute(Transform? target, float duration, float inDelay) =>
        Execute(target, new ActionBasicProperty(duration, inDelay, inDelay));

    public virtual void Execute(Transform? target, ActionBasicProperty? property)
    {
        lastTarget = target;
        if (target == null) WarnOfMissingTarget(nameof(Execute));
        else BeginRun(Time.Now, property, OnExecuteStart, ExecuteStarted);
    }

    public virtual void ExecuteEnd() => EndRun(OnExecuteEnd, ExecuteEnded);

    public virtual void Revert(Transform? target, float duration, float outDelay) =>
        Revert(target, new ActionBasicProperty(duration, 0, outDelay));

    /// <param name="target">If none, that of the last execute.</param>
    public virtual void Revert(Transform? target, ActionBasicProperty? property)
    {
        _revertedTarget = OrLastTarget(target);
        if (_revertedTarget is null) WarnOfMissingTarget(nameof(Revert));
        else BeginRun(-Time.Now, property, OnRevertStart, RevertStarted);
    }

    public virtual void RevertEnd() => EndRun(OnRevertEnd, RevertEnded);

    public virtual void DispatchHaltEvent() => EventPair.Raise(OnHalted, Halted);

    /// <summary>For the owner to call when it is created.</summary>
    public virtual void InitSaveLoad()
    {
        if (_rooms != null || ManagerRunner.Find<RoomManager>() is not { } rooms) return;
        _rooms = rooms;
        rooms.OnRoomBeforeSave += BeforeSave;
        rooms.OnRoomLoaded += AfterLoad;
        initedSaveLoad = true;

        // On a thing that was hidden when its room was loaded, the owner is only created when that is shown.
        if (!rooms.IsLoadingRoom && (OwesExecute || OwesRevert)) Tweens.Timer(this, 0).WhenComplete(CatchUp);
    }

    /// <summary>For the owner to call when it is destroyed.</summary>
    public virtual void UninitSaveLoad()
    {
        if (_rooms is null) return;
        _rooms.OnRoomBeforeSave -= BeforeSave;
        _rooms.OnRoomLoaded -= AfterLoad;
        _rooms = null;
        initedSaveLoad = false;
    }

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

    /// <summary>Leaves nothing for a load to play again.</summary>
    internal void MarkHalted() => tweenStartTime = HALTED;

    /// <summary>Does something during which no start and no end is told.</summary>
    internal void Quietly(Action work)
    {
        bool before = subModule;
        subModule = true;
        try { work(); }
        finally { subModule = before; }
    }

    protected Transform? OrLastTarget(Transform? target) => target.OrNone() ?? lastTarget.OrNone();

    protected void BecomeIdle()
    {
        tweenStartTime = 0;
        lastProperty = null;
    }

    protected void FinishHalt()
    {
        MarkHalted(); // first, for a listener may start a new run
        DispatchHaltEvent();
    }

    protected void Warn(string message) => Log.Warning(message, debugGO);

    private void CatchUp()
    {
        if (_rooms?.CurrentRoom is { } room) AfterLoad(room);
    }

    private void BeginRun(float startTime, ActionBasicProperty? property, Action? code, FrameworkEvent? wired)
    {
        tweenStartTime = startTime;
        lastProperty = property;
        _hasRun = true;
        if (!noEventsNextRound) Tell(code, wired);
    }

    private void EndRun(Action? code, FrameworkEvent? wired)
    {
        BecomeIdle();
        if (noEventsNextRound) noEventsNextRound = false;
        else Tell(code, wired);
    }

    private void Tell(Action? code, FrameworkEvent? wired)
    {
        if (subModule) return;
        SendActionTarget?.Invoke(lastTarget);
        EventPair.Raise(code, wired);
    }

    private void WarnOfMissingTarget(string operation) => Warn(
        $"{GetType().Name} null target parameter received at {operation}. " +
        "Make sure the target property of the component is set before calling method!");
}
