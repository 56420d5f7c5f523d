using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>In a house where a thimble is a bucket.</summary>
    public static class FairyHouse
    {
        private static readonly Song _song = new Song(0.3, 3, "C F C G C F G C Am F C G F C G C C F G C")
            .Tune(MusicBox, """
                E5 G5 C6 | A5:2 F5 | G5 E5 C5 | D5:3 | E5 G5 C6 | D6:2 A5 | B5 G5 D5 | C5:3 |
                C6 A5 E5 | F5:2 A5 | G5 E5 C5 | D5:3 | A5 C6 A5 | G5:2 E5 | F5 D5 B4 | C5:3
                """, 0.24)
            .Backing(Ukulele, "- all all", 0.14)
            .BassLine("root:3");

        /// <summary>A music box as small as a nut, and a bee that looks in.</summary>
        public static readonly SoundAsset Day = Loop("fairy-house/day", _song.Seconds, t =>
        {
            _song.Record(t);
            t.At(3).Tone(1.4, [205, 235, 215, 240, 200], 0.12, Envelope.Gentle, Timbre.Reedy, new(21, 0.02));
        }, Loudness.Faint);

        /// <summary>The glow-worms snore.</summary>
        public static readonly SoundAsset Night = Loop("fairy-house/night", 24, t => t
            .Repeat(6, 4, turn => t
                .Tone(1.5, [360 + 40 * (turn % 3), 430 + 40 * (turn % 3)], 0.14, Envelope.Swell, Timbre.Round, new(17, 0.02))
                .At(1.9).Tone(1.1, [620 + 40 * (turn % 3), 480 + 40 * (turn % 3)], 0.1, Envelope.Gentle, Timbre.Round))
            .At(2).Notes(MusicBox, 0.9, "E5 G5 C6 G5 E5 C5 D5 G5 -:4 F5 A5 C6 A5 G5 E5 D5 C5", 0.12).Echo(0.4), Loudness.Faint);

        /// <summary>Her four mushrooms, and the flowers that she hides in.</summary>
        public static readonly SoundAsset[] Notes =
            [Flower("first", "C5 E5"), Flower("second", "E5 G5"), Flower("third", "G5 C6"), Flower("fourth", "C6 E6")];

        public static readonly SoundAsset Giggle = Once("fairy-house/giggle", 0.9, t => t
            .Repeat(5, 0.11, turn => t.Say(new(760 + 40 * turn, 2), "hei", 0.1, [1, 1.3])).Echo(0.2), Loudness.Soft);

        public static readonly SoundAsset Carpet = Once("fairy-house/carpet", 1, t => t
            .Whoosh(0.8, [500, 1500, 900]).At(0.1).Twinkle(6, 0.1, 1047, 0.3), Loudness.Soft);

        public static readonly SoundAsset Spring = Once("fairy-house/spring", 0.6, t => t
            .Tone(0.5, [190, 420, 300, 560], 0.7, Envelope.Gentle, Timbre.Round, new(14, 0.07)), Loudness.Soft);

        public static readonly SoundAsset Found = Once("fairy-house/found", 1.8, t => t
            .Notes(Glockenspiel, 0.1, "C5 E5 G5 C6 E6 G6 C7:4", 0.6).Twinkle(9, 0.1, 1568, 0.3).Echo(0.3), Loudness.Soft);

        public static readonly SoundAsset Petals = Once("fairy-house/petals", 0.7, t => t
            .Whoosh(0.5, [900, 2000, 1300], 0.5).At(0.1).Notes(Marimba, 0.08, "G4 C5 E5", 0.4), Loudness.Soft);

        public static readonly SoundAsset Snore = Once("fairy-house/snore", 1.3, t => t
            .Say(new(400, 2, 0.4), "horr", 0.7, [0.9, 1.1], envelope: Envelope.Swell, tremolo: new(24, 0.8))
            .At(0.75).Tone(0.5, [720, 520], 0.4, Envelope.Gentle, Timbre.Round), Loudness.Soft);

        /// <summary>The teapot is a snail.</summary>
        public static readonly SoundAsset Slurp = Once("fairy-house/slurp", 0.8, t => t
            .Tone(0.6, [260, 410, 330, 520], 0.6, Envelope.Gentle, Timbre.Round, new(11, 0.08)).Bubbles(5, 0.6, 400, 900, 0.4));

        private static SoundAsset Flower(string name, string notes) => Once($"fairy-house/{name}", 0.9, t => t
            .Noise(0.12, [700, 1700], 0.2, Envelope.Puff).Notes(Marimba, 0.09, notes, 0.7).Echo(0.2), Loudness.Soft);
    }
}
