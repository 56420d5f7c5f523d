namespace Content;

public static partial class Sounds
{
    /// <summary>A thing lands: the sound of its own material. <see cref="Ground"/> has that of the floor.</summary>
    public static class Drop
    {
        public static readonly SoundAsset Default = Varying("drop/default", seconds: 0.25, tape => tape
            .Thud(hertz: 190).Knock(hertz: 380, level: 0.6));

        public static readonly SoundAsset Wood = Varying("drop/wood", seconds: 0.3, tape => tape
            .Knock(hertz: 420).Thud(hertz: 170, level: 0.3)
            .AtSecond(0.085).Knock(hertz: 450, level: 0.3));

        public static readonly SoundAsset Glass = Varying("drop/glass", seconds: 0.6, tape => tape
            .Strike(Resonator.Glass, hertz: 1760, ring: 0.55).Knock(hertz: 500, level: 0.4)
            .AtSecond(0.07).Strike(Resonator.Glass, hertz: 1790, ring: 0.4, level: 0.3), Loudness.Soft);

        public static readonly SoundAsset China = Varying("drop/china", seconds: 0.35, tape => tape
            .Strike(Resonator.China, hertz: 1180, ring: 0.25).Knock(hertz: 420, level: 0.5)
            .AtSecond(0.06).Strike(Resonator.China, hertz: 1210, ring: 0.2, level: 0.3));

        public static readonly SoundAsset Heavy = Varying("drop/heavy", seconds: 0.5, tape => tape
            .Thud(hertz: 110, level: 0.6).Drum(hertz: 150, ring: 0.35, level: 0.8)
            .AtSecond(0.11).Knock(hertz: 210, level: 0.15), Loudness.Bold);

        public static readonly SoundAsset Clothes = Varying("drop/clothes", seconds: 0.28, tape => tape
            .Noise(seconds: 0.24, hertz: [900, 380], level: 1, Envelope.Puff).Noise(seconds: 0.12, hertz: 2400, level: 0.15, Envelope.Puff)
            .Thud(hertz: 150, level: 0.4), Loudness.Soft);

        public static readonly SoundAsset Paper = Varying("drop/paper", seconds: 0.28, tape => tape
            .Noise(seconds: 0.1, hertz: [1900, 1100], level: 0.8).Thud(hertz: 220, level: 0.25)
            .Crackle(count: 7, within: 0.18, hertz: 3200, level: 0.5, fading: 0.8), Loudness.Soft);

        public static readonly SoundAsset Food = Varying("drop/food", seconds: 0.25, tape => tape
            .Thud(hertz: 200).Noise(seconds: 0.1, hertz: [1500, 500], level: 0.5, sharpness: 3)
            .AtSecond(0.03).Bubble(hertz: 430, level: 0.4));

        public static readonly SoundAsset Plastic = Varying("drop/plastic", seconds: 0.3, tape => tape
            .Strike(Resonator.Plastic, hertz: 640, ring: 0.11).Thud(hertz: 240, level: 0.25)
            .AtSecond(0.075).Tick(hertz: 690, level: 0.45)
            .AtSecond(0.125).Tick(hertz: 720, level: 0.2));

        public static readonly SoundAsset Metal = Varying("drop/metal", seconds: 0.8, tape => tape
            .Strike(Resonator.Metal, hertz: 410, ring: 0.75).Knock(hertz: 300, level: 0.6)
            .AtSecond(0.09).Strike(Resonator.Metal, hertz: 414, ring: 0.5, level: 0.25));

        public static readonly SoundAsset LightMetal = Varying("drop/light-metal", seconds: 0.55, tape => tape
            .Strike(Resonator.Metal, hertz: 1680, ring: 0.4)
            .AtSecond(0.08).Strike(Resonator.Metal, hertz: 1700, ring: 0.3, level: 0.45)
            .AtSecond(0.135).Strike(Resonator.Metal, hertz: 1690, ring: 0.3, level: 0.2), Loudness.Soft);

        public static readonly SoundAsset Ball = Varying("drop/ball", seconds: 0.35, tape => tape
            .Tone(seconds: 0.22, hertz: [270, 165, 185, 200], level: 1, timbre: Timbre.Round)
            .Strike(Resonator.Drumhead, hertz: 520, ring: 0.25, level: 0.25).Noise(seconds: 0.02, hertz: 1200, level: 0.2));

        public static readonly SoundAsset Plush = Varying("drop/plush", seconds: 0.3, tape => tape
            .Noise(seconds: 0.16, hertz: 500, level: 0.8, Envelope.Puff)
            .AtSecond(0.03).Tone(seconds: 0.16, hertz: [760, 1020, 860], level: 0.35, Envelope.Swell, Timbre.Round), Loudness.Soft);

        public static readonly SoundAsset Book = Varying("drop/book", seconds: 0.25, tape => tape
            .Thud(hertz: 160).Noise(seconds: 0.07, hertz: 1300, level: 0.7, sharpness: 0.7));

        public static readonly SoundAsset Stone = Varying("drop/stone", seconds: 0.25, tape => tape
            .Thud(hertz: 140, level: 0.7).Tick(hertz: 1250)
            .AtSecond(0.06).Tick(hertz: 1400, level: 0.3));

        public static readonly SoundAsset Person = Varying("drop/person", seconds: 0.3, tape => tape
            .Thud(hertz: 170)
            .AtSecond(0.07).Thud(hertz: 200, level: 0.6), Loudness.Soft);
    }
}
