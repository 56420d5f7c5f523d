using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Fairies and their things. <see cref="Song"/> tells how notes are written.</summary>
    public static class Fairy
    {
        /// <summary>The voices of fairies. One after another, they make a little tune.</summary>
        public static readonly SoundAsset First = Chime("first", "C6 E6 G6:2");
        public static readonly SoundAsset Second = Chime("second", "D6 F6 A6:2");
        public static readonly SoundAsset Third = Chime("third", "E6 G6 C7:2");
        public static readonly SoundAsset Fourth = Chime("fourth", "A6 G6 E6:2");
        public static readonly SoundAsset Fifth = Chime("fifth", "G6 E6 C6:2");

        public static readonly SoundAsset HeroHorn = Once("fairy/hero-horn", seconds: 1.1, tape => tape
            .Notes(Trumpet, beatSeconds: 0.13, "G4 C5 E5 G5:3")
            .Echo(share: 0.2), Loudness.Soft);

        private static SoundAsset Chime(string name, string notes) =>
            Once($"fairy/{name}", seconds: 1, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.08, notes, level: 0.7)
            .Twinkle(count: 3, interval: 0.05, lowestHertz: 2093, level: 0.25)
            .Echo(share: 0.3), Loudness.Soft);
    }
}
