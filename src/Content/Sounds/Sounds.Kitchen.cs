using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    /// <summary>What people do while they cook, and all kitchen machines that aren't in <see cref="Appliance"/>.</summary>
    public static class Kitchen
    {
        public static readonly SoundAsset FridgeHum = Loop("kitchen/fridge-hum", seconds: 2, tape => tape
            .Drone(hertz: 100, level: 1, Timbre.Reedy, tremolo: new(Rate: 1, Depth: 0.1)).Wash(hertz: 500, level: 0.15), Loudness.Faint);

        public static readonly SoundAsset Sizzle = Loop("kitchen/sizzle", seconds: 3, tape => tape
            .Wash(hertz: 5200, level: 0.4).Crackle(count: 130, within: 3, hertz: 4200));

        public static readonly SoundAsset Blender = Loop("kitchen/blender", seconds: 2, tape => tape
            .Motor(hertz: 190, beatsPerSecond: 13, air: 0.6)
            .Bubbles(count: 20, within: 2, lowestHertz: 300, highestHertz: 700, level: 0.6));

        /// <summary>A fan blows.</summary>
        public static readonly SoundAsset Fan = Loop("kitchen/fan", seconds: 2, tape => tape
            .Wash(hertz: 600, level: 1, sharpness: 0.7, tremolo: new(Rate: 14, Depth: 0.2))
            .Drone(hertz: 120, level: 0.3, Timbre.Round));

        /// <summary>The bell of an oven or a toaster.</summary>
        public static readonly SoundAsset Ding = Once("kitchen/ding", seconds: 1.5, tape => tape
            .Strike(Resonator.Chime, hertz: 1568, ring: 1.5).Strike(Resonator.Chime, hertz: 1572, ring: 1.3, level: 0.4));

        public static readonly SoundAsset Stir = Once("kitchen/stir", seconds: 0.9, tape => tape
            .Repeat(4, interval: 0.17, turn => tape.Strike(Resonator.China, hertz: 1500 + 120 * (turn % 2), ring: 0.3)), Loudness.Soft);

        /// <summary>Salt or herbs are shaken out of their bottle.</summary>
        public static readonly SoundAsset Shake = Once("kitchen/shake", seconds: 0.5, tape => tape
            .Repeat(3, interval: 0.14, _ => Shaker(tape, hertz: 0, seconds: 0, level: 1)), Loudness.Soft); // it ignores pitch and length

        public static readonly SoundAsset Steam = Once("kitchen/steam", seconds: 1, tape => tape
            .Noise(seconds: 1, hertz: [3000, 4600], level: 1, new(Attack: 0.08, Release: 0.5, Decay: 1)), Loudness.Soft);

        /// <summary>The toast jumps up.</summary>
        public static readonly SoundAsset Toaster = Once("kitchen/toaster", seconds: 0.6, tape => tape
            .Tick(hertz: 640).Strike(Resonator.Metal, hertz: 880, ring: 0.3, level: 0.4)
            .Tone(seconds: 0.5, hertz: [240, 520, 600], level: 0.6, timbre: Timbre.Hollow, vibrato: new(Rate: 22, Depth: 0.07)));

        public static readonly SoundAsset Kettle = Once("kitchen/kettle", seconds: 2, tape => tape
            .Noise(seconds: 2, hertz: 3200, level: 0.2, Envelope.Swell)
            .Tone(seconds: 2, hertz: [1100, 1500, 1600, 1580], level: 1, new(Attack: 0.7, Release: 0.4),
                vibrato: new(Rate: 7, Depth: 0.008)),
            Loudness.Soft);
    }
}
