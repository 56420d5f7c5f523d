namespace Engine;

/// <summary>A band through a list of points: a rope, a string, a fishing line.</summary>
public class LineRenderer : StrokeRenderer
{
    [Saved] private Vector3[] _points = [Vector3.Zero, Vector3.Zero];
    [Saved] private bool _usesWorldSpace = true;
    [Saved] private bool _loops;
    [Saved] private bool _generatesLightingData;

    /// <summary>Points that are added lie at the origin.</summary>
    public int PointCount { get => _points.Length; set => Array.Resize(ref _points, value); }

    /// <summary>Off, the points are local to its transform. The width is in world units either way.</summary>
    public bool UsesWorldSpace { get => _usesWorldSpace; set => _usesWorldSpace = value; }

    /// <summary>Whether the last point is joined to the first.</summary>
    public bool Loops { get => _loops; set => _loops = value; }

    /// <summary>Kept for the save file; it changes nothing on the screen.</summary>
    public bool GeneratesLightingData { get => _generatesLightingData; set => _generatesLightingData = value; }

    internal override bool IsClosed => _loops;

    public Vector3 GetPoint(int index) => _points[index];

    public void SetPoint(int index, Vector3 point) => _points[index] = point;

    public Vector3[] GetPoints() => [.. _points];

    /// <summary>Sets their count too.</summary>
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
