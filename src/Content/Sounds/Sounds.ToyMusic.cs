/*
 * Defines toy instruments as static fields: a phrase or a stroke for each, and arrays of single
 * notes for the two with keys. The phrases hand a string of notes and an instrument to the tape,
 * while the percussion is mostly built from strikes, clatter and noise. Names such as
 * Instruments.Piano are written in full because the plain name means the field of this class.
 * Scale makes the keys, and adds a number to the path that the phrase uses alone.
 */
using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>
    /// Toy instruments. Each plays a phrase when it is tapped. Those with keys also have a sound for each key: an octave of C major. <see
    /// cref="Song"/> tells how notes are written.
    /// </summary>
    public static class ToyMusic
    {
        /// <summary>
        /// Eight sounds, C5 to C6. Index 0 has the path play/xylophone-1, and index 7 has
        /// play/xylophone-8.
        /// </summary>
        public static readonly SoundAsset[] XylophoneKeys = Scale("play/xylophone", Marimba, octave: 5);
        public static readonly SoundAsset[] PianoKeys = Scale("play/piano", Instruments.Piano, octave: 4);

        public static readonly SoundAsset Xylophone = Once("play/xylophone", seconds: 1.4, tape => tape
            .Notes(Marimba, beatSeconds: 0.085, "C5 D5 E5 F5 G5 A5 B5 C6"));

        /// <summary>
        /// Nine beats of 0.18 take 1.62 seconds; the rest of the 2.2 is left for the last chord and
        /// the echo.
        /// </summary>
        public static readonly SoundAsset Piano = Once("play/piano", seconds: 2.2, tape => tape
            .Notes(Instruments.Piano, beatSeconds: 0.18, "C4+E5 G5 E5 G3+D5 F5 B4 C4+E4+C5:3")
            .Echo(share: 0.15));

        /// <summary>
        /// The lengths 1.5 and .5 make a long and a short strum that fill two beats together, so
        /// the next chord falls on the beat again.
        /// </summary>
        public static readonly SoundAsset Guitar = Once("play/guitar", seconds: 1.5, tape => tape
            .Notes(Ukulele, beatSeconds: 0.2, "G3+C4+E4+G4:1.5 A3+C4+F4+A4:.5 A3+C4+F4+A4 G3+C4+E4+C5"));

        public static readonly SoundAsset Flute = Once("play/flute", seconds: 1.4, tape => tape
            .Notes(Instruments.Flute, beatSeconds: 0.15, "G5 A5 G5 E5 G5 C6:3")
            .Echo(share: 0.15));

        public static readonly SoundAsset Trumpet = Once("play/trumpet", seconds: 1.2, tape => tape
            .Notes(Instruments.Trumpet, beatSeconds: 0.13, "G4 C5 E5 G5:2 E5 G5:3"));

        public static readonly SoundAsset Accordion = Once("play/accordion", seconds: 1.3, tape => tape
            .Notes(Instruments.Accordion, beatSeconds: 0.3, "C4+E4+G4 B3+D4+G4 C4+E4+C5:2"));

        public static readonly SoundAsset Drum = Once("play/drum", seconds: 0.5, tape => tape
            .Drum(hertz: 220, ring: 0.45), Loudness.Bold);

        /// <summary>
        /// Twelve strokes grow from level 0.3 to 0.74. The last starts at 11 * 0.06 = 0.66, and the
        /// closing drum waits until 0.76, so that it stands apart from the roll.
        /// </summary>
        public static readonly SoundAsset DrumRoll = Once("play/drum-roll", seconds: 1.2, tape => tape
            .Repeat(12, interval: 0.06, turn => Brush(tape, hertz: 0, seconds: 0, level: 0.3 + 0.04 * turn)) // it ignores pitch and length
            .AtSecond(0.76).Drum(hertz: 200, ring: 0.4));

        public static readonly SoundAsset Triangle = Once("play/triangle", seconds: 1.8, tape => tape
            .Strike(Resonator.Chime, hertz: 2349, ring: 1.8), Loudness.Soft);

        public static readonly SoundAsset Maracas = Once("play/maracas", seconds: 0.7, tape => tape
            .Notes(Shaker, beatSeconds: 0.11, "C4:2 C4 C4 C4"), Loudness.Soft);

        /// <summary>
        /// Five metal hits within 0.01 seconds are heard as one crash over the noise.
        /// </summary>
        public static readonly SoundAsset Cymbal = Once("play/cymbal", seconds: 1.4, tape => tape
            .Noise(seconds: 1.4, hertz: [5200, 4200], level: 1, sharpness: 0.8)
            .Clatter(Resonator.Metal, count: 5, within: 0.01, hertz: 900, ring: 1.2), Loudness.Soft);

        /// <summary>
        /// Two equal shakes, at 0 and 0.2, each a skin stroke with jingles that start with it.
        /// </summary>
        public static readonly SoundAsset Tambourine = Once("play/tambourine", seconds: 0.7, tape => tape
            .Repeat(2, interval: 0.2, _ => tape
                .Strike(Resonator.Drumhead, hertz: 260, ring: 0.15, level: 0.7)
                .Clatter(Resonator.Metal, count: 7, within: 0.08, hertz: 3300, ring: 0.3)));

        /// <summary>Defines a sound for each key, from C to the next C.</summary>
        private static SoundAsset[] Scale(string path, Instrument instrument, int octave) =>
        [
            .. "CDEFGAB".Select(letter => $"{letter}{octave}").Append($"C{octave + 1}")
                .Select((note, key) => Once($"{path}-{key + 1}", seconds: 1, tape => tape
                    .Notes(instrument, beatSeconds: 0.1, note))),
        ];
    }
}
