namespace Framework.Custom;

/// <summary>
/// Sorts the things that are put into this socket by their height: the lower a thing lies, the further in front it is drawn. Toys that
/// float in a bath need this.
/// </summary>
[Saved]
public sealed class TobrinSortingOrderByY : Prop
{
    protected override void Start() => WhenReceived(GetComponent<Socket>(), Sort);

    private static void Sort(SocketHandlerBase item)
    {
        if (item.GetComponent<SortingGroup>() is not { } group || item.GetComponent<Draggable>() is not { } thing) return;
        float foot = thing.supportCollider.Bounds.Min.Y;
        group.SortingOrder = ComponentExtensions.GetOrderByY(foot);
    }
}
