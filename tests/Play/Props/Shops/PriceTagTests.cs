using Content;
using Content.Shops;

namespace Play;

public class PriceTagTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddFurniture("Counter", 683, 640).AddShelf(-100, 100, -100).AddPriceTag(0);

    [Fact]
    public void A_price_that_was_marked_down_stays_so()
    {
        Tap(Toy("price-tag"));
        LeaveAndComeBack();

        Assert.Equal("1", Part<TextMesh>("price-tag/Lettering").Text);
    }
}
