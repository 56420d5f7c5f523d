/*
 * Changes the hour and the weather through Sky and checks the tint of lit things, the saved values
 * and what listeners are told. A change of hour fades over one second, so tests wait 1.1 seconds,
 * or 0.5 twice, before they compare final colours. An expected colour is the sprite's own one,
 * Peach, multiplied by the light of the hour.
 */
using Framework.Extensions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>Day and night, and sun, rain and snow. Lit things are tinted with the colour of the hour.</summary>
public class EnvironmentManagerTests : EnvironmentTest
{
    [Fact]
    public void Night_and_weather_survive_a_restart()
    {
        StartNewWorld(() => AddLitSprite());
        Sky.SwapDayTime();
        Sky.ChangeWeather((int)WeatherState.snow);

        KillAndRestart();
        WaitSeconds(1.1f);

        Assert.Equal((false, WeatherState.snow), (Sky.isDaytime, Sky.weatherState));
        AssertNear(Peach * NightIndoors, Find<SpriteRenderer>("Lit").Color);
    }

    [Fact]
    public void A_hundred_days_and_nights_leave_every_colour_exactly_as_it_was()
    {
        StartNewWorld(() => AddLitSprite());
        for (int change = 1; change <= 100; change++)
        {
            Sky.SwapDayTime();
            // Runs 0 to 36 frames, and none at 37 and 74, where the next swap follows at once. The
            // number of swaps is even, so the last one brings back the day.
            Tick(change % 37); // some changes are reversed before they have ended
            if (change % 25 == 0) LeaveAndComeBack();
        }
        WaitSeconds(1.1f);

        // Compared exactly, not nearly, because a small rounding error left by each swap would add
        // up.
        Assert.Equal(Peach, Find<SpriteRenderer>("Lit").Color);
    }

    [Fact]
    public void Night_falls_in_one_second()
    {
        SpriteRenderer sprite = Build(() => AddLitSprite());
        Sky.SwapDayTime();

        WaitSeconds(0.5f);
        AssertNear(Peach * Color.Lerp(Color.White, NightIndoors, 0.5f), sprite.Color);
        WaitSeconds(0.5f);
        Assert.Equal(Peach * NightIndoors, sprite.Color);
        // Once the fade has ended, the engine must stop asking for a refresh.
        Assert.False(Light.engine!.refresh);
    }

    [Fact]
    public void A_tick_at_rest_at_night_in_the_rain_allocates_nothing()
    {
        World.Outside.Scenery = () =>
        {
            for (int x = 0; x < 30; x++) AddLitSprite(x, 1);
            AddObject("Lamp", 5, 2).AddComponent<FlatLightSource>();
            AddObject("Smoke", 5, 1).AddComponent<FlatLightPSEntity>().GameObject.AddComponent<ParticleSystemEntity>();
            AddObject("Rope", 5, 1).AddComponent<FlatLightLine>().GameObject.AddComponent<LineRenderer>();
        };

        GoOutside();
        Sky.StartNextWeather();
        Sky.SwapDayTime();
        // Long enough for the fade to end and the rain to be fully on, so that the measured ticks
        // are ones at rest.
        WaitSeconds(12);

        Assert.NotEmpty(Find<FlatLightSource>().receivers);
        Assert.All(Sky.weatherController!.rainParticles, strip => Assert.True(strip.IsOn));
        AssertAllocatesNothing(() => Tick(10));
    }

    [Fact]
    public void Weather_goes_round_and_an_unknown_one_is_sunny()
    {
        List<(WeatherState, bool)> changes = [];
        Sky.OnWeatherChanged += (state, onRoomLoad) => changes.Add((state, onRoomLoad));

        for (int i = 0; i < 3; i++) Sky.StartNextWeather();
        // The saved index is read when a room loads, so the last entry expected below carries
        // true.
        Saves.WeatherStateIndex = 7; // there is no such weather
        GoOutside();

        Assert.Equal(
            [(WeatherState.rain, false), (WeatherState.snow, false), (WeatherState.sunny, false), (WeatherState.sunny, true)],
            changes);
    }

    [Fact]
    public void With_light_and_weather_switched_off_nothing_is_told_or_saved()
    {
        Sky.onDaytimeChanging += _ => Assert.Fail("Listeners heard of a new hour.");
        Sky.SetActiveFlatLight(false);
        Sky.enableWeather = false;

        Sky.SwapDayTime();
        Sky.StartNextWeather();

        // The hour itself still changes; the saved hour and weather keep their first values.
        Assert.Equal((false, true, 0), (Sky.isDaytime, Saves.IsDaytime, Saves.WeatherStateIndex));
    }

    [Fact]
    public void A_reload_in_the_rain_leaves_the_fair_light_to_the_next_run()
    {
        Sky.StartNextWeather();
        Assert.Equal(Overcast, Light.GetGlobalLight(direct: true, overriden: false));

        Sky.HandleReloadGame();

        Assert.Equal(Color.White, Light.GetGlobalLight(direct: true, overriden: false));
    }

    /// <summary>
    /// A tilt of 0.2 moves the last layer by 0.3, which is 1.5 units per g. The tilt of -3 is cut
    /// to -0.4, and -0.4 * 1.5 gives -0.6.
    /// </summary>
    [Theory]
    [InlineData(0.2f, 0.3f)]
    [InlineData(-3f, -0.6f)]
    public void Tilt_slides_far_layers_furthest(float tilt, float furthest)
    {
        Paralax backdrop = Build(() => new GameObject().AddComponent<Paralax>());
        backdrop.layers = [.. Enumerable.Range(0, 4).Select(i => AddObject("Layer", 1, i))];

        Input.Feed.Acceleration = tilt; // in g; from 0.4 on, the layers slide no further
        WaitSeconds(3);

        // The nearest layer stays put. Layers were placed at y 0 to 3, so the last one keeps its 3
        // and moves in x alone.
        AssertNear(Vector2.Zero, backdrop.layers[0].Transform.LocalXY);
        AssertNear(new Vector2(furthest, 3), backdrop.layers[3].Transform.LocalXY);
    }
}
