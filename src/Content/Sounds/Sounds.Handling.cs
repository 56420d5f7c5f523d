using static Engine.Resonator;

namespace Content;

public static partial class Sounds
{
    /// <summary>A thing lands: the sound of its own material. <see cref="Ground"/> has that of the floor.</summary>
    public static class Drop
    {
        public static readonly SoundAsset Default = Often("drop/default", seconds: 0.25, tape => tape
            .Thud(hertz: 190).Knock(hertz: 380, level: 0.6));

        public static readonly SoundAsset Wood = Often("drop/wood", seconds: 0.3, tape => tape
            .Knock(hertz: 420).Thud(hertz: 170, level: 0.3)
            .AtSecond(0.085).Knock(hertz: 450, level: 0.3));

        public static readonly SoundAsset Glass = Often("drop/glass", seconds: 0.6, tape => tape
            .Strike(Resonator.Glass, hertz: 1760, ring: 0.55).Knock(hertz: 500, level: 0.4)
            .AtSecond(0.07).Strike(Resonator.Glass, hertz: 1790, ring: 0.4, level: 0.3), Loudness.Soft);

        public static readonly SoundAsset China = Often("drop/china", seconds: 0.35, tape => tape
            .Strike(Resonator.China, hertz: 1180, ring: 0.25).Knock(hertz: 420, level: 0.5)
            .AtSecond(0.06).Strike(Resonator.China, hertz: 1210, ring: 0.2, level: 0.3));

        public static readonly SoundAsset Heavy = Often("drop/heavy", seconds: 0.5, tape => tape
            .Thud(hertz: 110, level: 0.6).Drum(hertz: 150, ring: 0.35, level: 0.8)
            .AtSecond(0.11).Knock(hertz: 210, level: 0.15), Loudness.Bold);

        public static readonly SoundAsset Clothes = Often("drop/clothes", seconds: 0.28, tape => tape
            .Noise(seconds: 0.24, hertz: [900, 380], level: 1, Envelope.Puff).Noise(seconds: 0.12, hertz: 2400, level: 0.15, Envelope.Puff)
            .Thud(hertz: 150, level: 0.4), Loudness.Soft);

        public static readonly SoundAsset Paper = Often("drop/paper", seconds: 0.28, tape => tape
            .Noise(seconds: 0.1, hertz: [1900, 1100], level: 0.8).Thud(hertz: 220, level: 0.25)
            .Crackle(count: 7, within: 0.18, hertz: 3200, level: 0.5, fading: 0.8), Loudness.Soft);

        public static readonly SoundAsset Food = Often("drop/food", seconds: 0.25, tape => tape
            .Thud(hertz: 200).Noise(seconds: 0.1, hertz: [1500, 500], level: 0.5, sharpness: 3)
            .AtSecond(0.03).Bubble(hertz: 430, level: 0.4));

        public static readonly SoundAsset Plastic = Often("drop/plastic", seconds: 0.3, tape => tape
            .Strike(Resonator.Plastic, hertz: 640, ring: 0.11).Thud(hertz: 240, level: 0.25)
            .AtSecond(0.075).Tick(hertz: 690, level: 0.45)
            .AtSecond(0.125).Tick(hertz: 720, level: 0.2));

        public static readonly SoundAsset Metal = Often("drop/metal", seconds: 0.8, tape => tape
            .Strike(Resonator.Metal, hertz: 410, ring: 0.75).Knock(hertz: 300, level: 0.6)
            .AtSecond(0.09).Strike(Resonator.Metal, hertz: 414, ring: 0.5, level: 0.25));

        public static readonly SoundAsset LightMetal = Often("drop/light-metal", seconds: 0.55, tape => tape
            .Strike(Resonator.Metal, hertz: 1680, ring: 0.4)
            .AtSecond(0.08).Strike(Resonator.Metal, hertz: 1700, ring: 0.3, level: 0.45)
            .AtSecond(0.135).Strike(Resonator.Metal, hertz: 1690, ring: 0.3, level: 0.2), Loudness.Soft);

        public static readonly SoundAsset Ball = Often("drop/ball", seconds: 0.35, tape => tape
            .Tone(seconds: 0.22, hertz: [270, 165, 185, 200], level: 1, timbre: Timbre.Round)
            .Strike(Drumhead, hertz: 520, ring: 0.25, level: 0.25).Noise(seconds: 0.02, hertz: 1200, level: 0.2));

