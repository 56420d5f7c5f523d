using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>The sounds of the fairy garden, with its giant flowers. <see cref="Song"/> tells how notes are written.</summary>
    public static class FairyGarden
    {
        /// <summary>By day: a stream, birds, and bellflowers that ring in the wind.</summary>
        public static readonly SoundAsset Day = Loop("fairy-garden/day", seconds: 16, tape => tape
            .Wash(hertz: 900, level: 0.05, sharpness: 0.7, tremolo: new(Rate: 0.3, Depth: 0.5))
            .AtSecond(1).Birdsong(hertz: 2500, chirps: 4, level: 0.12)
            .AtSecond(4.5).Notes(Glockenspiel, beatSeconds: 0.3, "G5 - E5 C6", level: 0.25)
            .AtSecond(9).Birdsong(hertz: 2100, chirps: 3, level: 0.1)
            .AtSecond(12).Notes(Glockenspiel, beatSeconds: 0.3, "D5 - A5", level: 0.2), Loudness.Faint);

        public static readonly SoundAsset Night = Loop("fairy-garden/night", seconds: 16, tape => tape
            .Wash(hertz: 620, level: 0.05, sharpness: 0.7, tremolo: new(Rate: 0.2, Depth: 0.5))
            .AtSecond(3).Notes(Glockenspiel, beatSeconds: 0.5, "C5 - G5 - E5", level: 0.2)
            .AtSecond(8).Hoot(seconds: 0.6, hertz: 440, level: 0.04)
            .AtSecond(11).Notes(Glockenspiel, beatSeconds: 0.5, "A4 - E5", level: 0.2), Loudness.Faint);

        /// <summary>A parrot repeats a word in four pitches.</summary>
        public static readonly SoundAsset Chatter = Once("fairy-garden/chatter", seconds: 1.44, tape => tape
            .Repeat(4, interval: 0.36, turn => tape
                .Squawk("aea", seconds: 0.2, pitchFactor: [1.1 + 0.12 * (turn * 3 % 5), 1.6 + 0.1 * (turn * 2 % 5), 1.2])));

        /// <summary>A fish has bitten, and the bell on the fishing rod rings.</summary>
        public static readonly SoundAsset Bite = Once("fairy-garden/bite", seconds: 1.3, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.1, "E6 C6 E6 C6 E6")
            .AtSecond(0.3).Bubbles(count: 5, within: 0.4, lowestHertz: 400, highestHertz: 900));
    }
}
