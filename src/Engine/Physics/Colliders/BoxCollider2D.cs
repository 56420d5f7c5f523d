namespace Engine;

/// <summary>A rectangle, with round corners if it has an edge radius.</summary>
public sealed class BoxCollider2D : Collider2D
{
    [Saved] private Vector2 _size = Vector2.One;
    [Saved] private float _edgeRadius;
    [Saved] private bool _autoTiling;

    public Vector2 Size { get => _size; set => SetShapeField(ref _size, value); }

    /// <summary>A margin all around, in world units whatever the scale.</summary>
    public float EdgeRadius { get => _edgeRadius; set => SetShapeField(ref _edgeRadius, MathF.Max(value, 0)); }

    /// <summary>Kept for the save format; it changes nothing.</summary>
    public bool AutoTiling { get => _autoTiling; set => _autoTiling = value; }

    private protected override float CornerRadius => _edgeRadius;

    private protected override void AddPieces(CompoundShape figure, in Matrix3x2 placement) =>
        figure.Add(ConvexShape.Box(_size, placement, _edgeRadius));
}
