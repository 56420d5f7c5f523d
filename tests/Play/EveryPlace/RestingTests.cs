namespace Play;

/// <summary>A place that nobody touches leaves no garbage, while people blink and snore, clouds drift and it thunders.</summary>
public class RestingTests : PlaceTest
{
    private const float FAST_FORWARD = 10;

    // Seconds. What happens for the first time makes what it then keeps: a voice, a tween, the runtime's way to a method.
    private const float ALL_HAS_HAPPENED_AFTER = 300, WEATHER_TURNS_IN = 60, WATCHED = 120;

    [Theory, MemberData(nameof(EveryPlace))]
    public void A_place_at_rest_allocates_nothing_in_any_weather(string place)
    {
        Enter(place);
        Time.Scale = FAST_FORWARD;

        long rainyNight = BytesAtRest(WeatherState.rain, isDay: false, after: ALL_HAS_HAPPENED_AFTER);
        long snowyNight = BytesAtRest(WeatherState.snow, isDay: false, after: WEATHER_TURNS_IN);
        long sunnyDay = BytesAtRest(WeatherState.sunny, isDay: true, after: WEATHER_TURNS_IN);

        Assert.Equal((0, 0, 0), (rainyNight, snowyNight, sunnyDay));
    }

    private long BytesAtRest(WeatherState weather, bool isDay, float after)
    {
        Sky.SetDayTime(isDay);
        Sky.ChangeWeather(weather, onRoomLoad: false);
        Pass(after / FAST_FORWARD);
        return BytesAllocatedBy(() => Pass(WATCHED / FAST_FORWARD));
    }
}
