using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Magic, surprises, success and failure. <see cref="Song"/> tells how notes are written.</summary>
    public static class Magic
    {
        public static readonly SoundAsset Sparkle = Once("magic/sparkle", seconds: 1, tape => tape
            .Twinkle(count: 7, interval: 0.045, lowestHertz: 1047)
            .Echo(share: 0.3), Loudness.Soft);

        public static readonly SoundAsset Appear = Once("magic/appear", seconds: 0.7, tape => tape
            .Bubble(hertz: 440)
            .AtSecond(0.06).Twinkle(count: 3, interval: 0.05, lowestHertz: 1047, level: 0.4));

        public static readonly SoundAsset Vanish = Once("magic/vanish", seconds: 0.45, tape => tape
            .Noise(seconds: 0.4, hertz: [1600, 500], level: 0.7, Envelope.Puff)
            .Tone(seconds: 0.3, hertz: [900, 300], level: 0.6), Loudness.Soft);

        public static readonly SoundAsset Grow = Once("magic/grow", seconds: 0.9, tape => tape
            .Tone(seconds: 0.5, hertz: [260, 380, 784], level: 0.6, Envelope.Gentle, Timbre.Round, vibrato: new(Rate: 12, Depth: 0.03))
            .AtSecond(0.45).Strike(Resonator.Tine, hertz: 1047, ring: 0.45));

        public static readonly SoundAsset Surprise = Once("magic/surprise", seconds: 1.3, tape => tape
            .Bubble(hertz: 330)
            .AtSecond(0.08).Notes(Glockenspiel, beatSeconds: 0.08, "G5 C6 E6+G6", level: 0.6)
            .Echo(share: 0.2));

        public static readonly SoundAsset Success = Once("magic/success", seconds: 1.4, tape => tape
            .Notes(Marimba, beatSeconds: 0.11, "C5 E5 G5 E5+G5+C6")
            .Notes(Glockenspiel, beatSeconds: 0.11, "-:3 C6", level: 0.5)
            .Echo(share: 0.2));

        public static readonly SoundAsset Oops = Once("magic/oops", seconds: 1, tape => tape
            .Notes(Clarinet, beatSeconds: 0.2, "E4 Eb4 D4:2.5"), Loudness.Soft);

        public static readonly SoundAsset Sunrise = Once("magic/sunrise", seconds: 1.8, tape => tape
            .Notes(Flute, beatSeconds: 0.14, "C5 E5 G5 C6:3")
            .AtSecond(0.8).Birdsong(hertz: 2800, chirps: 3, level: 0.25)
            .Echo(share: 0.3));

        public static readonly SoundAsset Nightfall = Once("magic/nightfall", seconds: 2.2, tape => tape
            .Notes(MusicBox, beatSeconds: 0.2, "C6 G5 E5 C5").Notes(Strings, beatSeconds: 1.3, "C4+G4", level: 0.5)
            .Echo(share: 0.4), Loudness.Soft);
    }
}
