using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The three games on the phone.</summary>
    public static class PhoneGame
    {
        public static readonly SoundAsset Opened = Once("phone-game/opened", 0.9, t => t
            .Notes(Marimba, 0.07, "C5 E5 G5 C6 E6").At(0.3).Twinkle(4, 0.06, 1047, 0.4), Loudness.Soft);

        public static readonly SoundAsset Closed = Once("phone-game/closed", 0.7, t => t
            .Notes(Marimba, 0.08, "E6 C6 G5 C5").Whoosh(0.3, [1800, 600], 0.2), Loudness.Soft);

        public static readonly SoundAsset Started = Once("phone-game/started", 0.8, t => t
            .Notes(Trumpet, 0.11, "G4 G4 C5:3").Strike(Resonator.Drumhead, 165, 0.4));

        public static readonly SoundAsset Over = Once("phone-game/over", 1.3, t => t
            .Notes(Clarinet, 0.15, "G5 E5 C5 G4:2").Notes(Glockenspiel, 0.15, "-:4 C6:2", 0.4));

        /// <summary>Heard over the end of the game: a fanfare.</summary>
        public static readonly SoundAsset Best = Once("phone-game/best", 2.6, t => t
            .At(0.8).Notes(Trumpet, 0.12, "C5 C5 C5 E5:2 C5 E5 G5:4").At(0.8).Notes(Glockenspiel, 0.12, "-:5 E6 G6 C7", 0.6)
            .At(1.6).Twinkle(8, 0.05, 1047, 0.5).Echo(0.25));

        public static readonly SoundAsset FruitMusic = Loop("phone-game/fruit-music", PhoneSongs.Fruit, Loudness.Soft);
        public static readonly SoundAsset ClimbMusic = Loop("phone-game/climb-music", PhoneSongs.Climb, Loudness.Soft);
        public static readonly SoundAsset BeeMusic = Loop("phone-game/bee-music", PhoneSongs.Bee, Loudness.Soft);

        /// <summary>A blade, and what it opens.</summary>
        public static readonly SoundAsset[] Slices = Takes("phone-game/slice", 0.4, (t, size) => t
            .Noise(0.09, [1500 * size, 5200 * size], 0.8, Envelope.Puff, 1.5)
            .At(0.05).Noise(0.16, [900 * size, 400 * size], 0.9, Envelope.Hit, 1.2).Bubbles(5, 0.2, 320 * size, 800 * size, 0.8));

        public static readonly SoundAsset Treat = Once("phone-game/treat", 0.7, t => t
            .Noise(0.09, [1500, 5200], 0.6, Envelope.Puff, 1.5).Bubbles(4, 0.2, 400, 900, 0.6).At(0.06).Twinkle(5, 0.05, 1319, 0.7));

        /// <summary>Several at once.</summary>
        public static readonly SoundAsset Combo = Once("phone-game/combo", 1.1, t => t
            .Notes(Glockenspiel, 0.07, "C6 E6 G6 C7:2").Notes(Marimba, 0.07, "C5 E5 G5 C6", 0.6));

        public static readonly SoundAsset Bang = Once("phone-game/bang", 1, t => t
            .Thud(95, 1.2).Noise(0.6, [1600, 300], 0.9, Envelope.Hit, 0.6).At(0.25).Clatter(Resonator.Wood, 6, 0.4, 500, 0.1),
            Loudness.Bold);

        /// <summary>The last seconds, and the very last.</summary>
        public static readonly SoundAsset Hurry = Loop("phone-game/hurry", 1, t => t.TickTock(1));
        public static readonly SoundAsset LastSeconds = Loop("phone-game/last-seconds", 0.5, t => t
            .Repeat(2, 0.25, turn => t.Strike(Resonator.Chime, turn == 0 ? 1319 : 1047, 0.2)));

        public static readonly SoundAsset Land = Once("phone-game/land", 0.3, t => t
            .Thud(190, 0.7).Strike(Resonator.Bar, 523, 0.25, 0.6), Loudness.Soft);

        public static readonly SoundAsset Crumble = Once("phone-game/crumble", 1.1, t => t
            .Creak(0.3, [30, 60], 700, 0.6).Clatter(Resonator.Wood, 14, 1, 620, 0.06), Loudness.Soft);

        public static readonly SoundAsset Ouch = Once("phone-game/ouch", 0.9, t => t
            .Bubble(520).At(0.06).Tone(0.8, [1300, 900, 320], 0.8, Envelope.Held, Timbre.Round, new(8, 0.03)));

        public static readonly SoundAsset Bump = Once("phone-game/bump", 0.7, t => t
            .Thud(170).At(0.06).Tone(0.55, [520, 640, 300], 0.7, Envelope.Gentle, Timbre.Round, new(14, 0.06)));
    }
}
