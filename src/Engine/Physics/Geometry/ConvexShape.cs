using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// What every collider is made of: all that lies within a radius of a core, which is a point, a line, or a convex polygon
/// running counter-clockwise.
/// </summary>
internal struct ConvexShape
{
    public const int MAX_CORNERS = 8;

    private const float SAME_CORNER = 1e-6f;
    private const float NO_WIDTH = 1e-5f;

    private CornerArray _corners;
    private int _count;

    /// <summary>Takes a convex outline running either way; a squashed one becomes a line or a point.</summary>
    public ConvexShape(ReadOnlySpan<Vector2> outline, in Matrix3x2 placement, float radius)
    {
        Radius = MathF.Max(radius, 0);
        foreach (Vector2 corner in outline) Add(Vector2.Transform(corner, placement));
        if (_count < 3) return;

        var area = Planar.DoubleArea(Corners);
        var (from, to) = LongestSpan();
        if (MathF.Abs(area) < NO_WIDTH * Vector2.Distance(from, to))
        {
            _corners[0] = from;
            _corners[1] = to;
            _count = 2;
        }
        else if (area < 0) _corners[.._count].Reverse();
    }

    [UnscopedRef] public readonly ReadOnlySpan<Vector2> Corners => _corners[.._count];

    public float Radius { get; }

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

    /// <summary>Where the edge that starts at this corner ends.</summary>
    public readonly Vector2 NextCorner(int corner) => _corners[corner + 1 == _count ? 0 : corner + 1];

    /// <summary>How far the core reaches in a direction, counted from an origin.</summary>
    public readonly float FarthestAlong(Vector2 origin, Vector2 direction)
    {
        var reach = float.MinValue;
        foreach (Vector2 corner in Corners) reach = MathF.Max(reach, Vector2.Dot(corner - origin, direction));
        return reach;
    }

    /// <summary>Two corners far apart: of a sliver, its ends.</summary>
    public readonly (Vector2 From, Vector2 To) LongestSpan()
    {
        Vector2 to = FarthestFrom(_corners[0]);
        return (FarthestFrom(to), to);
    }

    public readonly ConvexShape Moved(Vector2 move)
    {
        ConvexShape moved = this;
        for (var i = 0; i < _count; i++) moved._corners[i] += move;
        return moved;
    }

    public readonly bool IsNear(in ConvexShape other, float tolerance)
    {
        if (_count != other._count || MathF.Abs(Radius - other.Radius) > tolerance) return false;
        for (var i = 0; i < _count; i++)
        {
            if (Vector2.DistanceSquared(_corners[i], other._corners[i]) > tolerance * tolerance) return false;
        }
        return true;
    }

    private void Add(Vector2 corner)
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

    [InlineArray(MAX_CORNERS)]
    private struct CornerArray
    {
        private Vector2 _first;
    }
}
