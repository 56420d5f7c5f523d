namespace Content;

/// <summary>
/// The layers from which the background sounds of places are put together, such as wind, birds and crickets. Each call adds one to a loop.
/// </summary>
/// <remarks>
/// Every layer but <see cref="LaughingChild"/> counts from the beginning of the loop, and leaves the tape's cursor there for the next one.
/// Wash and Drone put the cursor there by themselves.
/// </remarks>
internal static class AmbienceLayers
{
    /// <summary>Adds the faint noise of the air in a quiet room.</summary>
    public static Tape QuietRoom(this Tape tape) => tape.Wash(hertz: 260, level: 0.035, sharpness: 0.7);

    /// <summary>Adds a fridge that hums, and the air of a <see cref="QuietRoom"/>.</summary>
    public static Tape HummingFridge(this Tape tape) => tape
        .QuietRoom().Drone(hertz: 100, level: 0.04, Timbre.Reedy, tremolo: new(Rate: 0.5, Depth: 0.15));

    public static Tape MountainWind(this Tape tape) => tape
        .Wash(hertz: [520, 900, 640, 520], level: 0.1, sharpness: 1.2, tremolo: new(Rate: 0.09, Depth: 0.6));

    /// <summary>Adds a light wind, and leaves that rustle in it.</summary>
    public static Tape Breeze(this Tape tape) => tape
        .Wash(hertz: [420, 600, 380, 420], level: 0.11, sharpness: 1.5, tremolo: new(Rate: 0.17, Depth: 0.5))
        .Wash(hertz: 2800, level: 0.025, tremolo: new(Rate: 0.25, Depth: 0.7));

    /// <summary>Adds waves on a beach, one every six seconds.</summary>
    public static Tape Surf(this Tape tape) => tape
        .Wash(hertz: [500, 1500, 800, 400], level: 0.16, sharpness: 1.1, tremolo: new(Rate: 0.166, Depth: 0.9));

    /// <summary>Adds an owl that calls once.</summary>
    public static Tape Owl(this Tape tape) => tape
        .AtSecond(4).Hoot(seconds: 0.25, hertz: 415, level: 0.3)
        .AtSecond(4.45).Hoot(seconds: 0.7, hertz: 392, level: 0.3)
        .AtSecond(0);

    /// <summary>Adds the crackle of a campfire.</summary>
    public static Tape Embers(this Tape tape) => tape.AtSecond(0).Crackle(count: 40, within: tape.Length, hertz: 1700, level: 0.12);

    public static Tape DrippingTap(this Tape tape, int drops) => tape
        .AtSecond(0).Bubbles(count: drops, within: tape.Length, lowestHertz: 750, highestHertz: 1200, level: 0.8);

    public static Tape Birds(this Tape tape, int count, double level) => tape
        .AtSecond(0).Scatter(count, within: tape.Length, _ => tape
            .Birdsong(hertz: tape.Random(2100, 3300), chirps: (int)tape.Random(2, 6), level * tape.Random(0.4, 1)));

    /// <summary>Adds a near cricket that chirps evenly, and others far off.</summary>
    public static Tape Crickets(this Tape tape, double level) => tape
        .AtSecond(0).Repeat(20, interval: tape.Length / 20, _ => tape.Cricket(hertz: 3800, level * tape.Random(0.5, 1)))
        .Scatter(count: 11, within: tape.Length, _ => tape.Cricket(hertz: 4300, 0.4 * level));

    /// <summary>Adds a child who laughs, from the tape's cursor on.</summary>
    public static Tape LaughingChild(this Tape tape, double level) => tape.Repeat(4, interval: 0.15, turn => tape
        .Say(new(Hertz: 430, FormantScale: 1.4), "hii", seconds: 0.12, pitchFactor: 1.2 - 0.07 * turn, level));

    public static Tape DistantCars(this Tape tape, int count) => tape
        .AtSecond(0).Scatter(count, within: tape.Length - 2, _ => tape
            .Whoosh(seconds: 4, hertz: [300, 620, 280], level: 0.25)
            .Tone(seconds: 4, hertz: [96, 94, 80, 78], level: 0.05, Envelope.Swell, Timbre.Reedy));
}
