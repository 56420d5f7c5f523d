namespace Content;

public static partial class Sounds
{
    public static class Farm
    {
        /// <summary>Something pushes up out of the earth, and stretches.</summary>
        public static readonly SoundAsset Sprout = Once("farm/sprout", 0.5, t => t
            .Noise(0.1, 1600, 0.3, Envelope.Puff).Tone(0.42, [280, 420, 760], 1, new(0.03, 0.2), Timbre.Round, new(9, 0.03)),
            Loudness.Soft);

        public static readonly SoundAsset Growing = Loop("farm/growing", 2, t => t
            .Crackle(14, 2, 2600, 0.3).Bubbles(7, 2, 500, 900, 0.4), Loudness.Faint);

        public static readonly SoundAsset Ripe = Once("farm/ripe", 0.7, t => t
            .Notes(Instruments.Marimba, 0.09, "G5 C6 E6:2"), Loudness.Soft);

        public static readonly SoundAsset Uproot = Once("farm/uproot", 0.6, t => t
            .Noise(0.3, [900, 2600], 0.6, Envelope.Puff).Crackle(30, 0.35, 2200, 0.5)
            .At(0.16).Tone(0.3, [300, 900], 1, new(0.01, 0.12), Timbre.Round));

        public static readonly SoundAsset SeedsFall = Loop("farm/seeds-fall", 1, t => t
            .Repeat(14, 0.07, _ => t.Tick(t.Random(1500, 2600), t.Random(0.3, 0.8))), Loudness.Soft);

        public static readonly SoundAsset Rooster = Once("farm/rooster", 1.5, t => t
            .Repeat(2, 0.2, _ => t.Say(new(480, 1.5, 0.1), "hi", 0.15, [1, 1.3]))
            .At(0.42).Say(new(520, 1.5, 0.1), "heriihii", 1, [1, 1.5, 1.7, 1.6, 1.1], tremolo: new(30, 0.3)));

        public static readonly SoundAsset Goat = Once("farm/goat", 0.8, t => t
            .Say(new(260, 1.4, 0.2), "meeeaee", 0.75, [1.1, 1.2, 1], vibrato: new(14, 0.06), tremolo: new(14, 0.7)));

        public static readonly SoundAsset Goose = Once("farm/goose", 0.7, t => t
            .Repeat(2, 0.3, _ => t.Say(new(330, 1.5, 0.2), "hoomh", 0.22, [0.9, 1.3, 1.1], tremolo: new(60, 0.4))));

        public static readonly SoundAsset Crow = Once("farm/crow", 0.8, t => t
            .Repeat(2, 0.36, _ => t.Say(new(470, 1.75, 0.5), "aaae", 0.32, [0.9, 1.1, 0.95], tremolo: new(62, 0.6))));

        public static readonly SoundAsset Laid = Once("farm/laid", 0.5, t => t
            .Tone(0.3, [260, 520, 900], 1, new(0.02, 0.1), Timbre.Round).At(0.3).Bubble(900));

        public static readonly SoundAsset Clip = Once("farm/clip", 0.9, t => t
            .Repeat(5, 0.16, turn => t.Strike(Resonator.Metal, 1500 + 150 * (turn % 2), 0.06, 0.5).Noise(0.08, 3600, 0.4, Envelope.Puff)),
            Loudness.Soft);

        public static readonly SoundAsset Tractor = Loop("farm/tractor", 2, t => t
            .Repeat(14, 1 / 7d, turn => t.Thud(70 + 12 * (turn % 2), 0.7).Noise(0.07, 500, 0.4, Envelope.Puff)));
    }
}
