namespace Content;

public static partial class Sounds
{
    /// <summary>Swings, slides and other things on a playground.</summary>
    public static class Playground
    {
        /// <summary>A rope or a hinge creaks once.</summary>
        public static readonly SoundAsset SwingCreak = Once("playground/swing-creak", seconds: 0.6, tape => tape
            .Creak(seconds: 0.55, slipsPerSecond: [170, 330, 260], hertz: 980), Loudness.Faint);

        public static readonly SoundAsset SeeSaw = Once("playground/see-saw", seconds: 0.7, tape => tape
            .Creak(seconds: 0.4, slipsPerSecond: [70, 150], hertz: 520, level: 0.3)
            .AtSecond(0.42).Thud(hertz: 130, level: 0.6).Knock(hertz: 260, level: 0.7));

        public static readonly SoundAsset Kick = Once("playground/kick", seconds: 0.3, tape => tape
            .Thud(hertz: 150).Strike(Resonator.Drumhead, hertz: 340, ring: 0.25, level: 0.5));

        public static readonly SoundAsset Dig = Once("playground/dig", seconds: 0.45, tape => tape
            .Noise(seconds: 0.35, hertz: [1500, 2800], level: 0.6, Envelope.Puff)
            .Crackle(count: 20, within: 0.35, hertz: 2200, level: 0.5), Loudness.Soft);

        /// <summary>A swing goes on creaking to and fro.</summary>
        public static readonly SoundAsset Swinging = Loop("playground/swinging", seconds: 2.4, tape => tape
            .Creak(seconds: 0.55, slipsPerSecond: [170, 330, 260], hertz: 980)
            .AtSecond(1.2).Creak(seconds: 0.5, slipsPerSecond: [290, 220, 150], hertz: 860), Loudness.Faint);

        public static readonly SoundAsset Slide = Once("playground/slide", seconds: 1.1, tape => tape
            .Whoosh(seconds: 1.05, hertz: [2200, 1400, 600], level: 0.6)
            .Tone(seconds: 1.05, hertz: [900, 1200, 850, 560, 380], level: 0.6, Envelope.Gentle, vibrato: new(Rate: 6, Depth: 0.015)));

        public static readonly SoundAsset Trampoline = Once("playground/trampoline", seconds: 0.6, tape => tape
            .Thud(hertz: 110, level: 0.5)
            .Tone(seconds: 0.58, hertz: [110, 200, 330, 420], level: 1, new(Attack: 0.02, Release: 0.15, Decay: 2.5), Timbre.Reedy,
                vibrato: new(Rate: 14, Depth: 0.07)));
    }
}
