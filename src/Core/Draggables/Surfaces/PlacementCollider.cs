using Framework.Custom;

namespace Framework.Core;

/// <summary>
/// A surface on which things lie, as its children. There are two kinds:
/// <list type="bullet">
/// <item>With a trigger it is a floor area: things stay where they are let go, and the lower ones are in front.</item>
/// <item>With a solid collider it is an edge, such as that of a board, on which things land: the latest to come is in front.</item>
/// </list>
/// </summary>
[Saved]
public sealed class PlacementCollider : Behaviour, IHoldGameObject
{
    /// <summary>
    /// Asks whether the surface can hold a thing, by its support collider. If one listener says no, the thing falls past.
    /// </summary>
    public Interogation<Collider2D> canHoldCollider = new();

    private Collider2D? eventCollider;

    /// <summary>The area or the edge on which things lie.</summary>
    public Collider2D? EventCollider => eventCollider = eventCollider.OrNone() ?? GetComponent<Collider2D>();

    /// <summary>Whether things land on the surface, and can't be put down anywhere in it.</summary>
    internal bool IsEdge => EventCollider is { IsTrigger: false };

    private bool IsFloorArea => EventCollider is { IsTrigger: true };

    /// <summary>Whether the surface belongs to furniture, a deck or a bridge, and is no floor.</summary>
    internal bool IsBoard => GameObject.Layer == LayerTable.NON_FLOOR;

    /// <summary>Whether the surface is water, on which things float and in which people swim.</summary>
    internal bool IsWater => GetComponent<Talloway15ObjectFloatingOnCollider>() is not null;

    /// <summary>The height at which things stand on the surface, if it is an edge.</summary>
    internal float Top => EventCollider!.Bounds.Max.Y;

    protected override void WhenChildrenChanged() => UpdateOrder();

    /// <summary>Whether the surface can hold an object at all, which is so for all that a finger can carry.</summary>
    public bool CanHold(GameObject item) => item.GetComponent<Draggable>() is not null;

    public bool IsHoldingMe(GameObject item) => item.Transform.Parent == Transform;

    public void HoldMe(GameObject item)
    {
        item.SetParent(this);
        UpdateOrder();
    }

    public void HoldMe(GameObject item, ReceivingSetting? setting) => HoldMe(item);

    /// <summary>Whether the surface holds a thing that falls onto it. If not, the thing falls past.</summary>
    /// <param name="collider">The thing's support collider.</param>
    public bool CanHoldCollider(Collider2D collider) => canHoldCollider.AllTrue(collider);

    public Draggable[] GetChildDraggables() =>
        [.. Transform.Children.Select(child => child.GetComponent<Draggable>()).OfType<Draggable>()];

    /// <summary>Draws the things on the surface in the right order, one before the other.</summary>
    public void UpdateOrder()
    {
        foreach (Draggable item in GetChildDraggables()) UpdateOrder(item);
    }

    public void UpdateOrder(Draggable item)
    {
        if (!item.IsChildOf(this) || item.sortingGroup == null) return;
        if (!IsFloorArea)
            item.sortingGroup.SortingOrder = item.Transform.SiblingIndex;
        else if (item.supportCollider != null)
            item.sortingGroup.SortingOrder = ComponentExtensions.GetOrderByY(item.supportCollider.Bounds.Min.Y);
    }
}
