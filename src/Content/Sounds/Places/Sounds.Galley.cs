using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>In the pirate ship's kitchen.</summary>
    public static class Galley
    {
        private static readonly Song _shanty = new Song(0.34, 4, "F F C C F Bb C F Bb F C F Bb F G C")
            .Tune(Accordion, """
                F5:2 A5 C6 | A5:2 F5:2 | G5:2 E5 G5 | C5:4 | F5:2 A5 C6 | D6:2 Bb5:2 | C6 Bb5 A5 G5 | F5:4 |
                D5:2 F5 Bb5 | A5:2 F5:2 | G5 E5 C5 E5 | F5:4 | Bb5:2 D6 Bb5 | C6:2 A5 F5 | G5 B5 D6 B5 | C6:3 -
                """, 0.4)
            .Backing(Ukulele, "- all - all", 0.22)
            .BassLine("root:2 fifth:2");

        public static readonly SoundAsset Day = Loop("galley/day", _shanty, Loudness.Faint);

        public static readonly SoundAsset Night = Loop("galley/night", 24, t => t
            .Wash([380, 900, 520, 380], 0.09, 1.2, new(0.166, 0.8))
            .Repeat(2, 12, _ => t.At(3).Creak(0.9, [60, 90, 70], 420, 0.08).At(8.5).Creak(0.8, [80, 60, 75], 380, 0.07))
            .Notes(Instruments.MusicBox, 1.5, "F5 A5 C6 A5 Bb5 G5 F5:2 D5 F5 Bb5 A5 G5 E5 F5:2", 0.22).Echo(0.4), Loudness.Faint);

        /// <summary>A little engine under water.</summary>
        public static readonly SoundAsset Submarine = Loop("galley/submarine", 2, t => t
            .Motor(95, 9, air: 0.3).Bubbles(16, 2, 320, 900, 0.7).At(0).Tone(0.4, [1250, 1240], 0.25, Envelope.Gentle, Timbre.Round));

        /// <summary>A whale hums with its mouth full.</summary>
        public static readonly SoundAsset Whale = Loop("galley/whale", 2, t => t
            .Repeat(2, 1, _ => t.Say(new(140, 0.85), "mum", 2, [0.95, 1.25, 0.95], envelope: Envelope.Swell))
            .Bubbles(18, 2, 240, 620, 0.6));

        public static readonly SoundAsset WhaleSong = Once("galley/whale-song", 1.4, t => t
            .Tone(1.3, [180, 310, 260, 420, 240], 0.8, Envelope.Swell, Timbre.Round, new(5, 0.03)).Echo(0.4), Loudness.Soft);

        /// <summary>Its jaws.</summary>
        public static readonly SoundAsset Snap = Once("galley/snap", 0.5, t => t
            .Thud(150).Knock(420).At(0.14).Tone(0.25, [220, 380], 0.5, Envelope.Puff, Timbre.Round), Loudness.Soft);
    }
}
