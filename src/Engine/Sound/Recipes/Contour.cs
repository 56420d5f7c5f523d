using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A value over the life of a sound: <c>440</c> stays, <c>[300, 600, 200]</c> glides through its points.</summary>
[CollectionBuilder(typeof(Contour), nameof(Through))]
public readonly struct Contour
{
    private readonly double[] _points;

    private Contour(double[] points) => _points = points;

    public static Contour Through(params ReadOnlySpan<double> points) =>
        points.IsEmpty ? throw new ArgumentException("A contour needs a point.", nameof(points)) : new(points.ToArray());

    public static implicit operator Contour(double steady) => new([steady]);

    public static Contour operator *(Contour contour, double factor) => new([.. contour._points.Select(point => point * factor)]);

    /// <summary>The value at a share, 0…1, of the way.</summary>
    public double ValueAt(double share)
    {
        var place = share * (_points.Length - 1);
        var index = (int)place;
        return index >= _points.Length - 1 ? _points[^1] : double.Lerp(_points[index], _points[index + 1], place - index);
    }

    public IEnumerator<double> GetEnumerator() => _points.AsEnumerable().GetEnumerator();
}
