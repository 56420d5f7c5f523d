using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>
    /// The riddles of the puzzle island: the sun mirrors, the bow, and the hunt for shadows. <see cref="Song"/> tells how notes are
    /// written.
    /// </summary>
    public static class Riddle
    {
        /// <summary>Light falls on another mirror.</summary>
        public static readonly SoundAsset RayHitsMirror = Once("riddle/ray", seconds: 1.1, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.07, "G5 C6 E6:4")
            .Echo(share: 0.3), Loudness.Soft);

        /// <summary>The light has reached the gem, which begins to turn.</summary>
        public static readonly SoundAsset GemTurns = Once("riddle/gem", seconds: 1.4, tape => tape
            .Noise(seconds: 1, hertz: [400, 2600], level: 0.25, Envelope.Swell)
            .Repeat(10, interval: 0.1, turn => tape.Strike(Resonator.Glass, hertz: 900 + 120 * turn, ring: 0.4, level: 0.35)));

        /// <summary>The gem is lit, and the curtain before the treasure is open.</summary>
        public static readonly SoundAsset CurtainOpens = Once("riddle/revealed", seconds: 2.4, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.12, "C5 G5 E5 C6 - E6 G6 C7:5")
            .AtSecond(0.5).Twinkle(count: 12, interval: 0.09, lowestHertz: 1800, level: 0.25)
            .Echo(share: 0.35));

        /// <summary>A bow is drawn.</summary>
        public static readonly SoundAsset BowDrawn = Once("riddle/bow-drawn", seconds: 0.5, tape => tape
            .Creak(seconds: 0.45, slipsPerSecond: [40, 90], hertz: 480, level: 0.5), Loudness.Soft);

        /// <summary>A bow shoots.</summary>
        public static readonly SoundAsset BowShoots = Once("riddle/bow-shoots", seconds: 0.7, tape => tape
            .Tone(seconds: 0.5, hertz: [340, 190, 230], level: 1, Envelope.Puff, Timbre.Reedy, vibrato: new(Rate: 22, Depth: 0.08))
            .Noise(seconds: 0.3, hertz: [900, 2600], level: 0.35, Envelope.Swell));

        public static readonly SoundAsset MonkeyGiggles = Once("riddle/monkey-giggles", seconds: 0.9, tape => tape
            .Repeat(5, interval: 0.14, turn => tape
                .Say(new(Hertz: 560 + 60 * (turn % 3), FormantScale: 1.5, Breath: 0.2), "hia", seconds: 0.13, pitchFactor: [1, 1.45])));

        /// <summary>The bowl swallows an offering.</summary>
        public static readonly SoundAsset Swallowed = Once("riddle/swallowed", seconds: 0.7, tape => tape
            .Tone(seconds: 0.3, hertz: [380, 170], level: 0.8, Envelope.Swell, Timbre.Round)
            .AtSecond(0.28).Bubble(hertz: 260)
            .AtSecond(0.4).Bubble(hertz: 420));

        /// <summary>The rainbow gets another stripe, because the shadow has got what it wished for.</summary>
        public static readonly SoundAsset RainbowStripe = Once("riddle/stripe", seconds: 2.2, tape => tape
            .Repeat(8, interval: 0.09, turn => tape.Strike(Resonator.Bell, hertz: 520 + 95 * turn, ring: 1, level: 0.4))
            .AtSecond(0.85).Notes(Glockenspiel, beatSeconds: 0.1, "E6 G6 C7:4")
            .Echo(share: 0.35));

        /// <summary>The cave answers in surprise when something is put into it.</summary>
        public static readonly SoundAsset CaveAnswers = Once("riddle/cave", seconds: 1.1, tape => tape
            .Thud(hertz: 120, level: 0.5)
            .AtSecond(0.2).Say(new(Hertz: 150, FormantScale: 0.9), "huom", seconds: 0.6, pitchFactor: [1, 1.5, 1.25])
            .Echo(share: 0.5), Loudness.Soft);
    }
}
