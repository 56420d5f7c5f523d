namespace Content;

/// <summary>The look of rain and snow, and what else falls in drops and flakes.</summary>
public static class Precipitation
{
    // One strip each. The game covers a place with as many strips, side by side, as the place is wide.
    public static readonly Asset<GameObject> Rain = new("Weather/rain", BuildRain);
    public static readonly Asset<GameObject> Snow = new("Weather/snow", BuildSnow);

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

    private const float STRIP_WIDTH = 6; // units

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

    // Sizes are in units, speeds in units a second, and the spin in degrees a second. Each particle gets a value between the two.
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
