using Content;
using Content.Shops;
using Framework.Custom;

namespace Play;

public class TicketDispenserTests() : PropTest(FurnishRoom)
{
    private static string Number => Part<TicketDispenser>("Ticket dispenser").textMesh.Text;

    private static List<Draggable> Tickets => All<Draggable>();

    private static void FurnishRoom(Stage room) => room.AddTicketDispenser(683, 620);

    [Fact]
    public void One_ticket_is_always_to_be_had()
    {
        for (int taken = 0; taken < 2; taken++)
        {
            Tap("dispenser-print-on");
            WaitSeconds(1);
            Carry(Tickets.Single(IsIn), 300 + 80 * taken, 700);
        }
    }

    [Fact]
    public void As_many_tickets_come_out_as_the_number_says()
    {
        for (int i = 0; i < 2; i++) Tap("dispenser-down");
        Assert.Equal("9", Number);
        for (int i = 0; i < 4; i++) Tap("dispenser-up");
        Assert.Equal("3", Number);

        Tap("dispenser-print-on");
        Tap("dispenser-up"); // it sleeps meanwhile
        Assert.Equal(("2", 2), (Number, Tickets.Count));
        WaitSeconds(1.5f);
        Assert.Equal(("0", 3), (Number, Tickets.Count));
        TakeAll();
    }

    [Fact]
    public void Tickets_that_were_to_come_when_the_room_was_left_are_there()
    {
        for (int i = 0; i < 2; i++) Tap("dispenser-up");
        Tap("dispenser-print-on");
        LeaveAndComeBack();
        Assert.Equal(3, Tickets.Count);
        TakeAll();
    }

    private static bool IsIn(Draggable ticket) => ticket.GetComponentAbove<Socket>() is not null;

    private void TakeAll()
    {
        for (int taken = 0; taken < 3; taken++)
            Carry(Tickets.First(ticket => IsIn(ticket) && Reach.FindTouchableSpot(ticket) is not null), 300 + 80 * taken, 700);
        Assert.DoesNotContain(Tickets, IsIn);
    }
}
