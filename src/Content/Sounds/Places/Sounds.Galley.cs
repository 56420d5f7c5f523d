using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the galley, which is the pirate ship's kitchen. <see cref="Song"/> tells how notes are written.</summary>
    public static class Galley
    {
        private static readonly Song _shanty = new Song(BeatSeconds: 0.34, BeatsInBar: 4, "F F C C F Bb C F Bb F C F Bb F G C")
            .Tune(Accordion, """
                F5:2 A5 C6 | A5:2 F5:2 | G5:2 E5 G5 | C5:4 | F5:2 A5 C6 | D6:2 Bb5:2 | C6 Bb5 A5 G5 | F5:4 |
                D5:2 F5 Bb5 | A5:2 F5:2 | G5 E5 C5 E5 | F5:4 | Bb5:2 D6 Bb5 | C6:2 A5 F5 | G5 B5 D6 B5 | C6:3 -
                """, level: 0.4)
            .Backing(Ukulele, "- all - all", level: 0.22)
            .BassLine("root:2 fifth:2");

        public static readonly SoundAsset Day = LoopSong("galley/day", _shanty, Loudness.Faint);

        public static readonly SoundAsset Night = Loop("galley/night", seconds: 24, tape => tape
            .Wash(hertz: [380, 900, 520, 380], level: 0.09, sharpness: 1.2, tremolo: new(Rate: 0.166, Depth: 0.8))
            .Repeat(2, interval: 12, _ => tape
                .AtSecond(3).Creak(seconds: 0.9, slipsPerSecond: [60, 90, 70], hertz: 420, level: 0.08)
                .AtSecond(8.5).Creak(seconds: 0.8, slipsPerSecond: [80, 60, 75], hertz: 380, level: 0.07))
            .Notes(MusicBox, beatSeconds: 1.5, "F5 A5 C6 A5 Bb5 G5 F5:2 D5 F5 Bb5 A5 G5 E5 F5:2", level: 0.22)
            .Echo(share: 0.4), Loudness.Faint);

        /// <summary>A toy submarine: a small engine, and bubbles.</summary>
        public static readonly SoundAsset Submarine = Loop("galley/submarine", seconds: 2, tape => tape
            .Motor(hertz: 95, beatsPerSecond: 9, air: 0.3)
            .Bubbles(count: 16, within: 2, lowestHertz: 320, highestHertz: 900, level: 0.7)
            .AtSecond(0).Tone(seconds: 0.4, hertz: [1250, 1240], level: 0.25, Envelope.Gentle, Timbre.Round));

        /// <summary>The oven, which is a whale, hums while it cooks in its mouth.</summary>
        public static readonly SoundAsset Whale = Loop("galley/whale", seconds: 2, tape => tape
            .Repeat(2, interval: 1, _ => tape
                .Say(new(Hertz: 140, FormantScale: 0.85), "mum", seconds: 2, pitchFactor: [0.95, 1.25, 0.95], envelope: Envelope.Swell))
            .Bubbles(count: 18, within: 2, lowestHertz: 240, highestHertz: 620, level: 0.6));

        public static readonly SoundAsset WhaleSong = Once("galley/whale-song", seconds: 1.4, tape => tape
            .Tone(seconds: 1.3, hertz: [180, 310, 260, 420, 240], level: 0.8, Envelope.Swell, Timbre.Round,
                vibrato: new(Rate: 5, Depth: 0.03))
            .Echo(share: 0.4), Loudness.Soft);

        /// <summary>The whale's jaws snap shut.</summary>
        public static readonly SoundAsset Snap = Once("galley/snap", seconds: 0.5, tape => tape
            .Thud(hertz: 150).Knock(hertz: 420)
            .AtSecond(0.14).Tone(seconds: 0.25, hertz: [220, 380], level: 0.5, Envelope.Puff, Timbre.Round), Loudness.Soft);
    }
}
