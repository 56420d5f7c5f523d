using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Where the castle's dolls are sewn.</summary>
    public static class Workshop
    {
        public static readonly SoundAsset Sewing = Loop("workshop/sewing", 1.2, t => t
            .Repeat(12, 0.1, stitch => t.Tick(stitch % 2 == 0 ? 1250 : 950, 0.5)).At(0).Wash(420, 0.12, tremolo: new(10, 0.5)));

        /// <summary>Somebody new is there.</summary>
        public static readonly SoundAsset Done = Once("workshop/done", 1.3, t => t
            .Notes(MusicBox, 0.11, "G5 C6 E6 G6:3", 0.45).At(0.3).Twinkle(7, 0.08, 1568, 0.3));
    }
}
