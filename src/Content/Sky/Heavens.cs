using static Content.Pictures.Sky;

namespace Content;

/// <summary>All that is above the hills, at every hour and in every weather. Sun, moon and clouds answer a touch.</summary>
internal static class Heavens
{
    private const float CLOUD_EVERY = 520;
    private const float TWINKLE_EVERY = 310;
    private const float BOLT_EVERY = 640;
    private const float OUT_OF_SIGHT = 160; // beyond all scenery, where a cloud leaves and comes back

    private static readonly Picture[] _clouds = [Cloud1, Cloud2, Cloud3, Cloud4];
    private static readonly float[] _heights = [112, 70, 140, 58, 96, 170, 80];

    public static void AddHeavens(this Backdrop scenery, float sunX, float sunY)
    {
        Place place = scenery.Location;
        Piece sky = scenery.Thing("Sky").StripAlong(place, SkyDay).IgnoredByLamps();
        sky.InWeather(WeatherState.rain, WeatherState.snow).Shows(sky.Band("Grey", SkyGrey, place));
        sky.AllNight().Fades(sky.Band("Night", SkyNight, place).Glowing());

        Piece clear = sky.Thing("Clear");
        Piece day = clear.Thing("By day");
        Piece night = clear.Thing("By night").Glowing();
        sky.InWeather(WeatherState.sunny).Shows(clear);
        Switch nightfall = sky.AllNight().Hides(day).Shows(night);
        night.PutStars(place);
        nightfall.TurnedOff.Wobbles(day.PutSun(sunX, sunY));
        nightfall.TurnedOn.Wobbles(night.PutMoon(sunX + 24, sunY + 14));

        sky.AddStorm(place);
        for (int i = 0; (i + 1) * CLOUD_EVERY < place.Width; i++) sky.PutCloud(i, place);
    }

    private static Piece Band(this Piece sky, string name, Picture picture, Place place) =>
        sky.Thing(name).StripAlong(place, picture);

    private static Piece PutSun(this Piece day, float x, float y)
    {
        Piece sun = day.Thing("Sun", x, y).Glowing();
        Piece rays = sun.Thing("Rays");
        rays.Always().Spins(rays.Put(SunRays).Scaled(0.85f), secondsPerTurn: 60);
        sun.Layers(Sun).Pressed().Wobbles().Spins(rays).Sounds(Sounds.Magic.Sunrise).Puffs(Puff.Sparkles, 0, 50);
        return sun;
    }

    private static Piece PutMoon(this Piece night, float x, float y)
    {
        Piece moon = night.Thing("Moon", x, y).Layers(Moon);
        moon.Pressed().Swings(degrees: 24).Sounds(Sounds.Magic.Nightfall).Puffs(Puff.Sparkles, 0, 50);
        return moon;
    }

    private static void PutStars(this Piece night, Place place)
    {
        night.Band("Stars", Stars, place);
        for (int i = 1; i * TWINKLE_EVERY < place.Width; i++)
        {
            float beat = 1.1f + i % 4 * 0.3f;
            night.Put(Star, i * TWINKLE_EVERY, _heights[i % _heights.Length] - 36).GameObject
                .Animate(new AnimationClip("Twinkle") { Loops = true }.Scale("", (0, 0.5f), (beat, 1.15f), (2 * beat, 0.5f)));
        }
    }

    private static void PutCloud(this Piece sky, int index, Place place)
    {
        float y = _heights[index % _heights.Length];
        Piece drift = sky.Thing("Drift", (index + 0.7f) * CLOUD_EVERY, y);
        Piece cloud = drift.Thing("Cloud");
        Piece fair = cloud.Put(_clouds[index % _clouds.Length]);
        Piece heavy = cloud.Put(CloudRain).Scaled(1.15f).Tinted(Color.Hex(0xC9CFE4));
        Switch overcast = cloud.InWeather(WeatherState.rain).Hides(fair).Shows(heavy);
        cloud.Pressed().Wobbles().Sounds(Sounds.Weather.Gust).Puffs(Puff.Drops);
        overcast.TurnedOn.Wobbles();

        MovementWithSpeed wind = drift.Add<MovementWithSpeed>();
        float beyond = place.PastTheEnds + OUT_OF_SIGHT;
        wind.startValue = Board.Offset(-beyond, y);
        wind.endValue = Board.Offset(place.Width + beyond, y);
        wind.speed = Board.Units(7 + index % 3 * 2);
        wind.animationCurve = AnimationCurve.Linear(0, 0, 1, 1);
    }

    // Only the sky pales: a flash over the whole screen would frighten.
    private static void AddStorm(this Piece sky, Place place)
    {
        Piece flash = sky.Band("Lightning", SkyGrey, place).Tinted(Color.White.WithAlpha(0.3f)).Glowing();
        for (int i = 0; i * BOLT_EVERY < place.Width; i++)
            flash.Put(i % 2 == 0 ? Lightning1 : Lightning2, (i + 0.6f) * BOLT_EVERY, -10);

        WeatherThunderAndLightning storm = flash.Add<WeatherThunderAndLightning>();
        storm.lightningSprites = [.. flash.GameObject.GetComponentsBelow<SpriteRenderer>()];
        storm.thunderSounds = [.. Sounds.Weather.Thunder.Clips()];
        storm.timeOfLightning = 0.18f;
        storm.audioControl = flash.Add<ActionAudioControl>();
        ActionModuleAudioControl thunder = storm.audioControl.control;
        thunder.clip = storm.thunderSounds[0];
        thunder.is3D = false; // the sky is as wide as the place, and its middle would be out of hearing from most of it
    }
}
