namespace Engine;

/// <summary>A band through a list of points: a rope, a string, a fishing line.</summary>
public class LineRenderer : StrokeRenderer
{
    [Saved] private Vector3[] _points = [Vector3.Zero, Vector3.Zero];
    [Saved] private bool _usesWorldSpace = true;
    [Saved] private bool _loops;
    [Saved] private bool _generatesLightingData;

    /// <summary>The number of points. If it is raised, the new points lie at (0, 0, 0).</summary>
    public int PointCount { get => _points.Length; set => Array.Resize(ref _points, value); }

    /// <summary>
    /// Whether the points are positions in the world. Otherwise they move with the object. The width is in units of the world either way.
    /// </summary>
    public bool UsesWorldSpace { get => _usesWorldSpace; set => _usesWorldSpace = value; }

    /// <summary>Whether the last point is joined to the first.</summary>
    public bool Loops { get => _loops; set => _loops = value; }

    /// <summary>Changes nothing on the screen; only the save file needs it.</summary>
    public bool GeneratesLightingData { get => _generatesLightingData; set => _generatesLightingData = value; }

    internal override bool IsClosed => _loops;

    public Vector3 GetPoint(int index) => _points[index];

    public void SetPoint(int index, Vector3 point) => _points[index] = point;

    public Vector3[] GetPoints() => [.. _points];

    /// <summary>Replaces all points, whatever their number.</summary>
    public void SetPoints(ReadOnlySpan<Vector3> points)
    {
        PointCount = points.Length;
        points.CopyTo(_points);
    }

    internal override void AddPointsTo(List<Vector3> points)
    {
        Matrix4x4 toWorld = _usesWorldSpace ? Matrix4x4.Identity : Transform.LocalToWorld;
        foreach (Vector3 point in _points) points.Add(Vector3.Transform(point, toWorld));
    }
}
