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

    // The colours of the light outdoors in fair weather, and those for things that choose their light themselves, such as the view through
    // a window. Both are null until they were read.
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

        // These colours are read only once, because the weather replaces them later.
        if (_fairLight is not null || Light?.data is not { } light) return;
        _fairLight = light.outside;
        _fairOverrideLight = light.overrideOutside;
    }

    /// <summary>
    /// Fits the rain and the snow to the width of a new room. Indoors, both end at once. Outdoors, <see cref="ControlWeatherEffects"/> is
    /// called afterwards.
    /// </summary>
    public void SetUpWeatherForRoom(Room room)
    {
        _rain?.LayOut(room, _environment?.weatherEffectParent);
        _snow?.LayOut(room, _environment?.weatherEffectParent);
        if (room.environmentType != EnvironmentType.Indoors) return;
        StopRain(hide: true);
        StopSnow(hide: true);
    }

    /// <summary>Shows a weather. Indoors, only the light changes, because the outdoors can be seen through windows.</summary>
    public void ControlWeatherEffects(WeatherState state)
    {
        bool isOutdoors = _roomManager?.CurrentRoom?.environmentType == EnvironmentType.Outdoors;
        if (isOutdoors) ChangeRainAndSnow(state);
        if (state == WeatherState.sunny) ChangeAmbientLightToDefault();
        else ChangeAmbientLightToDark();
    }

    // Each of the next four methods raises its event in any case, even if there was no rain or snow that could end.

    /// <summary>Lets rain fade in.</summary>
    /// <param name="force">Makes no difference.</param>
    public void StartRain(bool force = false)
    {
        _rain?.FadeIn(FADE_SECONDS);
        _environment?.DispatchStartRainEvent();
    }

    /// <summary>Lets the rain fade out.</summary>
    /// <param name="force">Makes no difference.</param>
    /// <param name="hide">Whether the rain is gone at once, and doesn't fade out.</param>
    public void StopRain(bool force = false, bool hide = false)
    {
        _rain?.FadeOut(hide ? 0 : FADE_SECONDS);
        _environment?.DispatchStopRainEvent();
    }

    /// <summary>Lets snow fade in.</summary>
    /// <param name="force">Makes no difference.</param>
    public void StartSnow(bool force = false)
    {
        _snow?.FadeIn(FADE_SECONDS);
        _environment?.DispatchStartSnowEvent();
    }

    /// <summary>Lets the snow fade out.</summary>
    /// <param name="force">Makes no difference.</param>
    /// <param name="hide">Whether the snow is gone at once, and doesn't fade out.</param>
    public void StopSnow(bool force = false, bool hide = false)
    {
        _snow?.FadeOut(hide ? 0 : FADE_SECONDS);
        _environment?.DispatchStopSnowEvent();
    }

    /// <summary>Gives the outdoors the light of rain and snow.</summary>
    public void ChangeAmbientLightToDark()
    {
        if (data == null || _fairLight is null) return; // without the colours of fair weather, they couldn't be restored later
        SetOutdoorLight(data.darkWeatherOutsideFlatLightGradient, data.darkWeatherOverrideOutsideFlatLightGradient);
    }

    /// <summary>Gives the outdoors the light of fair weather.</summary>
    public void ChangeAmbientLightToDefault()
    {
        if (_fairLight is not null && _fairOverrideLight is not null) SetOutdoorLight(_fairLight, _fairOverrideLight);
    }

    private void ChangeRainAndSnow(WeatherState state)
    {
        if (state != WeatherState.rain) StopRain();
        if (state != WeatherState.snow) StopSnow();
        if (state == WeatherState.rain) StartRain();
        if (state == WeatherState.snow) StartSnow();
    }

    private void SetOutdoorLight(Gradient outside, Gradient overrideOutside)
    {
        if (Light?.data is not { } light) return;
        light.outside = outside;
        light.overrideOutside = overrideOutside;
        Light.Refresh();
    }
}
