using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>At the castle's fair.</summary>
    public static class Fair
    {
        /// <summary>The barrel organ of the carousel.</summary>
        public static readonly SoundAsset Carousel = Loop("music/carousel", FairSongs.Carousel);

        /// <summary>The organ from afar, and children who laugh.</summary>
        public static readonly SoundAsset Day = Loop("fair/day", 16, t => t
            .Wash([420, 600, 380, 420], 0.1, 1.5, new(0.25, 0.5))
            .At(1).Notes(Flute, 0.42, "G5:2 E5 C6:2 G5 A5 F5 A5 G5:3", 0.09)
            .At(7.5).Repeat(4, 0.15, turn => t.Say(new(430, 1.4), "hii", 0.12, 1.2 - 0.07 * turn, 0.2))
            .At(10).Birdsong(2500, 4, 0.3).At(13).Notes(Glockenspiel, 0.3, "C6 E6 G6:2", 0.06).Echo(0.45), Loudness.Faint);

        public static readonly SoundAsset Night = Loop("fair/night", 16, t => t
            .Wash(300, 0.05, 0.8, new(0.125, 0.4)).Repeat(20, 0.8, _ => t.Cricket(3900, 0.12))
            .At(4).Notes(MusicBox, 0.9, "G5 E5 C6:2", 0.2).At(11).Hoot(0.7, 392, 0.2).Echo(0.45), Loudness.Faint);

        /// <summary>The big wheel goes round: a soft hum, and a click at each spoke.</summary>
        public static readonly SoundAsset Wheel = Loop("fair/wheel", 3.2, t => t
            .Drone(98, 0.25, Timbre.Round, new(0.625, 0.3))
            .Repeat(4, 0.8, turn => t.Knock(turn % 2 == 0 ? 320 : 270, 0.35)), Loudness.Faint);

        /// <summary>The pins of the lucky wheel pass its pointer, ever slower.</summary>
        public static readonly SoundAsset LuckyWheel = Once("fair/lucky-wheel", 2.6, t =>
        {
            for (double at = 0, gap = 0.05; at < 2.5; at += gap *= 1.12) t.At(at).Tick(1400, 0.6);
        });

        public static readonly SoundAsset King = Voice("king", 150, "oohoho", [1, 1.3, 1, 1.25, 0.9]);
        public static readonly SoundAsset Queen = Voice("queen", 420, "uaeiaeii", [1, 1.25, 1.5, 1.9]);
        public static readonly SoundAsset Knight = Voice("knight", 260, "haaharaa", [1, 1.35, 1, 1.7]);
        public static readonly SoundAsset Dragon = Voice("dragon", 210, "rraauu", [0.8, 1.4, 1.1, 0.7]);

        private static SoundAsset Voice(string name, double pitch, string says, Contour tune) =>
            Once($"fair/{name}", 1, t => t.Say(new(pitch, 1.2), says, 0.95, tune, envelope: Envelope.Gentle));
    }
}
