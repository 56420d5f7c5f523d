namespace Content;

public static partial class Sounds
{
    /// <summary>Kitchen machines at work.</summary>
    public static class Appliance
    {
        public static readonly SoundAsset Oven = Loop("appliance/oven", 2, t => t
            .Drone(95, 0.7, Timbre.Round, new(1, 0.15)).Wash(340, 0.5), Loudness.Faint);

        public static readonly SoundAsset Burnt = Once("appliance/burnt", 0.9, t => t
            .Repeat(3, 0.26, _ => t.Tone(0.18, 233, 1, Envelope.Held, Timbre.Reedy)));

        public static readonly SoundAsset Whistle = Loop("appliance/whistle", 2, t => t
            .Drone(1568, 1, Timbre.Round, new(7, 0.25)).Drone(1580, 0.4, Timbre.Round).Wash(3600, 0.3));

        public static readonly SoundAsset Microwave = Loop("appliance/microwave", 2, t => t
            .Drone(120, 1, Timbre.Hollow, new(3, 0.1)).Wash(1100, 0.25));

        /// <summary>It is no danger, only silly: it crackles and boings.</summary>
        public static readonly SoundAsset Sparks = Loop("appliance/sparks", 2, t => t
            .Drone(120, 0.4, Timbre.Reedy, new(11, 0.6)).Crackle(90, 2, 3900)
            .Repeat(4, 0.5, turn => t
                .Tone(0.4, [260 + 60 * turn, 900, 420], 0.8, timbre: Timbre.Hollow, vibrato: new(19, 0.09))));

        public static readonly SoundAsset Popping = Once("appliance/popping", 1.1, t => t
            .Scatter(14, 1, full => t.Bubble(420 + 700 * full).Tick(900, 0.5)));

        public static readonly SoundAsset Ready = Once("appliance/ready", 1.2, t => t
            .Repeat(3, 0.36, _ => t.Tone(0.22, 1760, 1, Envelope.Held, Timbre.Round)), Loudness.Soft);

        public static readonly SoundAsset Dishwasher = Loop("appliance/dishwasher", 3, t => t
            .Wash(900, 0.7, 0.7, new(1.3333, 0.6)).Bubbles(50, 3, 240, 760).Drone(85, 0.3, Timbre.Round));

        public static readonly SoundAsset Rattling = Once("appliance/rattling", 1.1, t => t
            .Clatter(Resonator.Plastic, 26, 0.9, 1300, 0.08)
            .Tone(0.9, [180, 420, 200, 380], 0.5, timbre: Timbre.Hollow, vibrato: new(14, 0.08)));
    }
}
