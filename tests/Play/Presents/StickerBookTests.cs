using Content;

namespace Play;

public class StickerBookTests() : PresentsTest(LivingRoom.Definition)
{
    [Fact]
    public void A_gift_is_not_offered_while_the_child_looks_at_it()
    {
        ShortenFirstWait();
        GiftMenu book = Find<GiftMenu>();
        book.OpenBook(silent: true);
        WaitSeconds(10);
        Assert.True(book.isOpen && !Popup.isShown);

        book.CloseBook(silent: true);
        AwaitPopup();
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
