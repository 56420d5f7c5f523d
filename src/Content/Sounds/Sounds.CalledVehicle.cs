using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>
    /// Vehicles that a child can call with the toy phone. Most have a horn of their own. <see cref="Song"/> tells how notes are written.
    /// </summary>
    public static class CalledVehicle
    {
        public static readonly SoundAsset DoorOpens = Once("called/door-opens", seconds: 0.35, tape => tape
            .Tick(hertz: 900, level: 0.4)
            .AtSecond(0.05).Strike(Resonator.Metal, hertz: 260, ring: 0.2, level: 0.35).Thud(hertz: 130, level: 0.6));

        public static readonly SoundAsset BusHorn = Once("called/bus-horn", seconds: 0.9, tape => tape
            .Notes(Accordion, beatSeconds: 0.2, "C4+E4 -:.2 C4+E4+G4:2.4"));

        public static readonly SoundAsset PizzaCarHorn = Once("called/pizza-horn", seconds: 1, tape => tape
            .Notes(Accordion, beatSeconds: 0.13, "G4 G4 C5:2 E5:2"));

        public static readonly SoundAsset AmbulanceHorn = Once("called/ambulance-horn", seconds: 1.1, tape => tape
            .Notes(Trumpet, beatSeconds: 0.22, "A4 D5 A4 D5:1.5"));

        public static readonly SoundAsset FireEngineHorn = Once("called/fire-horn", seconds: 1.1, tape => tape
            .Notes(Trumpet, beatSeconds: 0.25, "A3+C4 F3+A3 A3+C4:2"));

        /// <summary>The engine of the waiting bus.</summary>
        public static readonly SoundAsset BusIdling = Loop("called/idling", seconds: 2, tape => tape
            .Motor(hertz: 58, beatsPerSecond: 9, air: 0.6), Loudness.Soft);

        /// <summary>The bells of the sleigh that reindeer pull.</summary>
        public static readonly SoundAsset SleighBells = Loop("called/bells", seconds: 1.6, tape => tape
            .Repeat(8, interval: 0.2, turn => tape
                .Strike(Resonator.Bar, hertz: turn % 2 == 0 ? 2093 : 1760, ring: 0.18).Tick(hertz: 3200, level: 0.3)),
            Loudness.Soft);

        /// <summary>The sleigh comes down from the sky.</summary>
        public static readonly SoundAsset SleighLands = Once("called/comes-down", seconds: 2.4, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.2, "C7 A6 G6 E6 D6 C6 G5:2"));

        /// <summary>The sleigh flies up into the sky.</summary>
        public static readonly SoundAsset SleighTakesOff = Once("called/goes-up", seconds: 2.2, tape => tape
            .Notes(Glockenspiel, beatSeconds: 0.18, "G5 C6 D6 E6 G6 A6 C7:2"));

        /// <summary>A reindeer snorts.</summary>
        public static readonly SoundAsset ReindeerSnorts = Once("called/snort", seconds: 0.5, tape => tape
            .Noise(seconds: 0.18, hertz: 420, level: 0.7, Envelope.Puff)
            .AtSecond(0.24).Noise(seconds: 0.2, hertz: 360, level: 0.6, Envelope.Puff), Loudness.Soft);
    }
}
