namespace Engine;

/// <summary>
/// Makes speech out of the buzz of a voice, as a mouth does: it strengthens three pitches (formants), which differ from one sound of speech
/// to the next.
/// </summary>
/// <param name="sounds">The sounds to speak one after another, evenly spaced: a, e, i, o, u, r, m and h.</param>
/// <param name="formantScale">The factor for all formants: 1 for a man's mouth, more for a smaller one.</param>
internal sealed class Mouth(string sounds, double formantScale)
{
    private const int FORMANTS = 3;

    private readonly Shape[] _shapes = [.. sounds.Select(ShapeOf)];
    private readonly BandPassFilter[] _formants = new BandPassFilter[FORMANTS];
    private Shape _current;

    /// <summary>How much of the present sound is voice, from 0 to 1. The rest is breath.</summary>
    public double Voicing => _current.Voicing;

    /// <summary>Takes the shape between two sounds that is due now.</summary>
    /// <param name="progress">How much of the speech has gone by, from 0 to 1.</param>
    public void MoveTo(double progress)
    {
        double place = progress * (_shapes.Length - 1);
        int index = Math.Min((int)place, _shapes.Length - 1);
        Shape from = _shapes[index];
        Shape to = _shapes[Math.Min(index + 1, _shapes.Length - 1)];
        _current = Shape.Blend(from, to, (float)Envelope.Smooth(place - index));

        for (int i = 0; i < FORMANTS; i++)
        {
            double sharpness = 4 + 3 * i; // higher formants are narrower
            _formants[i].Tune(_current.Pitches[i] * formantScale, sharpness);
        }
    }

    /// <summary>Takes the next sample of the buzz, and returns the next one of the speech.</summary>
    public double Process(double buzz)
    {
        double low = _formants[0].Process(buzz) * _current.Levels.X;
        double middle = _formants[1].Process(buzz) * _current.Levels.Y;
        double high = _formants[2].Process(buzz) * _current.Levels.Z;
        return low - middle + high; // minus, because neighbouring filters would otherwise cancel out what lies between their pitches
    }

    // For each sound the pitches of its formants, in hertz, and their levels.
    private static Shape ShapeOf(char sound) => sound switch
    {
        'a' => new(new(760, 1200, 2550), new(1, 0.8f, 0.3f)),
        'e' => new(new(520, 1820, 2500), new(1, 0.8f, 0.4f)),
        'i' => new(new(300, 2200, 2950), new(0.9f, 0.7f, 0.5f)),
        'o' => new(new(480, 840, 2450), new(1, 0.6f, 0.1f)),
        'u' => new(new(320, 780, 2300), new(0.9f, 0.35f, 0.05f)),
        'r' => new(new(450, 1250, 1650), new(0.9f, 0.6f, 0.4f)),
        'm' => new(new(240, 1050, 2200), new(0.6f, 0.06f, 0.03f)),
        'h' => new(new(650, 1400, 2550), new(0.6f, 0.5f, 0.25f), Voicing: 0),
        _ => throw new ArgumentException($"A mouth can't make '{sound}'. It knows a, e, i, o, u, r, m and h."),
    };

    /// <summary>How a mouth makes one sound: the pitches and the levels of its three formants, the lowest first.</summary>
    private readonly record struct Shape(Vector3 Pitches, Vector3 Levels, float Voicing = 1)
    {
        public static Shape Blend(Shape from, Shape to, float share) => new(
            Vector3.Lerp(from.Pitches, to.Pitches, share),
            Vector3.Lerp(from.Levels, to.Levels, share),
            float.Lerp(from.Voicing, to.Voicing, share));
    }
}
