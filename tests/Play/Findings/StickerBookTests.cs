using Content;

namespace Play;

public class StickerBookTests() : PresentsTest(LivingRoom.Definition)
{
    [Fact]
    public void It_closes_when_a_gift_is_offered()
    {
        SkipTheFirstWait();
        Find<GiftMenu>().OpenBook(silent: true);

        CollectGift();

        Assert.False(Find<GiftMenu>().isOpen);
    }
}
