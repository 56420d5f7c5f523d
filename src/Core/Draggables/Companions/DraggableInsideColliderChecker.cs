namespace Framework.Core;

/// <summary>Remembers the surface on which a thing came to rest, and tells whether the thing lies wholly on that surface.</summary>
[Saved]
public class DraggableInsideColliderChecker : Behaviour
{
    public ColliderType colliderType; // the kind of surface on which the thing has to lie
    public BoxCollider2D? colliderToTest; // the part of the thing that has to lie there; by default its touch area
    [Saved] protected PlacementCollider? _currentPlacementCollider;

    protected Draggable? draggable;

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

    /// <summary>Whether the thing lies on an edge, or wholly inside the area of its surface, whichever this component asks for.</summary>
    public bool CheckIfInsideOrOnCollider()
    {
        if (colliderType == ColliderType.EdgeCollider) return IsOnEdgeCollider();
        CalculateBoundsCorners(
            GetBounds(), out Vector2 topLeft, out Vector2 topRight, out Vector2 bottomLeft, out Vector2 bottomRight);
        return Array.TrueForAll([topLeft, topRight, bottomLeft, bottomRight], IsPointInsidePolyCollider);
    }

    public bool IsOnPlacementCollider() => _currentPlacementCollider != null;

    /// <summary>Whether the thing is a child of an edge. The remembered surface doesn't matter here.</summary>
    public bool IsOnEdgeCollider() => Transform.Parent?.GetComponentAbove<EdgeCollider2D>() is not null;

    public bool IsPointInsidePolyCollider(Vector2 point) =>
        _currentPlacementCollider.OrNone()?.EventCollider?.Contains(point) ?? false;

    public Bounds GetBounds() =>
        (colliderToTest.OrNone() ?? (draggable ?? GetRequiredComponent<Draggable>()).draggableCollider).Bounds;

    public void CalculateBoundsCorners(
        Bounds bounds, out Vector2 topLeft, out Vector2 topRight, out Vector2 bottomLeft, out Vector2 bottomRight)
    {
        bottomLeft = bounds.Min.XY();
        topRight = bounds.Max.XY();
        topLeft = new Vector2(bottomLeft.X, topRight.Y);
        bottomRight = new Vector2(topRight.X, bottomLeft.Y);
    }

    private void Draggable_OnPlaced(PlacementCollider placement) => _currentPlacementCollider = placement;

    private void Draggable_OnPickedUp(DragInputData inputData) => _currentPlacementCollider = null;

    private void Draggable_OnFellDown(Contact2D collision, DraggableBase item) =>
        _currentPlacementCollider = collision.Collider.GetComponent<PlacementCollider>();
}
