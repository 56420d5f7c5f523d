namespace Engine;

/// <summary>
/// Records a sound, layer upon layer: <c>tape.Tone(seconds: 0.2, hertz: 440).AtSecond(0.5).Noise(seconds: 0.1, hertz: 2000)</c>. Each layer
/// begins at the tape's cursor, which only <see cref="AtSecond"/> moves. Levels matter only compared with each other, because the finished
/// sound is brought to the loudness of its <see cref="SoundRecipe"/>.
/// </summary>
public sealed partial class Tape
{
    public const int FREQUENCY = 32000; // samples a second

    private const double LOOP_OVERHANG = 3; // seconds by which the layers of a loop may ring past its end

    private readonly float[] _samples;
    private readonly Random _random = new(1); // always the same seed, so that a sound is the same in every run
    private double _origin; // from where AtSecond counts
    private double _cursor; // counted from the tape's beginning

    internal Tape(int frames, bool loops)
    {
        Length = (double)frames / FREQUENCY;
        _samples = new float[loops ? frames + Frames(LOOP_OVERHANG) : frames];
    }

    /// <summary>The length of the finished sound.</summary>
    public double Length { get; }

    internal float[] Samples => _samples;

    /// <summary>
    /// Lets the next layers begin at this time of the sound. Within <see cref="Repeat"/> and <see cref="Scatter"/>, time counts from the
    /// beginning of each turn.
    /// </summary>
    public Tape AtSecond(double seconds)
    {
        _cursor = _origin + seconds;
        return this;
    }

    /// <summary>Returns a random number between two others.</summary>
    public double Random(double min, double max) => double.Lerp(min, max, _random.NextDouble());

    /// <summary>Records something several times at an even pace.</summary>
    /// <param name="interval">The seconds from one turn to the next.</param>
    /// <param name="record">Gets the number of the turn, from 0.</param>
    public Tape Repeat(int count, double interval, Action<int> record)
    {
        for (int turn = 0; turn < count; turn++) RecordLater(turn * interval, () => record(turn));
        return this;
    }

    /// <summary>Records something several times at random moments, spread over a stretch of time.</summary>
    /// <param name="within">The length of that stretch in seconds.</param>
    /// <param name="record">Gets the share of the stretch, from 0 to 1, that has gone by.</param>
    public Tape Scatter(int count, double within, Action<double> record)
    {
        for (int turn = 0; turn < count; turn++)
        {
            double progress = (turn + Random(0, 1)) / count;
            RecordLater(progress * within, () => record(progress));
        }
        return this;
    }

    /// <summary>Records something in which <see cref="AtSecond"/> counts from the cursor, and then puts the cursor back.</summary>
    public Tape Group(Action record)
    {
        RecordLater(0, record);
        return this;
    }

    /// <summary>Returns how many samples so many seconds take.</summary>
    internal static int Frames(double seconds) => (int)Math.Round(seconds * FREQUENCY);

    /// <summary>Records something that begins after a delay, and then puts the cursor back.</summary>
    private void RecordLater(double delay, Action record)
    {
        double originBefore = _origin;
        double cursorBefore = _cursor;
        _cursor += delay;
        _origin = _cursor;
        record();
        _origin = originBefore;
        _cursor = cursorBefore;
    }

    /// <summary>Returns the samples of so many seconds from the cursor on, or fewer if the tape is too short.</summary>
    private Span<float> SamplesFromCursor(double seconds)
    {
        int start = Math.Min(Frames(_cursor), _samples.Length);
        return _samples.AsSpan(start, Math.Min(Frames(seconds), _samples.Length - start));
    }
}
