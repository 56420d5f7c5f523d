using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the castle's workshop, where dolls are sewn. <see cref="Song"/> tells how notes are written.</summary>
    public static class Workshop
    {
        /// <summary>The sewing machine runs: its needle ticks, and its motor hums.</summary>
        public static readonly SoundAsset Sewing = Loop("workshop/sewing", seconds: 1.2, tape => tape
            .Repeat(12, interval: 0.1, stitch => tape.Tick(hertz: stitch % 2 == 0 ? 1250 : 950, level: 0.5))
            .AtSecond(0).Wash(hertz: 420, level: 0.12, tremolo: new(Rate: 10, Depth: 0.5)));

        /// <summary>A new doll is finished.</summary>
        public static readonly SoundAsset DollFinished = Once("workshop/done", seconds: 1.3, tape => tape
            .Notes(MusicBox, beatSeconds: 0.11, "G5 C6 E6 G6:3", level: 0.45)
            .AtSecond(0.3).Twinkle(count: 7, interval: 0.08, lowestHertz: 1568, level: 0.3));
    }
}
