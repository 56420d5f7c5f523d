using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>A rail with clips, on which a cook finds the orders. Each clip shows one order, and the next once that was taken.</summary>
public static class OrderRails
{
    private const float CLIP_SPACING = 60; // pixels

    private static readonly Asset<SocketTag> _onOrderRail = SocketTagValues.DefineTag("ORDER_RAIL");

    /// <param name="tickets">The orders of each clip, the first one first. There are four clips.</param>
    public static void AddOrderRail(this Stage room, float x, float y, params Picture[][] tickets)
    {
        Piece rail = room.AddGroup("Order rail", x, y);
        rail.Put(OrderRailBack).WobblesWhenPressed(Sounds.Bell.Jingle);
        foreach ((int clip, Picture[] orders) in tickets.Index())
        {
            // The clip is choosy, so that an order goes back to the clip below the finger. There it is in front of the others.
            Holder queue = rail.AddQueue((clip - 1.5f) * CLIP_SPACING, 6, _onOrderRail, width: CLIP_SPACING).RequiresExactAim();
            ((SocketQueueDisplay)queue.Socket).type = SocketQueueDisplay.QueueType.LIFO;
            foreach (Picture order in orders.Reverse()) queue.AddToy(order, Stuff.Paper);
        }
        rail.Put(OrderRailFront);
    }
}
