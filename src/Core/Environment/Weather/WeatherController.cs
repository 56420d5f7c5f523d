namespace Framework.Core;

/// <summary>Lets rain or snow fall in outdoor rooms, and makes the daylight darker in the meantime.</summary>
public class WeatherController
{
    private const float FADE_SECONDS = 0.5f;

    public WeatherControllerData? data;

    private EnvironmentManager? _environment;
    private RoomManager? _roomManager;
    private WeatherStrips? _rain;
    private WeatherStrips? _snow;

    // The light outdoors in fair weather. Null until it was read.
    private Gradient? _fairLight;
    private Gradient? _fairOverrideLight;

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
        if (_fairLight is not null || Light?.data is not { } light) return;
        _fairLight = light.outside;
        _fairOverrideLight = light.overrideOutside;
    }

    /// <summary>Fits the rain and the snow to the width of a new room. Indoors, there is none.</summary>
    public void SetUpWeatherForRoom(Room room)
    {
        _rain?.LayOut(room, _environment?.weatherEffectParent);
        _snow?.LayOut(room, _environment?.weatherEffectParent);
        if (room.environmentType != EnvironmentType.Indoors) return;
        StopRain(hide: true);
        StopSnow(hide: true);
    }

    /// <summary>Shows a weather. Indoors, only the light changes, because one sees the outdoors through windows.</summary>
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

    /// <param name="force">Not used.</param>
    public void StartRain(bool force = false)
    {
        _rain?.FadeIn(FADE_SECONDS);
        _environment?.DispatchStartRainEvent();
    }

    /// <param name="force">Not used.</param>
    /// <param name="hide">Whether the rain is gone at once, and doesn't fade out.</param>
    public void StopRain(bool force = false, bool hide = false)
    {
        _rain?.FadeOut(hide ? 0 : FADE_SECONDS);
        _environment?.DispatchStopRainEvent();
    }

    /// <param name="force">Not used.</param>
    public void StartSnow(bool force = false)
    {
        _snow?.FadeIn(FADE_SECONDS);
        _environment?.DispatchStartSnowEvent();
    }

    /// <param name="force">Not used.</param>
    /// <param name="hide">Whether the snow is gone at once, and doesn't fade out.</param>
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

    public void ChangeAmbientLightToDefault() => SetOutdoorLight(_fairLight, _fairOverrideLight);

    private void SetOutdoorLight(Gradient? outside, Gradient? overrideOutside)
    {
        if (_fairLight is null || Light?.data is not { } light) return; // what isn't known couldn't be restored
        light.outside = outside!;
        light.overrideOutside = overrideOutside!;
        Light.Refresh();
    }
}
