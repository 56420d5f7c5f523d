using Content;
using Framework.Extensions;

namespace Play.Vehicles;

public class ShuttleBusTests() : PlaceTest(Playground.Definition)
{
    private static FakeShuttleBus Bus => All<FakeShuttleBus>()[0];

    [Theory, InlineData(false), InlineData(true)]
    public void It_brings_who_comes_from_the_playground_throws_out_the_luggage_and_leaves_when_it_is_empty(bool leaves)
    {
        string ball = All<Draggable>().First(toy => toy.Name.Contains("ball")).Name;
        GoThroughGateWith("Ravi", ball);
        WaitSeconds(1);
        if (leaves) LeaveAndComeBack();
        CharacterController ravi = Person("Ravi");
        Assert.True(ravi.Transform.IsChildOf(Bus.Transform));

        WaitUntil(() => !Bus.alreadyComing);
        WaitSeconds(2);
        Assert.Single(Bus.GetComponentsBelow<Draggable>(), Toy("Ravi"));
        Assert.InRange(Bus.Transform.X, Rooms.CurrentRoom!.LeftLimit, Rooms.CurrentRoom.RightLimit);
        Assert.True(MathF.Abs(Toy("Neighbour").Transform.X - Bus.Transform.X) > 2.5f, "It hides her.");

        Assert.True(Bus.normalSockets[0].TryToReceive(Toy(ball).GetComponent<SocketHandlerBase>())); // back into the trunk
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
        Assert.Equal((true, false, false), (Bus.alreadyComing, Bus.doorAction!.isOn, Bus.trunkAction!.isOn));
    }

    // As by a finger on each, and one on the arrow.
    private void GoThroughGateWith(params string[] toys)
    {
        RoomNavigator gate = DoorTo(Street.Definition);
        LookAt(gate.Transform.X);
        Finger[] fingers = [.. toys.Select(toy => Hold(Toy(toy), gate.Transform.PositionXY + new Vector2(1, 0)))];
        Press(gate.GetRequiredComponent<Clickable>()).Up();
        AwaitRoom(Street.Definition);
        foreach (Finger finger in fingers) finger.Up();
    }
}
