using static Content.Pictures.Kitchen;

namespace Content.Cooking;

/// <summary>A rail on which a cook finds the orders. Each clip shows one order. When that is taken, the next one appears.</summary>
public static class OrderRails
{
    private const int CLIP_COUNT = 4; // as many as the picture has
    private const float CLIP_SPACING = 60; // pixels

    private static readonly Asset<SocketTag> _onOrderRail = SocketTagValues.DefineTag("ORDER_RAIL");

    /// <param name="tickets">The orders of each of the four clips, the first one first.</param>
    public static void AddOrderRail(this Stage room, float x, float y, params Picture[][] tickets)
    {
        Piece rail = room.AddGroup("Order rail", x, y);
        rail.Put(OrderRailBack).WobblesWhenPressed(Sounds.Bell.Jingle);
        float leftClipX = -(CLIP_COUNT - 1) / 2f * CLIP_SPACING;
        foreach ((int clip, Picture[] orders) in tickets.Index())
        {
            // An order that is let go returns to the clip right below the finger.
            Holder queue = rail.AddQueue(leftClipX + clip * CLIP_SPACING, 6, _onOrderRail, width: CLIP_SPACING).RequiresExactAim();

            // The order that came last is shown first. So one that returns is seen at once, and the first order has to be added last.
            ((SocketQueueDisplay)queue.Socket).type = SocketQueueDisplay.QueueType.LIFO;
            foreach (Picture order in orders.Reverse()) queue.AddToy(order, Stuff.Paper);
        }
        rail.Put(OrderRailFront);
    }
}
