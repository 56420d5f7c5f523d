namespace Engine;

/// <summary>
/// What an object sounds like when it is struck or plucked: several pure tones (partials) that ring at once, each dying away at its own
/// pace.
/// </summary>
/// <param name="Attack">Seconds until the sound is at its loudest: longer for a softer mallet.</param>
/// <param name="Partials">
/// The pitch, level and ringing time of each tone, as multiples of those that <see cref="Tape.Strike"/> is given.
/// </param>
public sealed record Resonator(double Attack, params (double Pitch, double Level, double Ring)[] Partials)
{
    // Materials. Each tone is written as (pitch, level, ring).
    public static readonly Resonator Wood = new(0.0015,
        (1, 1, 1), (1.58, 0.6, 0.7), (2.57, 0.5, 0.5), (4.2, 0.3, 0.3), (6.3, 0.1, 0.2));
    public static readonly Resonator Plastic = new(0.001,
        (1, 1, 1), (1.41, 0.7, 0.8), (2.13, 0.6, 0.6), (3.3, 0.35, 0.4), (4.9, 0.2, 0.3));
    public static readonly Resonator Glass = new(0.0015, (1, 1, 1), (1.004, 0.4, 0.9), (2.32, 0.35, 0.55), (4.25, 0.1, 0.3));
    public static readonly Resonator China = new(0.001, (1, 1, 1), (1.72, 0.7, 0.7), (2.61, 0.4, 0.5), (3.9, 0.2, 0.3));

    public static readonly Resonator Metal = new(0.0015,
        (1, 1, 1), (1.47, 0.7, 0.9), (2.09, 0.6, 0.7), (2.56, 0.4, 0.6), (3.71, 0.3, 0.45), (5.13, 0.18, 0.3), (7.4, 0.08, 0.2));

    // Instruments.
    public static readonly Resonator Drumhead = new(0.003,
        (1, 1, 1), (1.59, 0.55, 0.6), (2.14, 0.35, 0.45), (2.65, 0.2, 0.3), (3.6, 0.1, 0.2));

    /// <summary>The wooden bar of a marimba.</summary>
    public static readonly Resonator Bar = new(0.002, (1, 1, 1), (3.98, 0.3, 0.3), (9.2, 0.06, 0.1));

    /// <summary>The steel tongue of a music box.</summary>
    public static readonly Resonator Tine = new(0.002, (1, 1, 1), (2, 0.12, 0.6), (3.01, 0.05, 0.4), (6.27, 0.08, 0.12));

    /// <summary>The metal bar of a glockenspiel.</summary>
    public static readonly Resonator Chime = new(0.002, (1, 1, 1), (2.76, 0.25, 0.45), (5.4, 0.08, 0.2));

    public static readonly Resonator Bell = new(0.002,
        (1, 1, 1), (0.5, 0.3, 1), (1.003, 0.4, 0.9), (1.19, 0.25, 0.6), (2, 0.45, 0.6), (3.01, 0.2, 0.35), (4.1, 0.08, 0.2));

    public static readonly Resonator String = new(0.004,
        (1, 1, 1), (2.001, 0.6, 0.75), (3.003, 0.42, 0.6), (4.007, 0.3, 0.5), (5.012, 0.2, 0.42), (6.02, 0.14, 0.36),
        (7.03, 0.1, 0.3), (8.05, 0.07, 0.26), (9.07, 0.05, 0.22));
}
