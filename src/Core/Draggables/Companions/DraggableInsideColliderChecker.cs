namespace Framework.Core;

/// <summary>Tells whether a thing has come to rest wholly on a surface, as a towel may lie on a mat or hang over its edge.</summary>
[Saved]
public class DraggableInsideColliderChecker : Behaviour
{
    public ColliderType colliderType; // the kind of surface that counts
    public BoxCollider2D? colliderToTest; // the part of the thing that has to lie in an area; by default its touch area
    [Saved] protected PlacementCollider? _currentPlacementCollider; // where the thing lies; null once a finger has picked it up

    protected Draggable? draggable;

    /// <summary>The kind of a surface: an area, in which the whole thing has to lie, or an edge, on which it only has to stand.</summary>
    public enum ColliderType { PolygonCollider = 0, EdgeCollider = 1 }

    protected override void Start()
    {
        draggable = GetComponent<Draggable>();
        if (draggable is null)
        {
            Debug.LogWarning($"{GetType().Name} Requires a draggable to work! ", GameObject);
            return;
        }
        draggable.OnPlacedOnGround += Draggable_OnPlaced;
        draggable.onPointerMoved += Draggable_OnPickedUp;
        draggable.OnFellDown += Draggable_OnFellDown;
    }

    protected override void WhenDestroyed()
    {
        if (draggable is null) return;
        draggable.OnPlacedOnGround -= Draggable_OnPlaced;
        draggable.onPointerMoved -= Draggable_OnPickedUp;
        draggable.OnFellDown -= Draggable_OnFellDown;
    }

    /// <summary>Whether the thing lies on a surface of the kind that counts, and wholly so if that is an area.</summary>
    public bool CheckIfInsideOrOnCollider() =>
        colliderType == ColliderType.EdgeCollider ? IsOnEdgeCollider() : AreAllCornersInside(GetBounds());

    public bool IsOnPlacementCollider() => _currentPlacementCollider != null;

    /// <summary>Whether the thing stands on an edge. This asks for its parent, and not for the surface that is remembered here.</summary>
    public bool IsOnEdgeCollider() => Transform.Parent?.GetComponentAbove<EdgeCollider2D>() is not null;

    /// <summary>Whether a point of the world is inside the area on which the thing lies.</summary>
    public bool IsPointInsidePolyCollider(Vector2 point) =>
        _currentPlacementCollider.OrNone()?.EventCollider?.Contains(point) ?? false;

    /// <summary>Returns the box around the part of the thing that has to lie in an area.</summary>
    public Bounds GetBounds()
    {
        if (colliderToTest != null) return colliderToTest.Bounds;
        Draggable thing = draggable ?? GetRequiredComponent<Draggable>(); // this may be called before Start
        return thing.draggableCollider.Bounds;
    }

    public void CalculateBoundsCorners(
        Bounds bounds, out Vector2 topLeft, out Vector2 topRight, out Vector2 bottomLeft, out Vector2 bottomRight)
    {
        bottomLeft = bounds.Min.XY();
        topRight = bounds.Max.XY();
        topLeft = new Vector2(bottomLeft.X, topRight.Y);
        bottomRight = new Vector2(topRight.X, bottomLeft.Y);
    }

    private bool AreAllCornersInside(Bounds box)
    {
        CalculateBoundsCorners(box, out Vector2 topLeft, out Vector2 topRight, out Vector2 bottomLeft, out Vector2 bottomRight);
        return IsPointInsidePolyCollider(topLeft) && IsPointInsidePolyCollider(topRight)
            && IsPointInsidePolyCollider(bottomLeft) && IsPointInsidePolyCollider(bottomRight);
    }

    private void Draggable_OnPlaced(PlacementCollider placement) => _currentPlacementCollider = placement;

    private void Draggable_OnPickedUp(DragInputData inputData) => _currentPlacementCollider = null;

    private void Draggable_OnFellDown(Contact2D collision, DraggableBase item) =>
        _currentPlacementCollider = collision.Collider.GetComponent<PlacementCollider>();
}
