using Framework.Extensions;
using Effect = Framework.Core.Sockets.SocketHandlerReceiveEffectModule.Type;

namespace Framework.Core;

/// <summary>
/// Gives somebody what a finger lets go on them: a child means the whole person, and not only a free hand. What no hand takes is put on
/// them where they wear such things, as animals and dolls do. A bag or a bucket gets it inside.
/// </summary>
internal static class HandFinder
{
    private const float BELOW_A_HAND = 0.2f; // units; less is a trembling finger

    /// <summary>
    /// Finds whom or what a thing is meant for that a finger lets go: a door on which it is let go, or else the person, toy or furniture
    /// that is seen under the finger or behind the thing's middle, if they have a place for it. Nobody else who stands near reaches out for
    /// it then.
    /// </summary>
    public static Component? FindMeant(Draggable thing, Vector2 finger)
    {
        if (thing.IsThrown || thing.GetComponent<DraggableSocketHandler>() is not { } item) return null;
        if (ManagerRunner.Find<InputManager>() is not { } input) return null;
        return FindWayOn(thing, finger) ?? FindMeantAt(finger) ?? FindMeantAt(thing.Middle);

        Component? FindMeantAt(Vector2 point)
        {
            if (input.GetObjectBehind(thing, point) is not Component seen) return null;
            bool isPersonOnFurniture = seen is not Draggable && thing.IsPerson;
            if (isPersonOnFurniture) return null; // SeatFinder finds the seat
            Component meant = seen is Draggable body ? OwnerOf(body) : seen;
            return PlacesOf(meant, item).Exists(place => place.CanReceive(item)) ? meant : null;
        }
    }

    /// <summary>
    /// Finds what a finger points at that has the thing there. People and toys that have no place for the thing are passed: if a child is
    /// brought to another who stands before a door, the door is meant.
    /// </summary>
    public static Component? FindPointedAt(Draggable thing, Vector2 finger)
    {
        var item = thing.GetComponent<DraggableSocketHandler>();
        return ManagerRunner.Find<InputManager>()?.GetObjectBehind(thing, finger, passes: HasNoPlace) as Component;

        bool HasNoPlace(Component part)
        {
            if (part.GetComponentAbove<Draggable>() is not { } body) return false;
            return item is null || !PlacesOf(OwnerOf(body), item).Exists(place => item.GetTagData(place) is not null);
        }
    }

    /// <summary>Gives a thing to whom it is meant for, or takes it along through the door on which it was let go.</summary>
    /// <returns>Whether they have it now.</returns>
    public static bool Give(Draggable thing)
    {
        if (thing.MeantFor.OrNone() is not { } meant || thing.GetComponent<DraggableSocketHandler>() is not { } item) return false;
        if (meant is ILeadsOn way)
        {
            way.TakeAlong(thing);
            return true;
        }
        if (meant.GetComponent<CharacterController>() is { } person)
        {
            if (Array.Exists(HandsOf(person), thing.IsTakenOutOf)) return false; // it was taken from them to be put down
            if (GiveIntoHand(person, item)) return true;
        }
        return PutOnOrInto(meant, item);
    }

    /// <summary>Finds the free hands of somebody in which a finger would find an item, and first the one that it is meant for.</summary>
    /// <param name="seat">The seat that they are about to take, if any.</param>
    public static IEnumerable<Socket> FindHands(CharacterBase person, DraggableSocketHandler item, Socket? seat = null)
    {
        // The item goes from its own middle to the hand, which goes along with its owner to the seat.
        Vector2 wayToSeat = seat is null ? default : seat.Transform.PositionXY - person.Transform.PositionXY;
        Vector2 way = wayToSeat - item.draggable.Middle;
        return HandsOf(person).Where(hand => !hand.IsFull).OrderBy(item.RankOf)
            .Where(hand => !item.draggable.WouldBeOutOfReach((Component?)seat ?? person, way + WhereItHolds(hand)));
    }

