using static Content.Pictures.Sky;

namespace Content;

/// <summary>
/// The sky of an outdoor place. By day it has a sun, by night a moon and stars, and always clouds that drift past. In rain it is grey, with
/// lightning now and then. Sun, moon and clouds answer a touch.
/// </summary>
internal static class Skies
{
    // Pixels.
    private const float CLOUD_SPACING = 520;
    private const float STAR_SPACING = 310;
    private const float BOLT_SPACING = 640;
    private const float OUT_OF_SIGHT = 160; // beyond the ends of the scenery, where clouds leave and come back

    private static readonly Picture[] _clouds = [Cloud1, Cloud2, Cloud3, Cloud4];

    // Pixels from the top. Clouds and stars take these heights in turn.
    private static readonly float[] _cloudYs = [112, 70, 140, 58, 96, 170, 80];
    private static readonly float[] _starYs = [76, 34, 104, 22, 60, 134, 44];

    /// <param name="sunX">The x of the sun. The moon is a little further to the right and lower.</param>
    /// <param name="sunY">The y of the sun.</param>
    public static void AddSky(this Backdrop scenery, float sunX, float sunY)
    {
        Place place = scenery.Location;
        Piece sky = scenery.AddGroup("Sky").AddFullWidthStrip(place, SkyDay).IgnoredByLamps();
        sky.InWeather(WeatherState.rain, WeatherState.snow).Shows(sky.AddBand("Grey", SkyGrey, place));
        sky.AtNightInScenery().Fades(sky.AddBand("Night", SkyNight, place).Glowing());
        sky.AddSunAndMoon(place, sunX, sunY);
        sky.AddStorm(place);
        sky.AddClouds(place);
    }

    /// <summary>Adds a layer of the sky that reaches from one end of the place to the other.</summary>
    private static Piece AddBand(this Piece sky, string name, Picture tile, Place place) =>
        sky.AddGroup(name).AddFullWidthStrip(place, tile);

    /// <summary>Adds what is only seen in a clear sky: the sun by day, the moon and the stars by night.</summary>
    private static void AddSunAndMoon(this Piece sky, Place place, float sunX, float sunY)
    {
        Piece clear = sky.AddGroup("Clear");
        Piece day = clear.AddGroup("By day");
        Piece night = clear.AddGroup("By night").Glowing();
        sky.InWeather(WeatherState.sunny).Shows(clear);
        Switch isNight = sky.AtNightInScenery().Hides(day).Shows(night);
        night.AddStars(place);
        isNight.TurnedOff.Wobbles(day.PutSun(sunX, sunY));
        isNight.TurnedOn.Wobbles(night.PutMoon(sunX + 24, sunY + 14));
    }

    private static Piece PutSun(this Piece day, float x, float y)
    {
        Piece sun = day.AddGroup("Sun", x, y).Glowing();
        Piece rays = sun.AddGroup("Rays"); // a tap spins all rays once, while their picture turns slowly all the time
        rays.Always().Spins(rays.Put(SunRays).Scaled(0.85f), secondsPerTurn: 60);
        sun.Layers(Sun).Pressed().Wobbles().Spins(rays).Sounds(Sounds.Magic.Sunrise).Puffs(Puff.Sparkles, 0, 50);
        return sun;
    }

    private static Piece PutMoon(this Piece night, float x, float y)
    {
        Piece moon = night.AddGroup("Moon", x, y).Layers(Moon);
        moon.Pressed().Swings(degrees: 24).Sounds(Sounds.Magic.Nightfall).Puffs(Puff.Sparkles, 0, 50);
        return moon;
    }

    /// <summary>Adds many small stars, and a few large ones that twinkle, each at its own pace.</summary>
    private static void AddStars(this Piece night, Place place)
    {
        night.AddBand("Stars", Stars, place);
        for (int i = 1; i * STAR_SPACING < place.Width; i++)
        {
            float y = _starYs[i % _starYs.Length];
            float secondsToGrow = 1.1f + i % 4 * 0.3f; // neighbours twinkle at different paces
            AnimationClip twinkle = new AnimationClip("Twinkle") { Loops = true }
                .Scale(AnimationClip.ITSELF, (0, 0.5f), (secondsToGrow, 1.15f), (2 * secondsToGrow, 0.5f));
            night.Put(Star, i * STAR_SPACING, y).GameObject.Animate(twinkle);
        }
    }

    private static void AddClouds(this Piece sky, Place place)
    {
        for (int i = 0; (i + 1) * CLOUD_SPACING < place.Width; i++) sky.AddCloud(i, place);
    }

    /// <summary>Adds a cloud that drifts to the right, and comes back on the left. In rain it is dark and heavy.</summary>
    private static void AddCloud(this Piece sky, int index, Place place)
    {
        float y = _cloudYs[index % _cloudYs.Length];
        Piece drift = sky.AddGroup("Drift", (index + 0.7f) * CLOUD_SPACING, y);
        Piece cloud = drift.AddGroup("Cloud");
        Piece fair = cloud.Put(_clouds[index % _clouds.Length]);
        Piece heavy = cloud.Put(CloudRain).Scaled(1.15f).Tinted(Color.Hex(0xC9CFE4));
        Switch isRaining = cloud.InWeather(WeatherState.rain).Hides(fair).Shows(heavy);
        cloud.Pressed().Wobbles().Sounds(Sounds.Weather.Gust).Puffs(Puff.Drops);
        isRaining.TurnedOn.Wobbles();

        MovementWithSpeed wind = drift.Add<MovementWithSpeed>();
        float beyondEnds = place.WidthBeyondEnds + OUT_OF_SIGHT;
        float pixelsPerSecond = 7 + index % 3 * 2; // neighbours drift at different paces
        wind.startValue = Board.Offset(-beyondEnds, y);
        wind.endValue = Board.Offset(place.Width + beyondEnds, y);
        wind.speed = Board.Units(pixelsPerSecond);
        wind.animationCurve = AnimationCurve.Linear(0, 0, 1, 1);
    }

    /// <summary>Adds lightning and thunder. Only the sky becomes pale: a flash over the whole screen would frighten children.</summary>
    private static void AddStorm(this Piece sky, Place place)
    {
        Piece flash = sky.AddBand("Lightning", SkyGrey, place).Tinted(Color.White.WithAlpha(0.3f)).Glowing();
        for (int i = 0; i * BOLT_SPACING < place.Width; i++)
        {
            Picture bolt = i % 2 == 0 ? Lightning1 : Lightning2;
            flash.Put(bolt, (i + 0.6f) * BOLT_SPACING, -10);
        }

        WeatherThunderAndLightning storm = flash.Add<WeatherThunderAndLightning>();
        storm.lightningSprites = [.. flash.GameObject.GetComponentsBelow<SpriteRenderer>()]; // the bolts, and the pale sky behind them
        storm.thunderSounds = [.. Sounds.Weather.Thunder.Clips()];
        storm.timeOfLightning = 0.18f; // seconds of each flash
        storm.audioControl = flash.Add<ActionAudioControl>();
        ActionModuleAudioControl thunder = storm.audioControl.control;
        thunder.clip = storm.thunderSounds[0];
        thunder.is3D = false; // heard everywhere: the sound would come from the middle of the sky, which may be far away in a wide place
    }
}
