using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the island with the campsite.</summary>
    public static class Camp
    {
        private static readonly double[] _scale = [523.25, 587.33, 659.26, 698.46, 783.99, 880, 987.77, 1046.5, 1174.66];

        /// <summary>The notes that the parts of the singing caterpillar sing, from low to high.</summary>
        public static readonly SoundAsset[] Caterpillar =
        [
            .. _scale.Select((pitch, i) => Once($"campsite/caterpillar-{i + 1}", seconds: 0.6, tape => tape
                .Say(new(pitch, FormantScale: 1.7), "ua", 0.3, melody: [1, 1], level: 0.8, envelope: new(Attack: 0.02, Release: 0.12))
                .Strike(Resonator.Bar, pitch, ring: 0.5, level: 0.5), Loudness.Soft)),
        ];

        public static readonly SoundAsset Horn = Once("campsite/horn", seconds: 1.2, tape => tape
            .Notes(Trumpet, beat: 0.16, "C4 G4:4")
            .Echo(0.25), Loudness.Soft);

        /// <summary>A pickaxe hits a rock.</summary>
        public static readonly SoundAsset Blow = Once("campsite/blow", seconds: 0.5, tape => tape
            .Strike(Resonator.Metal, 1250, ring: 0.25, level: 0.6).Thud(170, level: 0.8)
            .Crackle(9, within: 0.25, pitch: 1800, level: 0.5));
    }
}
