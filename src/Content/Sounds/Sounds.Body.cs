namespace Content;

public static partial class Sounds
{
    /// <summary>Noises of the body, which are the same for all people.</summary>
    public static class Body
    {
        /// <summary>Somebody breaks wind.</summary>
        public static readonly SoundAsset Toot = Once("body/toot", seconds: 0.5, tape => tape
            .Tone(seconds: 0.45, hertz: [120, 95, 105, 170], level: 1, new(Attack: 0.015, Release: 0.08, Decay: 0.8), Timbre.Buzzy,
                vibrato: new(Rate: 23, Depth: 0.1), tremolo: new(Rate: 31, Depth: 0.5)));

        public static readonly SoundAsset Hiccup = Once("body/hiccup", seconds: 0.18, tape => tape
            .Say(new(Hertz: 330, FormantScale: 1.3), "hii", seconds: 0.14, pitchFactor: [1, 1.8]));

        public static readonly SoundAsset Kiss = Once("body/kiss", seconds: 0.25, tape => tape
            .Noise(seconds: 0.1, hertz: [1500, 3200], level: 0.6, Envelope.Swell, sharpness: 8)
            .AtSecond(0.08).Bubble(hertz: 900), Loudness.Soft);

        /// <summary>A few people applaud.</summary>
        public static readonly SoundAsset Applause = Once("body/clap", seconds: 1.1, tape => tape
            .Scatter(count: 14, within: 0.9, _ => tape.Noise(seconds: 0.06, hertz: tape.Random(900, 1700), sharpness: 1.5))
            .Echo(share: 0.25));

        public static readonly SoundAsset Sneeze = Once("body/sneeze", seconds: 0.9, tape => tape
            .Say(new(Hertz: 280, FormantScale: 1.3, Breath: 0.3), "haa", seconds: 0.35, pitchFactor: [1, 1.4], level: 0.6)
            .AtSecond(0.44).Noise(seconds: 0.14, hertz: 3600, level: 0.5, Envelope.Puff)
            .AtSecond(0.52).Say(new(Hertz: 280, FormantScale: 1.3, Breath: 0.2), "iuu", seconds: 0.3, pitchFactor: [1.6, 1]));
    }
}
