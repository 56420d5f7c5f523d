using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>
    /// The games of the arcade: table tennis, car racing, and shooting at flying saucers. <see cref="Song"/> tells how notes are written.
    /// </summary>
    public static class ArcadeGame
    {
        private static readonly Song _race = new Song(BeatSeconds: 0.3, BeatsInBar: 4, "Am Am F G Am Am F E F G Am Am F G E E")
            .Tune(Bleep, """
                A5 C6:.5 B5:.5 A5 E5 | A5 C6:.5 B5:.5 A5 E6 | F5 A5:.5 G5:.5 F5 C6 | B5 A5:.5 B5:.5 G5:2 |
                A5 C6:.5 B5:.5 A5 E5 | A5:.5 B5:.5 C6:.5 D6:.5 E6:2 | F6 E6:.5 D6:.5 C6 A5 | B5 G#5 E5:2 |
                C6 A5:.5 C6:.5 F6 C6 | D6 B5:.5 D6:.5 G6 D6 | E6 D6:.5 C6:.5 B5 A5 | A5 E5 A5:2 |
                C6:.5 C6:.5 A5 F5 A5 | D6:.5 D6:.5 B5 G5 B5 | E6 B5 G#5 B5 | E5:.5 G#5:.5 B5 E6:2
                """, level: 0.4)
            .Backing(Shaker, "root:.5 root:.5 root:.5 root:.5 root:.5 root:.5 root:.5 root:.5", level: 0.08)
            .BassLine("root:.5 root:.5 fifth:.5 root:.5 root:.5 root:.5 fifth:.5 root:.5");

        /// <summary>A table tennis ball hits one player's bat.</summary>
        public static readonly SoundAsset Ping = Once("cabinet/ping", seconds: 0.16, tape => tape
            .Knock(hertz: 1150), Loudness.Soft);

        /// <summary>A table tennis ball hits the other player's bat, or the table.</summary>
        public static readonly SoundAsset Pong = Once("cabinet/pong", seconds: 0.16, tape => tape
            .Knock(hertz: 780), Loudness.Soft);

        /// <summary>A racket hits a ball.</summary>
        public static readonly SoundAsset Racket = Once("cabinet/racket", seconds: 0.3, tape => tape
            .Tone(seconds: 0.22, hertz: [420, 310, 350], level: 1, Envelope.Hit, Timbre.Hollow)
            .Noise(seconds: 0.04, hertz: 1600, level: 0.4), Loudness.Soft);

        /// <summary>Somebody throws a ball to another player.</summary>
        public static readonly SoundAsset BallThrown = Once("cabinet/catch", seconds: 0.2, tape => tape
            .Noise(seconds: 0.1, hertz: [700, 380], level: 1, Envelope.Hit)
            .Tone(seconds: 0.12, hertz: [260, 190], level: 0.7), Loudness.Soft);

        /// <summary>The music of the car race.</summary>
        public static readonly SoundAsset Race = LoopSong("cabinet/race", _race, Loudness.Soft);

        public static readonly SoundAsset RaceStarts = Once("cabinet/started", seconds: 1, tape => tape
            .Notes(Bleep, beatSeconds: 0.14, "C5 - C5 - C6:3"));
        public static readonly SoundAsset RaceEnds = Once("cabinet/over", seconds: 1, tape => tape
            .Notes(Bleep, beatSeconds: 0.13, "G5 E5 C5 G4:3"), Loudness.Soft);

        /// <summary>The car changes its lane.</summary>
        public static readonly SoundAsset Steer = Once("cabinet/steer", seconds: 0.2, tape => tape
            .Tone(seconds: 0.18, hertz: [300, 420], level: 1, Envelope.Puff, Timbre.Reedy), Loudness.Soft);

        /// <summary>The car hits something.</summary>
        public static readonly SoundAsset Crash = Once("cabinet/crash", seconds: 0.5, tape => tape
            .Noise(seconds: 0.12, hertz: [1200, 300], level: 0.9, Envelope.Hit)
            .Clatter(Resonator.Plastic, count: 6, within: 0.25, hertz: 600, ring: 0.06)
            .Tone(seconds: 0.4, hertz: [300, 180, 240], level: 0.8, Envelope.Puff, Timbre.Reedy, vibrato: new(Rate: 17, Depth: 0.1)));

        /// <summary>The player shoots.</summary>
        public static readonly SoundAsset Blaster = Once("cabinet/blaster", seconds: 0.5, tape => tape
            .Tone(seconds: 0.2, hertz: [1500, 500], level: 0.7, Envelope.Puff, Timbre.Round)
            .Bubbles(count: 5, within: 0.3, lowestHertz: 500, highestHertz: 1100, level: 0.8));

        public static readonly SoundAsset SaucerHit = Once("cabinet/saucer-hit", seconds: 0.6, tape => tape
            .Noise(seconds: 0.06, hertz: 1800, level: 0.5, Envelope.Hit)
            .Tone(seconds: 0.5, hertz: [1100, 700, 800, 420, 500, 250], level: 1, Envelope.Held, Timbre.Round));
    }
}
