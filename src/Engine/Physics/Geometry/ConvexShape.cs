using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// The piece from which every collider is made: a point, a line or a convex polygon, called the core, with a round margin of the
/// given radius around it. So a circle is a point with a radius, and a capsule is a line with one.
/// </summary>
internal struct ConvexShape
{
    public const int MAX_CORNERS = 8;

    private const float SAME_CORNER = 1e-6f; // units between corners that count as one
    private const float MIN_WIDTH = 1e-5f; // units: a narrower polygon counts as a line

    private CornerArray _corners;
    private int _count;

    /// <summary>Creates a shape from a convex outline. An outline without width becomes a line or a point.</summary>
    /// <param name="outline">Up to <see cref="MAX_CORNERS"/> corners, clockwise or counter-clockwise.</param>
    /// <param name="placement">Leads from the outline's space to that of the shape.</param>
    /// <param name="radius">The width of the round margin, which <paramref name="placement"/> does not scale.</param>
    public ConvexShape(ReadOnlySpan<Vector2> outline, in Matrix3x2 placement, float radius)
    {
        Radius = MathF.Max(radius, 0);
        foreach (Vector2 corner in outline) AddCorner(Vector2.Transform(corner, placement));
        if (_count < 3) return;

        var area = Planar.DoubleArea(Corners);
        var (from, to) = LongestSpan();
        if (MathF.Abs(area) < MIN_WIDTH * Vector2.Distance(from, to))
        {
            _corners[0] = from;
            _corners[1] = to;
            _count = 2;
        }
        else if (area < 0) _corners[.._count].Reverse();
    }

    /// <summary>The corners of the core. Those of a polygon are in counter-clockwise order.</summary>
    [UnscopedRef] public readonly ReadOnlySpan<Vector2> Corners => _corners[.._count];

    public float Radius { get; }

    /// <summary>The upright box around the whole shape.</summary>
    public readonly Extent Extent
    {
        get
        {
            Extent extent = Extent.Empty;
            foreach (Vector2 corner in Corners) extent = extent.With(new Extent(corner, corner));
            return extent.Grown(Radius);
        }
    }

    public static ConvexShape Circle(Vector2 center, float radius) => new([center], Matrix3x2.Identity, radius);

    public static ConvexShape Box(Vector2 size, in Matrix3x2 placement, float radius = 0)
    {
        Vector2 half = size / 2;
        return new ConvexShape([-half, new(half.X, -half.Y), half, new(-half.X, half.Y)], placement, radius);
    }

    /// <summary>Returns the corner that follows the one at this index: the end of the edge that begins there.</summary>
    public readonly Vector2 NextCorner(int index) => _corners[index + 1 == _count ? 0 : index + 1];

    /// <summary>Returns how far the core extends from an origin in a direction. It is negative if all of the core lies behind.</summary>
    public readonly float FarthestAlong(Vector2 origin, Vector2 direction)
    {
        var farthest = float.MinValue;
        foreach (Vector2 corner in Corners) farthest = MathF.Max(farthest, Vector2.Dot(corner - origin, direction));
        return farthest;
    }

    /// <summary>Returns two corners that are far apart. For a line or a very narrow polygon, these are its two ends.</summary>
    public readonly (Vector2 From, Vector2 To) LongestSpan()
    {
        Vector2 to = FarthestFrom(_corners[0]);
        return (FarthestFrom(to), to);
    }

    public readonly ConvexShape Moved(Vector2 offset)
    {
        ConvexShape moved = this;
        for (var i = 0; i < _count; i++) moved._corners[i] += offset;
        return moved;
    }

    /// <summary>Returns whether the other shape has the same corners in the same order, up to a tolerance in units.</summary>
    public readonly bool IsNear(in ConvexShape other, float tolerance)
    {
        if (_count != other._count || MathF.Abs(Radius - other.Radius) > tolerance) return false;
        for (var i = 0; i < _count; i++)
        {
            if (Vector2.DistanceSquared(_corners[i], other._corners[i]) > tolerance * tolerance) return false;
        }
        return true;
    }

    private void AddCorner(Vector2 corner)
    {
        foreach (Vector2 known in Corners)
        {
            if (Vector2.DistanceSquared(known, corner) < SAME_CORNER * SAME_CORNER) return;
        }
        _corners[_count++] = corner;
    }

    private readonly Vector2 FarthestFrom(Vector2 point)
    {
        Vector2 farthest = point;
        foreach (Vector2 corner in Corners)
        {
            if (Vector2.DistanceSquared(corner, point) > Vector2.DistanceSquared(farthest, point)) farthest = corner;
        }
        return farthest;
    }

    /// <summary>Keeps the corners within the struct itself, so that a shape needs no memory of its own.</summary>
    [InlineArray(MAX_CORNERS)]
    private struct CornerArray
    {
        private Vector2 _first;
    }
}
