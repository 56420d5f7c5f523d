using Framework.Extensions;

namespace Framework.Core;

/// <summary>Finds the hand into which somebody takes an item.</summary>
internal static class HandFinder
{
    /// <summary>Finds the free hands of somebody in which an item wouldn't be hidden, and first the one for which it is meant.</summary>
    /// <param name="seat">The seat that they are about to take, if any.</param>
    public static IEnumerable<Socket> FindFreeHands(CharacterBase person, DraggableSocketHandler item, Socket? seat = null)
    {
        // The item goes from its own middle to the hand, which goes along with its owner to the seat.
        Vector2 wayToSeat = seat is null ? default : seat.Transform.PositionXY - person.Transform.PositionXY;
        Vector2 way = wayToSeat - item.draggable.Middle;
        Component holder = (Component?)seat ?? person;
        return HandsOf(person).Where(hand => !hand.IsFull).OrderBy(item.RankOf)
            .Where(hand => !item.draggable.WouldBeHiddenIn(holder, way + WhereItHolds(hand)));
    }

    public static List<Socket> HandsOf(CharacterBase person) =>
        [.. new[] { person.socketData.handRight, person.socketData.handLeft }.OfType<Socket>()];

    /// <summary>Finds where a hand will be once it has something: it rises to the height of the shoulder.</summary>
    private static Vector2 WhereItHolds(Socket hand) => hand.Transform.PositionXY with { Y = hand.Transform.Parent!.Y };
}
