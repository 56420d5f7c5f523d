using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>
    /// The sounds of the witch's kitchen, and of the creatures that come out of her cauldron. <see cref="Song"/> tells how notes are
    /// written.
    /// </summary>
    public static class Witch
    {
        private static readonly Song _waltz = new Song(
            BeatSeconds: 0.32, BeatsInBar: 3, "Dm A Dm Gm Dm A Dm Dm Gm Dm A Dm Bb Gm A Dm Dm A Dm Dm")
            .Tune(Clarinet, """
                D5:2 F5 | E5:2 C#5 | D5 A5 F5 | G5:3 | F5:2 A5 | G5 E5 C#5 | D5:3 | D5:3 |
                Bb4 D5 G5 | F5:2 D5 | E5 C#5 A4 | D5:3 | F5:2 D5 | G5 D5 Bb4 | A4 C#5 E5 | D5:3
                """, level: 0.22)
            .Backing(Marimba, "- all all", level: 0.2)
            .BassLine("root:3");

        /// <summary>By day: a simmering cauldron, and a clarinet.</summary>
        public static readonly SoundAsset Day = Loop("witch/day", _waltz.Seconds, tape =>
        {
            _waltz.Record(tape);
            tape.AtSecond(0).Bubbles(count: 34, within: _waltz.Seconds, lowestHertz: 240, highestHertz: 620, level: 0.5);
        }, Loudness.Faint);

        /// <summary>By night: a simmering cauldron, an owl, and a music box.</summary>
        public static readonly SoundAsset Night = Loop("witch/night", seconds: 24, tape => tape
            .Bubbles(count: 44, within: 24, lowestHertz: 200, highestHertz: 480, level: 0.4)
            .AtSecond(3).Hoot(seconds: 0.4, hertz: 330, level: 0.14)
            .AtSecond(3.6).Hoot(seconds: 0.7, hertz: 330, level: 0.14)
            .AtSecond(6).Notes(MusicBox, beatSeconds: 0.8, "D5 F5 A5 G5 E5 C#5 D5", level: 0.2)
            .AtSecond(17).Notes(MusicBox, beatSeconds: 0.8, "F5 A5 D6 Bb5 G5 E5 F5", level: 0.2)
            .Echo(share: 0.4), Loudness.Faint);

        /// <summary>The cauldron has all its ingredients, and boils ever more wildly.</summary>
        public static readonly SoundAsset Brewing = Once("witch/brewing", seconds: 7, tape => tape
            .Bubbles(count: 40, within: 3.4, lowestHertz: 220, highestHertz: 600, level: 0.7)
            .AtSecond(3).Bubbles(count: 90, within: 3.9, lowestHertz: 360, highestHertz: 1500, level: 0.8)
            .AtSecond(0)
            .Tone(seconds: 6.8, hertz: [98, 110, 131, 165, 220, 330], level: 0.35, Envelope.Swell, Timbre.Round,
                vibrato: new(Rate: 7, Depth: 0.03))
            .AtSecond(4.5).Twinkle(count: 9, interval: 0.25, lowestHertz: 523, level: 0.35));

        /// <summary>A creature comes out of the cauldron.</summary>
        public static readonly SoundAsset TaDa = Once("witch/ta-da", seconds: 1.6, tape => tape
            .Bubble(hertz: 260).Noise(seconds: 0.2, hertz: [600, 2400], level: 0.4, Envelope.Puff)
            .AtSecond(0.15).Notes(Trumpet, beatSeconds: 0.13, "A4 A4 D5:4", level: 0.4)
            .AtSecond(0.4).Twinkle(count: 6, interval: 0.07, lowestHertz: 1175, level: 0.3), Loudness.Soft);

        /// <summary>The cauldron chuckles.</summary>
        public static readonly SoundAsset Chuckle = Once("witch/chuckle", seconds: 0.9, tape => tape
            .Repeat(4, interval: 0.17, turn => tape
                .Say(new(Hertz: 165 + 14 * turn, FormantScale: 1.1), "hoo", seconds: 0.15, pitchFactor: [1, 1.25, 0.95]))
            .AtSecond(0.1).Bubbles(count: 7, within: 0.7, lowestHertz: 260, highestHertz: 700, level: 0.5));

        /// <summary>A machine or a flask burps.</summary>
        public static readonly SoundAsset Burp = Once("witch/burp", seconds: 0.7, tape => tape
            .Say(new(Hertz: 120, FormantScale: 0.9, Breath: 0.2), "uoar", seconds: 0.55, pitchFactor: [1, 1.35, 1.15, 0.8],
                tremolo: new(Rate: 31, Depth: 0.6))
            .AtSecond(0.5).Bubble(hertz: 500, level: 0.2));

        /// <summary>A set of teeth chatters.</summary>
        public static readonly SoundAsset Teeth = Once("witch/teeth", seconds: 0.9, tape => tape
            .Repeat(9, interval: 0.09, turn => tape.Strike(Resonator.Plastic, hertz: turn % 2 == 0 ? 1500 : 1250, ring: 0.05, level: 0.8)));

        /// <summary>A bat flutters and squeaks.</summary>
        public static readonly SoundAsset Bat = Once("witch/bat", seconds: 0.8, tape => tape
            .Repeat(5, interval: 0.08, _ => tape.Noise(seconds: 0.05, hertz: 900, level: 0.4, Envelope.Puff))
            .AtSecond(0.3).Chirp(seconds: 0.14, hertz: [1700, 2300], level: 0.5)
            .AtSecond(0.5).Chirp(seconds: 0.2, hertz: [1900, 2600, 2100], level: 0.5));

        /// <summary>The little dragon roars, and has a hiccup.</summary>
        public static readonly SoundAsset Dragon = Once("witch/dragon", seconds: 1, tape => tape
            .Say(new(Hertz: 170, FormantScale: 1.15, Breath: 0.4), "rraor", seconds: 0.6, pitchFactor: [1, 1.6, 1.3, 0.9],
                tremolo: new(Rate: 27, Depth: 0.6))
            .AtSecond(0.74).Say(new(Hertz: 330, FormantScale: 1.4), "hii", seconds: 0.14, pitchFactor: [1, 1.8]));

        /// <summary>A creature of jelly wobbles.</summary>
        public static readonly SoundAsset Jelly = Once("witch/jelly", seconds: 0.8, tape => tape
            .Tone(seconds: 0.7, hertz: [330, 250, 370, 270, 350, 300], level: 0.7, Envelope.Gentle, Timbre.Round,
                vibrato: new(Rate: 13, Depth: 0.1))
            .Bubble(hertz: 620, level: 0.5));

        /// <summary>The snake hisses, and plays a little tune.</summary>
        public static readonly SoundAsset Snake = Once("witch/snake", seconds: 1.2, tape => tape
            .Repeat(4, interval: 0.16, _ => tape.Noise(seconds: 0.1, hertz: 5200, level: 0.35, Envelope.Puff))
            .AtSecond(0.1).Notes(Marimba, beatSeconds: 0.16, "D5 F5 A5 F5 D5", level: 0.45));

        /// <summary>The little yeti laughs, and snow tinkles down.</summary>
        public static readonly SoundAsset Yeti = Once("witch/yeti", seconds: 1, tape => tape
            .Repeat(3, interval: 0.24, turn => tape
                .Say(new(Hertz: 180 + 20 * turn, FormantScale: 0.95), "hoo", seconds: 0.2, pitchFactor: [1, 1.35, 1]))
            .AtSecond(0.2).Twinkle(count: 4, interval: 0.14, lowestHertz: 1568, level: 0.2));

        /// <summary>A broom flies up.</summary>
        public static readonly SoundAsset Broom = Once("witch/broom", seconds: 1.4, tape => tape
            .Whoosh(seconds: 1.2, hertz: [300, 1500, 700], level: 0.6)
            .AtSecond(0.3).Twinkle(count: 7, interval: 0.1, lowestHertz: 784, level: 0.3));
    }
}
