using Content;
using Content.Cooking;

namespace Play;

public class ExhaustHoodTests() : PropTest(FurnishRoom)
{
    private static int Lamps => All<SpriteRenderer>().Count(lamp => lamp.Name == "hood-lamp-on");

    private static float Volume => All<AudioSource>().Where(fan => fan.IsPlaying && fan.Clip == Sounds.Kitchen.Fan.Value)
        .Sum(fan => fan.Volume);

    private static float SteamLasts => Part<ParticleSystem>("Hood/Steam/Steam (Entity Clone)").Main.StartLifetime.Max;

    private static void FurnishRoom(Stage room) => room.AddHood(683, 268);

    [Fact]
    public void Taps_make_it_stronger_and_then_stop_it()
    {
        (int, float, float)[] seen = new (int, float, float)[4];
        for (int tap = 0; tap < 4; tap++)
        {
            Tap("Hood");
            seen[tap] = (Lamps, MathF.Round(Volume, 2), MathF.Round(SteamLasts, 2));
            if (tap is 1 or 2)
            {
                LeaveAndComeBack();
                Assert.Equal(seen[tap], (Lamps, MathF.Round(Volume, 2), MathF.Round(SteamLasts, 2)));
            }
        }
        Assert.Equal([(1, 0.4f, 0.6f), (2, 0.65f, 0.8f), (3, 0.9f, 1), (0, 0, 0.6f)], seen);
    }
}
