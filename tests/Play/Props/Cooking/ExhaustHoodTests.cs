using Content;
using Content.Cooking;

namespace Play;

public class ExhaustHoodTests() : PropTest(FurnishRoom)
{
    private static int LitLampCount => All<SpriteRenderer>().Count(lamp => lamp.Name == "hood-lamp-on");

    private static float Volume => All<AudioSource>().Where(fan => fan.IsPlaying && fan.Clip == Sounds.Kitchen.Fan.Value)
        .Sum(fan => fan.Volume);

    private static float SteamSeconds => Part<ParticleSystem>("Hood/Steam/Steam (Entity Clone)").Main.StartLifetime.Max;

    private static void FurnishRoom(Stage room) => room.AddHood(683, 268);

    [Fact]
    public void Taps_make_it_stronger_and_then_stop_it()
    {
        Tap("Hood");
        AssertHood(lamps: 1, volume: 0.4f, steamSeconds: 0.6f);

        Tap("Hood");
        AssertHood(lamps: 2, volume: 0.65f, steamSeconds: 0.8f);
        LeaveAndComeBack();
        AssertHood(lamps: 2, volume: 0.65f, steamSeconds: 0.8f);

        Tap("Hood");
        AssertHood(lamps: 3, volume: 0.9f, steamSeconds: 1);
        LeaveAndComeBack();
        AssertHood(lamps: 3, volume: 0.9f, steamSeconds: 1);

        Tap("Hood");
        AssertHood(lamps: 0, volume: 0, steamSeconds: 0.6f);
    }

    private static void AssertHood(int lamps, float volume, float steamSeconds)
    {
        Assert.Equal(lamps, LitLampCount);
        Assert.Equal(volume, Volume, tolerance: 0.005f);
        Assert.Equal(steamSeconds, SteamSeconds, tolerance: 0.005f);
    }
}
