using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the castle's kitchen. <see cref="Song"/> tells how notes are written.</summary>
    public static class CastleKitchen
    {
        private static readonly Song _waltz = new Song(BeatSeconds: 0.3, BeatsInBar: 3, "C G C F C G G C F C G C F C G C C G C C")
            .Tune(Clarinet, """
                E5:2 G5 | D5:2 B4 | E5 G5 C6 | A5:3 | G5:2 E5 | F5 D5 B4 | D5 F5 D5 | C5:3 |
                A5:2 F5 | G5:2 E5 | F5 D5 B4 | C5:3 | F5 A5 C6 | G5:2 E5 | D5 G5 B4 | C5:3
                """, level: 0.22)
            .Backing(Marimba, "- all all", level: 0.18)
            .BassLine("root:3");

        /// <summary>By day, a clarinet plays a waltz.</summary>
        public static readonly SoundAsset Day = LoopSong("castle-kitchen/day", _waltz, Loudness.Faint);

        /// <summary>By night: embers, a cricket, and a music box.</summary>
        public static readonly SoundAsset Night = Loop("castle-kitchen/night", seconds: 24, tape => tape
            .Bubbles(count: 52, within: 24, lowestHertz: 300, highestHertz: 900, level: 0.2)
            .AtSecond(2).Repeat(4, interval: 5.5, _ => tape.Cricket(hertz: 3700, level: 0.08))
            .AtSecond(0).Notes(MusicBox, beatSeconds: 1.5, "C5 E5 G5 E5 F5 D5 C5:2 A4 C5 F5 E5 D5 B4 C5:2", level: 0.2)
            .Echo(share: 0.4), Loudness.Faint);

        /// <summary>The cake mixer at work: its motor, and a whisk that taps the bowl.</summary>
        public static readonly SoundAsset Mixing = Loop("castle-kitchen/mixing", seconds: 2, tape => tape
            .Motor(hertz: 82, beatsPerSecond: 8, air: 0.25)
            .Repeat(8, interval: 0.25, turn => tape.Strike(Resonator.Bar, hertz: turn % 2 == 0 ? 620 : 540, ring: 0.1, level: 0.25)));

        /// <summary>The cake mixer still waits for an ingredient, and asks: "hm-hm?"</summary>
        public static readonly SoundAsset Asking = Once("castle-kitchen/asking", seconds: 0.6, tape => tape
            .Say(new(Hertz: 240, FormantScale: 1.1), "um", seconds: 0.2, pitchFactor: [1.05, 1])
            .AtSecond(0.26).Say(new(Hertz: 240, FormantScale: 1.1), "huum", seconds: 0.32, pitchFactor: [1, 1.6]));

        /// <summary>Soft ice cream runs out of a machine.</summary>
        public static readonly SoundAsset SoftIce = Once("castle-kitchen/soft-ice", seconds: 1.2, tape => tape
            .Tone(seconds: 0.9, hertz: [110, 150, 130], level: 0.7, Envelope.Gentle, Timbre.Buzzy, tremolo: new(Rate: 15, Depth: 0.4))
            .Noise(seconds: 1, hertz: [500, 1300, 700], level: 0.3, Envelope.Swell)
            .AtSecond(0.9).Bubble(hertz: 420, level: 0.6));

        /// <summary>The ice machine, which is a penguin, coughs up a scoop of ice cream.</summary>
        public static readonly SoundAsset Scoop = Once("castle-kitchen/scoop", seconds: 1.2, tape => tape
            .Repeat(3, interval: 0.2, turn => tape
                .Say(new(Hertz: 300 + 30 * turn, FormantScale: 1.35, Breath: 0.4), "hoa", seconds: 0.15, pitchFactor: [1.1, 0.8],
                    tremolo: new(Rate: 38, Depth: 0.5)))
            .AtSecond(0.85).Bubble(hertz: 300));

        /// <summary>The hungry knight opens his visor, and his stomach rumbles.</summary>
        public static readonly SoundAsset Visor = Once("castle-kitchen/visor", seconds: 1.2, tape => tape
            .Creak(seconds: 0.25, slipsPerSecond: [160, 260], hertz: 1400, level: 0.3)
            .AtSecond(0.25).Strike(Resonator.Bar, hertz: 900, ring: 0.2, level: 0.5)
            .AtSecond(0.45)
            .Tone(seconds: 0.6, hertz: [88, 120, 84, 110, 80], level: 0.8, Envelope.Gentle, Timbre.Round,
                vibrato: new(Rate: 11, Depth: 0.1))
            .Bubbles(count: 8, within: 0.5, lowestHertz: 160, highestHertz: 340, level: 0.5));

        /// <summary>The copper pans on the rail, from the left. Their notes form a scale.</summary>
        public static readonly SoundAsset[] CopperPans =
        [
            CopperPan("c", hertz: 523), CopperPan("d", hertz: 587), CopperPan("e", hertz: 659), CopperPan("g", hertz: 784),
            CopperPan("a", hertz: 880),
        ];

        private static SoundAsset CopperPan(string note, double hertz) =>
            Once($"castle-kitchen/copper-{note}", seconds: 1.5, tape => tape.Strike(Resonator.Chime, hertz, ring: 1.4, level: 0.8));
    }
}
