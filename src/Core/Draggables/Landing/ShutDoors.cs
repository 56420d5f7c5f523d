namespace Framework.Core;

/// <summary>Opens the door, the lid or the bag on which a finger lets a thing go: a child means what is behind it.</summary>
internal static class ShutDoors
{
    private const int NO_FINGER = -1;

    /// <summary>
    /// Opens what a finger lets a thing go on, if there is a socket or a board behind it that would take and keep the thing.
    /// </summary>
    /// <returns>The zones of sockets and the boards that have come open. The door opens once the first of them is asked for.</returns>
    public static IEnumerable<Component> OpenFor(Draggable thing, Vector2 finger)
    {
        if (ManagerRunner.Find<InputManager>()?.GetObjectBehind(thing, finger) is not { } door) yield break;
        bool isBag = door is Draggable { IsRespawning: false, IsPerson: false };
        if (!isBag && door is not Clickable) yield break;
        bool leadsOut = ((Component)door).GetComponentAbove<NavigatorBase>() is not null;
        if (leadsOut) yield break;

        Component[] shut = [.. FindInsides((Component)door, thing).Where(inside => !IsOpen(inside) && IsBehind(door, inside, finger))];
        if (shut.Length == 0) yield break;
        Tap(door, finger);
        foreach (Component inside in shut)
        {
            if (IsOpen(inside)) yield return inside;
        }
    }

    private static void Tap(IInput door, Vector2 finger)
    {
        door.PointerDown(finger, NO_FINGER, 0);
        door.PointerUp(finger, NO_FINGER, 0, discarded: false);
    }

    /// <summary>
    /// Finds the zones of all sockets that would take a thing, and all boards, of the bag or the furniture to which a door belongs.
    /// </summary>
    private static IEnumerable<Component> FindInsides(Component door, Draggable thing)
    {
        Component? whole = WholeFurniture.ThingOrFurnitureOf(door);
        if (whole is null) return [];
        SocketHandlerBase? item = thing.GetComponent<SocketHandlerBase>();
        IEnumerable<Component> zones = WholeFurniture.FindPartsOf<Socket>(whole, evenShut: true)
            .Where(socket => item is not null && socket.KeepsThings() && MayTake(socket, item))
            .Select(socket => socket.zone).OfType<Component>().Distinct();
        return zones.Concat(WholeFurniture.FindPartsOf<PlacementCollider>(whole, evenShut: true));
    }

    /// <summary>Whether a socket would take an item. Of a socket that is still switched off, only its tags tell.</summary>
    private static bool MayTake(Socket socket, SocketHandlerBase item) =>
        socket.IsActiveAndEnabled ? socket.CanReceive(item) : item.HasTag(socket.tags) is { hoverOnly: false };

    private static bool IsOpen(Component inside) =>
        ((Behaviour)inside).IsActiveAndEnabled && AreaOf(inside) is { IsActiveAndEnabled: true };

    /// <summary>Whether a finger on the door points at a zone behind it, or at the space above a board behind it.</summary>
    private static bool IsBehind(IInput door, Component inside, Vector2 finger)
    {
        if (AreaOf(inside) is not { Bounds: var area }) return false;
        if (inside is Zone) return area.Contains(finger);

        bool isAboveBoard = area.Min.X < finger.X && finger.X < area.Max.X && area.Max.Y < finger.Y;
        return isAboveBoard && ((IBlocker)door).GetCollider() is { Bounds: var leaf } && leaf.Min.Y < area.Max.Y;
    }

    private static Collider2D? AreaOf(Component inside) => inside is Zone zone ? zone.zoneCollider : inside.GetComponent<Collider2D>();
}
