using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A dishwasher. It takes plates, trays and cups, and drops all else. A wash clears leftovers away and empties cups.</summary>
[Saved]
public class Dishwasher : Prop
{
    private const string FOOD_TRAY = "FoodTray"; // the name of the key tag that trays have
    private const string CUP = "cup"; // a part of the name of every cup

    public Socket socket = null!;
    public KeyTag plateKeyTag = null!;

    // Start would be too late: the rack takes what the room puts into it before the first frame.
    protected override void WhenCreated()
    {
        WhenReceived(socket, Socket_OnReceived);
        WhenRemoved(socket, Socket_OnRemoved);
    }

    /// <summary>Clears away the leftovers on all dishes, and empties the cups. This is the end of a wash.</summary>
    public void CleanPlates()
    {
        foreach (Draggable dish in GetComponentsBelow<Draggable>())
        {
            bool isLeftover = dish.GetComponent<DraggableStackable>() is null && dish.GetComponent<FoodItem>() is not null;
            if (isLeftover) dish.UseUp(scaleDown: true);
            dish.GetComponent<LiquidItem>()?.StartAutoEmpty();
        }
    }

    private void Socket_OnReceived(SocketHandlerBase item)
    {
        if (IsDish(item)) SetOpen(item, false);
        else socket.TryToRemove(item, drop: true);
    }

    // The rack has shut only dishes. Another thing that it has dropped, such as a shut bun, must stay as it is.
    private void Socket_OnRemoved(SocketHandlerBase item)
    {
        if (IsDish(item)) SetOpen(item, true);
    }

    private bool IsDish(SocketHandlerBase item)
    {
        KeyTag? kind = item.GetComponent<DraggableStackable>()?.KeyTag;
        if (kind is not null && (kind == plateKeyTag || kind.Name == FOOD_TRAY)) return true;
        bool isCupOrCupcake = item.Name.Contains(CUP, StringComparison.OrdinalIgnoreCase);
        return isCupOrCupcake && item.GetComponent<FoodItem>() is null;
    }

    /// <summary>Sets whether something can be put onto a plate or into a cup. While a dish is in the rack, nothing can.</summary>
    private static void SetOpen(SocketHandlerBase dish, bool isOpen)
    {
        foreach (Socket holder in dish.GetComponentsBelow<Socket>(includeInactive: true))
            holder.zone.OrNone()?.zoneCollider.OrNone()?.IsEnabled = isOpen;
    }
}
