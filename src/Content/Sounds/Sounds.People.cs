namespace Content;

public static partial class Sounds
{
    public static class Voice
    {
        public static readonly PersonVoice Man = new("man", new(118, 1), pace: 1.12);
        public static readonly PersonVoice Woman = new("woman", new(210, 1.17, Breath: 0.11), pace: 1);
        public static readonly PersonVoice TeenBoy = new("teen-boy", new(158, 1.08), pace: 1.04);
        public static readonly PersonVoice TeenGirl = new("teen-girl", new(245, 1.22, Breath: 0.1), pace: 0.95);
        public static readonly PersonVoice Boy = new("boy", new(280, 1.3), pace: 0.92);
        public static readonly PersonVoice Girl = new("girl", new(325, 1.37), pace: 0.88);
        public static readonly PersonVoice Baby = new("baby", new(410, 1.55, Breath: 0.05), pace: 0.85);
    }

    /// <summary>Noises that are the same for everybody.</summary>
    public static class Body
    {
        public static readonly SoundAsset Toot = Once("body/toot", 0.5, t => t
            .Tone(0.45, [120, 95, 105, 170], 1, new(0.015, 0.08, 0.8), Timbre.Buzzy, new(23, 0.1), new(31, 0.5)));

        public static readonly SoundAsset Hiccup = Once("body/hiccup", 0.18, t => t.Say(new(330, 1.3), "hii", 0.14, [1, 1.8]));

        public static readonly SoundAsset Kiss = Once("body/kiss", 0.25, t => t
            .Noise(0.1, [1500, 3200], 0.6, Envelope.Swell, 8).At(0.08).Bubble(900), Loudness.Soft);

        public static readonly SoundAsset Clap = Once("body/clap", 1.1, t => t
            .Scatter(14, 0.9, _ => t.Noise(0.06, t.Random(900, 1700), sharpness: 1.5)).Echo(0.25));

        public static readonly SoundAsset Sneeze = Once("body/sneeze", 0.9, t => t
            .Say(new(280, 1.3, 0.3), "haa", 0.35, [1, 1.4], 0.6).At(0.44).Noise(0.14, 3600, 0.5, Envelope.Puff)
            .At(0.52).Say(new(280, 1.3, 0.2), "iuu", 0.3, [1.6, 1]));
    }
}