    /// <summary>
    /// Whether a thing is meant for somebody or something else than the owner of a place, as it is let go on them and the place is only
    /// near or behind them.
    /// </summary>
    public static bool IsMeantForOthersThan(this Draggable thing, Socket place)
    {
        if (!thing.IsDropped || thing.MeantFor.OrNone() is not { } meant) return false;
        if (meant is not Draggable body) return thing.OnlyBrushes(place) && !place.IsChildOf(meant);
        return place.GetComponentAbove<Draggable>() != body && (thing.OnlyBrushes(place) || body.SitsBefore(place));
    }

    /// <summary>
    /// Whether a place is a hand, which reaches out for all that passes, or a part of a body that the thing just brushes.
    /// </summary>
    public static bool OnlyBrushes(this Draggable thing, Socket place)
    {
        if (place.HasTag(SocketTagValues.Hands)) return true;
        return place.HasTag(SocketTagValues.OnBodies) && place.zone.OrNone()?.zoneCollider.Contains(thing.Middle) != true;
    }

    /// <summary>
    /// Whether a thing is let go on a table before somebody, or low before their feet. Then it is meant for the table or the floor, and not
    /// for that place on them.
    /// </summary>
    public static bool IsPutDownBefore(this Draggable thing, Socket place)
    {
        if (thing.IsOnTableBefore(place)) return true;
        return place.GetComponentAbove<Draggable>() is { } body &&
            HeightFor(place, thing) < MathF.Min(place.Transform.Y, body.Middle.Y) - BELOW_A_HAND &&
            thing.GetLowestPoint < body.GetLowestPoint && !thing.IsLetGoOnLapOf(body);
    }

    private static Component? FindWayOn(Draggable thing, Vector2 finger)
    {
        if (FindPointedAt(thing, finger) is not { } seen) return null;
        return Scenes.FindComponents<ILeadsOn>().Find(way => way.IsMeantFor(thing, finger, seen)) as Component;
    }

    private static bool GiveIntoHand(CharacterBase person, DraggableSocketHandler item)
    {
        foreach (Socket hand in FindHands(person, item))
        {
            if (!item.draggable.IsPutDownBefore(hand) && hand.TryToTake(item)) return true;
        }
        return false;
    }

    private static bool PutOnOrInto(Component meant, DraggableSocketHandler item)
    {
        Draggable thing = item.draggable;
        foreach (Socket place in FindPlacesOn(meant, item))
        {
            bool staysBefore = meant is not Draggable && thing.StandsBefore(meant) && !thing.HangsOverSeat(place);
            if (!staysBefore && !thing.IsPutDownBefore(place) && place.TryToTake(item)) return true;
        }
        return false;
    }

    /// <summary>Whether somebody sits in a piece of furniture before a place for things, as in a cupboard.</summary>
    private static bool SitsBefore(this Draggable body, Socket place) =>
        body.IsPerson && place.zone.OrNone() is { } zone && body.IsChildOf(OutOfReach.WholeOf(place)) && body.ComesBefore(zone);

    /// <summary>
    /// Whether a finger lets a thing go on the lap of somebody who sits. A baby or a cat that is held by its head there has its feet lower
    /// than theirs, and is meant for them all the same.
    /// </summary>
    private static bool IsLetGoOnLapOf(this Draggable thing, Draggable body)
    {
        if (!thing.IsDropped || body.GetComponent<CharacterController>() is not { state: var state } || !state.IsSeated()) return false;
        if (body.GetComponent<SocketHandlerBase>()?.CurrentSocket is not { } seat || thing.Finger.Y <= seat.Transform.Y) return false;
        return ManagerRunner.Find<InputManager>()?.GetObjectBehind(thing, thing.Finger) is Draggable seen && OwnerOf(seen) == body;
    }

