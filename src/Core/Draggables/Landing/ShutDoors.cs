namespace Framework.Core;

/// <summary>Opens the door, the lid or the bag on which a finger lets a thing go: a child means what is behind it.</summary>
internal static class ShutDoors
{
    private const int NO_FINGER = -1;

    /// <summary>Touches it as soon as these are asked for, if there is anything behind it that may have and keep the thing.</summary>
    /// <returns>The zones of places and the boards that have come open.</returns>
    public static IEnumerable<Component> OpenFor(Draggable thing, Vector2 finger)
    {
        if (ManagerRunner.Find<InputManager>()?.GetObjectBehind(thing, finger) is not { } door) yield break;
        bool isBag = door is Draggable { IsRespawning: false, GameObject.Layer: not LayerTable.CHARACTER_INTERACTIVE };
        if (!isBag && door is not Clickable) yield break;
        if (((Component)door).GetComponentAbove<NavigatorBase>() is not null) yield break; // it leads out of the room

        Component[] shut = [.. FindInsides((Component)door, thing).Where(inside => !IsOpen(inside) && IsBehind(door, inside, finger))];
        if (shut.Length == 0) yield break;
        door.PointerDown(finger, NO_FINGER, 0);
        door.PointerUp(finger, NO_FINGER, 0, discarded: false);
        foreach (Component inside in shut)
        {
            if (IsOpen(inside)) yield return inside;
        }
    }

    private static IEnumerable<Component> FindInsides(Component door, Draggable thing)
    {
        if (((Component?)door.GetComponentAbove<Draggable>() ?? OutOfReach.WholeOf(door)) is not { } whole) return [];
        SocketHandlerBase? item = thing.GetComponent<SocketHandlerBase>();
        return PlaceFinder.FindIn<Socket>(whole, evenShut: true)
            .Where(place => item is not null && PlaceFinder.Keeps(place) && MayTake(place, item)).Select(place => place.zone)
            .OfType<Component>().Distinct().Concat(PlaceFinder.FindIn<PlacementCollider>(whole, evenShut: true));
    }

    // One that has never been awake knows no more than its tags.
    private static bool MayTake(Socket place, SocketHandlerBase item) =>
        place.IsActiveAndEnabled ? place.CanReceive(item) : item.HasTag(place.tags) is { hoverOnly: false };

    private static bool IsOpen(Component inside) =>
        ((Behaviour)inside).IsActiveAndEnabled && AreaOf(inside) is { IsActiveAndEnabled: true };

    // Things are let go above a board.
    private static bool IsBehind(IInput door, Component inside, Vector2 finger)
    {
        if (AreaOf(inside) is not { Bounds: var area }) return false;
        if (inside is Zone) return area.Contains(finger);
        return area.Min.X < finger.X && finger.X < area.Max.X && area.Max.Y < finger.Y &&
            ((IBlocker)door).GetCollider() is { Bounds: var leaf } && leaf.Min.Y < area.Max.Y;
    }

    private static Collider2D? AreaOf(Component inside) => inside is Zone zone ? zone.zoneCollider : inside.GetComponent<Collider2D>();
}
