namespace Engine;

/// <summary>A band that follows its object and fades behind it. It starts at the object and ends where that was.</summary>
public class TrailRenderer : StrokeRenderer
{
    private const int PIECES = 4; // between two places, so that what moves fast leaves no corners

    private static readonly List<TrailRenderer> _enabled = [];

    [Saved] private float _lifetime = 1;
    [Saved] private float _minPointDistance = 0.1f;
    [Saved] private bool _isEmitting = true;

    private readonly List<(Vector3 Place, float Time)> _marks = []; // oldest first

    /// <summary>The seconds for which a place stays part of it.</summary>
    public float Lifetime { get => _lifetime; set => _lifetime = value; }

    public float MinPointDistance { get => _minPointDistance; set => _minPointDistance = value; }

    /// <summary>Off, it stays where it is and lives out.</summary>
    public bool IsEmitting { get => _isEmitting; set => _isEmitting = value; }

    public int PointCount => _marks.Count;

    public void Clear() => _marks.Clear();

    internal static void AdvanceAll()
    {
        foreach (TrailRenderer trail in _enabled) trail.Advance();
    }

    internal override void AddPointsTo(List<Vector3> points)
    {
        using var scratch = new PooledList<Vector3>();
        List<Vector3> places = scratch.List;
        if (_isEmitting) places.Add(Transform.Position);
        for (int i = _marks.Count - 1; i >= 0; i--) places.Add(_marks[i].Place);

        for (int i = 0; i < places.Count - 1; i++)
        {
            for (int piece = 0; piece < PIECES; piece++) points.Add(After(places, i, (float)piece / PIECES));
        }
        if (places.Count > 0) points.Add(places[^1]);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _enabled.Add(this);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        _enabled.Remove(this);
        Clear();
    }

    // On a curve that passes each place in the direction from the one before it to the one after it.
    private static Vector3 After(List<Vector3> places, int index, float share)
    {
        Vector3 from = places[index];
        Vector3 way = places[index + 1] - from;
        return from + HermiteCurve.OffsetAt(share, way, Heading(index) * way.Length(), Heading(index + 1) * way.Length());

        Vector3 Heading(int place)
        {
            Vector3 past = places[Math.Min(place + 1, places.Count - 1)] - places[Math.Max(place - 1, 0)];
            return past.LengthSquared() > 1e-10f ? Vector3.Normalize(past) : Vector3.Zero;
        }
    }

    [WhenGameEnds]
    private static void Reset() => _enabled.Clear();

    private void Advance()
    {
        int expired = 0;
        while (expired < _marks.Count && Time.Now - _marks[expired].Time > _lifetime) expired++;
        _marks.RemoveRange(0, expired);

        Vector3 place = Transform.Position;
        if (_isEmitting && (_marks.Count == 0 || Vector3.Distance(place, _marks[^1].Place) >= _minPointDistance))
            _marks.Add((place, Time.Now));
    }
}
