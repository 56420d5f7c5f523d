namespace Play;

/// <summary>A place that nobody touches leaves no garbage, while people blink and snore, clouds drift and it thunders.</summary>
public class RestingTests : PlaceTest
{
    private const float FAST_FORWARD = 10;

    // Seconds. What happens for the first time makes what it then keeps: a voice, a tween, the runtime's way to a method.
    // The whole test stays under ten minutes: then the goods on refilling shelves are replaced, and those are new objects.
    private const float ALL_HAS_HAPPENED_AFTER = 300;
    private const float WEATHER_TURNS_IN = 60;
    private const float BODIES_SETTLE_IN = 20;

    [Theory, MemberData(nameof(EveryPlace))]
    public void A_place_at_rest_allocates_nothing_in_any_weather(string place)
    {
        Enter(place);
        Time.Scale = FAST_FORWARD;
        WaitSeconds(BODIES_SETTLE_IN / FAST_FORWARD);

        (string When, long Bytes)[] garbage =
        [
            ("a rainy night", BytesAtRest(WeatherState.rain, isDay: false, after: ALL_HAS_HAPPENED_AFTER, seconds: 60)),
            ("a snowy night", BytesAtRest(WeatherState.snow, isDay: false, after: WEATHER_TURNS_IN, seconds: 30)),
            ("a sunny day", BytesAtRest(WeatherState.sunny, isDay: true, after: WEATHER_TURNS_IN, seconds: 30)),
        ];

        AssertNone(garbage.Where(it => it.Bytes > 0).Select(it => $"{place} allocates {it.Bytes} bytes on {it.When}."));
    }

    private long BytesAtRest(WeatherState weather, bool isDay, float after, float seconds)
    {
        Sky.SetDayTime(isDay);
        Sky.ChangeWeather(weather, onRoomLoad: false);
        Skip(after);
        return BytesAllocatedBy(() => WaitSeconds(seconds / FAST_FORWARD));
    }

    // Physics takes as many steps in fast time, and would make most of this test's. What is counted runs with it.
    private void Skip(float seconds)
    {
        LoopSystem whole = FrameLoop.Current;
        FrameLoop.Current = whole with { SubSystems = [.. whole.SubSystems!.Where(system => system.Type != typeof(Physics2D))] };
        WaitSeconds(seconds / FAST_FORWARD);
        FrameLoop.Current = whole;
        Tick();
    }
}
