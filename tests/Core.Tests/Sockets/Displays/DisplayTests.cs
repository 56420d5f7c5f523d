/*
 * Tests two displays that hold more than they show. The jar is a clickable thing with a socket of
 * its own below it, and gives out a sweet by a finger or by Spawn, while the queue is itself a
 * socket and is dragged from directly. Hidden sweets are inactive, but hidden tickets only have a
 * scale of zero, so the tests look for them in different ways. BuildJar and BuildQueue make a
 * filled display for each test.
 */
using Framework.Extensions;
using static Core.Tests.Things;
using static Framework.Extensions.SocketCustomDisplay;

namespace Core.Tests;

/// <summary>
/// Tests sockets that show only some of what they hold: a jar with the sweets A and B, which each press hands out, and a
/// queue of three tickets, of which only the first can be seen.
/// </summary>
public class DisplayTests : SocketTest
{
    private static readonly Vector2 DisplayAt = new(4, 4);

    [Fact]
    public void A_jar_hands_out_its_sweets_and_is_full_again_when_all_are_back()
    {
        SocketCustomDisplay jar = BuildJar();
        List<string> events = [];
        jar.OnSocketEmpty += () => events.Add("empty");
        jar.OnSocketFull += () => events.Add("full");
        Assert.All(FindAll<Draggable>(), sweet => Assert.False(sweet.GameObject.IsActiveSelf));

        // Each finger on the jar gets hold of a sweet, and drags it out.
        Put(jar, new Vector2(7, 3));
        Put(jar, new Vector2(9, 3));
        // The event comes once, when the second and last sweet is out.
        Assert.Equal(["empty"], events);
        Assert.All(FindAll<Draggable>(), AssertOnGround);

        Put(Find<Draggable>("A"), jar);
        // A is back but B is still out. A jar that has run empty gives nothing, not even A, until
        // both are in.
        Assert.Null(jar.Spawn());
        Put(Find<Draggable>("B"), jar);

        Assert.Equal(["empty", "full"], events);
        Assert.All(FindAll<Draggable>(), sweet => Assert.False(sweet.GameObject.IsActiveSelf));
    }

    [Theory]
    [InlineData(ShouldReceiveOptions.ByDrop, true, true)]
    [InlineData(ShouldReceiveOptions.ByDrop, false, false)]
    [InlineData(ShouldReceiveOptions.ByRespawn, true, false)]
    [InlineData(ShouldReceiveOptions.ByRespawn, false, true)]
    public void A_jar_throws_out_what_comes_the_wrong_way(ShouldReceiveOptions keeps, bool isDropped, bool stays)
    {
        SocketCustomDisplay jar = BuildJar();
        jar.shouldReceive = keeps;
        int handedOut = 0;
        jar.OnItemGenerated += () => handedOut++;
        DraggableSocketHandler sweet = AddToyOnFloor();

        // A finger's drop counts as ByDrop, and a direct HoldMe as ByRespawn. Whatever comes the
        // other way is thrown out again.
        if (isDropped) Put(sweet, jar);
        else jar.socket.HoldMe(sweet.GameObject);
        Tick(2);

        Assert.Equal((stays, !stays), (sweet.InSocket, sweet.GameObject.IsActiveSelf)); // sweets in the jar are hidden
        // Throwing a sweet out must not be reported as handing one out.
        Assert.Equal(0, handedOut);
    }

    [Fact]
    public void A_sweet_that_is_caught_on_its_way_into_the_jar_is_seen_and_can_be_had_again()
    {
        SocketCustomDisplay jar = BuildJar();
        jar.refillWhenAllDestroyed = false;
        Draggable sweet = jar.Spawn()!.GetComponent<Draggable>()!;
        WaitSeconds(1);

        HoldAt(sweet, DisplayAt).Up();
        // The sweet was let go just now and is still on its way in, yet the jar must give out this
        // one and not the other.
        Assert.Same(sweet.GameObject, jar.Spawn()?.GameObject);
        WaitSeconds(1);
        Put(sweet, DisplayAt);
        // Two sweets in a row show that the one put back counts again. They also leave the jar
        // empty for the catch below.
        Assert.NotNull(jar.Spawn());
        Assert.NotNull(jar.Spawn());
        WaitSeconds(1);

        HoldAt(sweet, DisplayAt).Up();

        // A finger catches the sweet while it slips into the jar.
        FingerDown(sweet.Transform.PositionXY).Rest(6).MoveTo(new Vector2(7, 3), frames: 6).Rest(12).Up();
        WaitSeconds(1);
        Assert.True(sweet.GameObject.IsActiveSelf);
        AssertOnGround(sweet);
    }

    [Fact]
    public void A_queue_shows_one_ticket_and_the_next_after_a_while_also_across_a_visit_elsewhere()
    {
        SocketQueueDisplay queue = BuildQueue();
        Assert.Equal(["A"], Showing());

        Put(queue, new Vector2(7, 3)); // drags the ticket away
        Assert.Empty(Showing());
        LeaveAndComeBack();
        // A little more than the queue's delay of 3 seconds, so it is enough even if the wait
        // starts again at the load.
        WaitSeconds(3.1f);

        Assert.Equal(["B"], Showing());

        // The queue is looked up at each call, because after the load it is a new object.
        static IEnumerable<string> Showing() =>
            Find<SocketQueueDisplay>().Elements.Where(ticket => ticket.Transform.LocalScale.X > 0).Select(ticket => ticket.Name);
    }

    [Fact]
    public void Hidden_tickets_that_are_thrown_out_land_side_by_side_like_any_other()
    {
        BuildQueue().TryToRemoveAll(drop: true);
        WaitSeconds(1);

        List<Draggable> tickets = FindAll<Draggable>();
        Assert.All(tickets, AssertOnGround);
        Assert.All(tickets, ticket => AssertNear(new Vector2(DisplayAt.X, 1), ticket.Transform.PositionXY, 0.2f));
        // Equal x values would mean that tickets lie exactly on top of each other, even though all
        // are within 0.2 of the same spot.
        Assert.Equal(3, tickets.Select(ticket => ticket.Transform.X).Distinct().Count());
    }

    private SocketQueueDisplay BuildQueue() => Build(() =>
    {
        SocketQueueDisplay queue = FilledWithToys(AddSocket<SocketQueueDisplay>(DisplayAt.X, DisplayAt.Y, capacity: 3), "A", "B", "C");
        // First in, first out: A was put in first, so it is shown first and B follows.
        queue.type = SocketQueueDisplay.QueueType.FIFO;
        queue.nextItemDelay = 3;
        return queue;
    });

    private SocketCustomDisplay BuildJar() => Build(() =>
    {
        SocketCustomDisplay jar = AddClickable(DisplayAt.X, DisplayAt.Y).GameObject.AddComponent<SocketCustomDisplay>();
        // Two sweets in three places leave room for a stray one, so a refusal is not due to lack
        // of space. The jar still counts as full with just its own two.
        jar.socket = FilledWithToys(AddSocket(DisplayAt.X, DisplayAt.Y, on: jar, capacity: 3), "A", "B");
        return jar;
    });
}
