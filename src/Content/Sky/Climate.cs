namespace Content;

/// <summary>The environment manager: the colours of day and night, and what rain and snow look like.</summary>
public static class Climate
{
    public static readonly Asset<FlatLightManagerData> Light = new("Managers/FlatLightManagerData", () => new FlatLightManagerData
    {
        outside = Dusk(Color.White, Color.Hex(0xF2BDB4), MoonLight),
        overrideOutside = Dusk(Color.White, Color.Hex(0xF2BDB4), MoonLight),
        inside = Dusk(Color.White, LampLitRoom, DarkRoom),
        overrideInside = Dusk(Color.White, LampLitRoom, DarkRoom),
        defaultFalloff = AnimationCurve.EaseInOut(0, 1, 1, 0),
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

    public static readonly Puff Flurry = new("Flurry", new(Pictures.Sky.SnowFlake1, Pictures.Sky.SnowFlake2)
    {
        Count = 14,
        Size = 0.22f,
        Speed = 2.6f,
        Gravity = 0.3f,
        Fan = 80,
    });

    internal const int SORTING_ORDER = 31900; // before all in the room, behind the choosers and the strip of people

    private const float STRIP_WIDTH = 6;

    // Night is blue, never murky: faces stay readable.
    private static Color MoonLight => Color.Hex(0xABAAE0);

    private static Color DarkRoom => Color.Hex(0xABA8DC);

    private static Color LampLitRoom => Color.Hex(0xDDCFE4);

    /// <summary>For a lamp: makes moonlight warm, and leaves glass as clear as it is.</summary>
    public static Color LampLight => new(0.36f, 0.29f, 0, 0);

    /// <summary>Lets drops fall from an edge of that width, in units, once it is played.</summary>
    internal static ParticleSystem Drips(GameObject edge, float width)
    {
        ParticleSystem drips = Falling(edge, width, dropsASecond: 4, Pictures.Sky.RainDrop);
        drips.Main.StartSpeed = 0;
        drips.Main.StartSize = 0.13f;
        drips.Main.GravityModifier = 1;
        drips.Main.StartLifetime = 0.75f;
        return drips;
    }

    private static Gradient Dusk(Color day, Color evening, Color night) =>
        Gradient.Through((0, day), (0.45f, evening), (1, night));

    private static Gradient Overcast() => Dusk(Color.Hex(0xE3E9F5), Color.Hex(0xC8BED8), Color.Hex(0xA3A6DA));

    private static GameObject BuildRain()
    {
        ParticleSystem drops = Strip("Rain", dropsASecond: 60, Pictures.Sky.RainDrop);
        drops.Main.StartSpeed = (7f, 9f);
        drops.Main.StartSize = (0.07f, 0.12f);
        return drops.GameObject;
    }

    private static GameObject BuildSnow()
    {
        Picture[] shapes = [Pictures.Sky.SnowFlake1, Pictures.Sky.SnowFlake2, Pictures.Sky.SnowFlake3];
        ParticleSystem flakes = Strip("Snow", dropsASecond: 11, shapes);
        flakes.Main.StartSpeed = (0.9f, 1.5f);
        flakes.Main.StartSize = (0.1f, 0.26f);
        flakes.Main.StartAngle = (0f, 360f);
        flakes.Main.StartSpin = (-50f, 50f);
        return flakes.GameObject;
    }

    private static ParticleSystem Strip(string name, float dropsASecond, params Picture[] pictures)
    {
        ParticleSystem system = Falling(new GameObject(name), STRIP_WIDTH, dropsASecond, pictures);
        system.Renderer.SortingLayerId = SortingLayers.INTERACTIVE;
        system.Renderer.SortingOrder = SORTING_ORDER;
        system.Renderer.MaskInteraction = MaskInteraction.Outside;
        system.GameObject.AddComponent<EnvironmentParticles>();
        return system;
    }

    private static ParticleSystem Falling(GameObject edge, float width, float dropsASecond, params Picture[] pictures)
    {
        ParticleSystem system = edge.AddComponent<ParticleSystem>();
        system.Main.PlaysOnStart = false;
        system.Main.Space = ParticleSpace.World;
        system.Emission.RateOverTime = dropsASecond;
        system.Shape.Type = ParticleShapeType.Box;
        system.Shape.Rotation = 180;
        system.Shape.Scale = new Vector3(width, 0, 1);
        system.Renderer.Sprites = [.. pictures.Select(picture => picture.Value)];
        return system;
    }
}
