namespace Engine;

/// <summary>A round collider. It stays round if its object is scaled unevenly: the larger scale of the two axes counts.</summary>
public sealed class CircleCollider2D : Collider2D
{
    [Saved] private float _radius = 0.5f;

    public float Radius { get => _radius; set => SetShapeField(ref _radius, value); }

    private protected override void AddPieces(CompoundShape shape, in Matrix3x2 placement)
    {
        Vector2 scale = Planar.GetScale(placement);
        shape.Add(ConvexShape.Circle(placement.Translation, _radius * MathF.Max(scale.X, scale.Y)));
    }
}
