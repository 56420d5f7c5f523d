using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the club, where a band and a disc jockey play. <see cref="Song"/> tells how notes are written.</summary>
    public static class Club
    {
        private static readonly Instrument _saxophone = (tape, hertz, seconds, level) => tape
            .Tone(seconds, hertz, level, new(Attack: 0.04, Release: 0.07, Decay: 0.4), Timbre.Reedy, vibrato: new(Rate: 5, Depth: 0.012))
            .Noise(seconds: 0.1, 2 * hertz, 0.1 * level, Envelope.Puff);

        private static readonly Instrument _banjo = (tape, hertz, _, level) => tape
            .Strike(Resonator.String, hertz, ring: 0.35, level)
            .Strike(Resonator.Drumhead, hertz, ring: 0.1, level: 0.3); // the body of the banjo, which sounds alike at every note

        private static readonly Instrument _electricGuitar = (tape, hertz, seconds, level) => tape
            .Tone(seconds + 0.15, hertz, 0.5 * level, new(Attack: 0.012, Release: 0.12, Decay: 1.2), Timbre.Reedy,
                vibrato: new(Rate: 5.5, Depth: 0.006))
            .Strike(Resonator.String, hertz, ring: 0.6, 0.4 * level);

        private static readonly Instrument _singer = (tape, hertz, seconds, level) => tape
            .Say(new(hertz, FormantScale: 1.35), "ma", 0.95 * seconds, pitchFactor: [0.96, 1, 1], level,
                vibrato: new(Rate: 5.5, Depth: 0.01));

        /// <summary>By day, somebody practises the piano behind a wall.</summary>
        public static readonly SoundAsset Day = Loop("club/day", seconds: 16, tape => tape
            .Wash(hertz: 260, level: 0.03, sharpness: 0.7)
            .Notes(Piano, beatSeconds: 0.5, "C4 D4 E4 F4 G4 F4 E4 D4 | C4:2 -:6 | G4 A4 B4 C5 D5 C5 B4 A4 | G4:2 -:6", level: 0.12)
            .Echo(share: 0.6), Loudness.Faint);

        /// <summary>By night, soft chords over the hum of the town.</summary>
        public static readonly SoundAsset Night = Loop("club/night", seconds: 16, tape => tape
            .Wash(hertz: 200, level: 0.04, sharpness: 0.7)
            .Chords(Strings, beatSeconds: 4, "Am F C G", "all", level: 0.14)
            .Notes(Bass, beatSeconds: 0.5, "A2 -:7 | F2 -:7 | C3 -:7 | G2 -:7", level: 0.1)
            .Echo(share: 0.5), Loudness.Faint);

        /// <summary>The songs that the disc jockey plays, one after another.</summary>
        public static readonly SoundAsset[] DjSongs =
        [
            LoopSong("music/club-jump", ClubSongs.Jump),
            LoopSong("music/club-sneak", ClubSongs.Sneak),
            LoopSong("music/club-conga", ClubSongs.CongaLine),
        ];

        /// <summary>The songs of the jukebox. Two of them are also played on the radio.</summary>
        public static readonly SoundAsset[] JukeboxSongs = [LoopSong("music/club-twist", ClubSongs.Twist), Music.Radio[0], Music.Radio[1]];

        /// <summary>The drummer of the band.</summary>
        public static readonly SoundAsset Drumming = LoopSong("club/drumming", ClubSongs.Drums);

        public static readonly SoundAsset Saxophone = Once("club/saxophone", seconds: 1.6, tape => tape
            .Notes(_saxophone, beatSeconds: 0.16, "G4 A4 C5 D5 E5:2 D5 C5:2")
            .Echo(share: 0.25));

        public static readonly SoundAsset Banjo = Once("club/banjo", seconds: 1.5, tape => tape
            .Notes(_banjo, beatSeconds: 0.1, "G4 B4 D5 G5 D5 B4 G4 B4 E5 G5 D5 B4 G4:2"));

        /// <summary>The disc jockey scratches a record.</summary>
        public static readonly SoundAsset Scratch = Once("club/scratch", seconds: 0.5, tape => tape
            .Noise(seconds: 0.16, hertz: [700, 2600], level: 0.8, Envelope.Swell, sharpness: 2.5)
            .AtSecond(0.18).Noise(seconds: 0.12, hertz: [2400, 800], level: 0.8, Envelope.Swell, sharpness: 2.5)
            .AtSecond(0.32).Noise(seconds: 0.16, hertz: [800, 3000], level: 0.8, Envelope.Swell, sharpness: 2.5), Loudness.Soft);

        public static readonly SoundAsset HighDrum = DrumOf("high", hertz: 260);
        public static readonly SoundAsset MiddleDrum = DrumOf("middle", hertz: 190);
        public static readonly SoundAsset LowDrum = DrumOf("low", hertz: 130);
        public static readonly SoundAsset BigDrum = DrumOf("big", hertz: 75);

        /// <summary>What the electric guitar plays when it is tapped, one after another.</summary>
        public static readonly SoundAsset[] Riffs =
        [
            Riff(1, "E3+B3:1.5 G3+D4:.5 A3+E4:2"),
            Riff(2, "A4:.5 C5:.5 D5:.5 Eb5:.5 E5:.5 G5:.5 A5:2"),
            Riff(3, "C3+G3+C4:.5 C3+G3+C4:.5 F3+C4+F4 G3+D4+G4:3"),
        ];

        /// <summary>What somebody sings who taps the microphone, one line after another.</summary>
        public static readonly SoundAsset[] SungLines =
        [
            Line(1, "G4 G4 A4 G4 C5 B4:2"),
            Line(2, "G4 G4 A4 G4 D5 C5:2"),
            Line(3, "G4 G4 G5 E5 C5 B4 A4:2"),
            Line(4, "F5 F5 E5 C5 D5 C5:3"),
        ];

        private static SoundAsset DrumOf(string name, double hertz) => Once($"club/drum-{name}", seconds: 0.5, tape => tape
            .Drum(hertz, ring: 0.45));

        private static SoundAsset Riff(int number, string notes) => Once($"club/riff-{number}", seconds: 1.6, tape => tape
            .Notes(_electricGuitar, beatSeconds: 0.2, notes)
            .Echo(share: 0.2));

        private static SoundAsset Line(int number, string notes) => Once($"club/line-{number}", seconds: 2.2, tape => tape
            .Notes(_singer, beatSeconds: 0.24, notes)
            .Echo(share: 0.25));
    }
}
