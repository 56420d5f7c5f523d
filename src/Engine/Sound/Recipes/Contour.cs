using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// A value that may change during a sound, such as a pitch: <c>440</c> stays the same, <c>[300, 600, 200]</c> goes evenly from point to
/// point.
/// </summary>
[CollectionBuilder(typeof(Contour), nameof(Through))]
public readonly struct Contour
{
    private readonly double[] _points; // evenly spaced in time

    private Contour(double[] points) => _points = points;

    public static Contour Through(params ReadOnlySpan<double> points) =>
        points.IsEmpty ? throw new ArgumentException("A contour needs a point.", nameof(points)) : new(points.ToArray());

    public static implicit operator Contour(double steady) => new([steady]);

    /// <summary>Multiplies every point.</summary>
    public static Contour operator *(Contour contour, double factor) => new([.. contour._points.Select(point => point * factor)]);

    /// <param name="progress">How much of the sound has gone by, from 0 to 1.</param>
    public double ValueAt(double progress)
    {
        double place = progress * (_points.Length - 1);
        int index = (int)place;
        bool isLast = index >= _points.Length - 1;
        return isLast ? _points[^1] : double.Lerp(_points[index], _points[index + 1], place - index);
    }

    /// <summary>The compiler asks for this before it accepts <c>[300, 600]</c> as a contour.</summary>
    public IEnumerator<double> GetEnumerator() => _points.AsEnumerable().GetEnumerator();
}
