namespace Framework.Extensions;

/// <summary>Follows what paints, which is seen once a frame, and tells all places that it has passed meanwhile.</summary>
internal sealed class BrushPath
{
    private object? _painter;
    private Vector2 _end, _heading;

    /// <summary>The next place begins a new stroke.</summary>
    public void Lift() => _painter = null;

    /// <summary>The places up to this one, no further apart than the step. Another painter begins a stroke of its own.</summary>
    public IEnumerable<Vector2> To(Vector2 place, float step, object painter)
    {
        if (!painter.Equals(_painter)) (_painter, _end, _heading) = (painter, place, Vector2.Zero);
        var way = BrushCurve.Between(_end, place, _heading);
        (_end, _heading) = (place, way.Heading);
        int places = Math.Max(1, (int)MathF.Ceiling(way.Way.Length() / step));
        return Enumerable.Range(1, places).Select(each => way.At((float)each / places));
    }
}
