namespace Content;

public static partial class Sounds
{
    /// <summary>The voices of animals.</summary>
    public static class Animal
    {
        public static readonly SoundAsset Cat = Once("animal/cat", seconds: 0.75, tape => tape
            .Say(new(Hertz: 540, FormantScale: 1.6, Breath: 0.03), "mieaaou", seconds: 0.72, pitchFactor: [0.9, 1.25, 1.3, 1.1, 0.85]));

        public static readonly SoundAsset Purr = Once("animal/purr", seconds: 1.7, tape => tape
            .Repeat(2, interval: 0.85, turn => tape
                .Noise(seconds: 0.8, hertz: 260 - 50 * turn, level: 1, Envelope.Gentle, sharpness: 1.5,
                    tremolo: new(Rate: 25, Depth: 1))), Loudness.Soft);

        public static readonly SoundAsset Dog = Once("animal/dog", seconds: 0.55, tape => tape
            .Repeat(2, interval: 0.26, _ => tape
                .Say(new(Hertz: 270, FormantScale: 1.05, Breath: 0.4), "uaou", seconds: 0.18, pitchFactor: [0.9, 1.35, 1, 0.7],
                    envelope: new(Attack: 0.012, Release: 0.06, Decay: 1))));

        public static readonly SoundAsset Puppy = Once("animal/puppy", seconds: 0.55, tape => tape
            .Repeat(3, interval: 0.17, _ => tape
                .Say(new(Hertz: 600, FormantScale: 1.5, Breath: 0.2), "iau", seconds: 0.11, pitchFactor: [1, 1.3, 0.8],
                    envelope: new(Attack: 0.01, Release: 0.04, Decay: 1))));

        public static readonly SoundAsset Cow = Once("animal/cow", seconds: 1.3, tape => tape
            .Say(new(Hertz: 125, FormantScale: 0.9), "mmuoou", seconds: 1.25, pitchFactor: [0.85, 1, 1.15, 1.1, 0.8],
                envelope: Envelope.Gentle));

        public static readonly SoundAsset Sheep = Once("animal/sheep", seconds: 0.85, tape => tape
            .Say(new(Hertz: 310, FormantScale: 1.25, Breath: 0.15), "meaeee", seconds: 0.8, pitchFactor: [1, 1.05, 0.95],
                vibrato: new(Rate: 10, Depth: 0.04), tremolo: new(Rate: 10, Depth: 0.6)));

        public static readonly SoundAsset Pig = Once("animal/pig", seconds: 0.6, tape => tape
            .Repeat(2, interval: 0.27, _ => tape
                .Say(new(Hertz: 150, FormantScale: 1.1, Breath: 0.4), "oim", seconds: 0.2, pitchFactor: [0.8, 1.4, 1.1],
                    tremolo: new(Rate: 42, Depth: 0.8))));

        public static readonly SoundAsset Horse = Once("animal/horse", seconds: 1.1, tape => tape
            .Say(new(Hertz: 520, FormantScale: 1.2, Breath: 0.2), "iieear", seconds: 1.05, pitchFactor: [1.2, 1.7, 1.3, 0.9, 0.55],
                vibrato: new(Rate: 12, Depth: 0.1), tremolo: new(Rate: 12, Depth: 0.5)));

        public static readonly SoundAsset Duck = Once("animal/duck", seconds: 0.55, tape => tape
            .Repeat(2, interval: 0.24, _ => tape
                .Say(new(Hertz: 250, FormantScale: 1.65, Breath: 0.15), "uaae", seconds: 0.18, pitchFactor: [1.1, 1, 0.8],
                    tremolo: new(Rate: 85, Depth: 0.5))));

        public static readonly SoundAsset Frog = Once("animal/frog", seconds: 0.5, tape => tape
            .Repeat(2, interval: 0.2, turn => tape
                .Say(new(Hertz: 190, FormantScale: 1.1), "rei", seconds: 0.16, pitchFactor: [1, 1.2 + 0.3 * turn],
                    tremolo: new(Rate: 40, Depth: 1))));

