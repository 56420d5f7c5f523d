/*
 * Builds toy noises as static fields, each made by Once or, for the wound-up toy, by Loop from a
 * path, a length in seconds and a lambda that lays sounds on a tape. Sounds chained without
 * AtSecond start together; AtSecond moves on to a point counted from the start of the clip. The
 * lambdas given to Repeat write to the same outer tape. A clip's length is stated apart from its
 * content, so a change of timing means checking both.
 */
using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>Toys that make a sound of their own. <see cref="Song"/> tells how notes are written.</summary>
    public static class Toy
    {
        /// <summary>
        /// Two squeezes. The tone and its faint noise run together from 0 to 0.17, a gap of 0.04
        /// follows, and the lower, quieter tone runs from 0.21 to 0.41, inside the 0.45 of the
        /// clip.
        /// </summary>
        public static readonly SoundAsset Squeak = Once("toy/squeak", seconds: 0.45, tape => tape
            .Tone(seconds: 0.17, hertz: [950, 1450, 1350], level: 1, Envelope.Held, Timbre.Round, vibrato: new(Rate: 31, Depth: 0.015))
            .Noise(seconds: 0.17, hertz: 2800, level: 0.1, Envelope.Swell)
            .AtSecond(0.21)
            .Tone(seconds: 0.2, hertz: [1300, 1200, 880], level: 0.6, Envelope.Held, Timbre.Round, vibrato: new(Rate: 31, Depth: 0.015)));

        /// <summary>A baby's rattle.</summary>
        public static readonly SoundAsset Rattle = Once("toy/rattle", seconds: 0.7, tape => tape
            .Repeat(4, interval: 0.15, _ => tape
                .Clatter(Resonator.Plastic, count: 7, within: 0.06, hertz: 2200, ring: 0.04)), Loudness.Soft);

        /// <summary>
        /// Six single beats, the rest among them, and a last note of two make 8 beats: 8 * 0.085 =
        /// 0.68 seconds of the 0.75.
        /// </summary>
        public static readonly SoundAsset Robot = Once("toy/robot", seconds: 0.75, tape => tape
            .Notes(Bleep, beatSeconds: 0.085, "C5 G5 E5 C6 - A4 E6:2"), Loudness.Soft);

        /// <summary>What the robot says, one after another: a greeting, a question, a laugh, and that its battery is flat.</summary>
        public static readonly SoundAsset[] RobotPhrases =
        [
            RobotPhrase("hello", seconds: 0.8, beatSeconds: 0.09, "G5 C6:2 - G5 E6:3"),
            RobotPhrase("question", seconds: 0.9, beatSeconds: 0.08, "E5 E5 - D5 C5 - G5 C6:3"),
            RobotPhrase("laugh", seconds: 0.9, beatSeconds: 0.06, "E6 - E6 - D6 - C6 - A5 - G5:3"),
            RobotPhrase("tired", seconds: 1.3, beatSeconds: 0.1, "C6 G5 E5:2 C5:2 G4:2 C4:4"),
        ];

        /// <summary>A toy that was wound up.</summary>
        public static readonly SoundAsset Clockwork = Loop("toy/clockwork", seconds: 1, tape => tape
            .Repeat(16, interval: 0.0625, turn => tape.Tick(hertz: turn % 2 == 0 ? 1400 : 1100)));

        /// <summary>Building blocks tumble down.</summary>
        public static readonly SoundAsset Blocks = Once("toy/blocks", seconds: 0.8, tape => tape
            .Clatter(Resonator.Wood, count: 11, within: 0.6, hertz: 560, ring: 0.15));

        /// <summary>
        /// The tone lasts as long as the clip, so the two lengths change together.
        /// </summary>
        public static readonly SoundAsset WhistleUp = Once("toy/whistle-up", seconds: 0.55, tape => tape
            .Tone(seconds: 0.55, hertz: [500, 750, 1400], level: 1, Envelope.Held, vibrato: new(Rate: 7, Depth: 0.015)), Loudness.Soft);

        /// <summary>
        /// Falls where WhistleUp rises, with the same vibrato.
        /// </summary>
        public static readonly SoundAsset WhistleDown = Once("toy/whistle-down", seconds: 0.6, tape => tape
            .Tone(seconds: 0.6, hertz: [1400, 800, 420], level: 1, Envelope.Held, vibrato: new(Rate: 7, Depth: 0.015)), Loudness.Soft);

        public static readonly SoundAsset Inflate = Once("toy/inflate", seconds: 0.7, tape => tape
            .Noise(seconds: 0.68, hertz: [600, 1300], level: 1, Envelope.Gentle, sharpness: 4), Loudness.Soft);

        /// <summary>
        /// The pitch climbs from 330 to 450 and sags to 400 as the breath runs out, while the fast
        /// tremolo adds the rattle.
        /// </summary>
        public static readonly SoundAsset PartyHorn = Once("toy/party-horn", seconds: 0.6, tape => tape
            .Tone(seconds: 0.58, hertz: [330, 440, 450, 445, 400], level: 1, Envelope.Held, Timbre.Reedy,
                tremolo: new(Rate: 38, Depth: 0.3)));

        /// <summary>A toy train whistles, and puffs away.</summary>
        public static readonly SoundAsset Train = Once("toy/train", seconds: 1.9, tape => tape
            .Repeat(2, interval: 0.32, turn => tape
                .Hoot(seconds: 0.25 + 0.3 * turn, hertz: 587).Hoot(seconds: 0.25 + 0.3 * turn, hertz: 740, level: 0.7))
            .AtSecond(0.9)
            .Repeat(6, interval: 0.15, turn => tape.Noise(seconds: 0.13, hertz: 1500 - 400 * (turn % 2), level: 0.7, Envelope.Puff)));

        /// <summary>
        /// Both layers start at 0 and climb together; the quiet tone ends 0.1 seconds before the
        /// noise.
        /// </summary>
        public static readonly SoundAsset Rocket = Once("toy/rocket", seconds: 1.6, tape => tape
            .Noise(seconds: 1.6, hertz: [200, 500, 1600], level: 1, new(Attack: 0.2, Release: 0.9))
            .Tone(seconds: 1.5, hertz: [160, 400, 1200], level: 0.3, Envelope.Swell, Timbre.Round));

        /// <summary>
        /// Gives the phrases one path prefix, instrument and loudness: "laugh" becomes
        /// toy/robot-laugh. The length isn't worked out from the notes, so the caller must leave
        /// room: the laugh has 13 beats of 0.06, or 0.78 seconds, in a clip of 0.9.
        /// </summary>
        private static SoundAsset RobotPhrase(string name, double seconds, double beatSeconds, string notes) =>
            Once($"toy/robot-{name}", seconds, tape => tape.Notes(Bleep, beatSeconds, notes), Loudness.Soft);
    }
}
