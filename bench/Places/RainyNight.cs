namespace Bench;

/// <summary>The dearest weather and hour.</summary>
internal static class RainyNight
{
    /// <summary>From a dry day.</summary>
    public static void StartRainAndNight(this EnvironmentManager sky)
    {
        sky.SwapDayTime();
        sky.StartNextWeather();
    }

    /// <summary>Begins the dusk again whenever it is over.</summary>
    public static void RestartDuskWhenOver(this FlatLightController light)
    {
        if (light.currentPercent == 1) light.currentPercent = 0;
    }
}
