namespace Framework.Extensions;

// The hour and the weather. Unlike the other events, these are also raised while the component is switched off.
public partial class ManagerEvents
{
    public void EnvironmentOnDaytimeChanging(bool isDayTime)
    {
        foreach (EnvironmentModule module in Present(environmentModules))
        {
            if (isDayTime) module.events1?.Invoke();
            else module.events2?.Invoke();
        }
    }

    /// <param name="onRoomLoad">
    /// Whether the room has just been loaded. In sunshine, no event is raised then: things that follow the weather aren't saved, and are
    /// built for sunshine.
    /// </param>
    public void EnvironmentOnWeatherChanged(WeatherState state, bool onRoomLoad)
    {
        foreach (EnvironmentModule module in Present(environmentModules))
        {
            if (state == WeatherState.rain) module.events4?.Invoke();
            else if (state == WeatherState.snow) module.events5?.Invoke();
            else if (!onRoomLoad) module.events3?.Invoke();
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
        public Type type; // only the save format asks for this
        public FrameworkEvent? events1; // the day begins
        public FrameworkEvent? events2; // the night begins
        public FrameworkEvent? events3; // the sun comes out
        public FrameworkEvent? events4; // it begins to rain
        public FrameworkEvent? events5; // it begins to snow

        /// <summary>The numbers are saved.</summary>
        public enum Type { TurningToDay = 0, TurningToNight = 1 }
    }
}
