using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the railway station. <see cref="Song"/> tells how notes are written.</summary>
    public static class Station
    {
        private static readonly Song _travelling = new Song(
                BeatSeconds: 0.34, BeatsInBar: 4, "F Dm Bb C F Dm Gm C Bb F C F Bb F Gm C F Bb C F")
            .Tune(Clarinet, """
                C5:2 A4 F4 | D5:2 A4:2 | Bb4 D5 F5 D5 | C5:4 | C5:2 A4 C5 | F5:2 D5:2 | G4 Bb4 D5 Bb4 | C5:4 |
                D5:2 F5 Bb5 | A5:2 F5:2 | E5 G5 C5 E5 | F5:4 | D5:2 F5 D5 | C5:2 A4 F4 | G4 Bb4 D5 G5 | E5:2 C5:2
                """, level: 0.35)
            .Backing(Ukulele, "all - all -", level: 0.16)
            .BassLine("root:2 root:2");

        public static readonly SoundAsset Day = LoopSong("station/day", _travelling, Loudness.Faint);

        public static readonly SoundAsset Night = Loop("station/night", seconds: 12, tape => tape
            .Wash(hertz: 200, level: 0.04, sharpness: 0.7).Drone(hertz: 82, level: 0.03, Timbre.Reedy)
            .AtSecond(4).Noise(seconds: 3, hertz: [220, 480, 240], level: 0.12, Envelope.Swell)
            .Echo(share: 0.6), Loudness.Faint);

        /// <summary>A gong, and then a loudspeaker that nobody can understand.</summary>
        public static readonly SoundAsset Announcement = Once("station/announcement", seconds: 3, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.28, "G5 E5 C5 G5:2")
            .AtSecond(1.3)
            .Say(new(Hertz: 205, FormantScale: 1.15), "haoeimaoiremoa", seconds: 1.3, pitchFactor: [1.1, 1.3, 1, 1.2, 0.95, 1.15, 0.85],
                level: 0.6)
            .Echo(share: 0.4));

        public static readonly SoundAsset Doors = Once("station/doors", seconds: 1.1, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.2, "E5 G5")
            .AtSecond(0.35).Noise(seconds: 0.5, hertz: [900, 2200], level: 0.5, Envelope.Puff), Loudness.Soft);

        public static readonly SoundAsset Departure = Once("station/departure", seconds: 3, tape => tape
            .Notes(Accordion, beatSeconds: 0.2, "C5+E5 C5+E5:2")
            .AtSecond(0.5).Noise(seconds: 2.4, hertz: [200, 700, 900], level: 0.8, Envelope.Swell)
            .AtSecond(0.9)
            .Repeat(9, interval: 0.2, turn => tape.Noise(seconds: 0.06, hertz: 1300 - 300 * (turn % 2), level: 0.5, Envelope.Puff)));

        public static readonly SoundAsset Horn = Once("station/horn", seconds: 0.8, tape => tape
            .Notes(Accordion, beatSeconds: 0.22, "E4+G4 -:.2 E4+G4+C5:2"));

        public static readonly SoundAsset Whistle = Once("station/whistle", seconds: 0.7, tape => tape
            .Tone(seconds: 0.6, hertz: [2200, 2350, 2300], level: 0.8, Envelope.Held, Timbre.Round, vibrato: new(Rate: 26, Depth: 0.06)));

        public static readonly SoundAsset Ticket = Once("station/ticket", seconds: 1.5, tape => tape
            .Repeat(5, interval: 0.08, turn => tape.Tick(hertz: 900 + 80 * turn, level: 0.5))
            .AtSecond(0.45).Notes(Glockenspiel, beatSeconds: 0.12, "C6 G6"), Loudness.Soft);
    }
}
