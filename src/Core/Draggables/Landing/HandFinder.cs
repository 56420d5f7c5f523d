using Framework.Extensions;

namespace Framework.Core;

/// <summary>Finds the hand into which somebody takes an item.</summary>
internal static class HandFinder
{
    /// <summary>Finds the free hands of somebody in which an item wouldn't be hidden. The hand for which it is meant comes first.</summary>
    /// <param name="seat">
    /// The seat that they are about to take, if any. The item must show there, and not behind a car's door, for example.
    /// </param>
    public static IEnumerable<Socket> FindFreeHands(CharacterBase person, DraggableSocketHandler item, Socket? seat = null)
    {
        Vector2 wayToSeat = seat is null ? default : seat.Transform.PositionXY - person.Transform.PositionXY;
        Vector2 itemStart = item.draggable.Middle;
        Component holder = (Component?)seat ?? person; // decides what will be drawn in front of the item
        return HandsOf(person).Where(hand => !hand.IsFull).OrderBy(item.RankOf).Where(hand => !WouldHideItem(hand));

        bool WouldHideItem(Socket hand)
        {
            Vector2 offset = wayToSeat - itemStart + HoldingPositionOf(hand); // from where the item is to where the hand will hold it
            return item.draggable.WouldBeHiddenIn(holder, offset);
        }
    }

    /// <summary>Lists somebody's hands, the right one first. Some people have only one, or none.</summary>
    public static List<Socket> HandsOf(CharacterBase person) =>
        [.. new[] { person.socketData.handRight, person.socketData.handLeft }.OfType<Socket>()];

    /// <summary>Finds where a hand will be once it has something: it rises to the height of the shoulder, which is its parent.</summary>
    private static Vector2 HoldingPositionOf(Socket hand) => hand.Transform.PositionXY with { Y = hand.Transform.Parent!.Y };
}
