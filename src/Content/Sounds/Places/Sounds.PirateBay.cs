using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the pirate bay. <see cref="Song"/> tells how notes are written.</summary>
    public static class PirateBay
    {
        /// <summary>By day: waves that lap against wood, gulls, and now and then a rope that creaks.</summary>
        public static readonly SoundAsset Day = Loop("bay/day", seconds: 14, tape => tape
            .Wash(hertz: 620, level: 0.05, sharpness: 0.8, tremolo: new(Rate: 0.25, Depth: 0.6))
            .AtSecond(2).Birdsong(hertz: 1500, chirps: 2, level: 0.12)
            .AtSecond(5).Creak(seconds: 1.4, slipsPerSecond: [5, 9, 4], hertz: 210, level: 0.1)
            .AtSecond(9).Birdsong(hertz: 1250, chirps: 3, level: 0.1)
            .AtSecond(11.5).Creak(seconds: 1.1, slipsPerSecond: [4, 7], hertz: 180, level: 0.08), Loudness.Faint);

        /// <summary>By night: waves, a rope that creaks, and an owl.</summary>
        public static readonly SoundAsset Night = Loop("bay/night", seconds: 14, tape => tape
            .Wash(hertz: 420, level: 0.05, sharpness: 0.8, tremolo: new(Rate: 0.2, Depth: 0.6))
            .AtSecond(4).Creak(seconds: 1.5, slipsPerSecond: [4, 7, 3], hertz: 170, level: 0.08)
            .AtSecond(10).Hoot(seconds: 0.7, hertz: 392, level: 0.06), Loudness.Faint);

        /// <summary>The beating wings of the flying ship.</summary>
        public static readonly SoundAsset Flying = Loop("bay/flying", seconds: 2.4, tape => tape
            .Repeat(4, interval: 0.6, turn => tape
                .Noise(seconds: 0.5, hertz: turn % 2 == 0 ? [300, 900, 380] : [420, 700, 300], level: 0.7, Envelope.Swell)));

        /// <summary>The crocodile snaps at somebody, and misses.</summary>
        public static readonly SoundAsset CrocodileSnaps = Once("bay/snap", seconds: 0.7, tape => tape
            .Tone(seconds: 0.12, hertz: [300, 190], level: 0.8, Envelope.Held, Timbre.Round)
            .AtSecond(0.14).Bubble(hertz: 240)
            .AtSecond(0.3).Tone(seconds: 0.32, hertz: [260, 330, 200], level: 0.5, vibrato: new(Rate: 9, Depth: 0.05)));

        /// <summary>A crocodile is tickled, and giggles in a deep voice.</summary>
        public static readonly SoundAsset CrocodileGiggles = Once("bay/crocodile", seconds: 0.9, tape => tape
            .Repeat(3, interval: 0.24, turn => tape
                .Say(new(Hertz: 115 + 15 * turn, FormantScale: 0.95, Breath: 0.4), "rao", seconds: 0.22, pitchFactor: [1, 1.35, 0.9],
                    tremolo: new(Rate: 31, Depth: 0.6))));

        /// <summary>Somebody large yawns, such as a crocodile or the moon.</summary>
        public static readonly SoundAsset Yawn = Once("bay/yawn", seconds: 1.6, tape => tape
            .Say(new(Hertz: 130, FormantScale: 0.95, Breath: 0.3), "haaaoum", seconds: 1.5, pitchFactor: [1.1, 1.5, 1.35, 0.7],
                envelope: Envelope.Gentle));

        /// <summary>A parrot chatters two words.</summary>
        public static readonly SoundAsset Parrot = Once("bay/parrot", seconds: 0.8, tape => tape
            .Squawk("aea", seconds: 0.22, pitchFactor: [1.2, 1.7, 1.2])
            .AtSecond(0.3).Squawk("aoea", seconds: 0.45, pitchFactor: [1.4, 1.8, 1.5, 1]));

        /// <summary>A cannon shoots confetti.</summary>
        public static readonly SoundAsset ConfettiCannon = Once("bay/pop", seconds: 1.4, tape => tape
            .Thud(hertz: 80, level: 1).Noise(seconds: 0.3, hertz: [1800, 500], level: 0.6, Envelope.Puff)
            .AtSecond(0.16).Twinkle(count: 9, interval: 0.07, lowestHertz: 1400, level: 0.4));

        /// <summary>The rock with the face plays a call on a trumpet.</summary>
        public static readonly SoundAsset RockCalls = Once("bay/call", seconds: 1.9, tape => tape
            .Notes(Trumpet, beatSeconds: 0.16, "C4 G4 C5:2 - G4 C5:4")
            .Echo(share: 0.35), Loudness.Soft);
    }
}
