using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>On the island with the tents.</summary>
    public static class Camp
    {
        private static readonly double[] _scale = [523.25, 587.33, 659.26, 698.46, 783.99, 880, 987.77, 1046.5, 1174.66];

        /// <summary>Nine notes, sung with a small round mouth.</summary>
        public static readonly SoundAsset[] Caterpillar =
        [
            .. _scale.Select((pitch, i) => Once($"campsite/caterpillar-{i + 1}", 0.6, t => t
                .Say(new(pitch, 1.7), "ua", 0.3, [1, 1], 0.8, envelope: new(0.02, 0.12))
                .Strike(Resonator.Bar, pitch, 0.5, 0.5), Loudness.Soft)),
        ];

        public static readonly SoundAsset Horn = Once("campsite/horn", 1.2, t => t
            .Notes(Trumpet, 0.16, "C4 G4:4").Echo(0.25), Loudness.Soft);

        /// <summary>A pick-axe on stone.</summary>
        public static readonly SoundAsset Blow = Once("campsite/blow", 0.5, t => t
            .Strike(Resonator.Metal, 1250, 0.25, 0.6).Thud(170, 0.8).Crackle(9, 0.25, 1800, 0.5));
    }
}
