using Content;
using Content.Shops;
using Framework.Custom;

namespace Play;

/// <summary>
/// A machine that prints tickets. Its number shows how many will come, and is 1 at the beginning of a visit. Two buttons change it: below 0
/// comes 9, and above 9 comes 0. While the machine prints, it counts down to 0, and its buttons do nothing.
/// </summary>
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
            PutOnFloor(Tickets.Single(IsInDispenser), taken);
        }
    }

    [Fact]
    public void As_many_tickets_come_out_as_the_number_says()
    {
        for (int i = 0; i < 2; i++) Tap("dispenser-down"); // to 0, and to 9
        Assert.Equal("9", Number);
        for (int i = 0; i < 4; i++) Tap("dispenser-up"); // to 0, 1, 2 and 3
        Assert.Equal("3", Number);

        // By now, the second of three tickets comes out.
        Tap("dispenser-print-on");
        Tap("dispenser-up"); // in vain
        Assert.Equal("2", Number);
        Assert.Equal(2, Tickets.Count);

        WaitSeconds(1.5f);
        Assert.Equal("0", Number);
        Assert.Equal(3, Tickets.Count);
        TakeThreeTickets();
    }

    [Fact]
    public void Tickets_that_were_to_come_when_the_room_was_left_are_there()
    {
        for (int i = 0; i < 2; i++) Tap("dispenser-up"); // from 1 to 3
        Tap("dispenser-print-on");
        LeaveAndComeBack();
        Assert.Equal(3, Tickets.Count);
        TakeThreeTickets();
    }

    private static bool IsInDispenser(Draggable ticket) => ticket.GetComponentAbove<Socket>() is not null;

    private void TakeThreeTickets()
    {
        for (int taken = 0; taken < 3; taken++)
        {
            // Tickets may hide each other, so the next one is any that a finger can reach.
            Draggable next = Tickets.First(ticket => IsInDispenser(ticket) && Reach.FindTouchableSpot(ticket) is not null);
            PutOnFloor(next, taken);
        }
        Assert.DoesNotContain(Tickets, IsInDispenser);
    }

    /// <summary>Puts a ticket on the floor, to the right of those that were taken before.</summary>
    private void PutOnFloor(Draggable ticket, int takenBefore) => Carry(ticket, 300 + 80 * takenBefore, 700);
}
