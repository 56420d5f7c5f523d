namespace Content;

/// <summary>The colours of the light at each hour and in each weather, and the manager that lets hour and weather change.</summary>
public static class Climate
{
    /// <summary>
    /// The light outdoors and in rooms. The "override" fields are for things that choose their light themselves, such as the view through a
    /// window. Here, they are lit like all others.
    /// </summary>
    public static readonly Asset<FlatLightManagerData> Light = new("Managers/FlatLightManagerData", () => new FlatLightManagerData
    {
        outside = Outdoors(),
        overrideOutside = Outdoors(),
        inside = Indoors(),
        overrideInside = Indoors(),
        defaultFalloff = AnimationCurve.EaseInOut(0, 1, 1, 0), // how a lamp's light fades from its middle to the end of its reach
    });

    public static readonly Asset<WeatherControllerData> Weather = new("Managers/WeatherControllerData", () => new()
    {
        darkWeatherOutsideFlatLightGradient = Overcast(),
        darkWeatherOverrideOutsideFlatLightGradient = Overcast(),
        rain = Precipitation.Rain,
        snow = Precipitation.Snow,
    });

    public static readonly Asset<EnvironmentManager> Manager = new("Managers/EnvironmentManager", () => new EnvironmentManager
    {
        flatLightManager = new FlatLightController { data = Light },
        weatherController = new WeatherController { data = Weather },
        enableWeather = true,
    });

    /// <summary>The colour that a lamp adds to a dark room. It makes moonlight warm. Its alpha is 0, so that glass stays clear.</summary>
    public static Color LampLight => new(0.36f, 0.29f, 0, 0);

    // Nights are blue and rather bright, so that children can read the faces.
    private static Gradient Outdoors() => DayToNight(Color.White, evening: Color.Hex(0xF2BDB4), night: Color.Hex(0xABAAE0));

    private static Gradient Indoors() => DayToNight(Color.White, evening: Color.Hex(0xDDCFE4), night: Color.Hex(0xABA8DC));

    private static Gradient Overcast() => DayToNight(Color.Hex(0xE3E9F5), evening: Color.Hex(0xC8BED8), night: Color.Hex(0xA3A6DA));

    /// <summary>Makes the colours of the light from full day (0) to full night (1).</summary>
    private static Gradient DayToNight(Color day, Color evening, Color night) =>
        Gradient.Through((0, day), (0.45f, evening), (1, night));
}
