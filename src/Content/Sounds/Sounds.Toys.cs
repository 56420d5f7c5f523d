using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    public static class Toy
    {
        public static readonly SoundAsset Squeak = Once("toy/squeak", 0.45, t => t
            .Tone(0.17, [950, 1450, 1350], 1, Envelope.Held, Timbre.Round, new(31, 0.015)).Noise(0.17, 2800, 0.1, Envelope.Swell)
            .At(0.21).Tone(0.2, [1300, 1200, 880], 0.6, Envelope.Held, Timbre.Round, new(31, 0.015)));

        public static readonly SoundAsset Rattle = Once("toy/rattle", 0.7, t => t
            .Repeat(4, 0.15, _ => t.Clatter(Resonator.Plastic, 7, 0.06, 2200, 0.04)), Loudness.Soft);

        public static readonly SoundAsset Robot = Once("toy/robot", 0.75, t => t
            .Notes(Bleep, 0.085, "C5 G5 E5 C6 - A4 E6:2"), Loudness.Soft);

        /// <summary>A greeting, a question, a laugh and a flat battery.</summary>
        public static readonly SoundAsset[] RobotPhrases =
        [
            Once("toy/robot-hello", 0.8, t => t.Notes(Bleep, 0.09, "G5 C6:2 - G5 E6:3"), Loudness.Soft),
            Once("toy/robot-question", 0.9, t => t.Notes(Bleep, 0.08, "E5 E5 - D5 C5 - G5 C6:3"), Loudness.Soft),
            Once("toy/robot-laugh", 0.9, t => t.Notes(Bleep, 0.06, "E6 - E6 - D6 - C6 - A5 - G5:3"), Loudness.Soft),
            Once("toy/robot-tired", 1.3, t => t.Notes(Bleep, 0.1, "C6 G5 E5:2 C5:2 G4:2 C4:4"), Loudness.Soft),
        ];

        public static readonly SoundAsset Clockwork = Loop("toy/clockwork", 1, t => t
            .Repeat(16, 0.0625, turn => t.Tick(turn % 2 == 0 ? 1400 : 1100)));

        public static readonly SoundAsset Blocks = Once("toy/blocks", 0.8, t => t.Clatter(Resonator.Wood, 11, 0.6, 560, 0.15));

        public static readonly SoundAsset WhistleUp = Once("toy/whistle-up", 0.55, t => t
            .Tone(0.55, [500, 750, 1400], 1, Envelope.Held, vibrato: new(7, 0.015)), Loudness.Soft);

        public static readonly SoundAsset WhistleDown = Once("toy/whistle-down", 0.6, t => t
            .Tone(0.6, [1400, 800, 420], 1, Envelope.Held, vibrato: new(7, 0.015)), Loudness.Soft);

        public static readonly SoundAsset Inflate = Once("toy/inflate", 0.7, t => t
            .Noise(0.68, [600, 1300], 1, Envelope.Gentle, 4), Loudness.Soft);

        public static readonly SoundAsset PartyHorn = Once("toy/party-horn", 0.6, t => t
            .Tone(0.58, [330, 440, 450, 445, 400], 1, Envelope.Held, Timbre.Reedy, tremolo: new(38, 0.3)));

        public static readonly SoundAsset Train = Once("toy/train", 1.9, t => t
            .Repeat(2, 0.32, turn => t.Hoot(0.25 + 0.3 * turn, 587).Hoot(0.25 + 0.3 * turn, 740, 0.7))
            .At(0.9).Repeat(6, 0.15, turn => t.Noise(0.13, 1500 - 400 * (turn % 2), 0.7, Envelope.Puff)));

        public static readonly SoundAsset Rocket = Once("toy/rocket", 1.6, t => t
            .Noise(1.6, [200, 500, 1600], 1, new(0.2, 0.9)).Tone(1.5, [160, 400, 1200], 0.3, Envelope.Swell, Timbre.Round));
    }

    /// <summary>Toy instruments: a phrase for a tap on the whole thing, or one octave of C major for its keys.</summary>
    public static class ToyMusic
    {
        public static readonly SoundAsset[] XylophoneKeys = Scale("play/xylophone", Marimba, octave: 5);
        public static readonly SoundAsset[] PianoKeys = Scale("play/piano", Instruments.Piano, octave: 4);

        public static readonly SoundAsset Xylophone = Once("play/xylophone", 1.4, t => t
            .Notes(Marimba, 0.085, "C5 D5 E5 F5 G5 A5 B5 C6"));

        public static readonly SoundAsset Piano = Once("play/piano", 2.2, t => t
            .Notes(Instruments.Piano, 0.18, "C4+E5 G5 E5 G3+D5 F5 B4 C4+E4+C5:3").Echo(0.15));

        public static readonly SoundAsset Guitar = Once("play/guitar", 1.5, t => t
            .Notes(Ukulele, 0.2, "G3+C4+E4+G4:1.5 A3+C4+F4+A4:.5 A3+C4+F4+A4 G3+C4+E4+C5"));

        public static readonly SoundAsset Flute = Once("play/flute", 1.4, t => t
            .Notes(Instruments.Flute, 0.15, "G5 A5 G5 E5 G5 C6:3").Echo(0.15));

        public static readonly SoundAsset Trumpet = Once("play/trumpet", 1.2, t => t
            .Notes(Instruments.Trumpet, 0.13, "G4 C5 E5 G5:2 E5 G5:3"));

        public static readonly SoundAsset Accordion = Once("play/accordion", 1.3, t => t
            .Notes(Instruments.Accordion, 0.3, "C4+E4+G4 B3+D4+G4 C4+E4+C5:2"));

        public static readonly SoundAsset Drum = Once("play/drum", 0.5, t => t
            .Drum(220, 0.45), Loudness.Bold);

        public static readonly SoundAsset DrumRoll = Once("play/drum-roll", 1.2, t => t
            .Repeat(12, 0.06, turn => Brush(t, 0, 0, 0.3 + 0.04 * turn)).At(0.76).Drum(200, 0.4));

        public static readonly SoundAsset Triangle = Once("play/triangle", 1.8, t => t
            .Strike(Resonator.Chime, 2349, 1.8), Loudness.Soft);

        public static readonly SoundAsset Maracas = Once("play/maracas", 0.7, t => t
            .Notes(Shaker, 0.11, "C4:2 C4 C4 C4"), Loudness.Soft);

        public static readonly SoundAsset Cymbal = Once("play/cymbal", 1.4, t => t
            .Noise(1.4, [5200, 4200], 1, sharpness: 0.8).Clatter(Resonator.Metal, 5, 0.01, 900, 1.2), Loudness.Soft);

        public static readonly SoundAsset Tambourine = Once("play/tambourine", 0.7, t => t
            .Repeat(2, 0.2, _ => t.Strike(Resonator.Drumhead, 260, 0.15, 0.7).Clatter(Resonator.Metal, 7, 0.08, 3300, 0.3)));

        private static SoundAsset[] Scale(string path, Instrument instrument, int octave) =>
        [
            .. "CDEFGAB".Select(letter => $"{letter}{octave}").Append($"C{octave + 1}")
                .Select((note, key) => Once($"{path}-{key + 1}", 1, t => t.Notes(instrument, 0.1, note))),
        ];
    }

    public static class Animal
    {
        public static readonly SoundAsset Cat = Once("animal/cat", 0.75, t => t
            .Say(new(540, 1.6, 0.03), "mieaaou", 0.72, [0.9, 1.25, 1.3, 1.1, 0.85]));

        public static readonly SoundAsset Purr = Once("animal/purr", 1.7, t => t
            .Repeat(2, 0.85, turn => t.Noise(0.8, 260 - 50 * turn, 1, Envelope.Gentle, 1.5, new(25, 1))), Loudness.Soft);

        public static readonly SoundAsset Dog = Once("animal/dog", 0.55, t => t
            .Repeat(2, 0.26, _ => t.Say(new(270, 1.05, 0.4), "uaou", 0.18, [0.9, 1.35, 1, 0.7], envelope: new(0.012, 0.06, 1))));

        public static readonly SoundAsset Puppy = Once("animal/puppy", 0.55, t => t
            .Repeat(3, 0.17, _ => t.Say(new(600, 1.5, 0.2), "iau", 0.11, [1, 1.3, 0.8], envelope: new(0.01, 0.04, 1))));

        public static readonly SoundAsset Cow = Once("animal/cow", 1.3, t => t
            .Say(new(125, 0.9), "mmuoou", 1.25, [0.85, 1, 1.15, 1.1, 0.8], envelope: Envelope.Gentle));

        public static readonly SoundAsset Sheep = Once("animal/sheep", 0.85, t => t
            .Say(new(310, 1.25, 0.15), "meaeee", 0.8, [1, 1.05, 0.95], vibrato: new(10, 0.04), tremolo: new(10, 0.6)));

        public static readonly SoundAsset Pig = Once("animal/pig", 0.6, t => t
            .Repeat(2, 0.27, _ => t.Say(new(150, 1.1, 0.4), "oim", 0.2, [0.8, 1.4, 1.1], tremolo: new(42, 0.8))));

        public static readonly SoundAsset Horse = Once("animal/horse", 1.1, t => t
            .Say(new(520, 1.2, 0.2), "iieear", 1.05, [1.2, 1.7, 1.3, 0.9, 0.55], vibrato: new(12, 0.1), tremolo: new(12, 0.5)));

        public static readonly SoundAsset Duck = Once("animal/duck", 0.55, t => t
            .Repeat(2, 0.24, _ => t.Say(new(250, 1.65, 0.15), "uaae", 0.18, [1.1, 1, 0.8], tremolo: new(85, 0.5))));

        public static readonly SoundAsset Frog = Once("animal/frog", 0.5, t => t
            .Repeat(2, 0.2, turn => t.Say(new(190, 1.1), "rei", 0.16, [1, 1.2 + 0.3 * turn], tremolo: new(40, 1))));

        public static readonly SoundAsset Dinosaur = Once("animal/dinosaur", 1, t => t
            .Say(new(120, 0.9, 0.5), "rraaor", 0.95, [0.8, 1.3, 1.2, 0.7], envelope: Envelope.Gentle, tremolo: new(29, 0.6)));

        public static readonly SoundAsset Elephant = Once("animal/elephant", 0.9, t => t
            .Tone(0.85, [330, 520, 560, 540, 430], 1, Envelope.Gentle, Timbre.Reedy, new(26, 0.03)));

        public static readonly SoundAsset Bird = Once("animal/bird", 0.8, t => t.Birdsong(2700, 4), Loudness.Soft);

        public static readonly SoundAsset Gull = Once("animal/gull", 0.95, t => t
            .Repeat(3, 0.3, turn => t.Say(new(560, 1.7, 0.12), "iiaa", 0.26, [1.3, 1.75 - 0.1 * turn, 1.1])), Loudness.Soft);

        public static readonly SoundAsset Chick = Once("animal/chick", 0.5, t => t
            .Repeat(2, 0.2, _ => t.Chirp(0.13, [2900, 3300, 2400])), Loudness.Soft);

        public static readonly SoundAsset Owl = Once("animal/owl", 1.4, t => t
            .Hoot(0.25, 415).At(0.42).Hoot(0.65, 392).Echo(0.3));

        public static readonly SoundAsset Mouse = Once("animal/mouse", 0.4, t => t
            .Repeat(3, 0.11, _ => t.Chirp(0.07, [2400, 3400, 3000])), Loudness.Soft);

        public static readonly SoundAsset Cricket = Once("animal/cricket", 1, t => t
            .Repeat(3, 0.35, _ => t.Cricket(3900)), Loudness.Faint);

        public static readonly SoundAsset Bee = Once("animal/bee", 1.2, t => t
            .Tone(1.2, [210, 250, 220, 270, 200], 1, Envelope.Swell, Timbre.Buzzy, new(11, 0.02)), Loudness.Soft);

        public static readonly SoundAsset Fish = Once("animal/fish", 0.5, t => t
            .Repeat(3, 0.12, turn => t.Bubble(420 + 130 * turn)), Loudness.Soft);

        public static readonly SoundAsset Wings = Once("animal/wings", 0.7, t => t
            .Repeat(6, 0.1, turn => t.Noise(0.1, 800, 1 - 0.13 * turn, Envelope.Puff)), Loudness.Soft);

        public static readonly SoundAsset Hen = Once("animal/hen", 1, t => t
            .Repeat(3, 0.16, _ => t.Say(new(360, 1.35), "oa", 0.08, [1, 0.85], envelope: new(0.008, 0.03)))
            .At(0.52).Say(new(360, 1.35), "oaa", 0.36, [1.1, 1.75, 1.6], tremolo: new(45, 0.4)));
    }
}
