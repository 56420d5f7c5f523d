using Framework.Custom;

namespace Framework.Core;

/// <summary>
/// A surface, whose children are the things on it. On a trigger it is a floor area, where things stay as they are let go
/// and lower ones stand in front; on a solid collider it is an edge that they land on, the latest in front.
/// </summary>
[Saved]
public sealed class PlacementCollider : Behaviour, IHoldGameObject
{
    /// <summary>Asked with a thing's support collider; one no lets the thing fall past.</summary>
    public Interogation<Collider2D> canHoldCollider = new();

    private Collider2D? eventCollider;

    public Collider2D? EventCollider => eventCollider = eventCollider.OrNone() ?? GetComponent<Collider2D>();

    internal bool IsEdge => EventCollider is { IsTrigger: false };

    /// <summary>Things float on it, and people swim.</summary>
    internal bool IsWater => GetComponent<Talloway15ObjectFloatingOnCollider>() is not null;

    /// <summary>The height at which things stand on an edge.</summary>
    internal float Top => EventCollider!.Bounds.Max.Y;

    protected override void WhenChildrenChanged() => UpdateOrder();

    public bool CanHold(GameObject item) => item.GetComponent<Draggable>() is not null;

    public bool IsHoldingMe(GameObject item) => item.Transform.Parent == Transform;

    public void HoldMe(GameObject item)
    {
        item.SetParent(this);
        UpdateOrder();
    }

    public void HoldMe(GameObject item, ReceivingSetting? setting) => HoldMe(item);

    public bool CanHoldCollider(Collider2D collider) => canHoldCollider.AllTrue(collider);

    public Draggable[] GetChildDraggables() =>
        [.. Transform.Children.Select(child => child.GetComponent<Draggable>()).OfType<Draggable>()];

    public void UpdateOrder()
    {
        foreach (Draggable item in GetChildDraggables()) UpdateOrder(item);
    }

    public void UpdateOrder(Draggable item)
    {
        if (!item.IsChildOf(this) || item.sortingGroup == null) return;
        if (EventCollider is not { IsTrigger: true })
            item.sortingGroup.SortingOrder = item.Transform.SiblingIndex;
        else if (item.supportCollider != null)
            item.sortingGroup.SortingOrder = ComponentExtensions.GetOrderByY(item.supportCollider.Bounds.Min.Y);
    }
}
