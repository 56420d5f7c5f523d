using Content;
using Content.Cooking;
using static Content.Pictures.Kitchen;

namespace Play;

/// <summary>Tests of a rail on whose clips tickets with orders hang, one behind the other.</summary>
public class OrderRailTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddOrderRail(683, 300,
        [OrderTicketSoup, OrderTicketPancakes], [OrderTicketPancakes, OrderTicketPizza], [OrderTicketPizza], [OrderTicketBurger]);

    [Fact]
    public void A_ticket_that_is_put_back_hangs_on_its_own_clip_again()
    {
        Draggable soup = Toy("order-ticket-soup");
        Vector2 clip = soup.Transform.PositionXY;
        Carry(soup, 400, 700);

        Carry(soup, clip);

        AssertNear(clip, soup.Transform.PositionXY);
        Assert.NotNull(Reach.FindTouchableSpot(soup));
    }
}
