namespace Engine;

/// <summary>A collider in the form of an open line, solid from both sides: a floor, a shelf, or the rim of a bowl.</summary>
public class EdgeCollider2D : Collider2D
{
    [Saved] private Vector2[] _points = [new(-0.5f, 0), new(0.5f, 0)];
    [Saved] private float _edgeRadius;

    /// <summary>A copy of the line's points. To change the line, assign a new array.</summary>
    public Vector2[] Points { get => [.. _points]; set => SetShapeField(ref _points, [.. value]); }

    /// <summary>Half the line's thickness, in world units: the object's scale doesn't change it.</summary>
    public float EdgeRadius { get => _edgeRadius; set => SetShapeField(ref _edgeRadius, MathF.Max(value, 0)); }

    private protected override float CornerRadius => _edgeRadius;

    private protected override void AddPieces(CompoundShape shape, in Matrix3x2 placement)
    {
        for (var i = 0; i + 1 < _points.Length; i++)
        {
            ReadOnlySpan<Vector2> segment = _points.AsSpan(i, 2);
            shape.Add(new ConvexShape(segment, placement, _edgeRadius));
        }
    }
}
