using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>A rail for the cook, whose clips each show one order, and the next a while after that one was taken.</summary>
public static class OrderRails
{
    private const float CLIP_EVERY = 60;

    private static readonly Asset<SocketTag> _onOrderRail = SocketTagValues.DefineTag("ORDER_RAIL");

    /// <param name="tickets">Those of each of the four clips.</param>
    public static void AddOrderRail(this Stage room, float x, float y, params Picture[][] tickets)
    {
        Piece rail = room.Thing("Order rail", x, y);
        rail.Put(OrderRailBack).Answers(Sounds.Bell.Jingle);
        foreach ((int clip, Picture[] orders) in tickets.Index())
        {
            // What is put back hangs on its own clip, and not on the next, and is seen there.
            Holder queue = rail.Queue((clip - 1.5f) * CLIP_EVERY, 6, _onOrderRail, width: CLIP_EVERY).Choosy();
            ((SocketQueueDisplay)queue.Socket).type = SocketQueueDisplay.QueueType.LIFO;
            foreach (Picture order in orders.Reverse()) queue.Toy(order, Stuff.Paper);
        }
        rail.Put(OrderRailFront);
    }
}
