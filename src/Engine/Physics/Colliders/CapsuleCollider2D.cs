namespace Engine;

public enum CapsuleDirection2D { Vertical = 0, Horizontal = 1 }

/// <summary>A pill: a rectangle with two round ends. One that is wider than long is a disc.</summary>
public class CapsuleCollider2D : Collider2D
{
    [Saved] private Vector2 _size = new(0.5f, 1);
    [Saved] private CapsuleDirection2D _direction;

    public Vector2 Size { get => _size; set => SetShapeField(ref _size, value); }

    public CapsuleDirection2D Direction { get => _direction; set => SetShapeField(ref _direction, value); }

    private protected override void AddPieces(CompoundShape figure, in Matrix3x2 placement)
    {
        Vector2 half = Vector2.Abs(_size) * Planar.Stretch(placement) / 2;
        var (axis, reach, radius) = _direction == CapsuleDirection2D.Vertical
            ? (Vector2.UnitY, half.Y, half.X)
            : (Vector2.UnitX, half.X, half.Y);
        Vector2 end = Planar.NormalizeOr(Vector2.TransformNormal(axis, placement), Vector2.Zero) * MathF.Max(reach - radius, 0);
        figure.Add(new ConvexShape([-end, end], Matrix3x2.CreateTranslation(placement.Translation), radius));
    }
}
