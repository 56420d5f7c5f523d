namespace Framework.Extensions;

// The hour and the weather. Unlike the other events, these are also raised while the component is switched off.
public partial class ManagerEvents
{
    public void EnvironmentOnDaytimeChanging(bool isDayTime)
    {
        foreach (EnvironmentModule module in Present(environmentModules))
        {
            if (isDayTime) module.DayBegins?.Invoke();
            else module.NightBegins?.Invoke();
        }
    }

    /// <param name="onRoomLoad">
    /// Whether the room has just been loaded. If the sun shines then, no event is raised: things that follow the weather are built for
    /// sunshine at each visit.
    /// </param>
    public void EnvironmentOnWeatherChanged(WeatherState state, bool onRoomLoad)
    {
        foreach (EnvironmentModule module in Present(environmentModules))
        {
            if (state == WeatherState.rain) module.RainBegins?.Invoke();
            else if (state == WeatherState.snow) module.SnowBegins?.Invoke();
            else if (!onRoomLoad) module.SunComesOut?.Invoke();
        }
    }

    private void ListenToEnvironment()
    {
        if (_managers?.GetManager<EnvironmentManager>() is not { } environment) return;
        environment.onDaytimeChanging += EnvironmentOnDaytimeChanging;
        environment.OnWeatherChanged += EnvironmentOnWeatherChanged;
    }

    private void StopListeningToEnvironment()
    {
        if (_managers?.GetManager<EnvironmentManager>() is not { } environment) return;
        environment.onDaytimeChanging -= EnvironmentOnDaytimeChanging;
        environment.OnWeatherChanged -= EnvironmentOnWeatherChanged;
    }

    /// <summary>What content has wired to the hour and the weather.</summary>
    [Saved]
    public class EnvironmentModule : Actions.Module
    {
        public Type type; // nothing reads this; only the save format asks for it

        // The save format fixes these names. The properties below say which event each is.
        public FrameworkEvent? events1;
        public FrameworkEvent? events2;
        public FrameworkEvent? events3;
        public FrameworkEvent? events4;
        public FrameworkEvent? events5;

        /// <summary>The numbers are saved.</summary>
        public enum Type { TurningToDay = 0, TurningToNight = 1 }

        public FrameworkEvent? DayBegins { get => events1; set => events1 = value; }
        public FrameworkEvent? NightBegins { get => events2; set => events2 = value; }
        public FrameworkEvent? SunComesOut { get => events3; set => events3 = value; }
        public FrameworkEvent? RainBegins { get => events4; set => events4 = value; }
        public FrameworkEvent? SnowBegins { get => events5; set => events5 = value; }
    }
}
