using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the castle's fair.</summary>
    public static class Fair
    {
        /// <summary>The carousel's barrel organ.</summary>
        public static readonly SoundAsset Carousel = Loop("music/carousel", FairSongs.Carousel);

        /// <summary>By day: the barrel organ from afar, children who laugh, and birds.</summary>
        public static readonly SoundAsset Day = Loop("fair/day", seconds: 16, tape => tape
            .Wash([420, 600, 380, 420], level: 0.1, sharpness: 1.5, tremolo: new(Rate: 0.25, Depth: 0.5))
            .At(1).Notes(Flute, beat: 0.42, "G5:2 E5 C6:2 G5 A5 F5 A5 G5:3", level: 0.09)
            .At(7.5)
            .Repeat(4, interval: 0.15, turn => tape.Say(new(430, FormantScale: 1.4), "hii", 0.12, melody: 1.2 - 0.07 * turn, level: 0.2))
            .At(10).Birdsong(2500, chirps: 4, level: 0.3)
            .At(13).Notes(Glockenspiel, beat: 0.3, "C6 E6 G6:2", level: 0.06)
            .Echo(0.45), Loudness.Faint);

        public static readonly SoundAsset Night = Loop("fair/night", seconds: 16, tape => tape
            .Wash(300, level: 0.05, sharpness: 0.8, tremolo: new(Rate: 0.125, Depth: 0.4))
            .Repeat(20, interval: 0.8, _ => tape.Cricket(3900, level: 0.12))
            .At(4).Notes(MusicBox, beat: 0.9, "G5 E5 C6:2", level: 0.2)
            .At(11).Hoot(0.7, 392, level: 0.2)
            .Echo(0.45), Loudness.Faint);

        /// <summary>The big wheel turns: a soft hum, and a knock at each spoke.</summary>
        public static readonly SoundAsset Wheel = Loop("fair/wheel", seconds: 3.2, tape => tape
            .Drone(98, level: 0.25, Timbre.Round, tremolo: new(Rate: 0.625, Depth: 0.3))
            .Repeat(4, interval: 0.8, turn => tape.Knock(turn % 2 == 0 ? 320 : 270, level: 0.35)), Loudness.Faint);

        /// <summary>The lucky wheel runs down: its pins click past the pointer, ever slower.</summary>
        public static readonly SoundAsset LuckyWheel = Once("fair/lucky-wheel", seconds: 2.6, tape =>
        {
            for (double at = 0, gap = 0.05; at < 2.5; at += gap *= 1.12) tape.At(at).Tick(1400, level: 0.6);
        });

        public static readonly SoundAsset King = Voice("king", 150, "oohoho", [1, 1.3, 1, 1.25, 0.9]);
        public static readonly SoundAsset Queen = Voice("queen", 420, "uaeiaeii", [1, 1.25, 1.5, 1.9]);
        public static readonly SoundAsset Knight = Voice("knight", 260, "haaharaa", [1, 1.35, 1, 1.7]);
        public static readonly SoundAsset Dragon = Voice("dragon", 210, "rraauu", [0.8, 1.4, 1.1, 0.7]);

        private static SoundAsset Voice(string name, double pitch, string says, Contour tune) =>
            Once($"fair/{name}", seconds: 1, tape => tape
            .Say(new(pitch, FormantScale: 1.2), says, 0.95, tune, envelope: Envelope.Gentle));
    }
}
