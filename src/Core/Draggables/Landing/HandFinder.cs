using Framework.Extensions;
using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;

namespace Framework.Core;

/// <summary>
/// Gives somebody what a finger lets go on them: a child means the whole of them, and not only a free hand. What no hand takes is put on
/// where they wear such things, as animals and dolls do. A bag or a bucket gets it inside.
/// </summary>
internal static class HandFinder
{
    private const float BELOW_A_HAND = 0.2f; // units; less is a trembling finger

    /// <summary>
    /// Who or what is seen where a finger lets the thing go, or behind its middle, and has a place of its own for it; or the door to which
    /// that has brought it. Nobody who just stands near reaches out for it then.
    /// </summary>
    public static Component? FindMeant(Draggable thing, Vector2 finger)
    {
        if (thing.IsThrown || thing.GetComponent<DraggableSocketHandler>() is not { } item) return null;
        if (ManagerRunner.Find<InputManager>() is not { } input) return null;
        if (FindWay(thing, finger) is { } way) return way;
        foreach (Vector2 point in (ReadOnlySpan<Vector2>)[finger, thing.Middle])
        {
            if (input.GetObjectBehind(thing, point) is not Component seen) continue;
            if (seen is not Draggable && thing.GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE) continue; // for a seat: see SeatFinder
            Component meant = seen is Draggable body ? OwnerOf(body) : seen;
            if (PlacesOf(meant, item).Exists(place => place.CanReceive(item))) return meant;
        }
        return null;
    }

    /// <summary>
    /// What a finger points at that has the thing there. It points past people and toys that have no place for such: a child who is brought
    /// to another that stands before a door is meant for the door.
    /// </summary>
    public static Component? FindPointedAt(Draggable thing, Vector2 finger)
    {
        var item = thing.GetComponent<DraggableSocketHandler>();
        return ManagerRunner.Find<InputManager>()?.GetObjectBehind(thing, finger, passes: part =>
            part.GetComponentAbove<Draggable>() is { } body &&
            (item is null || !PlacesOf(OwnerOf(body), item).Exists(place => item.GetTagData(place) is not null))) as Component;
    }

    /// <returns>Whether they have it now.</returns>
    public static bool Give(Draggable thing)
    {
        if (thing.MeantFor.OrNone() is not { } meant || thing.GetComponent<DraggableSocketHandler>() is not { } item) return false;
        if (meant is ILeadsOn way)
        {
            way.TakeAlong(thing);
            return true;
        }
        CharacterController? person = meant.GetComponent<CharacterController>();
        if (person is not null && Array.Exists(HandsOf(person), thing.IsTakenOutOf)) return false;
        return (person is not null && FindHands(person, item).Any(hand => !thing.IsPutDownBefore(hand) && hand.TryToTake(item))) ||
            FindPlacesOn(meant, item).Any(place => (meant is Draggable || !thing.StandsBefore(meant) || thing.HangsOverSeat(place)) &&
                !thing.IsPutDownBefore(place) && place.TryToTake(item));
    }

    /// <summary>Their free hands in which a finger would find it, and first the one that it is meant for.</summary>
    /// <param name="seat">They are about to sit there.</param>
    public static IEnumerable<Socket> FindHands(CharacterBase person, DraggableSocketHandler item, Socket? seat = null)
    {
        Vector2 way = (seat is null ? default : seat.Transform.PositionXY - person.Transform.PositionXY) - item.draggable.Middle;
        return HandsOf(person).Where(hand => !hand.IsFull).OrderBy(item.RankOf)
            .Where(hand => !item.draggable.WouldBeOutOfReach((Component?)seat ?? person, way + WhereItHolds(hand)));
    }

    /// <summary>It is let go on somebody or something else that has a place for it, and that one is only near, or behind them.</summary>
    public static bool IsMeantForOthersThan(this Draggable thing, Socket place)
    {
        if (!thing.IsDropped || thing.MeantFor.OrNone() is not { } meant) return false;
        if (meant is not Draggable body) return thing.IsOnlyNear(place) && !place.IsChildOf(meant);
        return place.GetComponentAbove<Draggable>() != body && (thing.IsOnlyNear(place) || body.SitsBefore(place));
    }

    private static Component? FindWay(Draggable thing, Vector2 finger) => FindPointedAt(thing, finger) is { } seen
        ? Scenes.FindComponents<ILeadsOn>().Find(way => way.IsMeantFor(thing, finger, seen)) as Component
        : null;

    // Somebody in a cupboard, which has room for things, too.
    private static bool SitsBefore(this Draggable body, Socket place) =>
        body.GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE &&
        place.zone.OrNone() is { } zone && body.IsChildOf(OutOfReach.WholeOf(place)) && body.ComesBefore(zone);

