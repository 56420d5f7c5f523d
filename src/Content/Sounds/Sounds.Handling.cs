using static Engine.Resonator;

namespace Content;

public static partial class Sounds
{
    /// <summary>A thing lands, and sounds like what it is made of.</summary>
    public static class Drop
    {
        public static readonly SoundAsset Default = Often("drop/default", 0.25, t => t.Thud(190).Knock(380, 0.6));

        public static readonly SoundAsset Wood = Often("drop/wood", 0.3, t => t
            .Knock(420).Thud(170, 0.3).At(0.085).Knock(450, 0.3));

        public static readonly SoundAsset Glass = Often("drop/glass", 0.6, t => t
            .Strike(Resonator.Glass, 1760, 0.55).Knock(500, 0.4).At(0.07).Strike(Resonator.Glass, 1790, 0.4, 0.3), Loudness.Soft);

        public static readonly SoundAsset China = Often("drop/china", 0.35, t => t
            .Strike(Resonator.China, 1180, 0.25).Knock(420, 0.5).At(0.06).Strike(Resonator.China, 1210, 0.2, 0.3));

        public static readonly SoundAsset Heavy = Often("drop/heavy", 0.5, t => t
            .Thud(110, 0.6).Drum(150, 0.35, 0.8).At(0.11).Knock(210, 0.15), Loudness.Bold);

        public static readonly SoundAsset Clothes = Often("drop/clothes", 0.28, t => t
            .Noise(0.24, [900, 380], 1, Envelope.Puff).Noise(0.12, 2400, 0.15, Envelope.Puff).Thud(150, 0.4), Loudness.Soft);

        public static readonly SoundAsset Paper = Often("drop/paper", 0.28, t => t
            .Noise(0.1, [1900, 1100], 0.8).Thud(220, 0.25).Crackle(7, 0.18, 3200, 0.5, fading: 0.8), Loudness.Soft);

        public static readonly SoundAsset Food = Often("drop/food", 0.25, t => t
            .Thud(200).Noise(0.1, [1500, 500], 0.5, sharpness: 3).At(0.03).Bubble(430, 0.4));

        public static readonly SoundAsset Plastic = Often("drop/plastic", 0.3, t => t
            .Strike(Resonator.Plastic, 640, 0.11).Thud(240, 0.25).At(0.075).Tick(690, 0.45).At(0.125).Tick(720, 0.2));

        public static readonly SoundAsset Metal = Often("drop/metal", 0.8, t => t
            .Strike(Resonator.Metal, 410, 0.75).Knock(300, 0.6).At(0.09).Strike(Resonator.Metal, 414, 0.5, 0.25));

        public static readonly SoundAsset LightMetal = Often("drop/light-metal", 0.55, t => t
            .Strike(Resonator.Metal, 1680, 0.4).At(0.08).Strike(Resonator.Metal, 1700, 0.3, 0.45)
            .At(0.135).Strike(Resonator.Metal, 1690, 0.3, 0.2), Loudness.Soft);

        public static readonly SoundAsset Ball = Often("drop/ball", 0.35, t => t
            .Tone(0.22, [270, 165, 185, 200], 1, timbre: Timbre.Round).Strike(Drumhead, 520, 0.25, 0.25).Noise(0.02, 1200, 0.2));

        public static readonly SoundAsset Plush = Often("drop/plush", 0.3, t => t
            .Noise(0.16, 500, 0.8, Envelope.Puff).At(0.03).Tone(0.16, [760, 1020, 860], 0.35, Envelope.Swell, Timbre.Round),
            Loudness.Soft);

        public static readonly SoundAsset Book = Often("drop/book", 0.25, t => t.Thud(160).Noise(0.07, 1300, 0.7, sharpness: 0.7));

        public static readonly SoundAsset Stone = Often("drop/stone", 0.25, t => t
            .Thud(140, 0.7).Tick(1250).At(0.06).Tick(1400, 0.3));

        public static readonly SoundAsset Person = Often("drop/person", 0.3, t => t
            .Thud(170).At(0.07).Thud(200, 0.6), Loudness.Soft);
    }

