using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A whole shape, as convex pieces with the box around them. It is refilled, never made anew.</summary>
internal sealed class CompoundShape
{
    private readonly List<ConvexShape> _pieces = new(1);

    public ReadOnlySpan<ConvexShape> Pieces => CollectionsMarshal.AsSpan(_pieces);

    public Extent Extent { get; private set; } = Extent.Empty;

    public void Clear()
    {
        _pieces.Clear();
        Extent = Extent.Empty;
    }

    /// <summary>A piece that lies nowhere, as under a pose that is not a number, is left out.</summary>
    public void Add(in ConvexShape piece)
    {
        Extent extent = piece.Extent;
        if (!float.IsFinite((extent.Max - extent.Min).LengthSquared())) return;
        _pieces.Add(piece);
        Extent = Extent.With(extent);
    }

    public CompoundShape Moved(Vector2 move)
    {
        var moved = new CompoundShape();
        foreach (ref readonly ConvexShape piece in Pieces) moved.Add(piece.Moved(move));
        return moved;
    }

    public bool IsNear(CompoundShape other, float tolerance)
    {
        if (_pieces.Count != other._pieces.Count) return false;
        for (var i = 0; i < _pieces.Count; i++)
        {
            if (!Pieces[i].IsNear(other.Pieces[i], tolerance)) return false;
        }
        return true;
    }

    public bool IsWithin(float distance, CompoundShape other)
    {
        if (!Extent.Grown(distance).Overlaps(other.Extent)) return false;
        foreach (ref readonly ConvexShape ours in Pieces)
        {
            foreach (ref readonly ConvexShape theirs in other.Pieces)
            {
                if (Gap.Between(ours, theirs).Distance <= distance) return true;
            }
        }
        return false;
    }

    /// <summary>The gap of the nearest, or deepest, two pieces, with the other figure's point there.</summary>
    public (Gap Gap, Vector2 Point) GapTo(CompoundShape other)
    {
        var nearest = (Gap: new Gap(float.PositiveInfinity, Vector2.Zero), Point: Vector2.Zero);
        foreach (ref readonly ConvexShape ours in Pieces)
        {
            foreach (ref readonly ConvexShape theirs in other.Pieces)
            {
                var gap = Gap.Between(ours, theirs);
                if (gap.Distance < nearest.Gap.Distance) nearest = (gap, Gap.FacingPoint(ours, theirs, gap.Normal));
            }
        }
        return nearest;
    }

    /// <summary>The way to another figure that it does not overlap, and the point where they meet; infinite for a miss.</summary>
    public (Gap Gap, Vector2 Point) CastTo(CompoundShape other, Vector2 direction)
    {
        var first = (Gap: new Gap(float.PositiveInfinity, Vector2.Zero), Point: Vector2.Zero);
        foreach (ref readonly ConvexShape ours in Pieces)
        {
            foreach (ref readonly ConvexShape theirs in other.Pieces)
            {
                Gap way = ShapeCast.Towards(ours, direction, theirs);
                if (way.Distance >= first.Gap.Distance) continue;
                first = (way, Gap.FacingPoint(ours.Moved(direction * way.Distance), theirs, way.Normal));
            }
        }
        return first;
    }
}
