namespace Framework.Core;

/// <summary>Opens the door, the lid or the bag on which a finger lets a thing go, because the child wants to put the thing in.</summary>
/// <remarks>
/// In this class, an "inside" is a place for things behind a door: the <see cref="Zone"/> of a socket, or a board, which is a
/// <see cref="PlacementCollider"/>. A "door" is anything that a tap opens.
/// </remarks>
internal static class ShutDoors
{
    private const int NO_FINGER = -1; // stands in place of a finger's id: the game itself taps the door

    /// <summary>
    /// Opens what a finger lets a thing go on, if there is a socket or a board behind it that would take and keep the thing.
    /// </summary>
    /// <returns>The zones of sockets and the boards that have come open.</returns>
    public static Component[] OpenFor(Draggable thing, Vector2 finger)
    {
        if (ManagerRunner.Find<InputManager>()?.GetObjectBehind(thing, finger) is not { } door || !IsDoor(door)) return [];
        Component[] shut = [.. FindInsides((Component)door, thing).Where(inside => !IsOpen(inside) && IsBehind(door, inside, finger))];
        if (shut.Length == 0) return [];
        Tap(door, finger);
        return Array.FindAll(shut, IsOpen);
    }

    /// <summary>Whether a tap may open something, as it opens a bag, a door or a lid, and doesn't lead the child out of the room.</summary>
    private static bool IsDoor(IInput target)
    {
        bool isBag = target is Draggable { IsRespawning: false, IsPerson: false };
        if (!isBag && target is not Clickable) return false;
        bool leadsOut = ((Component)target).GetComponentAbove<NavigatorBase>() is not null;
        return !leadsOut;
    }

    private static void Tap(IInput door, Vector2 finger)
    {
        door.PointerDown(finger, NO_FINGER, pointerIndex: 0);
        door.PointerUp(finger, NO_FINGER, pointerIndex: 0, discarded: false);
    }

    /// <summary>
    /// Finds the zones of all sockets that would take a thing, and all boards, of the bag or the furniture to which a door belongs.
    /// </summary>
    private static IEnumerable<Component> FindInsides(Component door, Draggable thing)
    {
        Component? whole = WholeFurniture.ThingOrFurnitureOf(door);
        if (whole is null) return [];
        SocketHandlerBase? item = thing.GetComponent<SocketHandlerBase>();
        IEnumerable<Component> zones = WholeFurniture.FindPartsOf<Socket>(whole, includeInactive: true)
            .Where(socket => item is not null && socket.KeepsThings() && MayTake(socket, item))
            .Select(socket => socket.zone).OfType<Component>().Distinct();
        return zones.Concat(WholeFurniture.FindPartsOf<PlacementCollider>(whole, includeInactive: true));
    }

    /// <summary>Whether a socket would take an item. For a socket that is still switched off, only the tags count.</summary>
    private static bool MayTake(Socket socket, SocketHandlerBase item)
    {
        if (socket.IsActiveAndEnabled) return socket.CanReceive(item);
        return item.HasTag(socket.tags) is { hoverOnly: false }; // an item that only works over the socket doesn't go in
    }

    private static bool IsOpen(Component inside) =>
        ((Behaviour)inside).IsActiveAndEnabled && AreaOf(inside) is { IsActiveAndEnabled: true };

    /// <summary>Whether a finger on the door points at a zone behind it, or at the space above a board behind it.</summary>
    private static bool IsBehind(IInput door, Component inside, Vector2 finger)
    {
        if (AreaOf(inside) is not { Bounds: var area }) return false;
        if (inside is Zone) return area.Contains(finger);

        bool isFingerAboveBoard = area.Min.X < finger.X && finger.X < area.Max.X && area.Max.Y < finger.Y;
        if (!isFingerAboveBoard || ((IBlocker)door).GetCollider() is not { Bounds: var doorArea }) return false;
        bool reachesDownToBoard = doorArea.Min.Y < area.Max.Y; // a board below the door's lower edge is not behind the door
        return reachesDownToBoard;
    }

    private static Collider2D? AreaOf(Component inside) => inside is Zone zone ? zone.zoneCollider : inside.GetComponent<Collider2D>();
}
