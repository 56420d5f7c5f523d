namespace Content;

public static partial class Sounds
{
    /// <summary>What a pet is heard doing, besides its voice: see <see cref="Animal"/>.</summary>
    public static class Pet
    {
        public static readonly SoundAsset Pat = Once("pet/pat", 0.2, t => t
            .Noise(0.12, 420, 1, Envelope.Puff).Tone(0.1, [190, 130], 0.5, timbre: Timbre.Round), Loudness.Faint);

        public static readonly SoundAsset Walk = Loop("pet/walk", 0.64, t => t
            .Repeat(4, 0.16, step => t.Thud(step % 2 == 0 ? 170 : 205, 0.5)), Loudness.Faint);

        public static readonly SoundAsset Run = Loop("pet/run", 0.4, t => t
            .Repeat(4, 0.1, step => t.Thud(step % 2 == 0 ? 190 : 240, 0.6)), Loudness.Faint);

        public static readonly SoundAsset Patter = Loop("pet/patter", 0.4, t => t
            .Repeat(4, 0.1, step => t.Tick(step % 2 == 0 ? 900 : 1150, 0.6)), Loudness.Faint);

        public static readonly SoundAsset Slither = Loop("pet/slither", 0.8, t => t
            .Repeat(2, 0.4, _ => t.Noise(0.38, [900, 1500, 800], 1, Envelope.Swell, 1.5)), Loudness.Faint);

        public static readonly SoundAsset Jump = Once("pet/jump", 0.5, t => t
            .Tone(0.3, [330, 560, 820], 1, Envelope.Held, Timbre.Round, new(9, 0.02)), Loudness.Soft);

        public static readonly SoundAsset Flutter = Once("pet/flutter", 0.5, t => t
            .Repeat(5, 0.08, turn => t.Noise(0.08, 900, 1 - 0.12 * turn, Envelope.Puff)), Loudness.Soft);

        public static readonly SoundAsset DogSnore = Loop("pet/dog-snore", 3, t => t
            .Noise(1.1, [260, 420], 1, Envelope.Swell, 2, new(26, 0.8))
            .At(1.5).Noise(1.2, [620, 380], 0.5, Envelope.Swell, 1.5), Loudness.Faint);

        public static readonly SoundAsset CatSnore = Loop("pet/cat-snore", 2.4, t => t
            .Noise(1.1, 250, 1, Envelope.Swell, 1.5, new(25, 1)).At(1.2).Noise(1.1, 200, 0.7, Envelope.Swell, 1.5, new(25, 1)),
            Loudness.Faint);

        public static readonly SoundAsset SmallSnore = Loop("pet/small-snore", 2.6, t => t
            .Noise(0.9, [700, 1000], 0.6, Envelope.Swell, 2, new(30, 0.5))
            .At(1.2).Tone(0.9, [1500, 1150], 0.25, Envelope.Swell, Timbre.Round), Loudness.Faint);

        public static readonly SoundAsset Rabbit = Once("pet/rabbit", 0.5, t => t
            .Repeat(2, 0.2, turn => t.Say(new(760, 1.8, 0.2), "iu", 0.12, [1, 1.35 - 0.2 * turn], envelope: new(0.01, 0.05, 1))),
            Loudness.Soft);

        public static readonly SoundAsset Sniff = Once("pet/sniff", 0.6, t => t
            .Repeat(4, 0.13, _ => t.Noise(0.08, [1500, 2300], 1, Envelope.Swell, 2)), Loudness.Soft);

        /// <summary>More a tickle in the tongue than a threat.</summary>
        public static readonly SoundAsset Hiss = Once("pet/hiss", 0.9, t => t
            .Noise(0.8, [4200, 5200, 4600], 0.7, Envelope.Swell, 1.4, new(14, 0.6)).Tone(0.5, [620, 840], 0.2, Envelope.Swell),
            Loudness.Soft);
    }
}
