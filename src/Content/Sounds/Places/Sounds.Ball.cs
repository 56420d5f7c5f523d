using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>In the castle's ballroom.</summary>
    public static class Ballroom
    {
        /// <summary>Seconds. A waltz of eight bars lasts as long as a dance.</summary>
        public const double BEAT_SECONDS = 10 / 24.0;

        private static readonly Instrument _kettledrum = (t, pitch, _, level) => t.Strike(Resonator.Drumhead, pitch, 0.5, level);
        private static readonly Instrument _pluck = (t, pitch, _, level) => t.Strike(Resonator.String, pitch, 0.55, level);

        private static readonly Song _waltz = new Song(BEAT_SECONDS, 3, "C G G C Am F G C")
            .Tune(Violin, "E5:2 G5 | F5:1.5 E5:.5 D5 | B4 D5 G5 | E5:2 C5 | C6:2 A5 | A5:1.5 G5:.5 F5 | D5 G5 B4 | C5:2 G4", 0.8)
            .Tune(Trumpet, "-:12 | E5:2 C5 | C5:2 A4 | G4 B4 D5 | E5:2 -", 0.3)
            .Tune(Glockenspiel, "-:2 G6 | -:2 F6 | -:2 D6 | -:2 E6 | -:2 A6 | -:2 F6 | -:2 G6 | C6 E6 C7", 0.16)
            .Backing(_pluck, "- all all", 0.22)
            .Backing(_kettledrum, "root - -", 0.5)
            .BassLine("root:2 fifth");

        /// <summary>The waltz is hummed in some tower.</summary>
        public static readonly SoundAsset Day = Loop("ball/day", 20, t => t.Wash(300, 0.02, 0.7)
            .Notes(Flute, 2 * BEAT_SECONDS, "E5:2 G5 | F5:1.5 E5:.5 D5 | B4 D5 G5 | E5:2 C5 | -:12", 0.08).Echo(0.6), Loudness.Faint);

        /// <summary>A musical clock far away.</summary>
        public static readonly SoundAsset Night = Loop("ball/night", 20, t => t.Wash(220, 0.03, 0.7)
            .Notes(Instruments.MusicBox, 2 * BEAT_SECONDS, "G5:2 E5 | D5:2 F5 | G5 D5 B4 | C5:3 | -:12", 0.1).Echo(0.6), Loudness.Faint);

        public static readonly SoundAsset Waltz = Loop("music/waltz", _waltz);

        /// <summary>Somebody important comes.</summary>
        public static readonly SoundAsset Fanfare = Once("ball/fanfare", 1.8, t => t
            .Notes(Trumpet, 0.13, "G4 G4 G4 C5:2 G4 C5 E5:5", 0.5).At(0).Notes(Trumpet, 0.13, "E4 E4 E4 G4:2 E4 G4 C5:5", 0.3).Echo(0.3));

        public static readonly SoundAsset DoubleBass = Once("ball/double-bass", 1.6, t => t
            .Notes((tape, pitch, seconds, level) => tape
                .Strike(Resonator.String, pitch, 0.9, level).Tone(seconds, pitch, 0.3 * level, Envelope.Gentle, Timbre.Reedy),
                0.2, "C3 E3 G3 A3 G3 E3 C3:2"));

        public static readonly SoundAsset Fiddle = Once("ball/fiddle", 1.9, t => t
            .Notes(Violin, 0.12, "G4 A4 B4 C5 D5 E5 F#5 G5:2 D5 G5:3", 0.7).Echo(0.2));

        public static readonly SoundAsset Horn = Once("ball/horn", 1.4, t => t
            .Notes(Trumpet, 0.14, "C5 C5:.5 C5:.5 E5 G5 E5 G5:4", 0.6).Echo(0.2));

        public static readonly SoundAsset Timpani = Once("ball/timpani", 1.5, t => t
            .Repeat(9, 0.07, turn => t.Drum(98, 0.25, 0.3 + 0.05 * turn)).At(0.68).Drum(131, 0.8));

        /// <summary>A baton on a music stand, and everybody is quiet.</summary>
        public static readonly SoundAsset Baton = Once("ball/baton", 0.9, t => t
            .Repeat(3, 0.13, _ => t.Knock(900, 0.7)).At(0.5).Tone(0.2, [180, 260, 200], 0.5, Envelope.Gentle, Timbre.Round));
    }
}