    /// <summary>Whether that is a hand, which reaches out for all that passes, or somebody's head that it just brushes.</summary>
    public static bool IsOnlyNear(this Draggable thing, Socket place) => place.HasTag(SocketTagValues.Hands) ||
        (place.HasTag(SocketTagValues.OnBodies) && place.zone.OrNone()?.zoneCollider.Contains(thing.Middle) != true);

    /// <summary>
    /// It is let go on a table before that place on somebody, or is held lower and before their feet, and so meant for the floor.
    /// </summary>
    public static bool IsPutDownBefore(this Draggable thing, Socket place) =>
        thing.IsOnTableBefore(place) || (place.GetComponentAbove<Draggable>() is { } body &&
            HeightFor(place, thing) < MathF.Min(place.Transform.Y, body.Middle.Y) - BELOW_A_HAND &&
            thing.GetLowestPoint < body.GetLowestPoint && !thing.IsLetGoOnLapOf(body));

    // Held by its head there, a baby or a cat has its feet before theirs.
    private static bool IsLetGoOnLapOf(this Draggable thing, Draggable body) =>
        thing.IsDropped && body.GetComponent<CharacterController>() is { state: var state } && state.IsSeated() &&
        body.GetComponent<SocketHandlerBase>()?.CurrentSocket is { } seat && thing.Finger.Y > seat.Transform.Y &&
        ManagerRunner.Find<InputManager>()?.GetObjectBehind(thing, thing.Finger) is Draggable seen && OwnerOf(seen) == body;

    // A tall doll held there has its feet before the furniture, as people have.
    private static bool HangsOverSeat(this Draggable doll, Socket place) =>
        Furniture.StateIn(place) is not null && doll.BoardJustBelow is null && doll.Middle.Y > place.Transform.Y;

    // But for hands and mouths. The nearest first: a second arm band goes onto the other arm. One that was just taken off stays off.
    private static IEnumerable<Socket> FindPlacesOn(Component whole, DraggableSocketHandler item)
    {
        List<Socket> places = PlacesOf(whole, item).FindAll(static place =>
            !place.HasTag(SocketTagValues.Hands) && !IsMouth(place));
        return places.Exists(item.draggable.IsTakenOutOf) ? [] : places.OrderBy(place => place.IsFull).ThenBy(item.RankOf);
    }

    // Those that are open, and that reach for it, or have it let go over them and are no smaller if one looks into them. People look out.
    private static List<Socket> PlacesOf(Component whole, DraggableSocketHandler item)
    {
        Draggable? body = whole.GetComponentAbove<Draggable>();
        bool hasRoom = body is null || item.GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE ||
            item.draggable.draggableCollider.Bounds.Size.Y <= body.draggableCollider.Bounds.Size.Y;
        return [.. PlaceFinder.FindIn<Socket>(whole).Where(place =>
            place.zone.OrNone() is { zoneCollider.IsActiveAndEnabled: true } zone &&
            (place.HasTag(SocketTagValues.OnBodies) || (hasRoom && (IsMouth(place) || item.draggable.MayRestIn(zone)))))];
    }

    private static bool IsMouth(Socket place) => place.HasTag(SocketTagValues.CHARACTER_MOUTH);

    // A hand would have it by its handle: all the rest of a ladle is below that.
    private static float HeightFor(Socket place, Draggable thing)
    {
        if (!place.HasTag(SocketTagValues.Hands)) return thing.Middle.Y;
        float handle = thing.GetComponent<SocketHandlerBase>()?.GetTagData(place)?[Effect.Offset]?.Y ?? 0;
        return MathF.Max(thing.Middle.Y, thing.Transform.Y - handle);
    }

    // Their own chair is none.
    private static bool IsOnTableBefore(this Draggable thing, Socket hand) =>
        thing.IsDropped && thing.BoardJustBelow is { } board && OutOfReach.WholeOf(board) != OutOfReach.WholeOf(hand);

    // It rises to the shoulder.
    private static Vector2 WhereItHolds(Socket hand) => hand.Transform.PositionXY with { Y = hand.Transform.Parent!.Y };

    private static Socket[] HandsOf(CharacterBase person) =>
        [.. new[] { person.socketData.handRight, person.socketData.handLeft }.OfType<Socket>()];

    // Who wears it or has it in a hand. A baby on an arm has hands of its own.
    private static Draggable OwnerOf(Draggable seen) =>
        seen.GetComponent<CharacterController>() is null && seen.GetComponent<SocketHandlerBase>()?.CurrentSocket is { } place &&
        place.HasTag(SocketTagValues.OnBodies) && place.GetComponentAbove<Draggable>() is { } owner ? OwnerOf(owner) : seen;
}
