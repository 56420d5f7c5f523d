using Content;

namespace Play;

/// <summary>Tests of day, night and weather, most of them in the street.</summary>
public class SkyTests() : PlaceTest(Street.Definition)
{
    private const float DUSK_SECONDS = 1.5f; // the change between day and night

    [Fact]
    public void Night_falls_behind_the_clouds_without_a_complaint()
    {
        Sky.StartNextWeather();
        WaitSeconds(DUSK_SECONDS);

        Sky.SwapDayTime();
        WaitSeconds(DUSK_SECONDS);

        Assert.DoesNotContain(Logged, line => line.Kind == LogKind.Warning);
    }

    [Fact]
    public void A_hundred_changes_between_day_and_night_leave_every_colour_as_it_was()
    {
        List<SpriteRenderer> sprites = All<SpriteRenderer>();
        List<Color> before = sprites.ConvertAll(sprite => sprite.Color);

        for (int i = 0; i < 100; i++)
        {
            Sky.SwapDayTime();
            Tick(1 + i % 5);
        }
        WaitSeconds(DUSK_SECONDS);

        Assert.Equal(before, sprites.ConvertAll(sprite => sprite.Color));
    }

    [Fact]
    public void A_street_lamp_brightens_a_toy_until_it_is_put_out_and_stays_out_that_night()
    {
        Sky.SetDayTime(false);
        WaitSeconds(DUSK_SECONDS);
        float brightnessInTheDark = Brightness("Dog");

        Carry(Toy("Dog"), Board.Pixels(Part<Transform>("Street lamp").LocalX) - 40, 670); // beside the lamp
        Assert.True(Brightness("Dog") > brightnessInTheDark + 0.2f);

        Tap("Street lamp/Post");
        Assert.Equal(brightnessInTheDark, Brightness("Dog"), 0.02f);
        Restart();
        Assert.False(IsShown("Street lamp/Light"));

        static float Brightness(string toy) => Toy(toy).GetComponentBelow<SpriteRenderer>()!.Color.R;
    }

    [Theory, InlineData("Street", "Firefighter"), InlineData("Campsite", "Momo")]
    public void Who_works_by_night_has_light(string place, string who)
    {
        Enter(place);
        SpriteRenderer look = Part<Transform>(who).GetComponentBelow<SpriteRenderer>()!;
        float byDay = look.Color.R;
        Sky.SetDayTime(false);
        WaitSeconds(DUSK_SECONDS);
        Assert.InRange(look.Color.R, byDay * 0.85f, byDay);
    }

    [Fact]
    public void The_night_sky_is_there_at_once_for_a_child_who_comes_out_of_a_house()
    {
        Enter(LivingRoom.Definition);
        Sky.SetDayTime(false);
        Enter(Street.Definition);

        Assert.Equal(1, Part<SpriteRenderer>("Sky/Night/sky-night").Color.A);
        Assert.True(IsShown("Moon"));
        Assert.False(IsShown("Sun"));
        Assert.True(IsShown("Street lamp/Light"));
    }

    [Fact]
    public void A_lit_room_does_not_flash_as_a_child_comes_in_by_night()
    {
        Enter(LivingRoom.Definition);
        Sky.SetDayTime(false);
        WaitSeconds(DUSK_SECONDS);
        List<float> brightnesses = [];
        Graphics.BeforeInterfaceDrawn += () =>
        {
            if (!Graphics.IsWindowCovered && Rooms.CurrentRoom == LivingRoom.Definition.Value)
                brightnesses.Add(Part<Transform>("Sofa").GetComponentBelow<SpriteRenderer>()!.Color.R);
        };

        LeaveAndComeBack();

        Assert.All(brightnesses, brightness => Assert.Equal(brightnesses[^1], brightness, 0.02f));
    }

    [Fact]
    public void Snow_grows_on_scenery_and_furniture_outlasts_a_visit_to_a_house_and_melts_in_the_sun()
    {
        Sky.ChangeWeather(WeatherState.snow, onRoomLoad: false);
        WaitSeconds(10);
        (float ground, float stand) = Snow();
        Assert.InRange(ground, 0.4f, 0.6f);

        Enter(LivingRoom.Definition);
        Assert.True(IsShown("Window/snow"));
        Assert.False(IsShown("Window/sunny"));
        Enter(Street.Definition);
        Assert.True(IsShown("Snowman"));
        Assert.InRange(Snow().OnGround, ground, ground + 0.1f);
        Assert.InRange(Snow().OnStand, stand * 0.7f, stand * 1.1f);

        Sky.StartNextWeather();
        WaitSeconds(5);
        Assert.Equal((0, 0), Snow());
        Assert.False(IsShown("Snowman"));

        static (float OnGround, float OnStand) Snow() => (Part<SpriteRenderer>("snow-cover").Color.A,
            Part<SpriteRenderer>("Newspaper stand/snow-cap-middle") is { IsEnabled: true } cap ? cap.Size.Y : 0);
    }

    [Theory, InlineData("Pool"), InlineData("Ballroom"), InlineData("FairyHouse"), InlineData("Station"), InlineData("Garden")]
    public void It_rains_before_windows_and_open_doors(string place)
    {
        Sky.ChangeWeather(WeatherState.rain, onRoomLoad: false);
        Enter(place);
        Assert.True(IsShown("Window/rain"));
        Assert.False(IsShown("Window/sunny"));
    }

    [Fact]
    public void In_the_rain_a_bolt_flashes_and_thunder_follows()
    {
        SpriteRenderer bolt = Part<SpriteRenderer>("lightning-1");
        Assert.False(bolt.IsEnabled);
        Sky.StartNextWeather();

        WaitUntil(() => bolt.IsEnabled, maxSeconds: 61);
        WaitUntil(() => Sounds.Weather.Thunder.Any(thunder => CountPlaying(thunder) > 0), maxSeconds: 2);
        Assert.False(bolt.IsEnabled);
        AudioSource thunder = All<AudioSource>().Find(source => Sounds.Weather.Thunder.Any(clap => clap.Value == source.Clip))!;
        Assert.Equal(0, thunder.SpatialBlend); // thunder is as loud at the other end of the street
    }
}
