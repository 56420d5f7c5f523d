namespace Content;

public static partial class Sounds
{
    /// <summary>The vehicles that the phone calls. Each has a horn of its own.</summary>
    public static class CalledVehicle
    {
        public static readonly SoundAsset DoorOpens = Once("called/door-opens", 0.35, t => t
            .Tick(900, 0.4).At(0.05).Strike(Resonator.Metal, 260, 0.2, 0.35).Thud(130, 0.6));

        public static readonly SoundAsset BusHorn = Once("called/bus-horn", 0.9, t => t
            .Notes(Instruments.Accordion, 0.2, "C4+E4 -:.2 C4+E4+G4:2.4"));

        public static readonly SoundAsset PizzaHorn = Once("called/pizza-horn", 1, t => t
            .Notes(Instruments.Accordion, 0.13, "G4 G4 C5:2 E5:2"));

        public static readonly SoundAsset AmbulanceHorn = Once("called/ambulance-horn", 1.1, t => t
            .Notes(Instruments.Trumpet, 0.22, "A4 D5 A4 D5:1.5"));

        public static readonly SoundAsset FireHorn = Once("called/fire-horn", 1.1, t => t
            .Notes(Instruments.Trumpet, 0.25, "A3+C4 F3+A3 A3+C4:2"));

        public static readonly SoundAsset Idling = Loop("called/idling", 2, t => t.Motor(58, 9, air: 0.6), Loudness.Soft);

        public static readonly SoundAsset Bells = Loop("called/bells", 1.6, t => t
            .Repeat(8, 0.2, turn => t.Strike(Resonator.Bar, turn % 2 == 0 ? 2093 : 1760, 0.18).Tick(3200, 0.3)), Loudness.Soft);

        public static readonly SoundAsset ComesDown = Once("called/comes-down", 2.4, t => t
            .Notes(Instruments.Glockenspiel, 0.2, "C7 A6 G6 E6 D6 C6 G5:2"));

        public static readonly SoundAsset GoesUp = Once("called/goes-up", 2.2, t => t
            .Notes(Instruments.Glockenspiel, 0.18, "G5 C6 D6 E6 G6 A6 C7:2"));

        public static readonly SoundAsset Snort = Once("called/snort", 0.5, t => t
            .Noise(0.18, 420, 0.7, Envelope.Puff).At(0.24).Noise(0.2, 360, 0.6, Envelope.Puff), Loudness.Soft);
    }
}
