namespace Framework.Extensions;

// Hour and weather are told also while the component is switched off.
public partial class ManagerEvents
{
    public void EnvironmentOnDaytimeChanging(bool isDayTime)
    {
        foreach (EnvironmentModule module in Present(environmentModules)) (isDayTime ? module.events1 : module.events2)?.Invoke();
    }

    /// <summary>A load in sunshine tells nothing: what follows the weather is built sunny, and is not saved.</summary>
    public void EnvironmentOnWeatherChanged(WeatherState state, bool onRoomLoad)
    {
        foreach (EnvironmentModule module in Present(environmentModules))
        {
            if (state == WeatherState.rain) module.events4?.Invoke();
            else if (state == WeatherState.snow) module.events5?.Invoke();
            else if (!onRoomLoad) module.events3?.Invoke();
        }
    }

    private void InitEnvironmentEvents(bool onDestroy)
    {
        if (managerRunner?.GetManager<EnvironmentManager>() is not { } environment) return;
        environment.onDaytimeChanging -= EnvironmentOnDaytimeChanging;
        environment.OnWeatherChanged -= EnvironmentOnWeatherChanged;
        if (onDestroy) return;
        environment.onDaytimeChanging += EnvironmentOnDaytimeChanging;
        environment.OnWeatherChanged += EnvironmentOnWeatherChanged;
    }

    [Saved]
    public class EnvironmentModule : Actions.Module
    {
        public Type type; // only the save format asks for it
        // Day, night.
        public FrameworkEvent? events1;
        public FrameworkEvent? events2;
        // Sun, rain, snow.
        public FrameworkEvent? events3;
        public FrameworkEvent? events4;
        public FrameworkEvent? events5;

        public enum Type { TurningToDay = 0, TurningToNight = 1 }
    }
}