    /// <summary>
    /// Whether a tall doll is held over a seat. Its feet are then before the furniture, as those of people are, and it is to sit there.
    /// </summary>
    private static bool HangsOverSeat(this Draggable doll, Socket place) =>
        Furniture.StateIn(place) is not null && doll.BoardJustBelow is null && doll.Middle.Y > place.Transform.Y;

    /// <summary>
    /// Finds the places, other than hands and mouths, in which somebody or something may have an item. Free ones come first, and of these
    /// the nearest, so that a second arm band goes onto the other arm. What was just taken off them stays off, and has no place.
    /// </summary>
    private static IEnumerable<Socket> FindPlacesOn(Component whole, DraggableSocketHandler item)
    {
        List<Socket> places = PlacesOf(whole, item).FindAll(static place =>
            !place.HasTag(SocketTagValues.Hands) && !IsMouth(place));
        return places.Exists(item.draggable.IsTakenOutOf) ? [] : places.OrderBy(place => place.IsFull).ThenBy(item.RankOf);
    }

    /// <summary>
    /// Finds the open places that somebody or something has for an item. Places on bodies reach for it. Into the others, such as the inside
    /// of a bag, it must be let go, and it must not be larger than the bag. People always have room there: they look out.
    /// </summary>
    private static List<Socket> PlacesOf(Component whole, DraggableSocketHandler item)
    {
        Draggable? body = whole.GetComponentAbove<Draggable>();
        bool hasRoom = body is null || item.draggable.IsPerson ||
            item.draggable.draggableCollider.Bounds.Size.Y <= body.draggableCollider.Bounds.Size.Y;
        return [.. PlaceFinder.FindIn<Socket>(whole).Where(IsWithinReach)];

        bool IsWithinReach(Socket place)
        {
            if (place.zone.OrNone() is not { zoneCollider.IsActiveAndEnabled: true } zone) return false;
            return place.HasTag(SocketTagValues.OnBodies) || (hasRoom && (IsMouth(place) || item.draggable.MayRestIn(zone)));
        }
    }

    private static bool IsMouth(Socket place) => place.HasTag(SocketTagValues.CHARACTER_MOUTH);

    /// <summary>
    /// Finds the height of the part of a thing that would be at a place. In a hand that is its handle: nearly all of a ladle is below that.
    /// </summary>
    private static float HeightFor(Socket place, Draggable thing)
    {
        if (!place.HasTag(SocketTagValues.Hands)) return thing.Middle.Y;
        float handle = thing.GetComponent<SocketHandlerBase>()?.GetTagData(place)?[Effect.Offset]?.Y ?? 0;
        return MathF.Max(thing.Middle.Y, thing.Transform.Y - handle);
    }

    /// <summary>Whether a thing is let go on a board that is not part of the furniture on which the owner of that place sits.</summary>
    private static bool IsOnTableBefore(this Draggable thing, Socket place) =>
        thing.IsDropped && thing.BoardJustBelow is { } board && OutOfReach.WholeOf(board) != OutOfReach.WholeOf(place);

    /// <summary>Finds where a hand will be once it has something: it rises to the height of the shoulder.</summary>
    private static Vector2 WhereItHolds(Socket hand) => hand.Transform.PositionXY with { Y = hand.Transform.Parent!.Y };

    private static Socket[] HandsOf(CharacterBase person) =>
        [.. new[] { person.socketData.handRight, person.socketData.handLeft }.OfType<Socket>()];

    /// <summary>
    /// Finds who wears a thing or has it in a hand; by default that is the thing itself. A baby on somebody's arm is a person of its own.
    /// </summary>
    private static Draggable OwnerOf(Draggable seen)
    {
        if (seen.GetComponent<CharacterController>() is not null) return seen;
        if (seen.GetComponent<SocketHandlerBase>()?.CurrentSocket is not { } place || !place.HasTag(SocketTagValues.OnBodies)) return seen;
        return place.GetComponentAbove<Draggable>() is { } owner ? OwnerOf(owner) : seen;
    }
}
