using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the castle's fair. <see cref="Song"/> tells how notes are written.</summary>
    public static class Fair
    {
        /// <summary>The carousel's barrel organ.</summary>
        public static readonly SoundAsset Carousel = LoopSong("music/carousel", FairSongs.Carousel);

        /// <summary>By day: the barrel organ from afar, children who laugh, and birds.</summary>
        public static readonly SoundAsset Day = Loop("fair/day", seconds: 16, tape => tape
            .Wash(hertz: [420, 600, 380, 420], level: 0.1, sharpness: 1.5, tremolo: new(Rate: 0.25, Depth: 0.5))
            .AtSecond(1).Notes(Flute, beatSeconds: 0.42, "G5:2 E5 C6:2 G5 A5 F5 A5 G5:3", level: 0.09)
            .AtSecond(7.5).LaughingChild(level: 0.2)
            .AtSecond(10).Birdsong(hertz: 2500, chirps: 4, level: 0.3)
            .AtSecond(13).Notes(Glockenspiel, beatSeconds: 0.3, "C6 E6 G6:2", level: 0.06)
            .Echo(share: 0.45), Loudness.Faint);

        /// <summary>By night: crickets, a music box, and an owl.</summary>
        public static readonly SoundAsset Night = Loop("fair/night", seconds: 16, tape => tape
            .Wash(hertz: 300, level: 0.05, sharpness: 0.8, tremolo: new(Rate: 0.125, Depth: 0.4))
            .Repeat(20, interval: 0.8, _ => tape.Cricket(hertz: 3900, level: 0.12))
            .AtSecond(4).Notes(MusicBox, beatSeconds: 0.9, "G5 E5 C6:2", level: 0.2)
            .AtSecond(11).Hoot(seconds: 0.7, hertz: 392, level: 0.2)
            .Echo(share: 0.45), Loudness.Faint);

        /// <summary>The big wheel turns: a soft hum, and a knock at each spoke.</summary>
        public static readonly SoundAsset Wheel = Loop("fair/wheel", seconds: 3.2, tape => tape
            .Drone(hertz: 98, level: 0.25, Timbre.Round, tremolo: new(Rate: 0.625, Depth: 0.3))
            .Repeat(4, interval: 0.8, turn => tape.Knock(hertz: turn % 2 == 0 ? 320 : 270, level: 0.35)), Loudness.Faint);

        /// <summary>The lucky wheel runs down: its pins click past the pointer, ever slower.</summary>
        public static readonly SoundAsset LuckyWheel = Once("fair/lucky-wheel", seconds: 2.6, tape =>
        {
            double time = 0;
            double gap = 0.05;
            while (time < 2.5)
            {
                tape.AtSecond(time).Tick(hertz: 1400, level: 0.6);
                gap *= 1.12;
                time += gap;
            }
        });

        public static readonly SoundAsset King = Voice("king", hertz: 150, "oohoho", pitchFactor: [1, 1.3, 1, 1.25, 0.9]);
        public static readonly SoundAsset Queen = Voice("queen", hertz: 420, "uaeiaeii", pitchFactor: [1, 1.25, 1.5, 1.9]);
        public static readonly SoundAsset Knight = Voice("knight", hertz: 260, "haaharaa", pitchFactor: [1, 1.35, 1, 1.7]);
        public static readonly SoundAsset Dragon = Voice("dragon", hertz: 210, "rraauu", pitchFactor: [0.8, 1.4, 1.1, 0.7]);

        /// <summary>Defines what a puppet or a picture says in syllables without meaning. See <see cref="Tape.Say"/>.</summary>
        private static SoundAsset Voice(string name, double hertz, string sounds, Contour pitchFactor) =>
            Once($"fair/{name}", seconds: 1, tape => tape
                .Say(new(hertz, FormantScale: 1.2), sounds, seconds: 0.95, pitchFactor, envelope: Envelope.Gentle));
    }
}
