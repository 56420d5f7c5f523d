/*
 * Defines engines, horns and other sounds of vehicles as static fields. Engines and the siren are
 * made by Loop and must join end to start; the others are single clips made by Once. Horns with a
 * clear pitch play notes on an instrument, and the rougher sounds layer tones and noise on the
 * tape, placed with AtSecond and Repeat.
 */
using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>
    /// Vehicles of the street and the sea. Those that the toy phone calls are in <see cref="CalledVehicle"/>. <see cref="Song"/> tells how
    /// notes are written.
    /// </summary>
    public static class Vehicle
    {
        /// <summary>
        /// Two seconds hold whole numbers of both rates, 144 cycles and 36 beats, so the engine
        /// runs on evenly when it loops. Keep that when you change a number.
        /// </summary>
        public static readonly SoundAsset CarEngine = Loop("vehicle/car-engine", seconds: 2, tape => tape
            .Motor(hertz: 72, beatsPerSecond: 18));
        /// <summary>
        /// Lower and slower than the car, and still whole over the loop: 100 cycles and 22 beats.
        /// </summary>
        public static readonly SoundAsset TruckEngine = Loop("vehicle/truck-engine", seconds: 2, tape => tape
            .Motor(hertz: 50, beatsPerSecond: 11, air: 0.5));

        /// <summary>
        /// A short honk, a rest of 0.3 beats and a long honk: 3.3 * 0.16 = 0.528 seconds of the
        /// 0.55.
        /// </summary>
        public static readonly SoundAsset CarHorn = Once("vehicle/car-horn", seconds: 0.55, tape => tape
            .Notes(Accordion, beatSeconds: 0.16, "G4+B4 -:.3 G4+B4:2"));

        /// <summary>
        /// The same pattern, lower and slower. The odd 2.8 rounds the total to 4 beats, or 0.96
        /// seconds.
        /// </summary>
        public static readonly SoundAsset TruckHorn = Once("vehicle/truck-horn", seconds: 1, tape => tape
            .Notes(Trumpet, beatSeconds: 0.24, "F3+A3 -:.2 F3+A3:2.8"));

        /// <summary>
        /// The second tone stays at 1.5 times the first, 141 to 94 and 147 to 98, which is a fifth.
        /// Change both lists together, or the chord goes out of tune.
        /// </summary>
        public static readonly SoundAsset ShipHorn = Once("vehicle/ship-horn", seconds: 1.8, tape => tape
            .Tone(seconds: 1.7, hertz: [94, 98, 98, 94], level: 1, new(Attack: 0.06, Release: 0.25), Timbre.Buzzy)
            .Tone(seconds: 1.7, hertz: [141, 147, 147, 141], level: 1, new(Attack: 0.06, Release: 0.25), Timbre.Reedy));

        /// <summary>An underground train passes.</summary>
        public static readonly SoundAsset Metro = Once("vehicle/metro", seconds: 2.4, tape => tape
            .Noise(seconds: 2.3, hertz: [260, 620, 300], level: 0.8, Envelope.Swell)
            .AtSecond(0.3)
            .Repeat(6, interval: 0.3, turn => tape
                .Noise(seconds: 0.07, hertz: 1300 - 300 * (turn % 2), level: 0.5, Envelope.Puff)), Loudness.Soft);

        /// <summary>The horn of a small car or a toy.</summary>
        public static readonly SoundAsset Honk = Once("vehicle/honk", seconds: 0.55, tape => tape
            .Repeat(2, interval: 0.25, _ => tape.Tone(seconds: 0.2, hertz: [340, 410, 370], level: 1, Envelope.Held, Timbre.Reedy)));

        /// <summary>
        /// Thud and metal sound at once as the door shuts, and the tick of the latch follows 0.04
        /// seconds later.
        /// </summary>
        public static readonly SoundAsset Door = Once("vehicle/door", seconds: 0.35, tape => tape
            .Thud(hertz: 105, level: 0.6).Strike(Resonator.Metal, hertz: 210, ring: 0.18, level: 0.4)
            .AtSecond(0.04).Tick(hertz: 800, level: 0.4));

        /// <summary>
        /// Two beats of 0.6 fill the 1.2 seconds exactly, so the two notes keep alternating evenly
        /// across the loop.
        /// </summary>
        public static readonly SoundAsset Siren = Loop("vehicle/siren", seconds: 1.2, tape => tape
            .Notes(Clarinet, beatSeconds: 0.6, "A4 D5"));

        /// <summary>An engine starts.</summary>
        public static readonly SoundAsset Start = Once("vehicle/start", seconds: 1.4, tape => tape
            .Tone(seconds: 0.5, hertz: [90, 110], level: 0.7, Envelope.Held, Timbre.Buzzy, tremolo: new(Rate: 9, Depth: 0.9))
            .AtSecond(0.45)
            .Tone(seconds: 0.95, hertz: [70, 150, 110, 76], level: 1, Envelope.Gentle, Timbre.Buzzy, tremolo: new(Rate: 21, Depth: 0.4)));

        /// <summary>A vehicle races away.</summary>
        public static readonly SoundAsset Vroom = Once("vehicle/vroom", seconds: 1.3, tape => tape
            .Tone(seconds: 1.3, hertz: [75, 130, 190, 150, 100], level: 1, new(Attack: 0.1, Release: 0.7), Timbre.Buzzy,
                tremolo: new(Rate: 26, Depth: 0.35))
            .Whoosh(seconds: 1.3, hertz: [400, 900, 400], level: 0.3));

        /// <summary>
        /// The squeal ends at 0.45, and the hiss of air starts at 0.4, so they overlap briefly and
        /// leave no hole.
        /// </summary>
        public static readonly SoundAsset Brake = Once("vehicle/brake", seconds: 0.9, tape => tape
            .Tone(seconds: 0.45, hertz: [1250, 1150, 900], level: 0.5, Envelope.Swell, Timbre.Round, vibrato: new(Rate: 33, Depth: 0.02))
            .AtSecond(0.4).Noise(seconds: 0.48, hertz: 3400, level: 0.6, Envelope.Puff), Loudness.Soft);
    }
}
