namespace Framework.Custom;

/// <summary>What is put into this socket is drawn the nearer the lower it lies.</summary>
[Saved]
public sealed class TobrinSortingOrderByY : Prop
{
    protected override void Start() => WhenReceived(GetComponent<Socket>(), Sort);

    private static void Sort(SocketHandlerBase item)
    {
        if (item.GetComponent<SortingGroup>() is not { } group || item.GetComponent<Draggable>() is not { } thing) return;
        group.SortingOrder = ComponentExtensions.GetOrderByY(thing.supportCollider.Bounds.Min.Y);
    }
}
