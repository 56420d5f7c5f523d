namespace Content;

public static partial class Sounds
{
    /// <summary>How pets walk, sleep and play. Their voices are in <see cref="Animal"/>.</summary>
    public static class Pet
    {
        /// <summary>A hand pats soft fur.</summary>
        public static readonly SoundAsset PatFur = Once("pet/pat", seconds: 0.2, tape => tape
            .Noise(seconds: 0.12, hertz: 420, level: 1, Envelope.Puff)
            .Tone(seconds: 0.1, hertz: [190, 130], level: 0.5, timbre: Timbre.Round), Loudness.Faint);

        /// <summary>The paws of a pet that walks.</summary>
        public static readonly SoundAsset Walk = Loop("pet/walk", seconds: 0.64, tape => tape
            .Repeat(4, interval: 0.16, step => tape.Thud(hertz: step % 2 == 0 ? 170 : 205, level: 0.5)), Loudness.Faint);

        /// <summary>The paws of a pet that runs.</summary>
        public static readonly SoundAsset Run = Loop("pet/run", seconds: 0.4, tape => tape
            .Repeat(4, interval: 0.1, step => tape.Thud(hertz: step % 2 == 0 ? 190 : 240, level: 0.6)), Loudness.Faint);

        /// <summary>Tiny feet with claws, as of a hamster.</summary>
        public static readonly SoundAsset Patter = Loop("pet/patter", seconds: 0.4, tape => tape
            .Repeat(4, interval: 0.1, step => tape.Tick(hertz: step % 2 == 0 ? 900 : 1150, level: 0.6)), Loudness.Faint);

        /// <summary>A snake slithers along.</summary>
        public static readonly SoundAsset Slither = Loop("pet/slither", seconds: 0.8, tape => tape
            .Repeat(2, interval: 0.4, _ => tape
                .Noise(seconds: 0.38, hertz: [900, 1500, 800], level: 1, Envelope.Swell, sharpness: 1.5)), Loudness.Faint);

        public static readonly SoundAsset Jump = Once("pet/jump", seconds: 0.5, tape => tape
            .Tone(seconds: 0.3, hertz: [330, 560, 820], level: 1, Envelope.Held, Timbre.Round, vibrato: new(Rate: 9, Depth: 0.02)),
            Loudness.Soft);

        /// <summary>Small wings flutter.</summary>
        public static readonly SoundAsset Flutter = Once("pet/flutter", seconds: 0.5, tape => tape
            .Repeat(5, interval: 0.08, turn => tape
                .Noise(seconds: 0.08, hertz: 900, level: 1 - 0.12 * turn, Envelope.Puff)), Loudness.Soft);

        public static readonly SoundAsset DogSnore = Loop("pet/dog-snore", seconds: 3, tape => tape
            .Noise(seconds: 1.1, hertz: [260, 420], level: 1, Envelope.Swell, sharpness: 2, tremolo: new(Rate: 26, Depth: 0.8))
            .AtSecond(1.5).Noise(seconds: 1.2, hertz: [620, 380], level: 0.5, Envelope.Swell, sharpness: 1.5), Loudness.Faint);

        public static readonly SoundAsset CatSnore = Loop("pet/cat-snore", seconds: 2.4, tape => tape
            .Noise(seconds: 1.1, hertz: 250, level: 1, Envelope.Swell, sharpness: 1.5, tremolo: new(Rate: 25, Depth: 1))
            .AtSecond(1.2)
            .Noise(seconds: 1.1, hertz: 200, level: 0.7, Envelope.Swell, sharpness: 1.5, tremolo: new(Rate: 25, Depth: 1)), Loudness.Faint);

        /// <summary>A small pet snores, and whistles as it breathes out.</summary>
        public static readonly SoundAsset SmallSnore = Loop("pet/small-snore", seconds: 2.6, tape => tape
            .Noise(seconds: 0.9, hertz: [700, 1000], level: 0.6, Envelope.Swell, sharpness: 2, tremolo: new(Rate: 30, Depth: 0.5))
            .AtSecond(1.2).Tone(seconds: 0.9, hertz: [1500, 1150], level: 0.25, Envelope.Swell, Timbre.Round), Loudness.Faint);

        /// <summary>Two short squeaks, the second lower.</summary>
        public static readonly SoundAsset RabbitSqueaks = Once("pet/rabbit", seconds: 0.5, tape => tape
            .Repeat(2, interval: 0.2, turn => tape
                .Say(new(Hertz: 760, FormantScale: 1.8, Breath: 0.2), "iu", seconds: 0.12, pitchFactor: [1, 1.35 - 0.2 * turn],
                    envelope: new(Attack: 0.01, Release: 0.05, Decay: 1))), Loudness.Soft);

        public static readonly SoundAsset Sniff = Once("pet/sniff", seconds: 0.6, tape => tape
            .Repeat(4, interval: 0.13, _ => tape
                .Noise(seconds: 0.08, hertz: [1500, 2300], level: 1, Envelope.Swell, sharpness: 2)), Loudness.Soft);

        /// <summary>A friendly hiss.</summary>
        public static readonly SoundAsset Hiss = Once("pet/hiss", seconds: 0.9, tape => tape
            .Noise(seconds: 0.8, hertz: [4200, 5200, 4600], level: 0.7, Envelope.Swell, sharpness: 1.4, tremolo: new(Rate: 14, Depth: 0.6))
            .Tone(seconds: 0.5, hertz: [620, 840], level: 0.2, Envelope.Swell), Loudness.Soft);
    }
}
