using static Content.Pictures.Harbour;
using static Content.Pictures.SeaBed;

namespace Content;

/// <summary>Daily gifts that come in a bubble: a chest opens in it, it rises and bursts, and the gift drops.</summary>
public static class GiftBubbles
{
    private const float SIZE = 2.3f;
    private const float CHEST = 104;
    private const float TOY = -18;
    private const float TOY_SIZE = 0.8f;

    private static readonly Puff _burst =
        new("Bursting gift bubble", new(BubblePop1, BubblePop2, BubblePop3) { Count = 1, Size = 3.4f, Speed = 0, Seconds = 0.4f });

    /// <summary>The bubble appears there, by its middle, when that gift is collected.</summary>
    public static void AddGiftBubble(this Stage room, Toy toy, DailyGifts.Present present, float x, float y)
    {
        Piece bubble = room.AddGroup($"Bubble of {present.ObjectName}", x, y).DrawnAsIfAtY(Board.HEIGHT);
        bubble.Put(BubbleBack).Scaled(SIZE);
        Piece open = bubble.Put(TreasureOpenBack, 0, CHEST);
        new Holder(bubble.AddGroup("Inside", 0, TOY), Board.Box(0, 0, width: 100, height: 100), SocketTagValues.SHELF).AddToy(toy);
        bubble.Put(TreasureOpenFront, 0, CHEST);
        bubble.AddFrameAnimation(secondsEach: 0.2f, bubble.Put(TreasureClosed, 0, CHEST), open);
        bubble.Put(BubbleFront).Scaled(SIZE);
        bubble.WobblesWhenPressed(Sounds.Water.Bubbles);
        _burst.AddTo(bubble.AddGroup("Burst"));

        toy.Root.AddGift<DailyGiftDraggableCorvelle>(present).bubbleBurst = Sounds.Tap.Pop;
        toy.Transform.LocalScale = new Vector3(TOY_SIZE);
        bubble.Transform.LocalScale = Vector3.Zero;
    }
}
