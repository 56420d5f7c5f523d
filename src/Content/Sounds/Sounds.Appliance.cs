namespace Content;

public static partial class Sounds
{
    /// <summary>
    /// Ovens, stoves, microwaves, dishwashers and sweets machines. Other kitchen machines are in <see cref="Kitchen"/>.
    /// </summary>
    public static class Appliance
    {
        public static readonly SoundAsset Oven = Loop("appliance/oven", seconds: 2, tape => tape
            .Drone(hertz: 95, level: 0.7, Timbre.Round, tremolo: new(Rate: 1, Depth: 0.15)).Wash(hertz: 340, level: 0.5), Loudness.Faint);

        /// <summary>The alarm of an oven in which the food has burnt.</summary>
        public static readonly SoundAsset Burnt = Once("appliance/burnt", seconds: 0.9, tape => tape
            .Repeat(3, interval: 0.26, _ => tape.Tone(seconds: 0.18, hertz: 233, level: 1, Envelope.Held, Timbre.Reedy)));

        /// <summary>A kettle boils on the stove.</summary>
        public static readonly SoundAsset Whistle = Loop("appliance/whistle", seconds: 2, tape => tape
            .Drone(hertz: 1568, level: 1, Timbre.Round, tremolo: new(Rate: 7, Depth: 0.25))
            .Drone(hertz: 1580, level: 0.4, Timbre.Round).Wash(hertz: 3600, level: 0.3));

        public static readonly SoundAsset Microwave = Loop("appliance/microwave", seconds: 2, tape => tape
            .Drone(hertz: 120, level: 1, Timbre.Hollow, tremolo: new(Rate: 3, Depth: 0.1)).Wash(hertz: 1100, level: 0.25));

        /// <summary>Metal in the microwave. The sparks sound funny rather than dangerous.</summary>
        public static readonly SoundAsset Sparks = Loop("appliance/sparks", seconds: 2, tape => tape
            .Drone(hertz: 120, level: 0.4, Timbre.Reedy, tremolo: new(Rate: 11, Depth: 0.6))
            .Crackle(count: 90, within: 2, hertz: 3900)
            .Repeat(4, interval: 0.5, turn => tape
                .Tone(seconds: 0.4, hertz: [260 + 60 * turn, 900, 420], level: 0.8, timbre: Timbre.Hollow,
                    vibrato: new(Rate: 19, Depth: 0.09))));

        /// <summary>A bag of popcorn puffs up.</summary>
        public static readonly SoundAsset Popping = Once("appliance/popping", seconds: 1.1, tape => tape
            .Scatter(count: 14, within: 1, progress => tape.Bubble(hertz: 420 + 700 * progress).Tick(hertz: 900, level: 0.5)));

        /// <summary>A microwave has finished.</summary>
        public static readonly SoundAsset Ready = Once("appliance/ready", seconds: 1.2, tape => tape
            .Repeat(3, interval: 0.36, _ => tape.Tone(seconds: 0.22, hertz: 1760, level: 1, Envelope.Held, Timbre.Round)), Loudness.Soft);

        public static readonly SoundAsset Dishwasher = Loop("appliance/dishwasher", seconds: 3, tape => tape
            .Wash(hertz: 900, level: 0.7, sharpness: 0.7, tremolo: new(Rate: 4.0 / 3, Depth: 0.6)) // four swells in each loop
            .Bubbles(count: 50, within: 3, lowestHertz: 240, highestHertz: 760).Drone(hertz: 85, level: 0.3, Timbre.Round));

        /// <summary>A machine pours out sweets.</summary>
        public static readonly SoundAsset Rattling = Once("appliance/rattling", seconds: 1.1, tape => tape
            .Clatter(Resonator.Plastic, count: 26, within: 0.9, hertz: 1300, ring: 0.08)
            .Tone(seconds: 0.9, hertz: [180, 420, 200, 380], level: 0.5, timbre: Timbre.Hollow, vibrato: new(Rate: 14, Depth: 0.08)));
    }
}
