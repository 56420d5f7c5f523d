namespace Engine;

/// <summary>A collider in the form of a filled outline, which may have dents and may run clockwise or counter-clockwise.</summary>
public sealed class PolygonCollider2D : Collider2D
{
    [Saved] private Vector2[] _points = [new(-0.5f, -0.5f), new(0.5f, -0.5f), new(0.5f, 0.5f), new(-0.5f, 0.5f)];
    [Saved] private bool _autoTiling;

    private List<Vector2[]>? _convexParts; // made from the points when first needed

    /// <summary>A copy of the outline's corners. To change the outline, assign a new array.</summary>
    public Vector2[] Points
    {
        get => [.. _points];
        set
        {
            _convexParts = null;
            SetShapeField(ref _points, [.. value]);
        }
    }

    /// <summary>Has no effect; only the save format needs it.</summary>
    public bool AutoTiling { get => _autoTiling; set => _autoTiling = value; }

    private protected override void AddPieces(CompoundShape shape, in Matrix3x2 placement)
    {
        _convexParts ??= PolygonSplitter.Split(_points);
        foreach (Vector2[] part in _convexParts) shape.Add(new ConvexShape(part, placement, radius: 0));
    }
}
