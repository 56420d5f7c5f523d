using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the island with the campsite. <see cref="Song"/> tells how notes are written.</summary>
    public static class Camp
    {
        private static readonly double[] _scaleHertz = // C major, from C5 to D6
            [523.25, 587.33, 659.26, 698.46, 783.99, 880, 987.77, 1046.5, 1174.66];

        /// <summary>The notes that the parts of the singing caterpillar sing, from low to high.</summary>
        public static readonly SoundAsset[] Caterpillar =
        [
            .. _scaleHertz.Select((hertz, i) => Once($"campsite/caterpillar-{i + 1}", seconds: 0.6, tape => tape
                .Say(new(hertz, FormantScale: 1.7), "ua", seconds: 0.3, pitchFactor: 1, level: 0.8,
                    envelope: new(Attack: 0.02, Release: 0.12))
                .Strike(Resonator.Bar, hertz, ring: 0.5, level: 0.5), Loudness.Soft)),
        ];

        /// <summary>A horn that calls the fireflies.</summary>
        public static readonly SoundAsset FireflyHorn = Once("campsite/horn", seconds: 1.2, tape => tape
            .Notes(Trumpet, beatSeconds: 0.16, "C4 G4:4")
            .Echo(share: 0.25), Loudness.Soft);

        /// <summary>A pickaxe hits a rock.</summary>
        public static readonly SoundAsset PickaxeHits = Once("campsite/blow", seconds: 0.5, tape => tape
            .Strike(Resonator.Metal, hertz: 1250, ring: 0.25, level: 0.6).Thud(hertz: 170, level: 0.8)
            .Crackle(count: 9, within: 0.25, hertz: 1800, level: 0.5));
    }
}