    /// <summary>A thing lands, and the ground is heard: a few of each, so that no two drops are alike.</summary>
    public static class Ground
    {
        public static readonly SoundAsset[] Wood = Takes("ground/wood", 0.25, (t, size) => t
            .Knock(300 * size).Thud(140 * size, 0.5));

        public static readonly SoundAsset[] Tiles = Takes("ground/tiles", 0.4, (t, size) => t
            .Tick(980 * size).Thud(200, 0.4).Echo(0.3));

        public static readonly SoundAsset[] Carpet = Takes("ground/carpet", 0.25, (t, size) => t
            .Noise(0.18, [520 * size, 260], 1, new(0.012, 0.06, 4)).Thud(130 * size, 0.6), Loudness.Soft);

        public static readonly SoundAsset[] Grass = Takes("ground/grass", 0.3, (t, size) => t
            .Thud(140 * size, 0.8).Crackle(12, 0.2, 3000 * size, 0.35, fading: 0.9), Loudness.Soft);

        public static readonly SoundAsset[] Sand = Takes("ground/sand", 0.3, (t, size) => t
            .Thud(130 * size, 0.6).Noise(0.26, [2600 * size, 1700], 0.5, new(0.01, 0.08, 3.5)), Loudness.Soft);

        public static readonly SoundAsset[] Snow = Takes("ground/snow", 0.3, (t, size) => t
            .Thud(120, 0.5).Crackle(22, 0.18, 1200 * size, 0.6, fading: 0.6), Loudness.Soft);

        public static readonly SoundAsset[] Water = Takes("ground/water", 0.6, (t, size) => t
            .Bubble(300 * size).Noise(0.4, [1300, 2600], 0.4, Envelope.Puff).At(0.08).Bubbles(7, 0.38, 600, 1500, 0.4));
    }

    /// <summary>What a finger does with a thing.</summary>
    public static class Handling
    {
        public static readonly SoundAsset PickUp = Often("handle/pick-up", 0.14, t => t
            .Tone(0.12, [390, 560, 780], 1, new(0.008, 0.04, 2), Timbre.Round), Loudness.Soft);

        public static readonly SoundAsset Snap = Often("handle/snap", 0.28, t => t
            .Tick(900, 0.6).At(0.035).Strike(Bar, 784, 0.24));

        public static readonly SoundAsset Hang = Often("handle/hang", 0.35, t => t
            .Knock(560, 0.7).At(0.04).Strike(Metal, 1320, 0.3, 0.4));

        public static readonly SoundAsset Stack = Often("handle/stack", 0.25, t => t.Knock(520).At(0.05).Knock(690, 0.7));

        public static readonly SoundAsset Full = Often("handle/full", 0.5, t => t
            .Strike(Bar, 330, 0.25).At(0.14).Strike(Bar, 262, 0.35));

        public static readonly SoundAsset Throw = Often("handle/throw", 0.3, t => t.Whoosh(0.3, [500, 1700, 900]), Loudness.Soft);

        public static readonly SoundAsset Dress = Often("handle/dress", 0.45, t => t
            .Whoosh(0.2, [900, 2400], 0.6).At(0.14).Strike(Bar, 880, 0.3, 0.6), Loudness.Soft);

        public static readonly SoundAsset Sit = Often("handle/sit", 0.35, t => t
            .Noise(0.3, [700, 300], 0.7, Envelope.Puff)
            .Tone(0.25, [230, 160, 190], 1, Envelope.Puff, Timbre.Round), Loudness.Soft);

        public static readonly SoundAsset Bin = Often("handle/bin", 0.75, t => t
            .Tone(0.25, [900, 300], 0.4, Envelope.Swell).At(0.22).Thud(150).Strike(Metal, 290, 0.45, 0.4));

        public static readonly SoundAsset Zip = Often("handle/zip", 0.35, t => t.Creak(0.3, [70, 190, 240], 1700), Loudness.Soft);

        public static readonly SoundAsset Rolling = Loop("handle/rolling", 2, t => t
            .Wash(260, 1, 2, new(7, 0.4)).Scatter(18, 2, _ => t.Knock(t.Random(300, 420), 0.2)));

        public static readonly SoundAsset Sliding = Loop("handle/sliding", 2, t => t
            .Wash(750, 1, tremolo: new(5, 0.2)).Wash(2400, 0.2));
    }

