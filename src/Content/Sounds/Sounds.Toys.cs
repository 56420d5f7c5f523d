/*
 * Defines the sounds of toys, toy instruments and animals as static fields in three nested
 * classes. Each field passes Once or Loop a path, a length in seconds and a lambda that writes to
 * a tape, with a loudness where the usual one doesn't suit. On the tape, sounds chained one after
 * another overlap from the same start, until AtSecond sets a new start counted from the beginning
 * of the clip. Repeat runs its lambda at a fixed interval, and passes a turn number from 0 that
 * many sounds use to vary pitch, level or length. Animal voices are mostly spoken with Say, the
 * instruments mostly play written notes.
 */
using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>
    /// Noises of toys that aren't instruments. The robot's sounds share the Bleep instrument and a
    /// soft loudness, so that they are heard as one character; keep both when a phrase is added.
    /// </summary>
    public static class Toy
    {
        /// <summary>
        /// The second squeeze starts at 0.21, after the first has ended at 0.17. Moving it below
        /// 0.17 would blur the two into one.
        /// </summary>
        public static readonly SoundAsset Squeak = Once("toy/squeak", seconds: 0.45, tape => tape
            .Tone(seconds: 0.17, hertz: [950, 1450, 1350], level: 1, Envelope.Held, Timbre.Round, vibrato: new(Rate: 31, Depth: 0.015))
            .Noise(seconds: 0.17, hertz: 2800, level: 0.1, Envelope.Swell)
            .AtSecond(0.21)
            .Tone(seconds: 0.2, hertz: [1300, 1200, 880], level: 0.6, Envelope.Held, Timbre.Round, vibrato: new(Rate: 31, Depth: 0.015)));

        /// <summary>
        /// Four shakes start at 0, 0.15, 0.3 and 0.45. Each packs its seven hits into 0.06 seconds,
        /// which leaves a pause before the next.
        /// </summary>
        public static readonly SoundAsset Rattle = Once("toy/rattle", seconds: 0.7, tape => tape
            .Repeat(4, interval: 0.15, _ => tape
                .Clatter(Resonator.Plastic, count: 7, within: 0.06, hertz: 2200, ring: 0.04)), Loudness.Soft);

        /// <summary>
        /// The dash is a silent beat, and ":2" holds the last note for two, so the tune takes 8
        /// beats or 0.68 seconds.
        /// </summary>
        public static readonly SoundAsset Robot = Once("toy/robot", seconds: 0.75, tape => tape
            .Notes(Bleep, beatSeconds: 0.085, "C5 G5 E5 C6 - A4 E6:2"), Loudness.Soft);

        /// <summary>What the robot says, one after another: a greeting, a question, a laugh, and that its battery is flat.</summary>
        public static readonly SoundAsset[] RobotPhrases =
        [
            Once("toy/robot-hello", seconds: 0.8, tape => tape
            .Notes(Bleep, beatSeconds: 0.09, "G5 C6:2 - G5 E6:3"), Loudness.Soft),
            Once("toy/robot-question", seconds: 0.9, tape => tape
            .Notes(Bleep, beatSeconds: 0.08, "E5 E5 - D5 C5 - G5 C6:3"), Loudness.Soft),
            Once("toy/robot-laugh", seconds: 0.9, tape => tape
            .Notes(Bleep, beatSeconds: 0.06, "E6 - E6 - D6 - C6 - A5 - G5:3"), Loudness.Soft),
            Once("toy/robot-tired", seconds: 1.3, tape => tape
            .Notes(Bleep, beatSeconds: 0.1, "C6 G5 E5:2 C5:2 G4:2 C4:4"), Loudness.Soft),
        ];

        /// <summary>
        /// Sixteen ticks of 0.0625 seconds fill the second exactly, so the rhythm goes on evenly
        /// when the loop starts again. The count must stay even: turn 15 has the low tick, and turn
        /// 0 follows it with the high one.
        /// </summary>
        public static readonly SoundAsset Clockwork = Loop("toy/clockwork", seconds: 1, tape => tape
            .Repeat(16, interval: 0.0625, turn => tape.Tick(hertz: turn % 2 == 0 ? 1400 : 1100)));

        /// <summary>
        /// The hits fall within 0.6 seconds, and a last one that rings for 0.15 still ends before
        /// 0.8.
        /// </summary>
        public static readonly SoundAsset Blocks = Once("toy/blocks", seconds: 0.8, tape => tape
            .Clatter(Resonator.Wood, count: 11, within: 0.6, hertz: 560, ring: 0.15));

        public static readonly SoundAsset WhistleUp = Once("toy/whistle-up", seconds: 0.55, tape => tape
            .Tone(seconds: 0.55, hertz: [500, 750, 1400], level: 1, Envelope.Held, vibrato: new(Rate: 7, Depth: 0.015)), Loudness.Soft);

        public static readonly SoundAsset WhistleDown = Once("toy/whistle-down", seconds: 0.6, tape => tape
            .Tone(seconds: 0.6, hertz: [1400, 800, 420], level: 1, Envelope.Held, vibrato: new(Rate: 7, Depth: 0.015)), Loudness.Soft);

        /// <summary>
        /// The noise climbs from 600 to 1300, as when something fills with air, and stops 0.02
        /// seconds before the clip does.
        /// </summary>
        public static readonly SoundAsset Inflate = Once("toy/inflate", seconds: 0.7, tape => tape
            .Noise(seconds: 0.68, hertz: [600, 1300], level: 1, Envelope.Gentle, sharpness: 4), Loudness.Soft);

        public static readonly SoundAsset PartyHorn = Once("toy/party-horn", seconds: 0.6, tape => tape
            .Tone(seconds: 0.58, hertz: [330, 440, 450, 445, 400], level: 1, Envelope.Held, Timbre.Reedy,
                tremolo: new(Rate: 38, Depth: 0.3)));

        /// <summary>
        /// The whistle blows short, then long: turn 0 lasts 0.25 seconds and turn 1 lasts 0.55,
        /// from 0.32 to 0.87. That ends just before the puffs begin at 0.9, so a longer whistle
        /// would run into them. Two hoots at 587 and 740 sound together as a chord. The puffs
        /// alternate between 1500 and 1100, and the last ends at 0.9 + 5 * 0.15 + 0.13 = 1.78.
        /// </summary>
        public static readonly SoundAsset Train = Once("toy/train", seconds: 1.9, tape => tape
            .Repeat(2, interval: 0.32, turn => tape
                .Hoot(seconds: 0.25 + 0.3 * turn, hertz: 587).Hoot(seconds: 0.25 + 0.3 * turn, hertz: 740, level: 0.7))
            .AtSecond(0.9)
            .Repeat(6, interval: 0.15, turn => tape.Noise(seconds: 0.13, hertz: 1500 - 400 * (turn % 2), level: 0.7, Envelope.Puff)));

        /// <summary>
        /// The noise carries the sound, and the tone at level 0.3 only gives it a rising pitch.
        /// Both sweep upwards over nearly the same time, so change their lengths together.
        /// </summary>
        public static readonly SoundAsset Rocket = Once("toy/rocket", seconds: 1.6, tape => tape
            .Noise(seconds: 1.6, hertz: [200, 500, 1600], level: 1, new(Attack: 0.2, Release: 0.9))
            .Tone(seconds: 1.5, hertz: [160, 400, 1200], level: 0.3, Envelope.Swell, Timbre.Round));
    }

    /// <summary>
    /// Toy instruments. Each plays a phrase when it is tapped. Those with keys also have a sound for each key: an octave of C major.
    /// </summary>
    public static class ToyMusic
    {
        /// <summary>
        /// The keys are in order of pitch, so an index is the place of a key counted from the low
        /// C.
        /// </summary>
        public static readonly SoundAsset[] XylophoneKeys = Scale("play/xylophone", Marimba, octave: 5);
        /// <summary>
        /// One octave below the xylophone: C4 to C5.
        /// </summary>
        public static readonly SoundAsset[] PianoKeys = Scale("play/piano", Instruments.Piano, octave: 4);

        /// <summary>
        /// Runs up the same eight notes as XylophoneKeys, in 8 * 0.085 = 0.68 seconds, and leaves
        /// about as long again for the bars to ring.
        /// </summary>
        public static readonly SoundAsset Xylophone = Once("play/xylophone", seconds: 1.4, tape => tape
            .Notes(Marimba, beatSeconds: 0.085, "C5 D5 E5 F5 G5 A5 B5 C6"));

        /// <summary>
        /// A plus sign joins notes that start together. The last chord is held for three beats, and
        /// Echo comes after the notes in the chain.
        /// </summary>
        public static readonly SoundAsset Piano = Once("play/piano", seconds: 2.2, tape => tape
            .Notes(Instruments.Piano, beatSeconds: 0.18, "C4+E5 G5 E5 G3+D5 F5 B4 C4+E4+C5:3")
            .Echo(share: 0.15));

        public static readonly SoundAsset Guitar = Once("play/guitar", seconds: 1.5, tape => tape
            .Notes(Ukulele, beatSeconds: 0.2, "G3+C4+E4+G4:1.5 A3+C4+F4+A4:.5 A3+C4+F4+A4 G3+C4+E4+C5"));

        /// <summary>
        /// Five single beats and a held one of three take 8 * 0.15 = 1.2 seconds, which leaves 0.2
        /// for the echo.
        /// </summary>
        public static readonly SoundAsset Flute = Once("play/flute", seconds: 1.4, tape => tape
            .Notes(Instruments.Flute, beatSeconds: 0.15, "G5 A5 G5 E5 G5 C6:3")
            .Echo(share: 0.15));

        /// <summary>
        /// Nine beats of 0.13 take 1.17 seconds of the 1.2, so a longer tune needs a longer clip.
        /// </summary>
        public static readonly SoundAsset Trumpet = Once("play/trumpet", seconds: 1.2, tape => tape
            .Notes(Instruments.Trumpet, beatSeconds: 0.13, "G4 C5 E5 G5:2 E5 G5:3"));

        public static readonly SoundAsset Accordion = Once("play/accordion", seconds: 1.3, tape => tape
            .Notes(Instruments.Accordion, beatSeconds: 0.3, "C4+E4+G4 B3+D4+G4 C4+E4+C5:2"));

        public static readonly SoundAsset Drum = Once("play/drum", seconds: 0.5, tape => tape
            .Drum(hertz: 220, ring: 0.45), Loudness.Bold);

        /// <summary>
        /// Brush is called directly rather than through Notes, because the strokes differ in level
        /// and have no tune: hertz and seconds are 0. The level rises by 0.04 a stroke, from 0.3 to
        /// 0.74. The final drum starts at 0.76 and rings until 1.16, inside the 1.2.
        /// </summary>
        public static readonly SoundAsset DrumRoll = Once("play/drum-roll", seconds: 1.2, tape => tape
            .Repeat(12, interval: 0.06, turn => Brush(tape, hertz: 0, seconds: 0, level: 0.3 + 0.04 * turn))
            .AtSecond(0.76).Drum(hertz: 200, ring: 0.4));

        public static readonly SoundAsset Triangle = Once("play/triangle", seconds: 1.8, tape => tape
            .Strike(Resonator.Chime, hertz: 2349, ring: 1.8), Loudness.Soft);

        public static readonly SoundAsset Maracas = Once("play/maracas", seconds: 0.7, tape => tape
            .Notes(Shaker, beatSeconds: 0.11, "C4:2 C4 C4 C4"), Loudness.Soft);

        /// <summary>
        /// The noise gives the long hiss and the metal hits give the stroke. The hits are only 0.01
        /// seconds apart from first to last, so they don't sound like separate ones.
        /// </summary>
        public static readonly SoundAsset Cymbal = Once("play/cymbal", seconds: 1.4, tape => tape
            .Noise(seconds: 1.4, hertz: [5200, 4200], level: 1, sharpness: 0.8)
            .Clatter(Resonator.Metal, count: 5, within: 0.01, hertz: 900, ring: 1.2), Loudness.Soft);

        public static readonly SoundAsset Tambourine = Once("play/tambourine", seconds: 0.7, tape => tape
            .Repeat(2, interval: 0.2, _ => tape
                .Strike(Resonator.Drumhead, hertz: 260, ring: 0.15, level: 0.7)
                .Clatter(Resonator.Metal, count: 7, within: 0.08, hertz: 3300, ring: 0.3)));

        /// <summary>
        /// Makes eight clips, one for each letter and one for the C above, whose number is one
        /// higher because the octave number changes at C. For "play/piano" and octave 4 the notes
        /// are C4 to B4 and then C5. The index from Select starts at 0 and the path adds 1, so they
        /// are play/piano-1 to play/piano-8. Each clip has one beat of 0.1 seconds in a full
        /// second, which leaves time to ring.
        /// </summary>
        private static SoundAsset[] Scale(string path, Instrument instrument, int octave) =>
        [
            .. "CDEFGAB".Select(letter => $"{letter}{octave}").Append($"C{octave + 1}")
                .Select((note, key) => Once($"{path}-{key + 1}", seconds: 1, tape => tape
                    .Notes(instrument, beatSeconds: 0.1, note))),
        ];
    }

    /// <summary>
    /// Most of these voices are made by Say from a base pitch, a string of speech sounds and a list
    /// of pitch factors. The factors scale the base over the length of the cry, and their number
    /// needn't match the number of letters: the cat has seven letters and five factors.
    /// </summary>
    public static class Animal
    {
        /// <summary>
        /// The pitch starts at 540 * 0.9 = 486, peaks at 540 * 1.3 = 702 and sinks to 459, which
        /// gives the meow its arch.
        /// </summary>
        public static readonly SoundAsset Cat = Once("animal/cat", seconds: 0.75, tape => tape
            .Say(new(Hertz: 540, FormantScale: 1.6, Breath: 0.03), "mieaaou", seconds: 0.72, pitchFactor: [0.9, 1.25, 1.3, 1.1, 0.85]));

        /// <summary>
        /// Two breaths of 0.8 seconds with a gap of 0.05. The second is lower, 210 against 260,
        /// like breathing out after breathing in. The tremolo at full depth chops the noise 25
        /// times a second, and makes it a purr rather than a hiss.
        /// </summary>
        public static readonly SoundAsset Purr = Once("animal/purr", seconds: 1.7, tape => tape
            .Repeat(2, interval: 0.85, turn => tape
                .Noise(seconds: 0.8, hertz: 260 - 50 * turn, level: 1, Envelope.Gentle, sharpness: 1.5,
                    tremolo: new(Rate: 25, Depth: 1))), Loudness.Soft);

        /// <summary>
        /// Two equal barks, at 0 and 0.26. The quick attack and the decay make each one a burst,
        /// and much breath makes it rough.
        /// </summary>
        public static readonly SoundAsset Dog = Once("animal/dog", seconds: 0.55, tape => tape
            .Repeat(2, interval: 0.26, _ => tape
                .Say(new(Hertz: 270, FormantScale: 1.05, Breath: 0.4), "uaou", seconds: 0.18, pitchFactor: [0.9, 1.35, 1, 0.7],
                    envelope: new(Attack: 0.012, Release: 0.06, Decay: 1))));

        /// <summary>
        /// Higher, shorter and quicker than the dog: three yaps of 0.11 seconds, the last from 0.34
        /// to 0.45.
        /// </summary>
        public static readonly SoundAsset Puppy = Once("animal/puppy", seconds: 0.55, tape => tape
            .Repeat(3, interval: 0.17, _ => tape
                .Say(new(Hertz: 600, FormantScale: 1.5, Breath: 0.2), "iau", seconds: 0.11, pitchFactor: [1, 1.3, 0.8],
                    envelope: new(Attack: 0.01, Release: 0.04, Decay: 1))));

        public static readonly SoundAsset Cow = Once("animal/cow", seconds: 1.3, tape => tape
            .Say(new(Hertz: 125, FormantScale: 0.9), "mmuoou", seconds: 1.25, pitchFactor: [0.85, 1, 1.15, 1.1, 0.8],
                envelope: Envelope.Gentle));

        /// <summary>
        /// Vibrato and tremolo both run at 10 a second, so pitch and loudness tremble at one pace
        /// and make the bleat. Change the two rates together.
        /// </summary>
        public static readonly SoundAsset Sheep = Once("animal/sheep", seconds: 0.85, tape => tape
            .Say(new(Hertz: 310, FormantScale: 1.25, Breath: 0.15), "meaeee", seconds: 0.8, pitchFactor: [1, 1.05, 0.95],
                vibrato: new(Rate: 10, Depth: 0.04),
                tremolo: new(Rate: 10, Depth: 0.6)));

        /// <summary>
        /// The tremolo of 42 a second gives about eight pulses in each grunt of 0.2 seconds, which
        /// is heard as a snort.
        /// </summary>
        public static readonly SoundAsset Pig = Once("animal/pig", seconds: 0.6, tape => tape
            .Repeat(2, interval: 0.27, _ => tape
                .Say(new(Hertz: 150, FormantScale: 1.1, Breath: 0.4), "oim", seconds: 0.2, pitchFactor: [0.8, 1.4, 1.1],
                    tremolo: new(Rate: 42, Depth: 0.8))));

        /// <summary>
        /// The pitch leaps to 520 * 1.7 = 884 and then falls to 286, while vibrato and tremolo
        /// shake it at the same rate.
        /// </summary>
        public static readonly SoundAsset Horse = Once("animal/horse", seconds: 1.1, tape => tape
            .Say(new(Hertz: 520, FormantScale: 1.2, Breath: 0.2), "iieear", seconds: 1.05, pitchFactor: [1.2, 1.7, 1.3, 0.9, 0.55],
                vibrato: new(Rate: 12, Depth: 0.1), tremolo: new(Rate: 12, Depth: 0.5)));

        /// <summary>
        /// The tremolo is so fast that it is heard as a rasp in the voice, not as separate pulses.
        /// </summary>
        public static readonly SoundAsset Duck = Once("animal/duck", seconds: 0.55, tape => tape
            .Repeat(2, interval: 0.24, _ => tape
                .Say(new(Hertz: 250, FormantScale: 1.65, Breath: 0.15), "uaae", seconds: 0.18, pitchFactor: [1.1, 1, 0.8],
                    tremolo: new(Rate: 85, Depth: 0.5))));

        /// <summary>
        /// The second croak ends higher: its last factor is 1.5 instead of 1.2, so it rises to 285
        /// rather than 228.
        /// </summary>
        public static readonly SoundAsset Frog = Once("animal/frog", seconds: 0.5, tape => tape
            .Repeat(2, interval: 0.2, turn => tape
                .Say(new(Hertz: 190, FormantScale: 1.1), "rei", seconds: 0.16, pitchFactor: [1, 1.2 + 0.3 * turn],
                    tremolo: new(Rate: 40, Depth: 1))));

        public static readonly SoundAsset Dinosaur = Once("animal/dinosaur", seconds: 1, tape => tape
            .Say(new(Hertz: 120, FormantScale: 0.9, Breath: 0.5), "rraaor", seconds: 0.95, pitchFactor: [0.8, 1.3, 1.2, 0.7],
                envelope: Envelope.Gentle,
                tremolo: new(Rate: 29, Depth: 0.6)));

        /// <summary>
        /// A reedy tone instead of a spoken voice, since the call is closer to a trumpet. The fast
        /// vibrato makes it blare.
        /// </summary>
        public static readonly SoundAsset Elephant = Once("animal/elephant", seconds: 0.9, tape => tape
            .Tone(seconds: 0.85, hertz: [330, 520, 560, 540, 430], level: 1, Envelope.Gentle, Timbre.Reedy,
                vibrato: new(Rate: 26, Depth: 0.03)));

        public static readonly SoundAsset Bird = Once("animal/bird", seconds: 0.8, tape => tape
            .Birdsong(hertz: 2700, chirps: 4), Loudness.Soft);

        /// <summary>
        /// Each cry peaks lower than the one before: the middle factor is 1.75, 1.65 and then 1.55,
        /// or 980, 924 and 868 hertz.
        /// </summary>
        public static readonly SoundAsset Gull = Once("animal/gull", seconds: 0.95, tape => tape
            .Repeat(3, interval: 0.3, turn => tape
                .Say(new(Hertz: 560, FormantScale: 1.7, Breath: 0.12), "iiaa", seconds: 0.26,
                    pitchFactor: [1.3, 1.75 - 0.1 * turn, 1.1])), Loudness.Soft);

        public static readonly SoundAsset Chick = Once("animal/chick", seconds: 0.5, tape => tape
            .Repeat(2, interval: 0.2, _ => tape.Chirp(seconds: 0.13, hertz: [2900, 3300, 2400])), Loudness.Soft);

        /// <summary>
        /// The second hoot starts 0.17 seconds after the first ends, and is longer and a little
        /// lower. It stops at 1.07, and the remaining 0.33 seconds are for the echo.
        /// </summary>
        public static readonly SoundAsset Owl = Once("animal/owl", seconds: 1.4, tape => tape
            .Hoot(seconds: 0.25, hertz: 415)
            .AtSecond(0.42).Hoot(seconds: 0.65, hertz: 392)
            .Echo(share: 0.3));

        /// <summary>
        /// Unlike the chick's chirps, these end higher than they start, and are about half as long.
        /// </summary>
        public static readonly SoundAsset Mouse = Once("animal/mouse", seconds: 0.4, tape => tape
            .Repeat(3, interval: 0.11, _ => tape.Chirp(seconds: 0.07, hertz: [2400, 3400, 3000])), Loudness.Soft);

        public static readonly SoundAsset Cricket = Once("animal/cricket", seconds: 1, tape => tape
            .Repeat(3, interval: 0.35, _ => tape.Cricket(hertz: 3900)), Loudness.Faint);

        public static readonly SoundAsset Bee = Once("animal/bee", seconds: 1.2, tape => tape
            .Tone(seconds: 1.2, hertz: [210, 250, 220, 270, 200], level: 1, Envelope.Swell, Timbre.Buzzy,
                vibrato: new(Rate: 11, Depth: 0.02)),
        Loudness.Soft);

        /// <summary>
        /// Each bubble is higher than the last: 420, 550 and 680.
        /// </summary>
        public static readonly SoundAsset Fish = Once("animal/fish", seconds: 0.5, tape => tape
            .Repeat(3, interval: 0.12, turn => tape.Bubble(hertz: 420 + 130 * turn)), Loudness.Soft);

        /// <summary>
        /// The beats last as long as their interval, so they follow each other without a gap. The
        /// level falls from 1 to 0.35 as the bird flies off; more than seven turns would take it
        /// below 0.1.
        /// </summary>
        public static readonly SoundAsset Wings = Once("animal/wings", seconds: 0.7, tape => tape
            .Repeat(6, interval: 0.1, turn => tape.Noise(seconds: 0.1, hertz: 800, level: 1 - 0.13 * turn, Envelope.Puff)), Loudness.Soft);

        /// <summary>
        /// Three short clucks end at 0.4, and the long one starts at 0.52 and leaps to 360 * 1.75 =
        /// 630. AtSecond counts from the start of the clip, so it must move if the number or
        /// interval of the clucks changes.
        /// </summary>
        public static readonly SoundAsset Hen = Once("animal/hen", seconds: 1, tape => tape
            .Repeat(3, interval: 0.16, _ => tape
                .Say(new(Hertz: 360, FormantScale: 1.35), "oa", seconds: 0.08, pitchFactor: [1, 0.85],
                    envelope: new(Attack: 0.008, Release: 0.03)))
            .AtSecond(0.52)
            .Say(new(Hertz: 360, FormantScale: 1.35), "oaa", seconds: 0.36, pitchFactor: [1.1, 1.75, 1.6],
                tremolo: new(Rate: 45, Depth: 0.4)));
    }
}
