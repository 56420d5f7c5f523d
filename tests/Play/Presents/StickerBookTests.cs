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

    [Fact]
    public void Its_hint_is_shown_at_a_touch_only()
    {
        GiftMenu book = Find<GiftMenu>();
        book.OpenBook(silent: true);
        GiftItem shadow = book.itemSets[0].items[^1];
        Click(shadow);
        Assert.True(shadow.hint!.IsActiveInHierarchy);

        book.CloseBook(silent: true);
        book.OpenBook(silent: true);

        Assert.False(shadow.hint.IsActiveInHierarchy);
    }
}
