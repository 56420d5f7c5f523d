namespace Engine;

/// <summary>An open line through its points, solid from both sides: a floor, a shelf, the rim of a bowl.</summary>
public class EdgeCollider2D : Collider2D
{
    [Saved] private Vector2[] _points = [new(-0.5f, 0), new(0.5f, 0)];
    [Saved] private float _edgeRadius;

    /// <summary>A copy of the line: assign it back to change the shape.</summary>
    public Vector2[] Points { get => [.. _points]; set => SetShapeField(ref _points, [.. value]); }

    /// <summary>Half the line's thickness, in world units whatever the scale.</summary>
    public float EdgeRadius { get => _edgeRadius; set => SetShapeField(ref _edgeRadius, MathF.Max(value, 0)); }

    private protected override float CornerRadius => _edgeRadius;

    private protected override void AddPieces(CompoundShape figure, in Matrix3x2 placement)
    {
        for (var i = 0; i + 1 < _points.Length; i++) figure.Add(new ConvexShape(_points.AsSpan(i, 2), placement, _edgeRadius));
    }
}
