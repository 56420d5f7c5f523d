namespace Framework.Core;

/// <summary>Lets rain or snow fall over the whole width of an outdoor room, and dims the daylight meanwhile.</summary>
public class WeatherController
{
    private const float FADE_SECONDS = 0.5f;

    public WeatherControllerData? data;

    private EnvironmentManager? _environment;
    private RoomManager? _roomManager;
    private WeatherStrips? _rain;
    private WeatherStrips? _snow;
    private bool initedDefaultGradients;
    private Gradient defaultOutsideFlatLightGradient = null!;
    private Gradient defaultOverrideOutsideFlatLightGradient = null!;

    public IReadOnlyList<EnvironmentParticles> rainParticles => _rain?.Strips ?? [];

    public IReadOnlyList<EnvironmentParticles> snowParticles => _snow?.Strips ?? [];

    private FlatLightController? Light => _environment?.flatLightManager;

    public void Init(ManagerRunner runner)
    {
        if (data == null)
        {
            Debug.LogError("No WeatherControllerData was given to the WeatherController!");
            return;
        }
        _roomManager = runner.GetManager<RoomManager>();
        _environment = runner.GetManager<EnvironmentManager>();
        _rain ??= new WeatherStrips(data.rain, runner);
        _snow ??= new WeatherStrips(data.snow, runner);
        if (initedDefaultGradients || Light?.data is not { } light) return;
        defaultOutsideFlatLightGradient = light.outside;
        defaultOverrideOutsideFlatLightGradient = light.overrideOutside;
        initedDefaultGradients = true;
    }

    public void SetUpWeatherForRoom(Room room)
    {
        _rain?.LayOut(room, _environment?.weatherEffectParent);
        _snow?.LayOut(room, _environment?.weatherEffectParent);
        if (room.environmentType != EnvironmentType.Indoors) return;
        StopRain(hide: true);
        StopSnow(hide: true);
    }

    /// <summary>The light changes everywhere, for there are windows; rain and snow fall only outdoors.</summary>
    public void ControlWeatherEffects(WeatherState state)
    {
        if (_roomManager?.CurrentRoom?.environmentType == EnvironmentType.Outdoors)
        {
            if (state != WeatherState.rain) StopRain();
            if (state != WeatherState.snow) StopSnow();
            if (state == WeatherState.rain) StartRain();
            if (state == WeatherState.snow) StartSnow();
        }
        if (state == WeatherState.sunny) ChangeAmbientLightToDefault();
        else ChangeAmbientLightToDark();
    }

    public void StartRain(bool force = false)
    {
        _rain?.FadeIn(FADE_SECONDS);
        _environment?.DispatchStartRainEvent();
    }

    public void StopRain(bool force = false, bool hide = false)
    {
        _rain?.FadeOut(hide ? 0 : FADE_SECONDS);
        _environment?.DispatchStopRainEvent();
    }

    public void StartSnow(bool force = false)
    {
        _snow?.FadeIn(FADE_SECONDS);
        _environment?.DispatchStartSnowEvent();
    }

    public void StopSnow(bool force = false, bool hide = false)
    {
        _snow?.FadeOut(hide ? 0 : FADE_SECONDS);
        _environment?.DispatchStopSnowEvent();
    }

    public void ChangeAmbientLightToDark()
    {
        if (data != null)
            SetOutdoorLight(data.darkWeatherOutsideFlatLightGradient, data.darkWeatherOverrideOutsideFlatLightGradient);
    }

    public void ChangeAmbientLightToDefault() =>
        SetOutdoorLight(defaultOutsideFlatLightGradient, defaultOverrideOutsideFlatLightGradient);

    private void SetOutdoorLight(Gradient outside, Gradient overrideOutside)
    {
        if (!initedDefaultGradients || Light?.data is not { } light) return;
        light.outside = outside;
        light.overrideOutside = overrideOutside;
        Light.Refresh();
    }
}
