using Framework.Actions;
using Framework.Extensions;

namespace Core.Tests;

/// <summary>
/// When it rains, lightning flashes from one to three times, and thunder follows half a second after the last flash. Each number of flashes
/// has a thunder of its own.
/// </summary>
public class ThunderTests : EnvironmentTest
{
    private readonly SpriteRenderer _bolt;

    public ThunderTests() => _bolt = Build(() =>
    {
        SpriteRenderer bolt = new GameObject("Sky").AddComponent<SpriteRenderer>();
        WeatherThunderAndLightning storm = bolt.GameObject.AddComponent<WeatherThunderAndLightning>();
        storm.lightningSprites = [bolt];
        storm.thunderSounds = [Silence.Clip("1"), Silence.Clip("2"), Silence.Clip("3")]; // named after the number of flashes before them
        storm.audioControl = bolt.GameObject.AddComponent<ActionAudioControl>();
        storm.audioControl.control.clip = storm.thunderSounds[0];
        storm.randomTimeUntilThunderHeavy = new Vector2(2, 3); // from 2 to 3 seconds
        storm.randomTimeUntilThunderLight = new Vector2(2, 3);
        return bolt;
    });

    // The thunder that is heard now.
    private static AudioClip? Clap => FindAll<AudioSource>().Find(source => source.IsPlaying)?.Clip;

    [Fact]
    public void In_the_rain_each_clap_comes_half_a_second_after_its_number_of_flashes()
    {
        Sky.StartNextWeather(); // rain
        for (int round = 0; round < 4; round++)
        {
            int flashes = 0;
            float lastFlash = 0;
            bool wasShown = false;
            WaitUntil(() =>
            {
                if (_bolt.IsEnabled && !wasShown)
                {
                    flashes++;
                    lastFlash = Time.Now;
                }
                wasShown = _bolt.IsEnabled;
                return Clap != null;
            }, maxSeconds: 5);

            Assert.Equal($"{flashes}", Clap!.Name);
            Assert.InRange(Time.Now - lastFlash, 0.55f, 0.75f);
            WaitSeconds(1.2f);
        }
    }

    [Fact]
    public void Snow_ends_the_storm_and_leaves_no_flash_standing()
    {
        Sky.StartNextWeather(); // rain
        WaitUntil(() => _bolt.IsEnabled, maxSeconds: 4);

        Sky.StartNextWeather(); // snow
        Find<WeatherThunderAndLightning>().StartLightning();

        for (int frame = 0; frame < 150; frame++)
        {
            Assert.Equal((false, null), (_bolt.IsEnabled, Clap));
            Tick();
        }
    }
}
