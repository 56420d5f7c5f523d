namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the snowy mountain.</summary>
    public static class Mountain
    {
        /// <summary>The electric fence tickles somebody, whose hair stands on end.</summary>
        public static readonly SoundAsset Zap = Once("mountain/zap", seconds: 1.1, tape => tape
            .Crackle(count: 34, within: 0.3, hertz: 3600, level: 0.8)
            .Tone(seconds: 0.28, hertz: [240, 900, 300, 1100], level: 0.5, Envelope.Held, Timbre.Hollow,
                vibrato: new(Rate: 29, Depth: 0.12))
            .AtSecond(0.3)
            .Tone(seconds: 0.75, hertz: [300, 880, 560, 760, 640], level: 1, timbre: Timbre.Round, vibrato: new(Rate: 17, Depth: 0.08)));

        /// <summary>The crackle of a small electric charge.</summary>
        public static readonly SoundAsset Tingle = Once("mountain/tingle", seconds: 0.5, tape => tape
            .Crackle(count: 22, within: 0.4, hertz: 4200, level: 1, fading: 0.6)
            .Tone(seconds: 0.4, hertz: [620, 760, 640], level: 0.3, Envelope.Swell, Timbre.Hollow, vibrato: new(Rate: 23, Depth: 0.08)),
            Loudness.Soft);

        /// <summary>A penguin with a cold.</summary>
        public static readonly SoundAsset Penguin = Once("mountain/penguin", seconds: 0.7, tape => tape
            .Say(new(Hertz: 330, FormantScale: 1.35, Breath: 0.2), "moam", seconds: 0.22, pitchFactor: [1, 1.4, 1.2],
                tremolo: new(Rate: 34, Depth: 0.5))
            .AtSecond(0.28)
            .Say(new(Hertz: 330, FormantScale: 1.35, Breath: 0.2), "moaam", seconds: 0.36, pitchFactor: [1.2, 1.6, 0.95],
                tremolo: new(Rate: 30, Depth: 0.6)));

        /// <summary>The yeti's deep laugh.</summary>
        public static readonly SoundAsset Yeti = Once("mountain/yeti", seconds: 1.1, tape => tape
            .Repeat(4, interval: 0.2, turn => tape
                .Say(new(Hertz: 165 - 11 * turn, FormantScale: 0.9), "hoo", seconds: 0.18, pitchFactor: [1, 1.3, 0.85])));

        /// <summary>A sledge runs down the slope.</summary>
        public static readonly SoundAsset SledgeRun = Once("mountain/run", seconds: 1.3, tape => tape
            .Noise(seconds: 1.3, hertz: [500, 1500, 2400, 900], level: 1, new Envelope(Attack: 0.1, Release: 0.7), sharpness: 1.2)
            .Tone(seconds: 1, hertz: [380, 760, 1150], level: 0.25, Envelope.Swell, Timbre.Round));

        /// <summary>A sledge or skates glide over snow or ice.</summary>
        public static readonly SoundAsset Gliding = Loop("mountain/gliding", seconds: 2, tape => tape
            .Wash(hertz: 2600, level: 0.5, sharpness: 0.6, tremolo: new(Rate: 1.5, Depth: 0.3)));

        /// <summary>Snow bursts or falls, as from a snowball.</summary>
        public static readonly SoundAsset SnowSplat = Once("mountain/splat", seconds: 0.4, tape => tape
            .Noise(seconds: 0.18, hertz: [1500, 500], level: 1, Envelope.Puff).Thud(hertz: 130, level: 0.6), Loudness.Soft);
    }
}
