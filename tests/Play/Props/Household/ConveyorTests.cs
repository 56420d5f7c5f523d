using Content;
using Content.Household;

namespace Play;

/// <summary>Tests the conveyor belt. A tap starts it, and what lies on it then rides to its right end and falls off.</summary>
public class ConveyorTests() : PropTest(FurnishRoom)
{
    private static float DrumX => Toy("drum").Transform.X;

    private static void FurnishRoom(Stage room)
    {
        room.AddConveyor(500, 606, sections: 3);
        room.AddToy(Icons.Drum, Stuff.Wood, 250, 720, height: 50);
        room.AddPerson(Cast.Mum, 1100, 730);
    }

    [Fact]
    public void What_lies_on_it_rides_to_its_end_and_falls_off_unless_it_stands_still()
    {
        // The belt stands still at first.
        Carry(Toy("drum"), 480, 460); // onto its left end
        float start = DrumX;
        WaitSeconds(1);
        Assert.Equal(start, DrumX, precision: 2);

        Tap("Conveyor/Band");
        AssertStaysSilent(Sounds.Drop.Wood, seconds: 1); // a riding drum must not sound as if it landed again and again
        Assert.True(DrumX > start + 0.4f);
        WaitSeconds(5);
        AssertDrumIsOnGround();

        // A drum beside the belt stays on the ground, also after a return.
        Carry(Toy("drum"), 400, 460);
        LeaveAndComeBack();
        WaitSeconds(6);
        AssertDrumIsOnGround();
    }

    [Fact]
    public void Whoever_stands_before_it_stays_there()
    {
        const float X = 500;

        Tap("Conveyor/Band");
        Carry(Toy("Mum"), X, 740); // onto the floor in front of the belt
        WaitSeconds(1);
        Assert.Equal(Board.Units(X), Toy("Mum").Transform.X, precision: 2);
    }

    private static void AssertDrumIsOnGround() => Assert.True(Toy("drum").Transform.Parent!.IsChildOf(Part<Transform>("Ground")));
}
