namespace Bench;

/// <summary>Makes it rain at night, which is the weather and the hour that cost the most time.</summary>
internal static class RainyNight
{
    /// <summary>Switches to night and to the next weather. On a dry day, that is rain.</summary>
    public static void StartRainAndNight(this EnvironmentManager sky)
    {
        sky.SwapDayTime();
        sky.StartNextWeather();
    }

    /// <summary>Starts the dusk again once it is over, so that a benchmark can measure it for as long as it likes.</summary>
    public static void RestartDuskWhenOver(this FlatLightController light)
    {
        if (light.currentPercent == 1) light.currentPercent = 0;
    }
}
