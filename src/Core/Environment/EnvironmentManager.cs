namespace Framework.Core.Managers;

/// <summary>
/// Switches between day and night, and between sun, rain and snow. Both are saved as soon as they change. They are the same in every room
/// and in every game of the family.
/// </summary>
[Manager(isUnique: false)]
public class EnvironmentManager : ManagerBase
{
    private static readonly int _weatherCount = Enum.GetValues<WeatherState>().Length;

    public FlatLightController? flatLightManager; // lights the rooms
    public WeatherController? weatherController; // makes it rain and snow
    public bool enableFlatLight = true;
    public bool enableWeather;
    public WeatherState weatherState;

    private RoomManager? _roomManager;
    private SaveManager? _saveManager;

    /// <param name="onRoomLoad">Whether a room has just been loaded. The weather may then be the same as before.</param>
    public delegate void WeatherDelegate(WeatherState state, bool onRoomLoad);

    /// <summary>Day has broken, night has fallen, or a room has been loaded. The argument says whether it is day.</summary>
    public event Action<bool>? onDaytimeChanging;

    /// <summary>The weather has changed, or a room has been loaded.</summary>
    public event WeatherDelegate? OnWeatherChanged;

    public event Action? onRainStart;
    public event Action? onRainStop;
    public event Action? onSnowStart;
    public event Action? onSnowStop;

    public override int Order => ManagerOrder.ENVIRONMENT_MANAGER;

    public bool isDaytime => flatLightManager?.isDaytime ?? true;

    /// <summary>The parent of the rain and the snow. It lies at the upper left corner of the room.</summary>
    public Transform? weatherEffectParent { get; private set; }

    public override void HandleStart(ManagerRunner runner)
    {
        base.HandleStart(runner);
        if (enableWeather)
        {
            weatherController ??= new WeatherController();
            weatherController.Init(runner);

            // The object is created below the runner and taken out again, because it must be in the runner's scene. Without a parent, it
            // would be created in the active scene.
            weatherEffectParent = new GameObject("WeatherEffectParent", runner.Transform).Transform;
            weatherEffectParent.SetParent(null);
        }

        // This must listen to rooms before the light does: when the light looks at a new room, it must know whether it is day.
        _roomManager = runner.GetManager<RoomManager>();
        _roomManager?.OnRoomLoaded += RoomLoaded;
        _roomManager?.OnRoomBeforeSave += RoomSaving;
        flatLightManager?.Init(runner);
        SetActiveFlatLight(enableFlatLight);
        _saveManager = runner.GetManager<SaveManager>();
    }

    public override void HandleReloadGame()
    {
        base.HandleReloadGame();

        // The light's colours are in an asset, which outlives this manager. The next manager would take those of rain for those of fair
        // weather.
        weatherController?.ChangeAmbientLightToDefault();

        onDaytimeChanging = null;
        OnWeatherChanged = null;
        onRainStart = null;
        onRainStop = null;
        onSnowStart = null;
        onSnowStop = null;
    }

    protected override void WhenDestroyed()
    {
        weatherController?.ChangeAmbientLightToDefault();
        flatLightManager?.Release();
        _roomManager?.OnRoomLoaded -= RoomLoaded;
        _roomManager?.OnRoomBeforeSave -= RoomSaving;
    }

    public void SetActiveFlatLight(bool active)
    {
        enableFlatLight = active;
        flatLightManager?.enabled = active && flatLightManager.data != null;
    }

    public void SwapDayTime() => SetDayTime(!isDaytime);

    /// <summary>
    /// Lets day break or night fall. The light takes a second to change. While the light is switched off, nobody sees the difference, so
    /// nothing is saved and no event is raised.
    /// </summary>
    public void SetDayTime(bool dayTime)
    {
        if (flatLightManager is null) return;
        flatLightManager.isDaytime = dayTime;
        if (!enableFlatLight) return;

        flatLightManager.SetAmbient(dayTime ? FlatLightController.DAY : FlatLightController.NIGHT);
        onDaytimeChanging?.Invoke(dayTime);
        _saveManager?.IsDaytime = dayTime;
    }

    /// <summary>Changes from sun to rain, from rain to snow, and from snow to sun.</summary>
    public void StartNextWeather() => ChangeWeather(((int)weatherState + 1) % _weatherCount);

    /// <summary>Changes the weather during play.</summary>
    /// <param name="newWeatherStateIndex">The number of a <see cref="WeatherState"/>.</param>
    public void ChangeWeather(int newWeatherStateIndex) => ChangeWeather((WeatherState)newWeatherStateIndex, onRoomLoad: false);

    /// <summary>
    /// Changes the weather. Another game of the family may have saved a weather that this game doesn't know: then the sun shines.
    /// </summary>
    /// <param name="onRoomLoad">Is passed on to <see cref="OnWeatherChanged"/>.</param>
    public void ChangeWeather(WeatherState newWeatherState, bool onRoomLoad)
    {
        if (!enableWeather) return;
        weatherState = Enum.IsDefined(newWeatherState) ? newWeatherState : WeatherState.sunny;
        _saveManager?.WeatherStateIndex = (int)weatherState;
        weatherController?.ControlWeatherEffects(weatherState);
        OnWeatherChanged?.Invoke(weatherState, onRoomLoad);
    }

    /// <summary>Gives a new room the saved time of day and weather.</summary>
    public void RoomLoaded(Room room)
    {
        SetDayTime(_saveManager?.IsDaytime ?? isDaytime);
        if (!enableWeather) return;
        weatherController?.SetUpWeatherForRoom(room);
        ChangeWeather((WeatherState?)_saveManager?.WeatherStateIndex ?? weatherState, onRoomLoad: true);
        weatherEffectParent?.Position = new Vector3(room.LeftLimit, room.UpperLimit, 0);
    }

    /// <summary>Does nothing, because the time of day and the weather are saved as soon as they change.</summary>
    public void RoomSaving(Room room) { }

    // The weather's controller calls these four, because only this class can raise its events.
    public void DispatchStartRainEvent() => onRainStart?.Invoke();

    public void DispatchStopRainEvent() => onRainStop?.Invoke();

    public void DispatchStartSnowEvent() => onSnowStart?.Invoke();

    public void DispatchStopSnowEvent() => onSnowStop?.Invoke();
}