        public static readonly SoundAsset Plush = Often("drop/plush", seconds: 0.3, tape => tape
            .Noise(seconds: 0.16, hertz: 500, level: 0.8, Envelope.Puff)
            .AtSecond(0.03).Tone(seconds: 0.16, hertz: [760, 1020, 860], level: 0.35, Envelope.Swell, Timbre.Round), Loudness.Soft);

        public static readonly SoundAsset Book = Often("drop/book", seconds: 0.25, tape => tape
            .Thud(hertz: 160).Noise(seconds: 0.07, hertz: 1300, level: 0.7, sharpness: 0.7));

        public static readonly SoundAsset Stone = Often("drop/stone", seconds: 0.25, tape => tape
            .Thud(hertz: 140, level: 0.7).Tick(hertz: 1250)
            .AtSecond(0.06).Tick(hertz: 1400, level: 0.3));

        public static readonly SoundAsset Person = Often("drop/person", seconds: 0.3, tape => tape
            .Thud(hertz: 170)
            .AtSecond(0.07).Thud(hertz: 200, level: 0.6), Loudness.Soft);
    }

    /// <summary>A thing lands: the sound of the floor. There are three of each, so that not every drop sounds alike.</summary>
    public static class Ground
    {
        public static readonly SoundAsset[] Wood = Takes("ground/wood", seconds: 0.25, (tape, factor) => tape
            .Knock(hertz: 300 * factor).Thud(hertz: 140 * factor, level: 0.5));

        public static readonly SoundAsset[] Tiles = Takes("ground/tiles", seconds: 0.4, (tape, factor) => tape
            .Tick(hertz: 980 * factor).Thud(hertz: 200, level: 0.4).Echo(share: 0.3));

        public static readonly SoundAsset[] Carpet = Takes("ground/carpet", seconds: 0.25, (tape, factor) => tape
            .Noise(seconds: 0.18, hertz: [520 * factor, 260], level: 1, new(Attack: 0.012, Release: 0.06, Decay: 4))
            .Thud(hertz: 130 * factor, level: 0.6), Loudness.Soft);

        public static readonly SoundAsset[] Grass = Takes("ground/grass", seconds: 0.3, (tape, factor) => tape
            .Thud(hertz: 140 * factor, level: 0.8)
            .Crackle(count: 12, within: 0.2, hertz: 3000 * factor, level: 0.35, fading: 0.9), Loudness.Soft);

        public static readonly SoundAsset[] Sand = Takes("ground/sand", seconds: 0.3, (tape, factor) => tape
            .Thud(hertz: 130 * factor, level: 0.6)
            .Noise(seconds: 0.26, hertz: [2600 * factor, 1700], level: 0.5, new(Attack: 0.01, Release: 0.08, Decay: 3.5)), Loudness.Soft);

        public static readonly SoundAsset[] Snow = Takes("ground/snow", seconds: 0.3, (tape, factor) => tape
            .Thud(hertz: 120, level: 0.5).Crackle(count: 22, within: 0.18, hertz: 1200 * factor, level: 0.6, fading: 0.6), Loudness.Soft);

        public static readonly SoundAsset[] Water = Takes("ground/water", seconds: 0.6, (tape, factor) => tape
            .Bubble(hertz: 300 * factor).Noise(seconds: 0.4, hertz: [1300, 2600], level: 0.4, Envelope.Puff)
            .AtSecond(0.08).Bubbles(count: 7, within: 0.38, lowestHertz: 600, highestHertz: 1500, level: 0.4));
    }

    /// <summary>A child picks things up, throws them, and puts them on or into something.</summary>
    public static class Handling
    {
        public static readonly SoundAsset PickUp = Often("handle/pick-up", seconds: 0.14, tape => tape
            .Tone(seconds: 0.12, hertz: [390, 560, 780], level: 1, new(Attack: 0.008, Release: 0.04, Decay: 2), Timbre.Round),
            Loudness.Soft);

