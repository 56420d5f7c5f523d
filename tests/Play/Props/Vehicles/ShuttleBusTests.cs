using Content;
using Framework.Extensions;

namespace Play.Vehicles;

/// <summary>
/// Tests the bus that drives into the street when people or things come there through the playground's gate. They appear in it: people on
/// its seats, and things in its trunk. The bus throws the things out, and leaves when everybody has got out.
/// </summary>
public class ShuttleBusTests() : PlaceTest(Playground.Definition)
{
    private static FakeShuttleBus Bus => All<FakeShuttleBus>()[0];

    [Theory, InlineData(false), InlineData(true)]
    public void It_brings_who_comes_from_the_playground_throws_out_the_luggage_and_leaves_when_it_is_empty(bool childLeavesMeanwhile)
    {
        string ball = All<Draggable>().First(toy => toy.Name.Contains("ball")).Name;
        GoThroughGateWith("Ravi", ball);
        WaitSeconds(1);
        if (childLeavesMeanwhile) LeaveAndComeBack();
        CharacterController ravi = Person("Ravi");
        Assert.True(ravi.Transform.IsChildOf(Bus.Transform));

        // The bus has arrived and thrown out the ball, so only Ravi is still in it.
        WaitUntil(() => !Bus.alreadyComing);
        WaitSeconds(2);
        Assert.Single(Bus.GetComponentsBelow<Draggable>(), Toy("Ravi"));
        Assert.InRange(Bus.Transform.X, Rooms.CurrentRoom!.LeftLimit, Rooms.CurrentRoom.RightLimit);
        float toNeighbour = MathF.Abs(Toy("Neighbour").Transform.X - Bus.Transform.X);
        Assert.True(toNeighbour > 2.5f, "The bus hides the neighbour."); // half the width of the bus, in units

        // The ball is put back into the trunk. When Ravi gets out, the bus leaves without either of them.
        Assert.True(Bus.normalSockets[0].TryToReceive(Toy(ball).GetComponent<SocketHandlerBase>()));
        Carry(Toy("Ravi"), ravi.Transform.PositionXY + new Vector2(6, 0));
        WaitSeconds(4);
        Assert.Empty(Bus.GetComponentsBelow<Draggable>(includeInactive: true));
        Assert.True(Bus.Transform.X > Rooms.CurrentRoom.RightLimit);
    }

    [Fact]
    public void It_drives_in_with_shut_doors_though_somebody_from_the_last_trip_still_sits_in_it()
    {
        GoThroughGateWith("Ravi");
        WaitUntil(() => Bus.doorAction!.isOn);
        Enter(Playground.Definition);
        GoThroughGateWith("Finn");
        WaitSeconds(1);
        Assert.True(Bus.alreadyComing);
        Assert.False(Bus.doorAction!.isOn);
        Assert.False(Bus.trunkAction!.isOn);
    }

    /// <summary>
    /// Holds each thing beside the gate with a finger of its own, taps the gate with another one, and lets go in the street.
    /// </summary>
    private void GoThroughGateWith(params string[] things)
    {
        RoomNavigator gate = DoorTo(Street.Definition);
        LookAt(gate.Transform.X);
        Vector2 besideGate = gate.Transform.PositionXY + new Vector2(1, 0);
        Finger[] fingers = [.. things.Select(thing => Hold(Toy(thing), besideGate))];
        Press(gate.GetRequiredComponent<Clickable>()).Up();
        AwaitRoom(Street.Definition);
        foreach (Finger finger in fingers) finger.Up();
    }
}
