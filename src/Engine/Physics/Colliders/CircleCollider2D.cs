namespace Engine;

/// <summary>A disc. It stays round under any scale: the larger of x and y counts.</summary>
public sealed class CircleCollider2D : Collider2D
{
    [Saved] private float _radius = 0.5f;

    public float Radius { get => _radius; set => SetShapeField(ref _radius, value); }

    private protected override void AddPieces(CompoundShape figure, in Matrix3x2 placement)
    {
        Vector2 stretch = Planar.Stretch(placement);
        figure.Add(ConvexShape.Circle(placement.Translation, _radius * MathF.Max(stretch.X, stretch.Y)));
    }
}