        public static readonly SoundAsset Snap = Often("handle/snap", seconds: 0.28, tape => tape
            .Tick(hertz: 900, level: 0.6)
            .AtSecond(0.035).Strike(Bar, hertz: 784, ring: 0.24));

        public static readonly SoundAsset Hang = Often("handle/hang", seconds: 0.35, tape => tape
            .Knock(hertz: 560, level: 0.7)
            .AtSecond(0.04).Strike(Metal, hertz: 1320, ring: 0.3, level: 0.4));

        public static readonly SoundAsset Stack = Often("handle/stack", seconds: 0.25, tape => tape
            .Knock(hertz: 520)
            .AtSecond(0.05).Knock(hertz: 690, level: 0.7));

        public static readonly SoundAsset Full = Often("handle/full", seconds: 0.5, tape => tape
            .Strike(Bar, hertz: 330, ring: 0.25)
            .AtSecond(0.14).Strike(Bar, hertz: 262, ring: 0.35));

        public static readonly SoundAsset Throw = Often("handle/throw", seconds: 0.3, tape => tape
            .Whoosh(seconds: 0.3, hertz: [500, 1700, 900]), Loudness.Soft);

        public static readonly SoundAsset Dress = Often("handle/dress", seconds: 0.45, tape => tape
            .Whoosh(seconds: 0.2, hertz: [900, 2400], level: 0.6)
            .AtSecond(0.14).Strike(Bar, hertz: 880, ring: 0.3, level: 0.6), Loudness.Soft);

        public static readonly SoundAsset Sit = Often("handle/sit", seconds: 0.35, tape => tape
            .Noise(seconds: 0.3, hertz: [700, 300], level: 0.7, Envelope.Puff)
            .Tone(seconds: 0.25, hertz: [230, 160, 190], level: 1, Envelope.Puff, Timbre.Round), Loudness.Soft);

        public static readonly SoundAsset Bin = Often("handle/bin", seconds: 0.75, tape => tape
            .Tone(seconds: 0.25, hertz: [900, 300], level: 0.4, Envelope.Swell)
            .AtSecond(0.22).Thud(hertz: 150).Strike(Metal, hertz: 290, ring: 0.45, level: 0.4));

        public static readonly SoundAsset Zip = Often("handle/zip", seconds: 0.35, tape => tape
            .Creak(seconds: 0.3, slipsPerSecond: [70, 190, 240], hertz: 1700), Loudness.Soft);

        public static readonly SoundAsset Rolling = Loop("handle/rolling", seconds: 2, tape => tape
            .Wash(hertz: 260, level: 1, sharpness: 2, tremolo: new(Rate: 7, Depth: 0.4))
            .Scatter(count: 18, within: 2, _ => tape.Knock(hertz: tape.Random(300, 420), level: 0.2)));

        public static readonly SoundAsset Sliding = Loop("handle/sliding", seconds: 2, tape => tape
            .Wash(hertz: 750, level: 1, tremolo: new(Rate: 5, Depth: 0.2)).Wash(hertz: 2400, level: 0.2));
    }

    /// <summary>Somebody taps a thing that has no sound of its own.</summary>
    public static class Tap
    {
        public static readonly SoundAsset Soft = Often("tap/soft", seconds: 0.2, tape => tape
            .Strike(Bar, hertz: 523, ring: 0.2), Loudness.Soft);
        public static readonly SoundAsset Wood = Often("tap/wood", seconds: 0.18, tape => tape.Knock(hertz: 540));

        public static readonly SoundAsset Glass = Often("tap/glass", seconds: 0.9, tape => tape
            .Strike(Resonator.Glass, hertz: 1568, ring: 0.9), Loudness.Soft);

        public static readonly SoundAsset Metal = Often("tap/metal", seconds: 0.9, tape => tape
            .Strike(Resonator.Metal, hertz: 620, ring: 0.9));

        public static readonly SoundAsset Cushion = Often("tap/cushion", seconds: 0.25, tape => tape
            .Noise(seconds: 0.24, hertz: [650, 330], level: 1, Envelope.Puff), Loudness.Soft);

        public static readonly SoundAsset Pop = Often("tap/pop", seconds: 0.12, tape => tape
            .Tone(seconds: 0.1, hertz: [330, 820, 1000]).Noise(seconds: 0.015, hertz: 1800, level: 0.25));

