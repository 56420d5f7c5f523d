using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>A test with light and weather: home is indoors, outside is outdoors, and their nights differ.</summary>
public abstract class EnvironmentTest : FrameworkTest
{
    private const float STRIP_WIDTH = 8;

    protected static readonly Color NightIndoors = new(0.5f, 0.5f, 0.5f);
    protected static readonly Color NightOutdoors = new(0.2f, 0.3f, 0.6f);
    protected static readonly Color NightThroughWindows = new(0.3f, 0.3f, 0.7f);
    protected static readonly Color Overcast = new(0.8f, 0.8f, 0.9f);
    protected static readonly Color Peach = new(0.97f, 0.61f, 0.43f);

    // One for all runs of a game, as in the real one.
    private static readonly Asset<FlatLightManagerData> _light = new("Light", () => new FlatLightManagerData
    {
        inside = Dusk(Color.White, NightIndoors),
        outside = Dusk(Color.White, NightOutdoors),
        overrideInside = Dusk(Color.White, NightIndoors),
        overrideOutside = Dusk(Color.White, NightThroughWindows),
    });

    protected EnvironmentTest(IEnumerable<Asset>? assets = null) : base(() => [NewManager()], [_light, .. assets ?? []]) { }

    protected static EnvironmentManager Sky => Runner.GetManager<EnvironmentManager>()!;

    protected static FlatLightController Light => Sky.flatLightManager!;

    /// <summary>One sprite, peach unless told otherwise, under a receiver.</summary>
    protected static SpriteRenderer AddLitSprite(float x = 0, float y = 0, string name = "Lit")
    {
        SpriteRenderer sprite = AddPeachSprite(AddObject(name, x, y));
        sprite.GameObject.AddComponent<FlatLightReceiver>();
        return sprite;
    }

    protected static SpriteRenderer AddPeachSprite(GameObject owner)
    {
        SpriteRenderer sprite = owner.AddComponent<SpriteRenderer>();
        sprite.Color = Peach;
        return sprite;
    }

    protected static void AssertNear(Color expected, Color actual, float within = 1e-3f) =>
        Assert.True(Vector4.Distance(expected.ToVector(), actual.ToVector()) <= within, $"{actual} should be {expected}");

    protected void GoOutside()
    {
        World.Outside.Room.environmentType = EnvironmentType.Outdoors;
        GoTo(World.Outside);
    }

    protected void SwapDayAndNight()
    {
        Sky.SwapDayTime();
        Pass(1.1f);
    }

    private static Gradient Dusk(Color day, Color night) => Gradient.Through((0, day), (1, night));

    private static EnvironmentManager NewManager() => new()
    {
        flatLightManager = new FlatLightController { data = _light.Value },
        enableWeather = true,
        weatherController = new WeatherController
        {
            data = new WeatherControllerData
            {
                darkWeatherOutsideFlatLightGradient = Dusk(Overcast, NightOutdoors),
                darkWeatherOverrideOutsideFlatLightGradient = Dusk(Overcast, NightThroughWindows),
                rain = Strip("Rain"),
                snow = Strip("Snow"),
            },
        },
    };

    private static GameObject Strip(string name)
    {
        var strip = new GameObject(name) { IsActiveSelf = false };
        strip.AddComponent<ParticleSystem>().Shape.Scale.X = STRIP_WIDTH;
        strip.AddComponent<EnvironmentParticles>();
        return strip;
    }
}
