using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the castle's ballroom. <see cref="Song"/> tells how notes are written.</summary>
    public static class Ballroom
    {
        /// <summary>The length of a beat of the waltz. Dancers and musicians move in time with it.</summary>
        public const double BEAT_SECONDS = 10 / 24.0; // the whole waltz, of 24 beats, takes ten seconds

        // The background sounds play the waltz at half its speed.
        private const double SLOW_BEAT_SECONDS = 2 * BEAT_SECONDS;
        private const double BACKGROUND_SECONDS = 24 * SLOW_BEAT_SECONDS;

        private static readonly Instrument _kettledrum = (tape, hertz, _, level) =>
            tape.Strike(Resonator.Drumhead, hertz, ring: 0.5, level);
        private static readonly Instrument _pluck = (tape, hertz, _, level) => tape.Strike(Resonator.String, hertz, ring: 0.55, level);

        private static readonly Instrument _doubleBass = (tape, hertz, seconds, level) => tape
            .Strike(Resonator.String, hertz, ring: 0.9, level).Tone(seconds, hertz, 0.3 * level, Envelope.Gentle, Timbre.Reedy);

        private static readonly Song _waltz = new Song(BEAT_SECONDS, BeatsInBar: 3, "C G G C Am F G C")
            .Tune(Violin, "E5:2 G5 | F5:1.5 E5:.5 D5 | B4 D5 G5 | E5:2 C5 | C6:2 A5 | A5:1.5 G5:.5 F5 | D5 G5 B4 | C5:2 G4", level: 0.8)
            .Tune(Trumpet, "-:12 | E5:2 C5 | C5:2 A4 | G4 B4 D5 | E5:2 -", level: 0.3)
            .Tune(Glockenspiel, "-:2 G6 | -:2 F6 | -:2 D6 | -:2 E6 | -:2 A6 | -:2 F6 | -:2 G6 | C6 E6 C7", level: 0.16)
            .Backing(_pluck, "- all all", level: 0.22)
            .Backing(_kettledrum, "root - -", level: 0.5)
            .BassLine("root:2 fifth");

        /// <summary>By day, a flute plays the waltz far away.</summary>
        public static readonly SoundAsset Day = Loop("ball/day", BACKGROUND_SECONDS, tape => tape
            .Wash(hertz: 300, level: 0.02, sharpness: 0.7)
            .Notes(Flute, SLOW_BEAT_SECONDS, "E5:2 G5 | F5:1.5 E5:.5 D5 | B4 D5 G5 | E5:2 C5 | -:12", level: 0.08)
            .Echo(share: 0.6), Loudness.Faint);

        /// <summary>By night, a musical clock plays far away.</summary>
        public static readonly SoundAsset Night = Loop("ball/night", BACKGROUND_SECONDS, tape => tape
            .Wash(hertz: 220, level: 0.03, sharpness: 0.7)
            .Notes(MusicBox, SLOW_BEAT_SECONDS, "G5:2 E5 | D5:2 F5 | G5 D5 B4 | C5:3 | -:12", level: 0.1)
            .Echo(share: 0.6), Loudness.Faint);

        public static readonly SoundAsset Waltz = LoopSong("music/waltz", _waltz);

        /// <summary>Two trumpets announce a guest.</summary>
        public static readonly SoundAsset Fanfare = Once("ball/fanfare", seconds: 1.8, tape => tape
            .Notes(Trumpet, beatSeconds: 0.13, "G4 G4 G4 C5:2 G4 C5 E5:5", level: 0.5)
            .AtSecond(0).Notes(Trumpet, beatSeconds: 0.13, "E4 E4 E4 G4:2 E4 G4 C5:5", level: 0.3)
            .Echo(share: 0.3));

        public static readonly SoundAsset DoubleBass = Once("ball/double-bass", seconds: 1.6, tape => tape
            .Notes(_doubleBass, beatSeconds: 0.2, "C3 E3 G3 A3 G3 E3 C3:2"));

        public static readonly SoundAsset Fiddle = Once("ball/fiddle", seconds: 1.9, tape => tape
            .Notes(Violin, beatSeconds: 0.12, "G4 A4 B4 C5 D5 E5 F#5 G5:2 D5 G5:3", level: 0.7)
            .Echo(share: 0.2));

        public static readonly SoundAsset Horn = Once("ball/horn", seconds: 1.4, tape => tape
            .Notes(Trumpet, beatSeconds: 0.14, "C5 C5:.5 C5:.5 E5 G5 E5 G5:4", level: 0.6)
            .Echo(share: 0.2));

        /// <summary>A roll on a kettledrum, which grows louder, and a last beat on a higher one.</summary>
        public static readonly SoundAsset Timpani = Once("ball/timpani", seconds: 1.5, tape => tape
            .Repeat(9, interval: 0.07, turn => tape.Drum(hertz: 98, ring: 0.25, level: 0.3 + 0.05 * turn))
            .AtSecond(0.68).Drum(hertz: 131, ring: 0.8));

        /// <summary>A baton knocks three times on a music stand.</summary>
        public static readonly SoundAsset Baton = Once("ball/baton", seconds: 0.9, tape => tape
            .Repeat(3, interval: 0.13, _ => tape.Knock(hertz: 900, level: 0.7))
            .AtSecond(0.5).Tone(seconds: 0.2, hertz: [180, 260, 200], level: 0.5, Envelope.Gentle, Timbre.Round));
    }
}
