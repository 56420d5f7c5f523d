namespace Content;

/// <summary>
/// The colours of the light at each hour, the look of rain and snow, and the manager that lets day and night and the weather change.
/// </summary>
public static class Climate
{
    /// <summary>
    /// The light outdoors and in rooms, from day to night. The "override" fields are for things that choose their light themselves, such as
    /// the view through a window.
    /// </summary>
    public static readonly Asset<FlatLightManagerData> Light = new("Managers/FlatLightManagerData", () => new FlatLightManagerData
    {
        outside = DayToNight(Color.White, EveningLight, MoonLight),
        overrideOutside = DayToNight(Color.White, EveningLight, MoonLight),
        inside = DayToNight(Color.White, LampLitRoom, DarkRoom),
        overrideInside = DayToNight(Color.White, LampLitRoom, DarkRoom),
        defaultFalloff = AnimationCurve.EaseInOut(0, 1, 1, 0), // a lamp's light from its middle to the end of its reach
    });

    public static readonly Asset<GameObject> Rain = new("Weather/rain", BuildRain);
    public static readonly Asset<GameObject> Snow = new("Weather/snow", BuildSnow);

    public static readonly Asset<WeatherControllerData> Weather = new("Managers/WeatherControllerData", () => new()
    {
        darkWeatherOutsideFlatLightGradient = Overcast(),
        darkWeatherOverrideOutsideFlatLightGradient = Overcast(),
        rain = Rain,
        snow = Snow,
    });

    public static readonly Asset<EnvironmentManager> Manager = new("Managers/EnvironmentManager", () => new EnvironmentManager
    {
        flatLightManager = new FlatLightController { data = Light },
        weatherController = new WeatherController { data = Weather },
        enableWeather = true,
    });

    /// <summary>A little cloud of snowflakes, such as a snowman sneezes.</summary>
    public static readonly Puff Flurry = new("Flurry", new(Pictures.Sky.SnowFlake1, Pictures.Sky.SnowFlake2)
    {
        Count = 14,
        Size = 0.22f,
        Speed = 2.6f,
        Gravity = 0.3f,
        SpreadDegrees = 80,
    });

    /// <summary>The sorting order of rain and snow: in front of all in the room, and behind the menus.</summary>
    internal const int SORTING_ORDER = 31900;

    private const float STRIP_WIDTH = 6; // units; the framework puts as many strips of rain side by side as a place is wide

    /// <summary>The colour that a lamp adds to a dark room. It makes moonlight warm. Its alpha is 0, so that glass stays clear.</summary>
    public static Color LampLight => new(0.36f, 0.29f, 0, 0);

    private static Color EveningLight => Color.Hex(0xF2BDB4);

    // Nights are blue and rather bright, so that children can read the faces.
    private static Color MoonLight => Color.Hex(0xABAAE0);

    private static Color DarkRoom => Color.Hex(0xABA8DC);

    private static Color LampLitRoom => Color.Hex(0xDDCFE4);

    /// <summary>Adds drops that fall from an edge, such as that of a roof. They begin when the system is played.</summary>
    /// <param name="width">Width of the edge in units.</param>
    internal static ParticleSystem AddDrips(GameObject edge, float width)
    {
        ParticleSystem drips = AddFall(edge, width, particlesPerSecond: 4, Pictures.Sky.RainDrop);
        drips.Main.StartSpeed = 0;
        drips.Main.StartSize = 0.13f;
        drips.Main.GravityModifier = 1;
        drips.Main.StartLifetime = 0.75f;
        return drips;
    }

    /// <summary>Makes the colours of the light from full day (0) to full night (1).</summary>
    private static Gradient DayToNight(Color day, Color evening, Color night) =>
        Gradient.Through((0, day), (0.45f, evening), (1, night));

    private static Gradient Overcast() => DayToNight(Color.Hex(0xE3E9F5), Color.Hex(0xC8BED8), Color.Hex(0xA3A6DA));

    private static GameObject BuildRain()
    {
        ParticleSystem drops = BuildStrip("Rain", particlesPerSecond: 60, Pictures.Sky.RainDrop);
        drops.Main.StartSpeed = (7f, 9f);
        drops.Main.StartSize = (0.07f, 0.12f);
        return drops.GameObject;
    }

    private static GameObject BuildSnow()
    {
        Picture[] shapes = [Pictures.Sky.SnowFlake1, Pictures.Sky.SnowFlake2, Pictures.Sky.SnowFlake3];
        ParticleSystem flakes = BuildStrip("Snow", particlesPerSecond: 11, shapes);
        flakes.Main.StartSpeed = (0.9f, 1.5f);
        flakes.Main.StartSize = (0.1f, 0.26f);
        flakes.Main.StartAngle = (0f, 360f);
        flakes.Main.StartSpin = (-50f, 50f);
        return flakes.GameObject;
    }

    /// <summary>Makes one strip of rain or snow, which the framework copies.</summary>
    private static ParticleSystem BuildStrip(string name, float particlesPerSecond, params Picture[] pictures)
    {
        ParticleSystem system = AddFall(new GameObject(name), STRIP_WIDTH, particlesPerSecond, pictures);
        system.Renderer.SortingLayerId = SortingLayers.INTERACTIVE;
        system.Renderer.SortingOrder = SORTING_ORDER;
        system.Renderer.MaskInteraction = MaskInteraction.Outside; // a mask keeps them out of water: see Weathering.EndsWeatherAt
        system.GameObject.AddComponent<EnvironmentParticles>();
        return system;
    }

    /// <summary>Adds particles that start anywhere along a line and move down.</summary>
    /// <param name="width">Length of the line in units.</param>
    private static ParticleSystem AddFall(GameObject line, float width, float particlesPerSecond, params Picture[] pictures)
    {
        ParticleSystem system = line.AddComponent<ParticleSystem>();
        system.Main.PlaysOnStart = false;
        system.Main.Space = ParticleSpace.World;
        system.Emission.RateOverTime = particlesPerSecond;
        system.Shape.Type = ParticleShapeType.Box;
        system.Shape.Rotation = 180; // by itself, a box lets particles rise
        system.Shape.Scale = new Vector3(width, 0, 1);
        system.Renderer.Sprites = [.. pictures.Select(picture => picture.Value)];
        return system;
    }
}