        public static readonly SoundAsset Dinosaur = Once("animal/dinosaur", seconds: 1, tape => tape
            .Say(new(Hertz: 120, FormantScale: 0.9, Breath: 0.5), "rraaor", seconds: 0.95, pitchFactor: [0.8, 1.3, 1.2, 0.7],
                envelope: Envelope.Gentle,
                tremolo: new(Rate: 29, Depth: 0.6)));

        public static readonly SoundAsset Elephant = Once("animal/elephant", seconds: 0.9, tape => tape
            .Tone(seconds: 0.85, hertz: [330, 520, 560, 540, 430], level: 1, Envelope.Gentle, Timbre.Reedy,
                vibrato: new(Rate: 26, Depth: 0.03)));

        public static readonly SoundAsset Bird = Once("animal/bird", seconds: 0.8, tape => tape
            .Birdsong(hertz: 2700, chirps: 4), Loudness.Soft);

        /// <summary>A gull cries.</summary>
        public static readonly SoundAsset Gull = Once("animal/gull", seconds: 0.95, tape => tape
            .Repeat(3, interval: 0.3, turn => tape
                .Say(new(Hertz: 560, FormantScale: 1.7, Breath: 0.12), "iiaa", seconds: 0.26,
                    pitchFactor: [1.3, 1.75 - 0.1 * turn, 1.1])), Loudness.Soft);

        public static readonly SoundAsset Chick = Once("animal/chick", seconds: 0.5, tape => tape
            .Repeat(2, interval: 0.2, _ => tape.Chirp(seconds: 0.13, hertz: [2900, 3300, 2400])), Loudness.Soft);

        public static readonly SoundAsset Owl = Once("animal/owl", seconds: 1.4, tape => tape
            .Hoot(seconds: 0.25, hertz: 415)
            .AtSecond(0.42).Hoot(seconds: 0.65, hertz: 392)
            .Echo(share: 0.3));

        public static readonly SoundAsset Mouse = Once("animal/mouse", seconds: 0.4, tape => tape
            .Repeat(3, interval: 0.11, _ => tape.Chirp(seconds: 0.07, hertz: [2400, 3400, 3000])), Loudness.Soft);

        public static readonly SoundAsset Cricket = Once("animal/cricket", seconds: 1, tape => tape
            .Repeat(3, interval: 0.35, _ => tape.Cricket(hertz: 3900)), Loudness.Faint);

        public static readonly SoundAsset Bee = Once("animal/bee", seconds: 1.2, tape => tape
            .Tone(seconds: 1.2, hertz: [210, 250, 220, 270, 200], level: 1, Envelope.Swell, Timbre.Buzzy,
                vibrato: new(Rate: 11, Depth: 0.02)),
            Loudness.Soft);

        public static readonly SoundAsset Fish = Once("animal/fish", seconds: 0.5, tape => tape
            .Repeat(3, interval: 0.12, turn => tape.Bubble(hertz: 420 + 130 * turn)), Loudness.Soft);

        /// <summary>Large wings beat.</summary>
        public static readonly SoundAsset Wings = Once("animal/wings", seconds: 0.7, tape => tape
            .Repeat(6, interval: 0.1, turn => tape.Noise(seconds: 0.1, hertz: 800, level: 1 - 0.13 * turn, Envelope.Puff)), Loudness.Soft);

        public static readonly SoundAsset Hen = Once("animal/hen", seconds: 1, tape => tape
            .Repeat(3, interval: 0.16, _ => tape
                .Say(new(Hertz: 360, FormantScale: 1.35), "oa", seconds: 0.08, pitchFactor: [1, 0.85],
                    envelope: new(Attack: 0.008, Release: 0.03)))
            .AtSecond(0.52)
            .Say(new(Hertz: 360, FormantScale: 1.35), "oaa", seconds: 0.36, pitchFactor: [1.1, 1.75, 1.6],
                tremolo: new(Rate: 45, Depth: 0.4)));
    }
}
