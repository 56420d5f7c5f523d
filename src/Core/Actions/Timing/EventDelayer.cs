namespace Framework.Extensions;

/// <summary>
/// Raises events after a delay. An automatic door, for example, closes a while after somebody has left. Each of the <see cref="modules"/>
/// has a countdown of its own, and other code knows the module by its index. A countdown that runs when the room is saved goes on after the
/// room was loaded.
/// </summary>
[Saved]
public sealed partial class EventDelayer : Behaviour
{
    public Module[] modules = [];

    private Draggable? _thing; // the one to which this component belongs
    private RoomManager? _rooms;

    // A save file may hold null for the modules, or for one of them.
    private IEnumerable<Module> RunningModules => (modules ?? []).Where(module => module is { wasStarted: true });

    // After a load, countdowns go on where they were. If the component was only switched off and on again, they begin anew.
    protected override void WhenEnabled()
    {
        foreach (Module module in RunningModules) StartCountdown(module, module.savedTime, module.savedDelay);
    }

    protected override void Start()
    {
        _rooms = ManagerRunner.Find<RoomManager>();
        _rooms?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        _thing = GetComponentAbove<Draggable>();
        _thing?.onDestroyed += Draggable_onDestroyed;
    }

    protected override void WhenDestroyed()
    {
        _rooms?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        _thing?.onDestroyed -= Draggable_onDestroyed;
    }

    /// <summary>Adds a delay of so many seconds, or of a random time up to the maximum if that is larger.</summary>
    /// <returns>The event that is raised after the delay. Content wires it.</returns>
    public FrameworkEvent AddDelay(float minimumDelay, float maximumDelay = 0)
    {
        var events = new FrameworkEvent();
        modules = [.. modules, new Module { minimumDelay = minimumDelay, maximumDelay = maximumDelay, events = events }];
        return events;
    }

    /// <summary>Starts a countdown. If it is running already, it begins anew. Nothing starts while the object is hidden.</summary>
    public void StartDelay(int index) => StartAnew(index, Module.OWN_DELAY);

    /// <summary>Starts a countdown with other bounds than its own, in seconds.</summary>
    public void StartDelayExtra(int index, float minimumDelay, float maximumDelay) =>
        StartAnew(index, Delay.Between(minimumDelay, maximumDelay));

    public void StopDelay(int index)
    {
        if (FindModule(index) is not { Countdown: { } countdown } module) return;
        StopRoutine(countdown);
        module.SetToStoppedState();
    }

    /// <summary>Notes how much of each countdown has passed. This happens only at the first save after a load.</summary>
    public void RoomManager_OnRoomBeforeSave(Room room)
    {
        _rooms?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        foreach (Module module in RunningModules) module.SaveTime();
    }

    /// <summary>Stops all countdowns, because the thing was used up. It may come back later.</summary>
    public void Draggable_onDestroyed(Draggable draggable)
    {
        StopAllRoutines();
        foreach (Module? module in modules ?? []) module?.SetToStoppedState();
    }

    private Module? FindModule(int index) => modules?.ElementAtOrDefault(index);

    private void StartAnew(int index, float delay)
    {
        if (FindModule(index) is not { wasInitialized: true } module) return;
        StopDelay(index);
        StartCountdown(module, passedTime: 0, delay);
    }

    /// <param name="passedTime">The seconds that were counted before the room was saved.</param>
    /// <param name="delay">The whole length of the countdown in seconds, or <see cref="Module.OWN_DELAY"/>.</param>
    private void StartCountdown(Module module, float passedTime, float delay)
    {
        if (!GameObject.IsActiveInHierarchy) return;
        StopRoutine(module.Countdown); // it is still running if the component was only switched off and on again
        Routine? countdown = StartRoutine(IE_StartCounter(module, passedTime));
        module.SetToStartedState(countdown, delay);
    }

    private static IEnumerator IE_StartCounter(Module module, float passedTime)
    {
        yield return Wait.EndOfFrame; // StartCountdown sets calculatedDelay only after it has started this routine
        yield return Wait.Seconds(module.calculatedDelay - passedTime);
        module.Trigger();
    }
}
