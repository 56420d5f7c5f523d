using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the farm: vegetables, animals and tools. <see cref="Song"/> tells how notes are written.</summary>
    public static class Farm
    {
        /// <summary>A seedling pushes up out of the earth.</summary>
        public static readonly SoundAsset Sprout = Once("farm/sprout", seconds: 0.5, tape => tape
            .Noise(seconds: 0.1, hertz: 1600, level: 0.3, Envelope.Puff)
            .Tone(seconds: 0.42, hertz: [280, 420, 760], level: 1, new(Attack: 0.03, Release: 0.2), Timbre.Round,
                vibrato: new(Rate: 9, Depth: 0.03)),
            Loudness.Soft);

        /// <summary>A plant grows.</summary>
        public static readonly SoundAsset PlantGrows = Loop("farm/growing", seconds: 2, tape => tape
            .Crackle(count: 14, within: 2, hertz: 2600, level: 0.3)
            .Bubbles(count: 7, within: 2, lowestHertz: 500, highestHertz: 900, level: 0.4), Loudness.Faint);

        /// <summary>A plant is ripe.</summary>
        public static readonly SoundAsset Ripe = Once("farm/ripe", seconds: 0.7, tape => tape
            .Notes(Marimba, beatSeconds: 0.09, "G5 C6 E6:2"), Loudness.Soft);

        /// <summary>A vegetable is pulled out of the earth.</summary>
        public static readonly SoundAsset Uproot = Once("farm/uproot", seconds: 0.6, tape => tape
            .Noise(seconds: 0.3, hertz: [900, 2600], level: 0.6, Envelope.Puff)
            .Crackle(count: 30, within: 0.35, hertz: 2200, level: 0.5)
            .AtSecond(0.16).Tone(seconds: 0.3, hertz: [300, 900], level: 1, new(Attack: 0.01, Release: 0.12), Timbre.Round));

        /// <summary>Seeds trickle out of their bag.</summary>
        public static readonly SoundAsset SeedsFall = Loop("farm/seeds-fall", seconds: 1, tape => tape
            .Repeat(14, interval: 0.07, _ => tape.Tick(hertz: tape.Random(1500, 2600), level: tape.Random(0.3, 0.8))), Loudness.Soft);

        public static readonly SoundAsset Rooster = Once("farm/rooster", seconds: 1.5, tape => tape
            .Repeat(2, interval: 0.2, _ => tape
                .Say(new(Hertz: 480, FormantScale: 1.5, Breath: 0.1), "hi", seconds: 0.15, pitchFactor: [1, 1.3]))
            .AtSecond(0.42)
            .Say(new(Hertz: 520, FormantScale: 1.5, Breath: 0.1), "heriihii", seconds: 1, pitchFactor: [1, 1.5, 1.7, 1.6, 1.1],
                tremolo: new(Rate: 30, Depth: 0.3)));

        public static readonly SoundAsset Goat = Once("farm/goat", seconds: 0.8, tape => tape
            .Say(new(Hertz: 260, FormantScale: 1.4, Breath: 0.2), "meeeaee", seconds: 0.75, pitchFactor: [1.1, 1.2, 1],
                vibrato: new(Rate: 14, Depth: 0.06), tremolo: new(Rate: 14, Depth: 0.7)));

        public static readonly SoundAsset Goose = Once("farm/goose", seconds: 0.7, tape => tape
            .Repeat(2, interval: 0.3, _ => tape
                .Say(new(Hertz: 330, FormantScale: 1.5, Breath: 0.2), "hoomh", seconds: 0.22, pitchFactor: [0.9, 1.3, 1.1],
                    tremolo: new(Rate: 60, Depth: 0.4))));

        public static readonly SoundAsset Crow = Once("farm/crow", seconds: 0.8, tape => tape
            .Repeat(2, interval: 0.36, _ => tape
                .Say(new(Hertz: 470, FormantScale: 1.75, Breath: 0.5), "aaae", seconds: 0.32, pitchFactor: [0.9, 1.1, 0.95],
                    tremolo: new(Rate: 62, Depth: 0.6))));

        /// <summary>A hen lays an egg.</summary>
        public static readonly SoundAsset EggLaid = Once("farm/laid", seconds: 0.5, tape => tape
            .Tone(seconds: 0.3, hertz: [260, 520, 900], level: 1, new(Attack: 0.02, Release: 0.1), Timbre.Round)
            .AtSecond(0.3).Bubble(hertz: 900));

        /// <summary>Shears snip at a sheep's wool.</summary>
        public static readonly SoundAsset Shears = Once("farm/clip", seconds: 0.9, tape => tape
            .Repeat(5, interval: 0.16, turn => tape
                .Strike(Resonator.Metal, hertz: 1500 + 150 * (turn % 2), ring: 0.06, level: 0.5)
                .Noise(seconds: 0.08, hertz: 3600, level: 0.4, Envelope.Puff)), Loudness.Soft);

        public static readonly SoundAsset Tractor = Loop("farm/tractor", seconds: 2, tape => tape
            .Repeat(14, interval: 2 / 14.0, turn => tape
                .Thud(hertz: 70 + 12 * (turn % 2), level: 0.7).Noise(seconds: 0.07, hertz: 500, level: 0.4, Envelope.Puff)));
    }
}
