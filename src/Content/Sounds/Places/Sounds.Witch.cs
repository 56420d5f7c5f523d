using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the witch's kitchen, and of the creatures that come out of her cauldron.</summary>
    public static class Witch
    {
        private static readonly Song _hum = new Song(
                BeatSeconds: 0.32, BeatsInBar: 3, "Dm A Dm Gm Dm A Dm Dm Gm Dm A Dm Bb Gm A Dm Dm A Dm Dm")
            .Tune(Clarinet, """
                D5:2 F5 | E5:2 C#5 | D5 A5 F5 | G5:3 | F5:2 A5 | G5 E5 C#5 | D5:3 | D5:3 |
                Bb4 D5 G5 | F5:2 D5 | E5 C#5 A4 | D5:3 | F5:2 D5 | G5 D5 Bb4 | A4 C#5 E5 | D5:3
                """, level: 0.22)
            .Backing(Marimba, "- all all", level: 0.2)
            .BassLine("root:3");

        /// <summary>By day: a simmering cauldron, and a clarinet.</summary>
        public static readonly SoundAsset Day = Loop("witch/day", _hum.Seconds, tape =>
        {
            _hum.Record(tape);
            tape.At(0).Bubbles(34, _hum.Seconds, lowest: 240, highest: 620, level: 0.5);
        }, Loudness.Faint);

        public static readonly SoundAsset Night = Loop("witch/night", seconds: 24, tape => tape
            .Bubbles(44, within: 24, lowest: 200, highest: 480, level: 0.4)
            .At(3).Hoot(0.4, 330, level: 0.14)
            .At(3.6).Hoot(0.7, 330, level: 0.14)
            .At(6).Notes(Instruments.MusicBox, beat: 0.8, "D5 F5 A5 G5 E5 C#5 D5", level: 0.2)
            .At(17).Notes(Instruments.MusicBox, beat: 0.8, "F5 A5 D6 Bb5 G5 E5 F5", level: 0.2)
            .Echo(0.4), Loudness.Faint);

        /// <summary>The cauldron has all its ingredients, and boils ever more wildly.</summary>
        public static readonly SoundAsset Brewing = Once("witch/brewing", seconds: 7, tape => tape
            .Bubbles(40, within: 3.4, lowest: 220, highest: 600, level: 0.7)
            .At(3).Bubbles(90, within: 3.9, lowest: 360, highest: 1500, level: 0.8)
            .At(0).Tone(6.8, [98, 110, 131, 165, 220, 330], level: 0.35, Envelope.Swell, Timbre.Round, vibrato: new(Rate: 7, Depth: 0.03))
            .At(4.5).Twinkle(9, interval: 0.25, lowest: 523, level: 0.35));

        /// <summary>A creature comes out of the cauldron.</summary>
        public static readonly SoundAsset TaDa = Once("witch/ta-da", seconds: 1.6, tape => tape
            .Bubble(260).Noise(0.2, [600, 2400], level: 0.4, Envelope.Puff)
            .At(0.15).Notes(Trumpet, beat: 0.13, "A4 A4 D5:4", level: 0.4)
            .At(0.4).Twinkle(6, interval: 0.07, lowest: 1175, level: 0.3), Loudness.Soft);

        public static readonly SoundAsset Chuckle = Once("witch/chuckle", seconds: 0.9, tape => tape
            .Repeat(4, interval: 0.17, turn => tape.Say(new(165 + 14 * turn, FormantScale: 1.1), "hoo", 0.15, melody: [1, 1.25, 0.95]))
            .At(0.1).Bubbles(7, within: 0.7, lowest: 260, highest: 700, level: 0.5));

        public static readonly SoundAsset Burp = Once("witch/burp", seconds: 0.7, tape => tape
            .Say(new(120, FormantScale: 0.9, Breath: 0.2), "uoar", 0.55, melody: [1, 1.35, 1.15, 0.8], tremolo: new(Rate: 31, Depth: 0.6))
            .At(0.5).Bubble(500, level: 0.2));

        public static readonly SoundAsset Teeth = Once("witch/teeth", seconds: 0.9, tape => tape
            .Repeat(9, interval: 0.09, turn => tape.Strike(Resonator.Plastic, turn % 2 == 0 ? 1500 : 1250, ring: 0.05, level: 0.8)));

        public static readonly SoundAsset Bat = Once("witch/bat", seconds: 0.8, tape => tape
            .Repeat(5, interval: 0.08, _ => tape.Noise(0.05, 900, level: 0.4, Envelope.Puff))
            .At(0.3).Chirp(0.14, [1700, 2300], level: 0.5)
            .At(0.5).Chirp(0.2, [1900, 2600, 2100], level: 0.5));

        /// <summary>The little dragon roars, and has a hiccup.</summary>
        public static readonly SoundAsset Dragon = Once("witch/dragon", seconds: 1, tape => tape
            .Say(new(170, FormantScale: 1.15, Breath: 0.4), "rraor", 0.6, melody: [1, 1.6, 1.3, 0.9], tremolo: new(Rate: 27, Depth: 0.6))
            .At(0.74).Say(new(330, FormantScale: 1.4), "hii", 0.14, melody: [1, 1.8]));

        public static readonly SoundAsset Jelly = Once("witch/jelly", seconds: 0.8, tape => tape
            .Tone(0.7, [330, 250, 370, 270, 350, 300], level: 0.7, Envelope.Gentle, Timbre.Round, vibrato: new(Rate: 13, Depth: 0.1))
            .Bubble(620, level: 0.5));

        /// <summary>The snake hisses, and plays a little tune.</summary>
        public static readonly SoundAsset Snake = Once("witch/snake", seconds: 1.2, tape => tape
            .Repeat(4, interval: 0.16, _ => tape.Noise(0.1, 5200, level: 0.35, Envelope.Puff))
            .At(0.1).Notes(Marimba, beat: 0.16, "D5 F5 A5 F5 D5", level: 0.45));

        public static readonly SoundAsset Yeti = Once("witch/yeti", seconds: 1, tape => tape
            .Repeat(3, interval: 0.24, turn => tape.Say(new(180 + 20 * turn, FormantScale: 0.95), "hoo", 0.2, melody: [1, 1.35, 1]))
            .At(0.2).Twinkle(4, interval: 0.14, lowest: 1568, level: 0.2));

        public static readonly SoundAsset Broom = Once("witch/broom", seconds: 1.4, tape => tape
            .Whoosh(1.2, [300, 1500, 700], level: 0.6)
            .At(0.3).Twinkle(7, interval: 0.1, lowest: 784, level: 0.3));
    }
}
