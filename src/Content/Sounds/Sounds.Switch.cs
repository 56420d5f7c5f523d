namespace Content;

public static partial class Sounds
{
    /// <summary>Switches, buttons and levers.</summary>
    public static class Switch
    {
        public static readonly SoundAsset On = Once("switch/on", seconds: 0.12, tape => tape
            .Tick(hertz: 950, level: 0.6)
            .AtSecond(0.035).Tick(hertz: 1350).Knock(hertz: 480, level: 0.3), Loudness.Soft);

        public static readonly SoundAsset Off = Once("switch/off", seconds: 0.12, tape => tape
            .Tick(hertz: 1100, level: 0.6)
            .AtSecond(0.035).Tick(hertz: 760).Knock(hertz: 360, level: 0.3), Loudness.Soft);

        public static readonly SoundAsset Button = Once("switch/button", seconds: 0.16, tape => tape
            .Knock(hertz: 620)
            .AtSecond(0.07).Tick(hertz: 1000, level: 0.4), Loudness.Soft);

        public static readonly SoundAsset Knob = Once("switch/knob", seconds: 0.25, tape => tape
            .Repeat(3, interval: 0.06, turn => tape.Tick(hertz: 1000 + 90 * turn)), Loudness.Soft);

        /// <summary>A lamp is switched on.</summary>
        public static readonly SoundAsset Lamp = Once("switch/lamp", seconds: 0.5, tape => tape
            .Tick(hertz: 1200)
            .AtSecond(0.04).Strike(Resonator.Tine, hertz: 1047, ring: 0.45, level: 0.4), Loudness.Soft);

        public static readonly SoundAsset Lever = Once("switch/lever", seconds: 0.45, tape => tape
            .Creak(seconds: 0.22, slipsPerSecond: 30, hertz: 700, level: 0.6)
            .AtSecond(0.24).Knock(hertz: 300));

        public static readonly SoundAsset Beep = Once("switch/beep", seconds: 0.16, tape => tape
            .Tone(seconds: 0.15, hertz: 1319, level: 1, Envelope.Held, Timbre.Round), Loudness.Soft);
    }
}
