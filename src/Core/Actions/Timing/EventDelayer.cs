namespace Framework.Extensions;

/// <summary>Makes things happen a while later: the toast pops up. A count goes on after its room was saved and loaded.</summary>
[Saved]
public sealed partial class EventDelayer : Behaviour
{
    private const float OWN_DELAY = -1; // the slot draws one between its bounds

    public Module[] modules = [];

    private Draggable? _draggable;
    private RoomManager? _roomManager;

    private IEnumerable<Module> StartedSlots => (modules ?? []).Where(slot => slot is { wasStarted: true });

    protected override void WhenEnabled() => StartActiveInHierarchyModules();

    protected override void Start()
    {
        _roomManager = ManagerRunner.Find<RoomManager>();
        _roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        _draggable = GetComponentAbove<Draggable>();
        _draggable?.onDestroyed += Draggable_onDestroyed;
        RestartModules();
    }

    protected override void WhenDestroyed()
    {
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        _draggable?.onDestroyed -= Draggable_onDestroyed;
    }

    /// <summary>Appends a slot that waits that many seconds, or up to the maximum, and gives its event to be wired.</summary>
    public FrameworkEvent AddDelay(float minimumDelay, float maximumDelay = 0)
    {
        var events = new FrameworkEvent();
        modules = [.. modules, new Module { minimumDelay = minimumDelay, maximumDelay = maximumDelay, events = events }];
        return events;
    }

    /// <summary>Starts the slot's count, from the beginning if it runs already.</summary>
    public void StartDelay(int index) => StartAnew(index, OWN_DELAY);

    /// <summary>Starts the slot's count with other bounds than its own.</summary>
    public void StartDelayExtra(int index, float minimumDelay, float maximumDelay) =>
        StartAnew(index, Delay.Between(minimumDelay, maximumDelay));

    public void StopDelay(int index)
    {
        if (Slot(index) is not { Counting: { } routine } slot) return;
        StopRoutine(routine);
        slot.SetToStoppedState();
    }

    /// <summary>Records how far each count has got, at the first save after the room was loaded only.</summary>
    public void RoomManager_OnRoomBeforeSave(Room room)
    {
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        SaveModules();
    }

    public void Draggable_onDestroyed(Draggable draggable)
    {
        StopAllRoutines();
        foreach (Module? slot in modules ?? []) slot?.SetToStoppedState();
    }

    private Module? Slot(int index) => modules?.ElementAtOrDefault(index);

    private void StartAnew(int index, float delay)
    {
        if (Slot(index) is not { wasInitialized: true } slot) return;
        StopDelay(index);
        StartCount(slot, passedTime: 0, delay);
    }

    private void StartActiveInHierarchyModules()
    {
        foreach (Module slot in StartedSlots) StartCount(slot, slot.savedTime, slot.savedDelay);
    }

    private void RestartModules()
    {
        foreach (Module slot in StartedSlots.Where(slot => slot.savedTime > 0))
            StartCount(slot, slot.savedTime, slot.savedDelay);
    }

    private void SaveModules()
    {
        foreach (Module slot in StartedSlots) slot.SaveTime();
    }

    private void StartCount(Module slot, float passedTime, float delay)
    {
        if (!GameObject.IsActiveInHierarchy) return;
        StopRoutine(slot.Counting); // it outlives a component that was only switched off
        slot.SetToStartedState(StartRoutine(IE_StartCounter(slot, passedTime)), delay);
    }

    private static IEnumerator IE_StartCounter(Module slot, float passedTime)
    {
        yield return Wait.EndOfFrame; // the slot learns its delay after this routine has begun
        yield return Wait.Seconds(slot.calculatedDelay - passedTime);
        slot.Trigger();
    }
}
