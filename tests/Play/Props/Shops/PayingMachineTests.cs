using Content;
using Content.Shops;
using Framework.Custom;

namespace Play;

/// <summary>
/// Machines that take a coin wherever on them a finger lets it go. Two of them give a toy for it, and a ticket dispenser will print one
/// more ticket. The machine that is full of coins only swallows it.
/// </summary>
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
    [InlineData("Ball machine", 1, 0)]
    [InlineData("Vending machine", 1, 0)]
    [InlineData("Coin machine", 0, 0)]
    [InlineData("Ticket dispenser", 0, 1)]
    public void A_coin_that_is_let_go_on_a_machine_goes_in_and_is_worth_something(string machine, int newThings, int newTickets)
    {
        Draggable coin = Toy("coin");
        int thingsBefore = CountOtherThings();
        int ticketsBefore = GetTicketsToPrint();
        Vector2 middleOfMachine = Part<Transform>(machine).PositionXY + new Vector2(0, 1.4f);
        Carry(coin, middleOfMachine);
        Assert.False(coin.GameObject.IsActiveInHierarchy);
        WaitSeconds(1.5f);
        Assert.Equal(thingsBefore + newThings, CountOtherThings());
        Assert.Equal(ticketsBefore + newTickets, GetTicketsToPrint());

        int CountOtherThings() => All<Draggable>().Count(thing => thing != coin);
        static int GetTicketsToPrint() => int.Parse(Part<TicketDispenser>("Ticket dispenser").textMesh.Text);
    }
}
