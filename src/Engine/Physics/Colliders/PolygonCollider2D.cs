namespace Engine;

/// <summary>A filled outline of any number of points, hollowed or not, running either way.</summary>
public sealed class PolygonCollider2D : Collider2D
{
    [Saved] private Vector2[] _points = [new(-0.5f, -0.5f), new(0.5f, -0.5f), new(0.5f, 0.5f), new(-0.5f, 0.5f)];
    [Saved] private bool _autoTiling;

    private List<Vector2[]>? _convexParts;

    /// <summary>A copy of the outline: assign it back to change the shape.</summary>
    public Vector2[] Points
    {
        get => [.. _points];
        set
        {
            _convexParts = null;
            SetShapeField(ref _points, [.. value]);
        }
    }

    /// <summary>Kept for the save format; it changes nothing.</summary>
    public bool AutoTiling { get => _autoTiling; set => _autoTiling = value; }

    private protected override void AddPieces(CompoundShape figure, in Matrix3x2 placement)
    {
        foreach (Vector2[] part in _convexParts ??= PolygonSplitter.Split(_points)) figure.Add(new ConvexShape(part, placement, 0));
    }
}