    /// <summary>Answers to a tap, for whatever has no sound of its own.</summary>
    public static class Tap
    {
        public static readonly SoundAsset Soft = Often("tap/soft", 0.2, t => t.Strike(Bar, 523, 0.2), Loudness.Soft);
        public static readonly SoundAsset Wood = Often("tap/wood", 0.18, t => t.Knock(540));

        public static readonly SoundAsset Glass = Often("tap/glass", 0.9, t => t
            .Strike(Resonator.Glass, 1568, 0.9), Loudness.Soft);

        public static readonly SoundAsset Metal = Often("tap/metal", 0.9, t => t.Strike(Resonator.Metal, 620, 0.9));

        public static readonly SoundAsset Cushion = Often("tap/cushion", 0.25, t => t
            .Noise(0.24, [650, 330], 1, Envelope.Puff), Loudness.Soft);

        public static readonly SoundAsset Pop = Often("tap/pop", 0.12, t => t
            .Tone(0.1, [330, 820, 1000]).Noise(0.015, 1800, 0.25));

        public static readonly SoundAsset Plop = Often("tap/plop", 0.2, t => t
            .Tone(0.18, [860, 380, 640, 960], 1, new(0.005, 0.04, 1.2), Timbre.Round));

        public static readonly SoundAsset Wobble = Often("tap/wobble", 0.55, t => t
            .Tone(0.55, [330, 300], 1, new(0.01, 0.1, 3), Timbre.Round, vibrato: new(9, 0.16)));

        public static readonly SoundAsset Jiggle = Often("tap/jiggle", 0.4, t => t
            .Tone(0.4, [560, 660], 1, new(0.01, 0.1, 3), Timbre.Round, vibrato: new(15, 0.12)));

        public static readonly SoundAsset Boing = Often("tap/boing", 0.7, t => t
            .Tone(0.7, [140, 270, 300, 320, 330], 1, new(0.005, 0.1, 4), Timbre.Reedy, vibrato: new(17, 0.1)));

        public static readonly SoundAsset Spring = Often("tap/spring", 0.6, t => t
            .Tone(0.6, [260, 620, 760, 800], 1, new(0.005, 0.1, 4), Timbre.Hollow, vibrato: new(24, 0.08)));

        public static readonly SoundAsset Rustle = Often("tap/rustle", 0.6, t => t
            .Whoosh(0.55, 3200, 0.3).Crackle(34, 0.52, 3400, 0.6, fading: 0.6), Loudness.Soft);

        public static readonly SoundAsset Rattle = Often("tap/rattle", 0.45, t => t.Clatter(Plastic, 9, 0.36, 800, 0.07));
        public static readonly SoundAsset Spin = Often("tap/spin", 1, t => t.Creak(0.95, [34, 22, 8], 900), Loudness.Soft);
    }

    public static class Break
    {
        public static readonly SoundAsset Glass = Once("break/glass", 1, t => t
            .Noise(0.12, 3800, 0.6).Knock(520, 0.6).Clatter(Resonator.Glass, 16, 0.6, 2400, 0.35));

        public static readonly SoundAsset China = Once("break/china", 0.8, t => t
            .Noise(0.08, 2400, 0.7).Thud(200, 0.6).Clatter(Resonator.China, 12, 0.5, 1400, 0.2));

        public static readonly SoundAsset Wood = Once("break/wood", 0.7, t => t
            .Crackle(8, 0.07, 1700).Knock(260).At(0.1).Clatter(Resonator.Wood, 6, 0.4, 480, 0.14));

        public static readonly SoundAsset Egg = Once("break/egg", 0.4, t => t
            .Tick(1500).Crackle(6, 0.1, 2800, 0.5).At(0.16).Bubble(290, 0.7));

        public static readonly SoundAsset Balloon = Once("break/balloon", 0.3, t => t
            .Noise(0.07, 1400, 1, sharpness: 0.5).Thud(240).Echo(0.2));

        public static readonly SoundAsset Paper = Once("break/paper", 0.45, t => t.Crackle(60, 0.38, 2500), Loudness.Soft);
    }
}
