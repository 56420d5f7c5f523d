namespace Engine;

/// <summary>
/// What a recipe records on. Every layer is added at the cursor, which only <see cref="At"/> moves. Times are seconds,
/// pitches hertz; levels count only against each other, since the finished sound is brought to its loudness.
/// </summary>
public sealed partial class Tape
{
    public const int FREQUENCY = 32000;

    /// <summary>How far a loop's layers may ring past its end; that part is laid over its beginning.</summary>
    private const double OVERHANG = 3;

    private readonly float[] _samples;
    private readonly Random _chance = new(1); // a sound is the same in every run
    private double _origin;
    private double _cursor;

    internal Tape(int frames, bool loops)
    {
        Length = (double)frames / FREQUENCY;
        _samples = new float[loops ? frames + Frames(OVERHANG) : frames];
    }

    public double Length { get; }

    internal float[] Samples => _samples;

    /// <summary>Moves the cursor; inside a turn of a repeat or scatter, time counts from the start of that turn.</summary>
    public Tape At(double seconds)
    {
        _cursor = _origin + seconds;
        return this;
    }

    /// <summary>A number by chance.</summary>
    public double Random(double least, double most) => double.Lerp(least, most, _chance.NextDouble());

    /// <summary>Records something several times at even steps; it is told which turn it is.</summary>
    public Tape Repeat(int count, double interval, Action<int> record)
    {
        for (var turn = 0; turn < count; turn++) Nested(turn * interval, () => record(turn));
        return this;
    }

    /// <summary>Records something at uneven moments within a time; it is told the share of that time that has gone by.</summary>
    public Tape Scatter(int count, double within, Action<double> record)
    {
        for (var turn = 0; turn < count; turn++)
        {
            var share = (turn + Random(0, 1)) / count;
            Nested(share * within, () => record(share));
        }
        return this;
    }

    internal static int Frames(double seconds) => (int)Math.Round(seconds * FREQUENCY);

    private void Nested(double delay, Action record)
    {
        var before = (_origin, _cursor);
        _origin = _cursor += delay;
        record();
        (_origin, _cursor) = before;
    }

    /// <summary>The samples from the cursor on, as far as the tape reaches.</summary>
    private Span<float> Stretch(double seconds)
    {
        var start = Math.Min(Frames(_cursor), _samples.Length);
        return _samples.AsSpan(start, Math.Min(Frames(seconds), _samples.Length - start));
    }
}
