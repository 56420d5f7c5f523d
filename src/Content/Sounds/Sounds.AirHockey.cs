using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Air hockey. <see cref="Song"/> tells how notes are written.</summary>
    public static class AirHockey
    {
        /// <summary>The puck is hit. One of these plays each time.</summary>
        public static readonly SoundAsset[] Hits =
        [
            Once("air-hockey/hit-1", seconds: 0.2, tape => tape.Strike(Resonator.Plastic, hertz: 900, ring: 0.07)),
            Once("air-hockey/hit-2", seconds: 0.2, tape => tape.Strike(Resonator.Plastic, hertz: 1050, ring: 0.07)),
            Once("air-hockey/hit-3", seconds: 0.2, tape => tape.Strike(Resonator.Plastic, hertz: 780, ring: 0.08)),
        ];

        public static readonly SoundAsset Slide = Once("air-hockey/slide", seconds: 1.1, tape => tape
            .Noise(seconds: 1.1, hertz: [1900, 1300, 900], level: 1, new Envelope(Attack: 0.05, Release: 0.8), sharpness: 2),
            Loudness.Faint);

        public static readonly SoundAsset Goal = Once("air-hockey/goal", seconds: 0.9, tape => tape
            .Notes(Bleep, beatSeconds: 0.09, "C5 E5 G5 C6:3"));
    }
}
