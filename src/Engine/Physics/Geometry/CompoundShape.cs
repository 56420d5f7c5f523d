using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The whole shape of a collider, or of what a query looks for: one or more convex pieces, and the box around them. An object is
/// cleared and filled again when the shape changes, so that no new memory is needed.
/// </summary>
internal sealed class CompoundShape
{
    private readonly List<ConvexShape> _pieces = new(1);

    public ReadOnlySpan<ConvexShape> Pieces => CollectionsMarshal.AsSpan(_pieces);

    /// <summary>The upright box around all pieces.</summary>
    public Extent Extent { get; private set; } = Extent.Empty;

    public void Clear()
    {
        _pieces.Clear();
        Extent = Extent.Empty;
    }

    /// <summary>Adds a piece, unless one of its coordinates is infinite or not a number.</summary>
    public void Add(in ConvexShape piece)
    {
        Extent extent = piece.Extent;
        if (!float.IsFinite((extent.Max - extent.Min).LengthSquared())) return;
        _pieces.Add(piece);
        Extent = Extent.With(extent);
    }

    /// <summary>Returns a copy of the shape at another place.</summary>
    public CompoundShape Moved(Vector2 offset)
    {
        var moved = new CompoundShape();
        foreach (ref readonly ConvexShape piece in Pieces) moved.Add(piece.Moved(offset));
        return moved;
    }

    /// <summary>Returns whether the other shape consists of the same pieces, up to a tolerance in units.</summary>
    public bool IsNear(CompoundShape other, float tolerance)
    {
        if (_pieces.Count != other._pieces.Count) return false;
        for (var i = 0; i < _pieces.Count; i++)
        {
            if (!Pieces[i].IsNear(other.Pieces[i], tolerance)) return false;
        }
        return true;
    }

    /// <summary>Returns whether the two shapes overlap or are at most this far apart.</summary>
    public bool IsWithin(float distance, CompoundShape other)
    {
        if (!Extent.Grown(distance).Overlaps(other.Extent)) return false;
        foreach (ref readonly ConvexShape ownPiece in Pieces)
        {
            foreach (ref readonly ConvexShape otherPiece in other.Pieces)
            {
                if (Gap.Between(ownPiece, otherPiece).Distance <= distance) return true;
            }
        }
        return false;
    }

    /// <summary>Measures the gap between the two pieces that are nearest to each other, or overlap most.</summary>
    /// <returns>The gap, and the nearest point of the other shape. The gap is infinite if one of the shapes has no pieces.</returns>
    public (Gap Gap, Vector2 Point) GapTo(CompoundShape other)
    {
        var nearest = (Gap: new Gap(float.PositiveInfinity, Vector2.Zero), Point: Vector2.Zero);
        foreach (ref readonly ConvexShape ownPiece in Pieces)
        {
            foreach (ref readonly ConvexShape otherPiece in other.Pieces)
            {
                var gap = Gap.Between(ownPiece, otherPiece);
                if (gap.Distance < nearest.Gap.Distance) nearest = (gap, Gap.FacingPoint(ownPiece, otherPiece, gap.Normal));
            }
        }
        return nearest;
    }

    /// <summary>Finds out where this shape meets another one when it moves in a direction.</summary>
    /// <param name="other">A shape that this one doesn't overlap yet; the caller must have checked that.</param>
    /// <param name="direction">With a length of 1.</param>
    /// <returns>The impact, and the point where the two meet. The distance is infinite if they never meet.</returns>
    public (Impact Impact, Vector2 Point) CastTo(CompoundShape other, Vector2 direction)
    {
        var first = (Impact: new Impact(float.PositiveInfinity, Vector2.Zero), Point: Vector2.Zero);
        foreach (ref readonly ConvexShape ownPiece in Pieces)
        {
            foreach (ref readonly ConvexShape otherPiece in other.Pieces)
            {
                Impact impact = ShapeCast.Towards(ownPiece, direction, otherPiece);
                if (impact.Distance >= first.Impact.Distance) continue;
                ConvexShape arrivedPiece = ownPiece.Moved(direction * impact.Distance);
                first = (impact, Gap.FacingPoint(arrivedPiece, otherPiece, impact.Normal));
            }
        }
        return first;
    }
}
