namespace Framework.Extensions;

/// <summary>
/// Lets content answer what happens outside the room's things: fingers on the screen, loads and saves of the room, menus, the hour and the
/// weather. Street lamps switch themselves on this way. Each of these subjects has a file of its own.
/// </summary>
[Saved]
public partial class ManagerEvents : Behaviour
{
    public InputModule[] inputModules = [];
    public RoomModule[] roomModules = [];
    public MenuModule[] menuModules = [];
    public EnvironmentModule[] environmentModules = [];

    private ManagerRunner? _managers;
    private Draggable? _toy; // the thing of which this object is a part, if any

    protected override void WhenCreated()
    {
        _managers = ManagerRunner.FindManagerRunner();
        if (_managers == null)
        {
            Debug.LogError("Manager Runner not found!", this);
            return;
        }
        ListenToInput();
        ListenToMenus();
        ListenToRooms();
        ListenToEnvironment();
    }

    protected override void Start()
    {
        _toy = GetComponentAbove<Draggable>(includeInactive: true);
        _toy?.onRespawned += Toy_OnRespawned;

        // While a room is loaded, the environment manager raises the events for the hour and the weather. What is made or shown later has
        // missed them.
        if (_managers?.GetManager<RoomManager>() is { IsLoadingRoom: false }) TellHourAndWeather();
    }

    protected override void WhenDestroyed()
    {
        StopListeningToInput();
        StopListeningToMenus();
        StopListeningToRooms();
        StopListeningToEnvironment();
        _toy?.onRespawned -= Toy_OnRespawned;
    }

    // A thing that comes back after it was used up looks as it did at first. So it is told what hour it is.
    private void Toy_OnRespawned(Draggable toy) => TellHourAndWeather();

    private void TellHourAndWeather()
    {
        if (_managers?.GetManager<EnvironmentManager>() is not { } environment) return;
        EnvironmentOnDaytimeChanging(environment.isDaytime);
        EnvironmentOnWeatherChanged(environment.weatherState, onRoomLoad: true);
    }

    /// <summary>Returns all modules that aren't null. A save file may have lost some.</summary>
    private static IEnumerable<T> Present<T>(T[]? modules) => (modules ?? []).Where(module => module is not null);
}
