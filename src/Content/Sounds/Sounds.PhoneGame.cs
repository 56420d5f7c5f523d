using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>
    /// The three games on the toy phone: one with fruit to slice, one of climbing, and one with a bee. <see cref="Song"/> tells how notes
    /// are written.
    /// </summary>
    public static class PhoneGame
    {
        public static readonly SoundAsset Opened = Once("phone-game/opened", seconds: 0.9, tape => tape
            .Notes(Marimba, beatSeconds: 0.07, "C5 E5 G5 C6 E6")
            .AtSecond(0.3).Twinkle(count: 4, interval: 0.06, lowestHertz: 1047, level: 0.4), Loudness.Soft);

        public static readonly SoundAsset Closed = Once("phone-game/closed", seconds: 0.7, tape => tape
            .Notes(Marimba, beatSeconds: 0.08, "E6 C6 G5 C5").Whoosh(seconds: 0.3, hertz: [1800, 600], level: 0.2), Loudness.Soft);

        public static readonly SoundAsset Started = Once("phone-game/started", seconds: 0.8, tape => tape
            .Notes(Trumpet, beatSeconds: 0.11, "G4 G4 C5:3").Strike(Resonator.Drumhead, hertz: 165, ring: 0.4));

        public static readonly SoundAsset Over = Once("phone-game/over", seconds: 1.3, tape => tape
            .Notes(Clarinet, beatSeconds: 0.15, "G5 E5 C5 G4:2")
            .Notes(Glockenspiel, beatSeconds: 0.15, "-:4 C6:2", level: 0.4));

        /// <summary>A new record: a fanfare. It begins late, because <see cref="Over"/> plays at the same time.</summary>
        public static readonly SoundAsset Best = Once("phone-game/best", seconds: 2.6, tape => tape
            .AtSecond(0.8).Notes(Trumpet, beatSeconds: 0.12, "C5 C5 C5 E5:2 C5 E5 G5:4")
            .AtSecond(0.8).Notes(Glockenspiel, beatSeconds: 0.12, "-:5 E6 G6 C7", level: 0.6)
            .AtSecond(1.6).Twinkle(count: 8, interval: 0.05, lowestHertz: 1047, level: 0.5)
            .Echo(share: 0.25));

        public static readonly SoundAsset FruitMusic = LoopSong("phone-game/fruit-music", PhoneSongs.Fruit, Loudness.Soft);
        public static readonly SoundAsset ClimbMusic = LoopSong("phone-game/climb-music", PhoneSongs.Climb, Loudness.Soft);
        public static readonly SoundAsset BeeMusic = LoopSong("phone-game/bee-music", PhoneSongs.Bee, Loudness.Soft);

        /// <summary>A piece of fruit is sliced.</summary>
        public static readonly SoundAsset[] Slices = ThreeVariants("phone-game/slice", seconds: 0.4, (tape, factor) => tape
            .Noise(seconds: 0.09, hertz: [1500 * factor, 5200 * factor], level: 0.8, Envelope.Puff, sharpness: 1.5)
            .AtSecond(0.05).Noise(seconds: 0.16, hertz: [900 * factor, 400 * factor], level: 0.9, Envelope.Hit, sharpness: 1.2)
            .Bubbles(count: 5, within: 0.2, lowestHertz: 320 * factor, highestHertz: 800 * factor, level: 0.8));

        public static readonly SoundAsset Treat = Once("phone-game/treat", seconds: 0.7, tape => tape
            .Noise(seconds: 0.09, hertz: [1500, 5200], level: 0.6, Envelope.Puff, sharpness: 1.5)
            .Bubbles(count: 4, within: 0.2, lowestHertz: 400, highestHertz: 900, level: 0.6)
            .AtSecond(0.06).Twinkle(count: 5, interval: 0.05, lowestHertz: 1319, level: 0.7));

        /// <summary>Several pieces of fruit are sliced at once.</summary>
        public static readonly SoundAsset Combo = Once("phone-game/combo", seconds: 1.1, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.07, "C6 E6 G6 C7:2")
            .Notes(Marimba, beatSeconds: 0.07, "C5 E5 G5 C6", level: 0.6));

        public static readonly SoundAsset Bang = Once("phone-game/bang", seconds: 1, tape => tape
            .Thud(hertz: 95, level: 1.2).Noise(seconds: 0.6, hertz: [1600, 300], level: 0.9, Envelope.Hit, sharpness: 0.6)
            .AtSecond(0.25).Clatter(Resonator.Wood, count: 6, within: 0.4, hertz: 500, ring: 0.1), Loudness.Bold);

        /// <summary>The time is running out.</summary>
        public static readonly SoundAsset Hurry = Loop("phone-game/hurry", seconds: 1, tape => tape.TickTock(seconds: 1));
        public static readonly SoundAsset LastSeconds = Loop("phone-game/last-seconds", seconds: 0.5, tape => tape
            .Repeat(2, interval: 0.25, turn => tape.Strike(Resonator.Chime, hertz: turn == 0 ? 1319 : 1047, ring: 0.2)));

        public static readonly SoundAsset Land = Once("phone-game/land", seconds: 0.3, tape => tape
            .Thud(hertz: 190, level: 0.7).Strike(Resonator.Bar, hertz: 523, ring: 0.25, level: 0.6), Loudness.Soft);

        public static readonly SoundAsset Crumble = Once("phone-game/crumble", seconds: 1.1, tape => tape
            .Creak(seconds: 0.3, slipsPerSecond: [30, 60], hertz: 700, level: 0.6)
            .Clatter(Resonator.Wood, count: 14, within: 1, hertz: 620, ring: 0.06), Loudness.Soft);

        public static readonly SoundAsset Ouch = Once("phone-game/ouch", seconds: 0.9, tape => tape
            .Bubble(hertz: 520)
            .AtSecond(0.06)
            .Tone(seconds: 0.8, hertz: [1300, 900, 320], level: 0.8, Envelope.Held, Timbre.Round, vibrato: new(Rate: 8, Depth: 0.03)));

        public static readonly SoundAsset Bump = Once("phone-game/bump", seconds: 0.7, tape => tape
            .Thud(hertz: 170)
            .AtSecond(0.06)
            .Tone(seconds: 0.55, hertz: [520, 640, 300], level: 0.7, Envelope.Gentle, Timbre.Round, vibrato: new(Rate: 14, Depth: 0.06)));
    }
}
