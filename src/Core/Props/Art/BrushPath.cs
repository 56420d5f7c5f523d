namespace Framework.Extensions;

/// <summary>Follows all that paint, which are seen once a frame, and tells the places that each has passed meanwhile.</summary>
internal sealed class BrushPath
{
    private readonly Dictionary<object, (Vector2 End, Vector2 Heading)> _strokes = [];

    /// <summary>The painter's next place begins a new stroke.</summary>
    public void Lift(object painter) => _strokes.Remove(painter);

    /// <summary>The places that it has come through to this one, no further apart than the step.</summary>
    public IEnumerable<Vector2> To(Vector2 place, float step, object painter)
    {
        (Vector2 end, Vector2 heading) = _strokes.GetValueOrDefault(painter, (place, Vector2.Zero));
        var way = BrushCurve.Between(end, place, heading);
        _strokes[painter] = (place, way.Heading);
        int places = Math.Max(1, (int)MathF.Ceiling(way.Way.Length() / step));
        return Enumerable.Range(1, places).Select(each => way.At((float)each / places));
    }
}
