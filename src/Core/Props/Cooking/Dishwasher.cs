using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Takes plates, trays and cups, and throws out all else. A wash clears leftovers away, and empties cups.</summary>
[Saved]
public class Dishwasher : Prop
{
    // A kind; a part of a name.
    private const string FOOD_TRAY = "FoodTray";
    private const string CUP = "cup";

    public Socket socket = null!;
    public KeyTag plateKeyTag = null!;

    // By now, for the rack takes what it is furnished with before the first frame.
    protected override void WhenCreated()
    {
        WhenReceived(socket, Socket_OnReceived);
        WhenRemoved(socket, Socket_OnRemoved);
    }

    /// <summary>The end of a wash.</summary>
    public void CleanPlates()
    {
        foreach (Draggable dish in GetComponentsBelow<Draggable>())
        {
            if (dish.GetComponent<DraggableStackable>() is null && dish.GetComponent<FoodItem>() is not null)
                dish.UseUp(scaleDown: true);
            dish.GetComponent<LiquidItem>()?.StartAutoEmpty();
        }
    }

    private void Socket_OnReceived(SocketHandlerBase item)
    {
        if (IsDish(item)) SetOpen(item, false);
        else socket.TryToRemove(item, drop: true);
    }

    // A bun that was thrown out is still as shut as it was.
    private void Socket_OnRemoved(SocketHandlerBase item)
    {
        if (IsDish(item)) SetOpen(item, true);
    }

    private bool IsDish(SocketHandlerBase item) =>
        item.GetComponent<DraggableStackable>()?.KeyTag is { } kind && (kind == plateKeyTag || kind.Name == FOOD_TRAY) ||
        (item.Name.Contains(CUP, StringComparison.OrdinalIgnoreCase) && item.GetComponent<FoodItem>() is null); // no cupcake

    /// <summary>In the rack, nothing can be put onto a plate or into a cup.</summary>
    private static void SetOpen(SocketHandlerBase dish, bool isOpen)
    {
        foreach (Socket holder in dish.GetComponentsBelow<Socket>(includeInactive: true))
            holder.zone.OrNone()?.zoneCollider.OrNone()?.IsEnabled = isOpen;
    }
}