        public static readonly SoundAsset Plop = Often("tap/plop", seconds: 0.2, tape => tape
            .Tone(seconds: 0.18, hertz: [860, 380, 640, 960], level: 1, new(Attack: 0.005, Release: 0.04, Decay: 1.2), Timbre.Round));

        public static readonly SoundAsset Wobble = Often("tap/wobble", seconds: 0.55, tape => tape
            .Tone(seconds: 0.55, hertz: [330, 300], level: 1, new(Attack: 0.01, Release: 0.1, Decay: 3), Timbre.Round,
                vibrato: new(Rate: 9, Depth: 0.16)));

        public static readonly SoundAsset Jiggle = Often("tap/jiggle", seconds: 0.4, tape => tape
            .Tone(seconds: 0.4, hertz: [560, 660], level: 1, new(Attack: 0.01, Release: 0.1, Decay: 3), Timbre.Round,
                vibrato: new(Rate: 15, Depth: 0.12)));

        public static readonly SoundAsset Boing = Often("tap/boing", seconds: 0.7, tape => tape
            .Tone(seconds: 0.7, hertz: [140, 270, 300, 320, 330], level: 1, new(Attack: 0.005, Release: 0.1, Decay: 4), Timbre.Reedy,
                vibrato: new(Rate: 17, Depth: 0.1)));

        public static readonly SoundAsset Spring = Often("tap/spring", seconds: 0.6, tape => tape
            .Tone(seconds: 0.6, hertz: [260, 620, 760, 800], level: 1, new(Attack: 0.005, Release: 0.1, Decay: 4), Timbre.Hollow,
                vibrato: new(Rate: 24, Depth: 0.08)));

        public static readonly SoundAsset Rustle = Often("tap/rustle", seconds: 0.6, tape => tape
            .Whoosh(seconds: 0.55, hertz: 3200, level: 0.3)
            .Crackle(count: 34, within: 0.52, hertz: 3400, level: 0.6, fading: 0.6), Loudness.Soft);

        public static readonly SoundAsset Rattle = Often("tap/rattle", seconds: 0.45, tape => tape
            .Clatter(Plastic, count: 9, within: 0.36, hertz: 800, ring: 0.07));
        public static readonly SoundAsset Spin = Often("tap/spin", seconds: 1, tape => tape
            .Creak(seconds: 0.95, slipsPerSecond: [34, 22, 8], hertz: 900), Loudness.Soft);
    }

    public static class Break
    {
        public static readonly SoundAsset Glass = Once("break/glass", seconds: 1, tape => tape
            .Noise(seconds: 0.12, hertz: 3800, level: 0.6).Knock(hertz: 520, level: 0.6)
            .Clatter(Resonator.Glass, count: 16, within: 0.6, hertz: 2400, ring: 0.35));

        public static readonly SoundAsset China = Once("break/china", seconds: 0.8, tape => tape
            .Noise(seconds: 0.08, hertz: 2400, level: 0.7).Thud(hertz: 200, level: 0.6)
            .Clatter(Resonator.China, count: 12, within: 0.5, hertz: 1400, ring: 0.2));

        public static readonly SoundAsset Wood = Once("break/wood", seconds: 0.7, tape => tape
            .Crackle(count: 8, within: 0.07, hertz: 1700).Knock(hertz: 260)
            .AtSecond(0.1).Clatter(Resonator.Wood, count: 6, within: 0.4, hertz: 480, ring: 0.14));

        public static readonly SoundAsset Egg = Once("break/egg", seconds: 0.4, tape => tape
            .Tick(hertz: 1500).Crackle(count: 6, within: 0.1, hertz: 2800, level: 0.5)
            .AtSecond(0.16).Bubble(hertz: 290, level: 0.7));

        public static readonly SoundAsset Balloon = Once("break/balloon", seconds: 0.3, tape => tape
            .Noise(seconds: 0.07, hertz: 1400, level: 1, sharpness: 0.5).Thud(hertz: 240)
            .Echo(share: 0.2));

        public static readonly SoundAsset Paper = Once("break/paper", seconds: 0.45, tape => tape
            .Crackle(count: 60, within: 0.38, hertz: 2500), Loudness.Soft);
    }
}
