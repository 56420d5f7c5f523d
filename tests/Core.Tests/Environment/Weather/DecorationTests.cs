using Framework.Extensions;
using Kind = Framework.Extensions.WeatherRoomElementBase.WeatherElementType;

namespace Core.Tests;

/// <summary>
/// Puddles and snow grow in 20 seconds while it rains or snows, and are gone 5 seconds after the end. Puddles on the ground become less
/// transparent, and snow caps higher.
/// </summary>
public class DecorationTests : EnvironmentTest
{
    private static readonly Guid _decorations = Guid.NewGuid();

    public DecorationTests()
    {
        World.Outside.Scenery = BuildDecorations;
        World.Outside.Things = () => new GameObject().AddComponent<WeatherRoomElementSaver>().weatherElementsParent =
            new CrossSceneReference(_decorations);
        GoOutside();
    }

    private static SpriteRenderer Puddle => Find<SpriteRenderer>("Puddle");

    private static SpriteRenderer SnowCap => Find<SpriteRenderer>("Cap");

    private static SpriteRenderer Trickle => Find<SpriteRenderer>("Trickle");

    [Fact]
    public void In_sunshine_there_are_none()
    {
        SwapDayAndNight();

        Assert.Equal((0, false, false), (Puddle.Color.A, SnowCap.IsEnabled, Find<ParticleSystem>("Drips").IsPlaying));
    }

    [Fact]
    public void Snow_is_as_high_after_a_visit_indoors_and_grows_on()
    {
        Sky.ChangeWeather((int)WeatherState.snow);
        WaitSeconds(10);
        Assert.Equal(0, Puddle.Color.A);

        LeaveAndComeBack();
        float progress = Find<WeatherRoomElementSaver>().snowProgressPercent;
        Assert.InRange(progress, 0.5f, 0.52f);
        Assert.Equal(2 * progress, SnowCap.Size.Y, 0.05f);

        WaitSeconds(10);
        AssertNear(new Vector2(2), SnowCap.Size);
    }

    [Fact]
    public void Puddles_dry_four_times_as_fast_as_they_came_and_fill_from_there()
    {
        Sky.ChangeWeather((int)WeatherState.rain);
        WaitSeconds(10);
        Assert.Equal(0.5f, Puddle.Color.A, 0.01f);
        Assert.True(Find<ParticleSystem>("Drips").IsEmitting);

        Sky.ChangeWeather((int)WeatherState.sunny);
        WaitSeconds(1);
        Assert.Equal(0.3f, Puddle.Color.A, 0.01f);
        Assert.False(Find<ParticleSystem>("Drips").IsEmitting);

        Sky.ChangeWeather((int)WeatherState.rain);
        Assert.Equal(0.3f, Find<WeatherRoomElementSaver>().rainProgressPercent, 0.01f);
        WaitSeconds(14.2f);
        Assert.Equal(1, Puddle.Color.A);
    }

    [Fact]
    public void What_the_rain_left_goes_while_the_snow_grows()
    {
        Sky.StartNextWeather(); // rain
        WaitSeconds(5);
        Assert.True(Trickle.IsEnabled);

        Sky.StartNextWeather(); // snow
        WaitSeconds(2);

        Assert.Equal((false, 0), (Trickle.IsEnabled, Puddle.Color.A));
        Assert.True(SnowCap.IsEnabled && SnowCap.Size.Y > 0);
    }

    [Fact]
    public void Snow_melts_before_the_eyes_of_a_child_who_was_away_when_it_stopped()
    {
        Sky.ChangeWeather((int)WeatherState.snow);
        WaitSeconds(20);
        GoTo(World.Home);
        Sky.StartNextWeather(); // sun
        GoOutside();
        Assert.True(SnowCap.IsEnabled);
        Assert.InRange(SnowCap.Size.Y, 1, 2);

        WaitSeconds(5);
        Assert.False(SnowCap.IsEnabled);
    }

    [Fact]
    public void Puddles_that_dried_long_ago_fill_slowly_when_it_rains_again()
    {
        Sky.ChangeWeather((int)WeatherState.rain);
        WaitSeconds(20);
        Sky.ChangeWeather((int)WeatherState.sunny);
        WaitSeconds(5);
        LeaveAndComeBack();
        Sky.ChangeWeather((int)WeatherState.rain);
        WaitSeconds(2);
        Assert.Equal(0.1f, Puddle.Color.A, 0.02f);
    }

    // Adds a puddle on the ground, snow on a roof, and water that runs and drips from that roof.
    private static void BuildDecorations()
    {
        var root = new GameObject("Decorations");
        root.AddComponent<CrossSceneIdentifier>().Guid = _decorations;
        FlatLightReceiver receiver = root.AddComponent<FlatLightReceiver>();

        WeatherRoomOnGroundElement ground = root.AddComponent<WeatherRoomOnGroundElement>();
        ground.flatLightReceiver = receiver;
        ground.weatherElements =
        [
            new()
            {
                spriteRenderer = Sprite("Puddle"),
                weatherType = Kind.Rain,
                highestColorMin = Color.White,
                randomFadeTimeMultiplier = Vector2.One,
                randomDelay = Vector2.Zero,
            },
        ];
        root.AddComponent<WeatherRoomInAirElement>().weatherElements =
            [new() { spriteRenderer = Sprite("Cap") }, new() { spriteRenderer = Sprite("Trickle"), weatherType = Kind.Rain }];

        ParticleSystem drips = new GameObject("Drips", root.Transform).AddComponent<ParticleSystem>();
        drips.Main.PlaysOnStart = false;
        root.AddComponent<WeatherRoomParticleElement>().weatherElements =
            [new() { particleSystem = drips, weatherType = Kind.Rain }];

        SpriteRenderer Sprite(string name)
        {
            SpriteRenderer sprite = AddPeachSprite(new GameObject(name, root.Transform));
            sprite.DrawMode = SpriteDrawMode.Sliced;
            return sprite;
        }
    }
}
