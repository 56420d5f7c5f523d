namespace Content;

/// <summary>
/// Small everyday noises, from which many sounds are put together. Each is recorded at the tape's cursor. The numbers in these recipes were
/// chosen by ear.
/// </summary>
internal static class Foley
{
    // A scale in which any two notes sound well together, as factors of its lowest note.
    private static readonly double[] _pentatonicScale = [1, 9 / 8.0, 5 / 4.0, 3 / 2.0, 5 / 3.0];

    /// <summary>Adds a knock on wood.</summary>
    public static Tape Knock(this Tape tape, double hertz, double level = 1) => tape
        .Strike(Resonator.Wood, hertz, ring: 0.16, level)
        .Noise(seconds: 0.025, 4 * hertz, 0.25 * level);

    /// <summary>Adds a short, dry click, as of a switch or a clock.</summary>
    public static Tape Tick(this Tape tape, double hertz, double level = 1) => tape.Strike(Resonator.Plastic, hertz, ring: 0.05, level);

    /// <summary>Adds a beat on a drum. The stick is the louder part, since small speakers can't play a large drum's low pitch.</summary>
    public static Tape Drum(this Tape tape, double hertz, double ring, double level = 1) => tape
        .Strike(Resonator.Drumhead, hertz, ring, 0.7 * level)
        .Strike(Resonator.Wood, 200 + 1.5 * hertz, ring: 0.14, 0.8 * level)
        .Noise(seconds: 0.06, 900 + 3 * hertz, 0.8 * level);

    /// <summary>Adds a dull blow, as of something soft or heavy that lands.</summary>
    public static Tape Thud(this Tape tape, double hertz, double level = 1) => tape
        .Tone(seconds: 0.18, [1.6 * hertz, hertz, 0.85 * hertz], level, timbre: Timbre.Round)
        .Noise(seconds: 0.08, 250 + 3 * hertz, 0.5 * level);

    /// <summary>Adds a bubble, which rises in pitch as it surfaces.</summary>
    public static Tape Bubble(this Tape tape, double hertz, double level = 1) =>
        tape.Tone(seconds: 0.03 + 30 / hertz, [hertz, 1.25 * hertz, 1.9 * hertz], level, new(Attack: 0.004, Release: 0.02, Decay: 3.5));

    /// <summary>Adds several bubbles of different pitches and levels.</summary>
    /// <param name="within">The seconds over which the bubbles are spread.</param>
    /// <param name="lowestHertz">The lowest pitch of a bubble.</param>
    /// <param name="highestHertz">The highest pitch of a bubble.</param>
    public static Tape Bubbles(this Tape tape, int count, double within, double lowestHertz, double highestHertz, double level = 1) =>
        tape.Scatter(count, within, _ => tape.Bubble(hertz: tape.Random(lowestHertz, highestHertz), level * tape.Random(0.3, 1)));

    /// <summary>Adds many tiny bursts of noise, as of paper, leaves, a fire or a bite.</summary>
    /// <param name="fading">How much softer the last bursts are than the first: 0 for not at all, 1 for silence.</param>
    public static Tape Crackle(this Tape tape, int count, double within, double hertz, double level = 1, double fading = 0) =>
        tape.Scatter(count, within, progress =>
        {
            double seconds = tape.Random(0.012, 0.05);
            double burstHertz = hertz * tape.Random(0.6, 1.5);
            tape.Noise(seconds, burstHertz, level * tape.Random(0.2, 1) * (1 - fading * progress));
        });

    /// <summary>Adds pieces that fall down one after another and come to rest.</summary>
    public static Tape Clatter(this Tape tape, Resonator body, int count, double within, double hertz, double ring) =>
        tape.Scatter(count, within, progress =>
            tape.Strike(body, hertz * tape.Random(0.7, 1.5), ring, level: tape.Random(0.3, 0.6) * (1 - 0.8 * progress)));

