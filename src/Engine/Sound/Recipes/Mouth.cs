namespace Engine;

/// <summary>Shapes a buzz into speech: three resonances that glide from one sound of the mouth to the next.</summary>
internal sealed class Mouth(string sounds, double smallness)
{
    private const int FORMANTS = 3;

    private readonly Shape[] _shapes = [.. sounds.Select(ShapeOf)];
    private readonly BandPassFilter[] _formants = new BandPassFilter[FORMANTS];
    private Shape _now;

    /// <summary>How much of the sound is voice and not breath, 0…1.</summary>
    public double Voicing => _now.Voicing;

    /// <summary>Takes the shape that is due at a share, 0…1, of the way.</summary>
    public void MoveTo(double share)
    {
        var place = share * (_shapes.Length - 1);
        var index = Math.Min((int)place, _shapes.Length - 1);
        var (from, to) = (_shapes[index], _shapes[Math.Min(index + 1, _shapes.Length - 1)]);
        var way = (float)Envelope.Ease(place - index);
        _now = new(Vector3.Lerp(from.Pitches, to.Pitches, way), Vector3.Lerp(from.Levels, to.Levels, way),
            float.Lerp(from.Voicing, to.Voicing, way));
        for (var i = 0; i < FORMANTS; i++) _formants[i].Tune(_now.Pitches[i] * smallness, 4 + 3 * i);
    }

    // Neighbouring bands meet in opposite phase; with one turned over they leave no hole between them.
    public double Process(double buzz) =>
        _formants[0].Process(buzz) * _now.Levels.X - _formants[1].Process(buzz) * _now.Levels.Y
            + _formants[2].Process(buzz) * _now.Levels.Z;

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

    private readonly record struct Shape(Vector3 Pitches, Vector3 Levels, float Voicing = 1);
}
