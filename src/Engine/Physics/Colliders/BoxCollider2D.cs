namespace Engine;

/// <summary>A rectangular collider. With an edge radius, it is larger by that much and has round corners.</summary>
public sealed class BoxCollider2D : Collider2D
{
    [Saved] private Vector2 _size = Vector2.One;
    [Saved] private float _edgeRadius;
    [Saved] private bool _autoTiling;

    public Vector2 Size { get => _size; set => SetShapeField(ref _size, value); }

    /// <summary>The width of a margin around the rectangle, in world units: the object's scale doesn't change it.</summary>
    public float EdgeRadius { get => _edgeRadius; set => SetShapeField(ref _edgeRadius, MathF.Max(value, 0)); }

    /// <summary>Has no effect; only the save format needs it.</summary>
    public bool AutoTiling { get => _autoTiling; set => _autoTiling = value; }

    private protected override float CornerRadius => _edgeRadius;

    private protected override void AddPieces(CompoundShape shape, in Matrix3x2 placement) =>
        shape.Add(ConvexShape.Box(_size, placement, _edgeRadius));
}