    /// <summary>Adds something that sticks and slips again and again, such as a hinge, a rope, a zip or a ratchet.</summary>
    public static Tape Creak(this Tape tape, double seconds, Contour slipsPerSecond, double hertz, double level = 1)
    {
        return tape.Group(RecordSlips);

        void RecordSlips()
        {
            double time = 0;
            while (time < seconds)
            {
                double progress = time / seconds;
                double swell = Math.Sin(Math.PI * (0.05 + 0.9 * progress)); // loudest in the middle
                tape.AtSecond(time).Strike(Resonator.Wood, hertz, ring: 0.03, level * swell);
                time += tape.Random(0.96, 1.04) / slipsPerSecond.ValueAt(progress);
            }
        }
    }

    /// <summary>Adds air that rushes past.</summary>
    public static Tape Whoosh(this Tape tape, double seconds, Contour hertz, double level = 1) =>
        tape.Noise(seconds, hertz, level, Envelope.Swell, sharpness: 1.5);

    /// <summary>Adds a run of small bells, from the lowest pitch up.</summary>
    public static Tape Twinkle(this Tape tape, int count, double interval, double lowestHertz, double level = 1) =>
        tape.Repeat(count, interval, step =>
        {
            int octave = step / _pentatonicScale.Length;
            double hertz = lowestHertz * _pentatonicScale[step % _pentatonicScale.Length] * (1 << octave);
            tape.Strike(Resonator.Tine, hertz, ring: 0.7, level);
        });

    /// <summary>Adds a word that a parrot says.</summary>
    /// <param name="sounds">See <see cref="Tape.Say"/>.</param>
    public static Tape Squawk(this Tape tape, string sounds, double seconds, Contour pitchFactor) =>
        tape.Say(new(Hertz: 620, FormantScale: 1.6, Breath: 0.3), sounds, seconds, pitchFactor, tremolo: new(Rate: 58, Depth: 0.5));

    /// <summary>Adds one chirp of a bird or a mouse.</summary>
    public static Tape Chirp(this Tape tape, double seconds, Contour hertz, double level = 1) =>
        tape.Tone(seconds, hertz, level, Envelope.Swell, vibrato: new(Rate: 45, Depth: 0.015));

    /// <summary>Adds a bird that chirps several times, each time a little differently.</summary>
    public static Tape Birdsong(this Tape tape, double hertz, int chirps, double level = 1) =>
        tape.Repeat(chirps, interval: tape.Random(0.11, 0.17), _ =>
            tape.Chirp(seconds: tape.Random(0.06, 0.11), [hertz * tape.Random(0.8, 1), hertz * 1.25, hertz * tape.Random(0.8, 1.3)],
                level));

    /// <summary>Adds one call of a cricket, which is four short chirps.</summary>
    public static Tape Cricket(this Tape tape, double hertz, double level = 1) =>
        tape.Repeat(4, interval: 0.036, _ => tape.Tone(seconds: 0.028, hertz, level, Envelope.Swell));

    /// <summary>Adds one call of an owl.</summary>
    public static Tape Hoot(this Tape tape, double seconds, double hertz, double level = 1) => tape
        .Tone(seconds, [0.96 * hertz, hertz, hertz, 0.96 * hertz], level, new(Attack: 0.035, Release: 0.12, Decay: 0.5), Timbre.Round)
        .Noise(seconds, hertz, 0.15 * level, Envelope.Puff, sharpness: 4);

    /// <summary>Adds a clock that ticks twice a second.</summary>
    public static Tape TickTock(this Tape tape, int seconds, double level = 1) =>
        tape.Repeat(2 * seconds, interval: 0.5, turn => tape.Strike(Resonator.Wood, hertz: turn % 2 == 0 ? 1150 : 860, ring: 0.08, level));

    /// <summary>Adds a motor that runs through the whole of a loop.</summary>
    /// <param name="beatsPerSecond">How often the motor throbs.</param>
    /// <param name="air">The level of the rushing air.</param>
    public static Tape Motor(this Tape tape, double hertz, double beatsPerSecond, double air = 0.3) => tape
        .Drone(hertz, level: 1, Timbre.Buzzy, tremolo: new(beatsPerSecond, Depth: 0.4))
        .Drone(2.02 * hertz, level: 0.35, Timbre.Round) // a little more than an octave higher, so that the motor rattles
        .Wash(6 * hertz, level: air, tremolo: new(beatsPerSecond, Depth: 0.6));
}
