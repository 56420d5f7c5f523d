using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    public static class Club
    {
        /// <summary>Behind some wall, somebody practises.</summary>
        public static readonly SoundAsset Day = Loop("club/day", 16, t => t.Wash(260, 0.03, 0.7)
            .Notes(Piano, 0.5, "C4 D4 E4 F4 G4 F4 E4 D4 | C4:2 -:6 | G4 A4 B4 C5 D5 C5 B4 A4 | G4:2 -:6", 0.12).Echo(0.6),
            Loudness.Faint);

        /// <summary>The town hums to itself, far below.</summary>
        public static readonly SoundAsset Night = Loop("club/night", 16, t => t.Wash(200, 0.04, 0.7)
            .Chords(Strings, 4, "Am F C G", "all", 0.14).Notes(Bass, 0.5, "A2 -:7 | F2 -:7 | C3 -:7 | G2 -:7", 0.1).Echo(0.5),
            Loudness.Faint);

        /// <summary>What the disc jockey plays, one after another.</summary>
        public static readonly SoundAsset[] Songs =
            [Song("jump", ClubSongs.Jump), Song("sneak", ClubSongs.Sneak), Song("conga", ClubSongs.CongaLine)];

        /// <summary>Those of the jukebox.</summary>
        public static readonly SoundAsset[] Records = [Song("twist", ClubSongs.Twist), Music.Radio[0], Music.Radio[1]];

        public static readonly SoundAsset Drumming = Loop("club/drumming", ClubSongs.Drums);

        public static readonly SoundAsset Saxophone = Once("club/saxophone", 1.6, t => t
            .Notes((tape, pitch, seconds, level) => tape
                .Tone(seconds, pitch, level, new(0.04, 0.07, 0.4), Timbre.Reedy, vibrato: new(5, 0.012))
                .Noise(0.1, 2 * pitch, 0.1 * level, Envelope.Puff), 0.16, "G4 A4 C5 D5 E5:2 D5 C5:2").Echo(0.25));

        public static readonly SoundAsset Banjo = Once("club/banjo", 1.5, t => t
            .Notes((tape, pitch, _, level) => tape.Strike(Resonator.String, pitch, 0.35, level).Strike(Resonator.Drumhead, pitch, 0.1, 0.3),
                0.1, "G4 B4 D5 G5 D5 B4 G4 B4 E5 G5 D5 B4 G4:2"));

        /// <summary>A hand on a record.</summary>
        public static readonly SoundAsset Scratch = Once("club/scratch", 0.5, t => t
            .Noise(0.16, [700, 2600], 0.8, Envelope.Swell, 2.5).At(0.18).Noise(0.12, [2400, 800], 0.8, Envelope.Swell, 2.5)
            .At(0.32).Noise(0.16, [800, 3000], 0.8, Envelope.Swell, 2.5), Loudness.Soft);

        public static readonly SoundAsset HighDrum = DrumOf("high", 260);
        public static readonly SoundAsset MiddleDrum = DrumOf("middle", 190);
        public static readonly SoundAsset LowDrum = DrumOf("low", 130);
        public static readonly SoundAsset BigDrum = DrumOf("big", 75);

        /// <summary>A slide, a run and a great last chord.</summary>
        public static readonly SoundAsset[] Riffs =
        [
            Riff(1, "E3+B3:1.5 G3+D4:.5 A3+E4:2"), Riff(2, "A4:.5 C5:.5 D5:.5 Eb5:.5 E5:.5 G5:.5 A5:2"),
            Riff(3, "C3+G3+C4:.5 C3+G3+C4:.5 F3+C4+F4 G3+D4+G4:3"),
        ];

        /// <summary>Whoever has the microphone sings the next line of a song.</summary>
        public static readonly SoundAsset[] Lines =
        [
            Line(1, "G4 G4 A4 G4 C5 B4:2"), Line(2, "G4 G4 A4 G4 D5 C5:2"), Line(3, "G4 G4 G5 E5 C5 B4 A4:2"),
            Line(4, "F5 F5 E5 C5 D5 C5:3"),
        ];

        private static SoundAsset Song(string name, Song song) => Loop($"music/club-{name}", song);

        private static SoundAsset DrumOf(string name, double pitch) => Once($"club/drum-{name}", 0.5, t => t.Drum(pitch, 0.45));

        private static SoundAsset Riff(int number, string notes) => Once($"club/riff-{number}", 1.6, t => t
            .Notes((tape, pitch, seconds, level) => tape
                .Tone(seconds + 0.15, pitch, 0.5 * level, new(0.012, 0.12, 1.2), Timbre.Reedy, vibrato: new(5.5, 0.006))
                .Strike(Resonator.String, pitch, 0.6, 0.4 * level), 0.2, notes)
            .Echo(0.2));

        private static SoundAsset Line(int number, string notes) => Once($"club/line-{number}", 2.2, t => t
            .Notes((tape, pitch, seconds, level) => tape
                .Say(new(pitch, 1.35), "ma", 0.95 * seconds, [0.96, 1, 1], level, vibrato: new(5.5, 0.01)), 0.24, notes)
            .Echo(0.25));
    }
}
