using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Who is as small as a flower, and what belongs to them.</summary>
    public static class Fairy
    {
        /// <summary>Said in turn, they make a little tune.</summary>
        public static readonly SoundAsset First = Chime("first", "C6 E6 G6:2");
        public static readonly SoundAsset Second = Chime("second", "D6 F6 A6:2");
        public static readonly SoundAsset Third = Chime("third", "E6 G6 C7:2");
        public static readonly SoundAsset Fourth = Chime("fourth", "A6 G6 E6:2");
        public static readonly SoundAsset Fifth = Chime("fifth", "G6 E6 C6:2");

        public static readonly SoundAsset HeroHorn = Once("fairy/hero-horn", 1.1, t => t
            .Notes(Trumpet, 0.13, "G4 C5 E5 G5:3").Echo(0.2), Loudness.Soft);

        private static SoundAsset Chime(string name, string notes) =>
            Once($"fairy/{name}", 1, t => t.Notes(Glockenspiel, 0.08, notes, 0.7).Twinkle(3, 0.05, 2093, 0.25).Echo(0.3), Loudness.Soft);
    }
}
