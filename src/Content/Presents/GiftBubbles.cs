using static Content.Pictures.Harbour;
using static Content.Pictures.SeaBed;

namespace Content;

/// <summary>
/// Bubbles that bring daily gifts. Each has a chest in it, which opens. Then the bubble rises and bursts, and the gift drops.
/// </summary>
public static class GiftBubbles
{
    // Pixels below the middle of the bubble.
    private const float CHEST_Y = 104;
    private const float TOY_Y = -18;

    private const float BUBBLE_SCALE = 2.3f; // of its pictures
    private const float TOY_SCALE = 0.8f; // so that the toy fits into the chest

    private static readonly Puff _burst =
        new("Bursting gift bubble", new(BubblePop1, BubblePop2, BubblePop3) { Count = 1, Size = 3.4f, Speed = 0, Seconds = 0.4f });

    /// <summary>Makes a toy a daily gift that comes in a bubble. The bubble is invisible until the child collects the gift.</summary>
    /// <param name="x">The middle of the bubble.</param>
    /// <param name="y">The middle of the bubble.</param>
    public static void AddGiftBubble(this Stage room, Toy toy, DailyGifts.Present present, float x, float y)
    {
        // DailyGiftDraggableCorvelle finds its parts by where they are. The toy's parent is the chest's socket, whose parent is the bubble.
        // The bubble has to be touchable, and the animation of the chest and the burst are on it or below.
        Piece bubble = room.AddGroup($"Bubble of {present.ObjectName}", x, y).DrawnAsIfAtY(Board.HEIGHT);
        bubble.Put(BubbleBack).Scaled(BUBBLE_SCALE);
        Piece openChest = bubble.Put(TreasureOpenBack, 0, CHEST_Y);
        Piece inside = bubble.AddGroup("Inside", 0, TOY_Y);
        new Holder(inside, Board.Box(0, 0, width: 100, height: 100), SocketTagValues.SHELF).AddToy(toy);
        bubble.Put(TreasureOpenFront, 0, CHEST_Y);
        Piece closedChest = bubble.Put(TreasureClosed, 0, CHEST_Y);
        bubble.AddPartAnimation(secondsEach: 0.2f, closedChest, openChest); // opens the chest when the component plays it
        bubble.Put(BubbleFront).Scaled(BUBBLE_SCALE);
        bubble.WobblesWhenPressed(Sounds.Water.Bubbles); // makes the bubble touchable, too
        _burst.AddTo(bubble.AddGroup("Burst"));

        toy.Root.AddGift<DailyGiftDraggableCorvelle>(present).bubbleBurst = Sounds.Tap.Pop;
        toy.Transform.LocalScale = new Vector3(TOY_SCALE);
        bubble.Transform.LocalScale = Vector3.Zero; // hides the toy, too, until the component shows the bubble
    }
}
