namespace Framework.Core.Managers;

/// <summary>Day or night, and sun, rain or snow: the same in every room and app of the family, and after a restart.</summary>
[Manager(isUnique: false)]
public class EnvironmentManager : ManagerBase
{
    private static readonly int weatherStateLength = Enum.GetValues<WeatherState>().Length;

    public FlatLightController? flatLightManager;
    public WeatherController? weatherController;
    public bool enableFlatLight = true;
    public bool enableWeather;
    public WeatherState weatherState;

    private RoomManager? _roomManager;
    private SaveManager? _saveManager;

    public delegate void WeatherDelegate(WeatherState state, bool onRoomLoad);

    /// <summary>With whether it is day now; also at every room load.</summary>
    public event Action<bool>? onDaytimeChanging;

    public event WeatherDelegate? OnWeatherChanged;

    public event Action? onRainStart;
    public event Action? onRainStop;
    public event Action? onSnowStart;
    public event Action? onSnowStop;

    public override int Order => ManagerOrder.ENVIRONMENT_MANAGER;

    public bool isDaytime => flatLightManager?.isDaytime ?? true;

    /// <summary>Holds the rain and the snow, at the room's upper left corner.</summary>
    public Transform? weatherEffectParent { get; private set; }

    public override void HandleStart(ManagerRunner runner)
    {
        base.HandleStart(runner);
        if (enableWeather)
        {
            (weatherController ??= new WeatherController()).Init(runner);
            weatherEffectParent = new GameObject("WeatherEffectParent", runner.Transform).Transform;
            weatherEffectParent.SetParent(null); // a root of the main scene, whichever is the active one
        }

        // Before the light does: the hour must be known when it looks at a new room.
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
        weatherController?.ChangeAmbientLightToDefault(); // the next manager would take the dark light for fair weather
        onDaytimeChanging = null;
        OnWeatherChanged = null;
        onRainStart = onRainStop = onSnowStart = onSnowStop = null;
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

    /// <summary>Day breaks or night falls, within a second.</summary>
    public void SetDayTime(bool dayTime)
    {
        flatLightManager?.isDaytime = dayTime;
        if (flatLightManager is null || !enableFlatLight) return;
        flatLightManager.SetAmbient(dayTime ? 0 : 1);
        onDaytimeChanging?.Invoke(dayTime);
        _saveManager?.IsDaytime = dayTime;
    }

    /// <summary>Sun, rain, snow, and sun again.</summary>
    public void StartNextWeather() => ChangeWeather(((int)weatherState + 1) % weatherStateLength);

    public void ChangeWeather(int newWeatherStateIndex) => ChangeWeather((WeatherState)newWeatherStateIndex, onRoomLoad: false);

    /// <summary>A weather that this game does not know, such as another app may have saved, is sunny.</summary>
    public void ChangeWeather(WeatherState newWeatherState, bool onRoomLoad)
    {
        if (!enableWeather) return;
        weatherState = Enum.IsDefined(newWeatherState) ? newWeatherState : WeatherState.sunny;
        _saveManager?.WeatherStateIndex = (int)weatherState;
        weatherController?.ControlWeatherEffects(weatherState);
        OnWeatherChanged?.Invoke(weatherState, onRoomLoad);
    }

    public void RoomLoaded(Room room)
    {
        SetDayTime(_saveManager?.IsDaytime ?? isDaytime);
        if (!enableWeather) return;
        weatherController?.SetUpWeatherForRoom(room);
        ChangeWeather((WeatherState?)_saveManager?.WeatherStateIndex ?? weatherState, onRoomLoad: true);
        weatherEffectParent?.Position = new Vector3(room.LeftLimit, room.UpperLimit, 0);
    }

    /// <summary>Has nothing to do: hour and weather are written the moment they change.</summary>
    public void RoomSaving(Room room) { }

    public void DispatchStartRainEvent() => onRainStart?.Invoke();

    public void DispatchStopRainEvent() => onRainStop?.Invoke();

    public void DispatchStartSnowEvent() => onSnowStart?.Invoke();

    public void DispatchStopSnowEvent() => onSnowStop?.Invoke();
}
