using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A dishwasher. It takes plates, trays and cups, and drops all else. A wash clears leftovers away and empties cups.</summary>
[Saved]
public class Dishwasher : Prop
{
    private const string FOOD_TRAY = "FoodTray"; // the name of the key tag that trays have
    private const string CUP = "cup"; // a part of the name of every cup

    public Socket socket = null!; // the rack
    public KeyTag plateKeyTag = null!;

    // Start would be too late: the rack takes what the room puts into it before the first frame.
    protected override void WhenCreated()
    {
        WhenReceived(socket, Rack_OnReceived);
        WhenRemoved(socket, Rack_OnRemoved);
    }

    /// <summary>Clears away the leftovers on all dishes, and empties the cups. This is the end of a wash.</summary>
    public void CleanPlates()
    {
        foreach (Draggable thing in GetComponentsBelow<Draggable>())
        {
            bool canBePiled = thing.GetComponent<DraggableStackable>() is not null; // as plates and trays can
            bool isLeftover = !canBePiled && thing.GetComponent<FoodItem>() is not null;
            if (isLeftover) thing.UseUp(scaleDown: true);
            thing.GetComponent<LiquidItem>()?.StartAutoEmpty();
        }
    }

    private void Rack_OnReceived(SocketHandlerBase item)
    {
        if (IsDish(item)) SetUsable(item, false);
        else socket.TryToRemove(item, drop: true);
    }

    private void Rack_OnRemoved(SocketHandlerBase item)
    {
        // Anything else that the rack has dropped stays as it was. It may be a bun that nothing can be put into yet.
        if (IsDish(item)) SetUsable(item, true);
    }

    private bool IsDish(SocketHandlerBase item)
    {
        KeyTag? kind = item.GetComponent<DraggableStackable>()?.KeyTag;
        if (kind is not null && (kind == plateKeyTag || kind.Name == FOOD_TRAY)) return true;
        bool isCupOrCupcake = item.Name.Contains(CUP, StringComparison.OrdinalIgnoreCase);
        bool isFood = item.GetComponent<FoodItem>() is not null;
        return isCupOrCupcake && !isFood;
    }

    /// <summary>Sets whether something can be put onto a plate or into a cup. While a dish is in the rack, nothing can.</summary>
    private static void SetUsable(SocketHandlerBase dish, bool isUsable)
    {
        foreach (Socket holder in dish.GetComponentsBelow<Socket>(includeInactive: true))
            holder.zone.OrNone()?.zoneCollider.OrNone()?.IsEnabled = isUsable;
    }
}
