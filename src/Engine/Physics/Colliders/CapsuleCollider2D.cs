namespace Engine;

/// <summary>The axis of a capsule that connects its two round ends.</summary>
public enum CapsuleDirection2D { Vertical = 0, Horizontal = 1 }

/// <summary>A collider with two round ends and straight sides. If it is wider than long, only a circle of its width is left.</summary>
public class CapsuleCollider2D : Collider2D
{
    [Saved] private Vector2 _size = new(0.5f, 1);
    [Saved] private CapsuleDirection2D _direction;

    public Vector2 Size { get => _size; set => SetShapeField(ref _size, value); }

    public CapsuleDirection2D Direction { get => _direction; set => SetShapeField(ref _direction, value); }

    private protected override void AddPieces(CompoundShape shape, in Matrix3x2 placement)
    {
        Vector2 halfSize = Vector2.Abs(_size) * Planar.GetScale(placement) / 2;
        bool isVertical = _direction == CapsuleDirection2D.Vertical;
        float halfLength = isVertical ? halfSize.Y : halfSize.X;
        float radius = isVertical ? halfSize.X : halfSize.Y;

        Vector2 axis = Vector2.TransformNormal(isVertical ? Vector2.UnitY : Vector2.UnitX, placement);
        Vector2 toRoundEnd = Planar.NormalizeOr(axis, Vector2.Zero) * MathF.Max(halfLength - radius, 0);
        shape.Add(new ConvexShape([-toRoundEnd, toRoundEnd], Matrix3x2.CreateTranslation(placement.Translation), radius));
    }
}
