namespace Framework.Extensions;

/// <summary>Lets content wire what only the managers know: touches, loads and saves, menus, the hour and the weather.</summary>
[Saved]
public partial class ManagerEvents : Behaviour
{
    public InputModule[] inputModules = [];
    public RoomModule[] roomModules = [];
    public MenuModule[] menuModules = [];
    public EnvironmentModule[] environmentModules = [];

    private ManagerRunner? managerRunner;
    private Draggable? _toy; // that it is a part of

    protected override void WhenCreated()
    {
        managerRunner = ManagerRunner.FindManagerRunner();
        if (managerRunner == null) Debug.LogError("Manager Runner not found!", this);
        else InitEvents(onDestroy: false);
    }

    // What is new, or was hidden when its room was loaded, has not been told of the hour and the weather yet. A toy that grows
    // back has forgotten them.
    protected override void Start()
    {
        _toy = GetComponentAbove<Draggable>(includeInactive: true);
        _toy?.onRespawned += Toy_OnRespawned;
        if (managerRunner?.GetManager<RoomManager>() is { IsLoadingRoom: false }) TellOfTheSky();
    }

    protected override void WhenDestroyed()
    {
        InitEvents(onDestroy: true);
        _toy?.onRespawned -= Toy_OnRespawned;
    }

    private void Toy_OnRespawned(Draggable toy) => TellOfTheSky();

    private void TellOfTheSky()
    {
        if (managerRunner?.GetManager<EnvironmentManager>() is not { } environment) return;
        EnvironmentOnDaytimeChanging(environment.isDaytime);
        EnvironmentOnWeatherChanged(environment.weatherState, onRoomLoad: true);
    }

    private void InitEvents(bool onDestroy)
    {
        InitInputEvents(onDestroy);
        InitMenuEvents(onDestroy);
        InitRoomEvents(onDestroy);
        InitEnvironmentEvents(onDestroy);
    }

    private static IEnumerable<T> Present<T>(T[]? modules) => (modules ?? []).Where(module => module is not null);
}
