namespace Core.Tests;

/// <summary>
/// Rain and snow fall from strips, which are particle systems side by side along the upper edge of the room. Each strip is 8 units wide.
/// </summary>
public class WeatherTests : EnvironmentTest
{
    private static IReadOnlyList<EnvironmentParticles> Rain => Sky.weatherController!.rainParticles;

    private static IReadOnlyList<EnvironmentParticles> Snow => Sky.weatherController!.snowParticles;

    [Fact]
    public void Strips_span_the_top_of_each_room_and_are_used_again()
    {
        Assert.Equal([4, 12, 20, 28], Rain.Select(strip => strip.Transform.X)); // their middles

        World.Outside.Room.LeftLimit = 10;
        World.Outside.Room.RightLimit = 26;
        GoOutside();

        Assert.Equal([true, true, false, false], Rain.Select(strip => strip.GameObject.IsActiveSelf));
        AssertNear(new Vector2(22, 7.68f), Rain[1].Transform.PositionXY);
        Assert.Equal(7.68f * 1.2f, SystemOf(Rain).Main.StartLifetime.Constant); // 1.2 seconds for each unit of the room's height
    }

    [Fact]
    public void Rain_fades_into_snow()
    {
        GoOutside();
        Sky.StartNextWeather(); // rain
        WaitSeconds(1);
        Assert.Equal((1, false), (AlphaOf(Rain), Snow[0].IsOn));

        Sky.StartNextWeather(); // snow
        WaitSeconds(0.2f); // of half a second
        Assert.Equal(0.6f, AlphaOf(Rain), 1e-3f);
        Assert.Equal(0.4f, AlphaOf(Snow), 1e-3f);

        WaitSeconds(0.5f);
        Assert.Equal((0, 1), (SystemOf(Rain).ParticleCount, AlphaOf(Snow)));
        Assert.NotEqual(0, SystemOf(Snow).ParticleCount);
    }

    [Fact]
    public void Rain_that_is_called_back_while_it_fades_out_stays()
    {
        GoOutside();
        for (int change = 0; change < 4; change++) // rain, snow, sun, rain
        {
            Sky.StartNextWeather();
            Tick(2);
        }
        WaitSeconds(2);

        Assert.Equal((true, 1), (SystemOf(Rain).IsEmitting, AlphaOf(Rain)));
    }

    [Fact]
    public void Indoors_nothing_falls_but_it_is_grey_outside()
    {
        GoOutside();
        Sky.StartNextWeather(); // rain
        WaitSeconds(1);
        List<float> alphas = [];
        Sky.onRainStop += () => alphas.Add(AlphaOf(Rain));

        GoTo(World.Home);
        Tick(2);

        Assert.Equal([0], alphas);
        Assert.False(SystemOf(Rain).IsLive());
        Assert.Equal(Overcast, Light.GetGlobalLight(direct: true, overriden: true));
    }

    private static ParticleSystem SystemOf(IReadOnlyList<EnvironmentParticles> strips) =>
        strips[0].GetRequiredComponent<ParticleSystem>();

    // How far the rain or the snow has faded in, from 0 to 1.
    private static float AlphaOf(IReadOnlyList<EnvironmentParticles> strips) => SystemOf(strips).ColorOverLife!.Evaluate(0.5f).A;
}
