namespace Engine;

/// <summary>
/// A band that an object leaves behind where it moves, such as that of a falling star. It begins at the object, and ends where the
/// object was a while ago.
/// </summary>
public class TrailRenderer : StrokeRenderer
{
    private const int PIECES_BETWEEN_MARKS = 4; // they form a curve, so that fast objects leave no corners
    private const float LEAST_LENGTH_SQUARED = 1e-10f; // of a direction: a shorter one is none

    private static readonly List<TrailRenderer> _enabled = [];

    [Saved] private float _lifetime = 1;
    [Saved] private float _minPointDistance = 0.1f;
    [Saved] private bool _isEmitting = true;

    // Where the object was, and when, oldest first.
    private readonly List<(Vector3 Position, float Time)> _marks = [];

    /// <summary>After how many seconds the band ends.</summary>
    public float Lifetime { get => _lifetime; set => _lifetime = value; }

    /// <summary>How far the object moves, in units, before it leaves another mark.</summary>
    public float MinPointDistance { get => _minPointDistance; set => _minPointDistance = value; }

    /// <summary>Whether the band grows with the object's movement. Otherwise it stays where it is, until its time is over.</summary>
    public bool IsEmitting { get => _isEmitting; set => _isEmitting = value; }

    /// <summary>The number of marks that the object has left.</summary>
    public int PointCount => _marks.Count;

    public void Clear() => _marks.Clear();

    /// <summary>Lets all trails follow their objects. Called before each frame is drawn.</summary>
    internal static void AdvanceAll()
    {
        foreach (TrailRenderer trail in _enabled) trail.Advance();
    }

    internal override void AddPointsTo(List<Vector3> points)
    {
        using var pooled = new PooledList<Vector3>();
        List<Vector3> positions = pooled.List; // what the curve leads through: newest first, as the band begins at the object
        if (_isEmitting) positions.Add(Transform.Position);
        for (int i = _marks.Count - 1; i >= 0; i--) positions.Add(_marks[i].Position);

        for (int i = 0; i < positions.Count - 1; i++)
        {
            for (int piece = 0; piece < PIECES_BETWEEN_MARKS; piece++)
                points.Add(PointAfter(positions, i, (float)piece / PIECES_BETWEEN_MARKS));
        }
        if (positions.Count > 0) points.Add(positions[^1]);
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

    /// <summary>
    /// Returns a point between two neighbouring positions, on a smooth curve through all of them. At each position, the curve leads in
    /// the direction from the position before to the one after.
    /// </summary>
    /// <param name="index">The first of the two positions.</param>
    /// <param name="share">How far the point is on the way to the second one, from 0 to 1.</param>
    private static Vector3 PointAfter(List<Vector3> positions, int index, float share)
    {
        Vector3 from = positions[index];
        Vector3 way = positions[index + 1] - from;

        // With tangents as long as the way, the points lie about evenly on the curve.
        Vector3 startTangent = DirectionAt(index) * way.Length();
        Vector3 endTangent = DirectionAt(index + 1) * way.Length();
        return from + HermiteCurve.OffsetAt(share, way, startTangent, endTangent);

        Vector3 DirectionAt(int position)
        {
            Vector3 before = positions[Math.Max(position - 1, 0)];
            Vector3 after = positions[Math.Min(position + 1, positions.Count - 1)];
            Vector3 direction = after - before;
            return direction.LengthSquared() > LEAST_LENGTH_SQUARED ? Vector3.Normalize(direction) : Vector3.Zero;
        }
    }

    /// <summary>Removes marks that are too old, and leaves another one if the object has moved far enough.</summary>
    private void Advance()
    {
        int expired = 0;
        while (expired < _marks.Count && Time.Now - _marks[expired].Time > _lifetime) expired++;
        _marks.RemoveRange(0, expired);

        Vector3 position = Transform.Position;
        bool hasMoved = _marks.Count == 0 || Vector3.Distance(position, _marks[^1].Position) >= _minPointDistance;
        if (_isEmitting && hasMoved) _marks.Add((position, Time.Now));
    }

    [WhenGameEnds]
    private static void Reset() => _enabled.Clear();
}
