using Content;
using Content.Shops;
using Framework.Custom;

namespace Play;

public class PayingMachineTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddBallMachine(300, 620);
        room.AddTicketDispenser(560, 620);
        room.AddToyMachine(820, 602);
        room.AddCoinMachine(1100, 640);
        room.AddCoin(120, 740);
    }

    [Theory]
    [InlineData("Ball machine", 1)]
    [InlineData("Vending machine", 1)]
    [InlineData("Coin machine", 0)]
    [InlineData("Ticket dispenser", 0)]
    public void A_coin_that_is_let_go_on_a_machine_goes_in_and_is_worth_something(string machine, int gives)
    {
        Draggable coin = Toy("coin");
        int before = Others();
        int tickets = TicketsToCome();
        Carry(coin, Part<Transform>(machine).PositionXY + new Vector2(0, 1.4f));
        Assert.False(coin.GameObject.IsActiveInHierarchy);
        WaitSeconds(1.5f);
        Assert.Equal(before + gives, Others());
        Assert.Equal(tickets + (machine == "Ticket dispenser" ? 1 : 0), TicketsToCome());

        int Others() => All<Draggable>().Count(thing => thing != coin);
        static int TicketsToCome() => int.Parse(Part<TicketDispenser>("Ticket dispenser").textMesh.Text);
    }
}
