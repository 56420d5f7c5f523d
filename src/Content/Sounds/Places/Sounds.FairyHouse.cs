using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the fairies' house. <see cref="Song"/> tells how notes are written.</summary>
    public static class FairyHouse
    {
        private static readonly Song _song = new Song(BeatSeconds: 0.3, BeatsInBar: 3, "C F C G C F G C Am F C G F C G C C F G C")
            .Tune(MusicBox, """
                E5 G5 C6 | A5:2 F5 | G5 E5 C5 | D5:3 | E5 G5 C6 | D6:2 A5 | B5 G5 D5 | C5:3 |
                C6 A5 E5 | F5:2 A5 | G5 E5 C5 | D5:3 | A5 C6 A5 | G5:2 E5 | F5 D5 B4 | C5:3
                """, level: 0.24)
            .Backing(Ukulele, "- all all", level: 0.14)
            .BassLine("root:3");

        /// <summary>By day: a tiny music box, and a bee that looks in.</summary>
        public static readonly SoundAsset Day = Loop("fairy-house/day", seconds: _song.Seconds, tape =>
        {
            _song.Record(tape);
            tape.AtSecond(3).Tone(seconds: 1.4, hertz: [205, 235, 215, 240, 200], level: 0.12, Envelope.Gentle, Timbre.Reedy,
                vibrato: new(Rate: 21, Depth: 0.02)); // the bee
        }, Loudness.Faint);

        /// <summary>By night: glow-worms that snore, and a music box.</summary>
        public static readonly SoundAsset Night = Loop("fairy-house/night", seconds: 24, tape => tape
            .Repeat(6, interval: 4, turn => RecordGlowWorm(tape, hertzHigher: 40 * (turn % 3))) // three worms by turns
            .AtSecond(2).Notes(MusicBox, beatSeconds: 0.9, "E5 G5 C6 G5 E5 C5 D5 G5 -:4 F5 A5 C6 A5 G5 E5 D5 C5", level: 0.12)
            .Echo(share: 0.4), Loudness.Faint);

        /// <summary>
        /// Four rising pairs of notes, one for each mushroom that a fairy hops on. The flowers of the fairy portraits play them too.
        /// </summary>
        public static readonly SoundAsset[] MushroomNotes =
        [
            MushroomNote("first", "C5 E5"),
            MushroomNote("second", "E5 G5"),
            MushroomNote("third", "G5 C6"),
            MushroomNote("fourth", "C6 E6"),
        ];

        /// <summary>A fairy or a glow-worm giggles.</summary>
        public static readonly SoundAsset Giggle = Once("fairy-house/giggle", seconds: 0.9, tape => tape
            .Repeat(5, interval: 0.11, turn => tape
                .Say(new(Hertz: 760 + 40 * turn, FormantScale: 2), "hei", seconds: 0.1, pitchFactor: [1, 1.3]))
            .Echo(share: 0.2), Loudness.Soft);

        /// <summary>The fairy's carpet flies up for a moment.</summary>
        public static readonly SoundAsset FlyingCarpet = Once("fairy-house/carpet", seconds: 1, tape => tape
            .Whoosh(seconds: 0.8, hertz: [500, 1500, 900])
            .AtSecond(0.1).Twinkle(count: 6, interval: 0.1, lowestHertz: 1047, level: 0.3), Loudness.Soft);

        /// <summary>A mushroom springs up under the fairy who hops on it.</summary>
        public static readonly SoundAsset Spring = Once("fairy-house/spring", seconds: 0.6, tape => tape
            .Tone(seconds: 0.5, hertz: [190, 420, 300, 560], level: 0.7, Envelope.Gentle, Timbre.Round,
                vibrato: new(Rate: 14, Depth: 0.07)),
            Loudness.Soft);

        /// <summary>A present comes out of the gift flower.</summary>
        public static readonly SoundAsset PresentFound = Once("fairy-house/found", seconds: 1.8, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.1, "C5 E5 G5 C6 E6 G6 C7:4", level: 0.6)
            .Twinkle(count: 9, interval: 0.1, lowestHertz: 1568, level: 0.3)
            .Echo(share: 0.3), Loudness.Soft);

        /// <summary>The petals of the wardrobe open or close.</summary>
        public static readonly SoundAsset Petals = Once("fairy-house/petals", seconds: 0.7, tape => tape
            .Whoosh(seconds: 0.5, hertz: [900, 2000, 1300], level: 0.5)
            .AtSecond(0.1).Notes(Marimba, beatSeconds: 0.08, "G4 C5 E5", level: 0.4), Loudness.Soft);

        /// <summary>Somebody small snores, such as a glow-worm.</summary>
        public static readonly SoundAsset Snore = Once("fairy-house/snore", seconds: 1.3, tape => tape
            .Say(new(Hertz: 400, FormantScale: 2, Breath: 0.4), "horr", seconds: 0.7, pitchFactor: [0.9, 1.1], envelope: Envelope.Swell,
                tremolo: new(Rate: 24, Depth: 0.8))
            .AtSecond(0.75).Tone(seconds: 0.5, hertz: [720, 520], level: 0.4, Envelope.Gentle, Timbre.Round), Loudness.Soft);

        /// <summary>The teapot, which is a snail, slurps.</summary>
        public static readonly SoundAsset Slurp = Once("fairy-house/slurp", seconds: 0.8, tape => tape
            .Tone(seconds: 0.6, hertz: [260, 410, 330, 520], level: 0.6, Envelope.Gentle, Timbre.Round, vibrato: new(Rate: 11, Depth: 0.08))
            .Bubbles(count: 5, within: 0.6, lowestHertz: 400, highestHertz: 900, level: 0.4));

        /// <summary>Adds one breath of a glow-worm that snores: in, and out with a whistle.</summary>
        private static void RecordGlowWorm(Tape tape, double hertzHigher) => tape
            .Tone(seconds: 1.5, hertz: [360 + hertzHigher, 430 + hertzHigher], level: 0.14, Envelope.Swell, Timbre.Round,
                vibrato: new(Rate: 17, Depth: 0.02))
            .AtSecond(1.9)
            .Tone(seconds: 1.1, hertz: [620 + hertzHigher, 480 + hertzHigher], level: 0.1, Envelope.Gentle, Timbre.Round);

        private static SoundAsset MushroomNote(string name, string notes) => Once($"fairy-house/{name}", seconds: 0.9, tape => tape
            .Noise(seconds: 0.12, hertz: [700, 1700], level: 0.2, Envelope.Puff)
            .Notes(Marimba, beatSeconds: 0.09, notes, level: 0.7)
            .Echo(share: 0.2), Loudness.Soft);
    }
}
