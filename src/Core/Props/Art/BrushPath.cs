namespace Framework.Extensions;

/// <summary>
/// Follows the strokes of all fingers and spray cans that paint on something. Each is seen only once a frame, and a quick one moves far in
/// that time. So this finds the points in between, and no gaps are left.
/// </summary>
internal sealed class BrushPath
{
    // By the painter: a spray can, or the number of a finger.
    private readonly Dictionary<object, (Vector2 End, Vector2 EndDirection)> _strokes = [];

    /// <summary>Ends the painter's stroke, so that its next point begins a new one.</summary>
    public void EndStroke(object painter) => _strokes.Remove(painter);

    /// <summary>Continues the painter's stroke to a point, or begins one there.</summary>
    /// <param name="spacing">The largest distance between two of the returned points.</param>
    /// <returns>The points to paint at, from the first after the stroke's former end to its new one.</returns>
    public IEnumerable<Vector2> ContinueTo(Vector2 point, float spacing, object painter)
    {
        (Vector2 start, Vector2 startDirection) = _strokes.GetValueOrDefault(painter, (point, Vector2.Zero));
        var curve = BrushCurve.Between(start, point, startDirection);
        _strokes[painter] = (point, curve.EndDirection);
        int count = Math.Max(1, (int)MathF.Ceiling(curve.Way.Length() / spacing));
        return Enumerable.Range(1, count).Select(number => curve.PointAt((float)number / count));
    }
}
