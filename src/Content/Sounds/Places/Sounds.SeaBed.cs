namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the sea bed.</summary>
    public static class SeaBed
    {
        private const double LOOP_SECONDS = 12;

        /// <summary>By day: bubbles, and a whale that sings far off.</summary>
        public static readonly SoundAsset Day = Loop("ambience/sea-bed-day", LOOP_SECONDS, tape => DeepWater(tape)
            .Bubbles(count: 18, within: LOOP_SECONDS, lowestHertz: 340, highestHertz: 980, level: 0.4)
            .AtSecond(4)
            .Tone(seconds: 2.2, hertz: [196, 262, 233], level: 0.12, Envelope.Swell, Timbre.Round, vibrato: new(Rate: 3, Depth: 0.02))
            .Echo(share: 0.6), Loudness.Faint);

        /// <summary>By night: fewer bubbles, and two whales that sing in deep voices.</summary>
        public static readonly SoundAsset Night = Loop("ambience/sea-bed-night", LOOP_SECONDS, tape => DeepWater(tape)
            .Bubbles(count: 7, within: LOOP_SECONDS, lowestHertz: 260, highestHertz: 620, level: 0.4)
            .AtSecond(2)
            .Tone(seconds: 3, hertz: [147, 196, 165], level: 0.12, Envelope.Swell, Timbre.Round, vibrato: new(Rate: 2, Depth: 0.02))
            .AtSecond(7.5)
            .Tone(seconds: 2.6, hertz: [165, 131], level: 0.1, Envelope.Swell, Timbre.Round, vibrato: new(Rate: 2, Depth: 0.02))
            .Echo(share: 0.7), Loudness.Faint);

        /// <summary>The crab's six feet on the sand.</summary>
        public static readonly SoundAsset Crab = Loop("sea-bed/crab", seconds: 0.6, tape => tape
            .Repeat(6, interval: 0.1, step => tape.Tick(hertz: step % 2 == 0 ? 1300 : 1700, level: 0.6)));

        /// <summary>The turtle mumbles.</summary>
        public static readonly SoundAsset Turtle = Once("sea-bed/turtle", seconds: 1.1, tape => tape
            .Say(new(Hertz: 125, FormantScale: 0.95), "muom", seconds: 0.8, pitchFactor: [1, 1.35, 0.95], envelope: Envelope.Gentle)
            .AtSecond(0.5).Bubbles(count: 5, within: 0.4, lowestHertz: 300, highestHertz: 700, level: 0.5), Loudness.Soft);

        /// <summary>Foam fills the booth in which somebody gets the tail of a mermaid.</summary>
        public static readonly SoundAsset Foam = Once("sea-bed/foam", seconds: 2.1, tape => tape
            .Bubbles(count: 44, within: 2, lowestHertz: 400, highestHertz: 1700, level: 0.7)
            .Tone(seconds: 1.9, hertz: [262, 392, 523], level: 0.25, Envelope.Swell, Timbre.Round, vibrato: new(Rate: 8, Depth: 0.03)));

        /// <summary>A sea horse neighs.</summary>
        public static readonly SoundAsset Neigh = Once("sea-bed/neigh", seconds: 1, tape => tape
            .Say(new(Hertz: 480, FormantScale: 1.2, Breath: 0.2), "iieear", seconds: 0.8, pitchFactor: [1, 1.7, 1.4, 1, 0.7],
                vibrato: new(Rate: 12, Depth: 0.08), tremolo: new(Rate: 12, Depth: 0.5))
            .Bubbles(count: 8, within: 0.8, lowestHertz: 500, highestHertz: 1300, level: 0.5));

        /// <summary>The sandcastle crumbles.</summary>
        public static readonly SoundAsset SandcastleCrumbles = Once("sea-bed/crumble", seconds: 0.8, tape => tape
            .Noise(seconds: 0.7, hertz: [1800, 900, 500], level: 0.8, Envelope.Puff).Thud(hertz: 110, level: 0.5));

        /// <summary>The sandcastle that has crumbled builds itself up again.</summary>
        public static readonly SoundAsset SandcastleRises = Once("sea-bed/rebuild", seconds: 0.8, tape => tape
            .Noise(seconds: 0.4, hertz: [500, 1500], level: 0.4, Envelope.Swell)
            .Repeat(4, interval: 0.1, turn => tape
                .Tone(seconds: 0.14, hertz: 330 * (1 + 0.25 * turn), level: 0.6, Envelope.Gentle, Timbre.Round)));

        /// <summary>Adds the rumble of the deep sea. The next layers begin at second 0.</summary>
        private static Tape DeepWater(Tape tape) => tape
            .Wash(hertz: [150, 230, 170, 150], level: 0.14, sharpness: 1.1, tremolo: new(Rate: 2 / LOOP_SECONDS, Depth: 0.5))
            .AtSecond(0);
    }
}
