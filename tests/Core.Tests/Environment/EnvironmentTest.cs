using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// A test with light and weather. The room <c>Home</c> is indoors, and <c>Outside</c> is outdoors. Their nights have different colours,
/// with which everything in the room is tinted.
/// </summary>
public abstract class EnvironmentTest : FrameworkTest
{
    private const float PARTICLES_WIDTH = 8; // units of a room in which one particle system makes rain or snow

    protected static readonly Color NightIndoors = new(0.5f, 0.5f, 0.5f);
    protected static readonly Color NightOutdoors = new(0.2f, 0.3f, 0.6f);
    protected static readonly Color NightThroughWindows = new(0.3f, 0.3f, 0.7f);

    /// <summary>The light outdoors on a day of rain or snow.</summary>
    protected static readonly Color Overcast = new(0.8f, 0.8f, 0.9f);

    /// <summary>The unlit colour of the sprites in these tests.</summary>
    protected static readonly Color Peach = new(0.97f, 0.61f, 0.43f);

    // One object for all starts of the game during a test, as in the real game.
    private static readonly Asset<FlatLightManagerData> _light = new("Light", () => new FlatLightManagerData
    {
        inside = DayToNight(Color.White, NightIndoors),
        outside = DayToNight(Color.White, NightOutdoors),
        overrideInside = DayToNight(Color.White, NightIndoors),
        overrideOutside = DayToNight(Color.White, NightThroughWindows),
    });

    protected EnvironmentTest(IEnumerable<Asset>? assets = null) : base(() => [NewManager()], [_light, .. assets ?? []]) { }

    /// <summary>What switches between day and night, and between sun, rain and snow.</summary>
    protected static EnvironmentManager Sky => Runner.GetManager<EnvironmentManager>()!;

    /// <summary>What tints everything in the room by the hour and by its lamps.</summary>
    protected static FlatLightController Light => Sky.flatLightManager!;

    /// <summary>Adds an object with one peach-coloured sprite that is lit: it is darker at night, and brighter near a lamp.</summary>
    protected static SpriteRenderer AddLitSprite(float x = 0, float y = 0, string name = "Lit")
    {
        SpriteRenderer sprite = AddPeachSprite(AddObject(name, x, y));
        sprite.GameObject.AddComponent<FlatLightReceiver>();
        return sprite;
    }

    /// <summary>Gives an object a sprite. It is lit only if there is a <see cref="FlatLightReceiver"/> on the object or above it.</summary>
    protected static SpriteRenderer AddPeachSprite(GameObject owner)
    {
        SpriteRenderer sprite = owner.AddComponent<SpriteRenderer>();
        sprite.Color = Peach;
        return sprite;
    }

    protected static void AssertNear(Color expected, Color actual, float within = 1e-3f) =>
        Assert.True(Vector4.Distance(expected.ToVector(), actual.ToVector()) <= within, $"{actual} should be {expected}");

    /// <summary>Goes to the room outdoors, and waits until it is there.</summary>
    protected void GoOutside()
    {
        World.Outside.Room.environmentType = EnvironmentType.Outdoors;
        GoTo(World.Outside);
    }

    /// <summary>Lets night fall or day break, and waits until that is over.</summary>
    protected void SwapDayAndNight()
    {
        Sky.SwapDayTime();
        WaitSeconds(1.1f); // it takes a second
    }

    private static Gradient DayToNight(Color day, Color night) => Gradient.Through((0, day), (1, night));

    private static EnvironmentManager NewManager() => new()
    {
        flatLightManager = new FlatLightController { data = _light.Value },
        enableWeather = true,
        weatherController = new WeatherController
        {
            data = new WeatherControllerData
            {
                darkWeatherOutsideFlatLightGradient = DayToNight(Overcast, NightOutdoors),
                darkWeatherOverrideOutsideFlatLightGradient = DayToNight(Overcast, NightThroughWindows),
                rain = NewParticles("Rain"),
                snow = NewParticles("Snow"),
            },
        },
    };

    private static GameObject NewParticles(string name)
    {
        var strip = new GameObject(name) { IsActiveSelf = false };
        strip.AddComponent<ParticleSystem>().Shape.Scale.X = PARTICLES_WIDTH;
        strip.AddComponent<EnvironmentParticles>();
        return strip;
    }
}
