using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>In the kitchen of a kind witch.</summary>
    public static class Witch
    {
        private static readonly Song _hum = new Song(0.32, 3, "Dm A Dm Gm Dm A Dm Dm Gm Dm A Dm Bb Gm A Dm Dm A Dm Dm")
            .Tune(Clarinet, """
                D5:2 F5 | E5:2 C#5 | D5 A5 F5 | G5:3 | F5:2 A5 | G5 E5 C#5 | D5:3 | D5:3 |
                Bb4 D5 G5 | F5:2 D5 | E5 C#5 A4 | D5:3 | F5:2 D5 | G5 D5 Bb4 | A4 C#5 E5 | D5:3
                """, 0.22)
            .Backing(Marimba, "- all all", 0.2)
            .BassLine("root:3");

        /// <summary>Something simmers, and somebody hums to it.</summary>
        public static readonly SoundAsset Day = Loop("witch/day", _hum.Seconds, t =>
        {
            _hum.Record(t);
            t.At(0).Bubbles(34, _hum.Seconds, 240, 620, 0.5);
        }, Loudness.Faint);

        public static readonly SoundAsset Night = Loop("witch/night", 24, t => t
            .Bubbles(44, 24, 200, 480, 0.4).At(3).Hoot(0.4, 330, 0.14).At(3.6).Hoot(0.7, 330, 0.14)
            .At(6).Notes(Instruments.MusicBox, 0.8, "D5 F5 A5 G5 E5 C#5 D5", 0.2)
            .At(17).Notes(Instruments.MusicBox, 0.8, "F5 A5 D6 Bb5 G5 E5 F5", 0.2).Echo(0.4), Loudness.Faint);

        /// <summary>A cauldron that has all it wants: it boils higher and higher.</summary>
        public static readonly SoundAsset Brewing = Once("witch/brewing", 7, t => t
            .Bubbles(40, 3.4, 220, 600, 0.7).At(3).Bubbles(90, 3.9, 360, 1500, 0.8)
            .At(0).Tone(6.8, [98, 110, 131, 165, 220, 330], 0.35, Envelope.Swell, Timbre.Round, new(7, 0.03))
            .At(4.5).Twinkle(9, 0.25, 523, 0.35));

        /// <summary>And out comes somebody.</summary>
        public static readonly SoundAsset TaDa = Once("witch/ta-da", 1.6, t => t
            .Bubble(260).Noise(0.2, [600, 2400], 0.4, Envelope.Puff)
            .At(0.15).Notes(Trumpet, 0.13, "A4 A4 D5:4", 0.4).At(0.4).Twinkle(6, 0.07, 1175, 0.3), Loudness.Soft);

        public static readonly SoundAsset Chuckle = Once("witch/chuckle", 0.9, t => t
            .Repeat(4, 0.17, turn => t.Say(new(165 + 14 * turn, 1.1), "hoo", 0.15, [1, 1.25, 0.95]))
            .At(0.1).Bubbles(7, 0.7, 260, 700, 0.5));

        public static readonly SoundAsset Burp = Once("witch/burp", 0.7, t => t
            .Say(new(120, 0.9, 0.2), "uoar", 0.55, [1, 1.35, 1.15, 0.8], tremolo: new(31, 0.6)).At(0.5).Bubble(500, 0.2));

        public static readonly SoundAsset Teeth = Once("witch/teeth", 0.9, t => t
            .Repeat(9, 0.09, turn => t.Strike(Resonator.Plastic, turn % 2 == 0 ? 1500 : 1250, 0.05, 0.8)));

        public static readonly SoundAsset Bat = Once("witch/bat", 0.8, t => t
            .Repeat(5, 0.08, _ => t.Noise(0.05, 900, 0.4, Envelope.Puff))
            .At(0.3).Chirp(0.14, [1700, 2300], 0.5).At(0.5).Chirp(0.2, [1900, 2600, 2100], 0.5));

        /// <summary>A very small roar, and a hiccup after it.</summary>
        public static readonly SoundAsset Dragon = Once("witch/dragon", 1, t => t
            .Say(new(170, 1.15, 0.4), "rraor", 0.6, [1, 1.6, 1.3, 0.9], tremolo: new(27, 0.6))
            .At(0.74).Say(new(330, 1.4), "hii", 0.14, [1, 1.8]));

        public static readonly SoundAsset Jelly = Once("witch/jelly", 0.8, t => t
            .Tone(0.7, [330, 250, 370, 270, 350, 300], 0.7, Envelope.Gentle, Timbre.Round, new(13, 0.1)).Bubble(620, 0.5));

        /// <summary>It hisses a little tune.</summary>
        public static readonly SoundAsset Snake = Once("witch/snake", 1.2, t => t
            .Repeat(4, 0.16, _ => t.Noise(0.1, 5200, 0.35, Envelope.Puff)).At(0.1).Notes(Marimba, 0.16, "D5 F5 A5 F5 D5", 0.45));

        public static readonly SoundAsset Yeti = Once("witch/yeti", 1, t => t
            .Repeat(3, 0.24, turn => t.Say(new(180 + 20 * turn, 0.95), "hoo", 0.2, [1, 1.35, 1]))
            .At(0.2).Twinkle(4, 0.14, 1568, 0.2));

        public static readonly SoundAsset Broom = Once("witch/broom", 1.4, t => t
            .Whoosh(1.2, [300, 1500, 700], 0.6).At(0.3).Twinkle(7, 0.1, 784, 0.3));
    }
}
