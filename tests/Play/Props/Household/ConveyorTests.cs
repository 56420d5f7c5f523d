using Content;
using Content.Household;

namespace Play;

public class ConveyorTests() : PropTest(FurnishRoom)
{
    private static float X => Toy("drum").Transform.X;

    private static void FurnishRoom(Stage room)
    {
        room.AddConveyor(500, 606, sections: 3);
        room.AddToy(Icons.Drum, Stuff.Wood, 250, 720, height: 50);
        room.AddPerson(Cast.Mum, 1100, 730);
    }

    [Fact]
    public void What_lies_on_it_rides_to_its_end_and_falls_off_unless_it_stands_still()
    {
        Carry(Toy("drum"), 480, 460);
        float start = X;
        WaitSeconds(1);
        Assert.Equal(start, X, precision: 2);

        Tap("Conveyor/Band");
        AssertStaysSilent(Sounds.Drop.Wood, 1); // it does not land anew all the way
        Assert.True(X > start + 0.4f);
        WaitSeconds(5);
        Assert.True(Toy("drum").Transform.Parent!.IsChildOf(Part<Transform>("Ground")));

        Carry(Toy("drum"), 400, 460);
        LeaveAndComeBack();
        WaitSeconds(6);
        Assert.True(Toy("drum").Transform.Parent!.IsChildOf(Part<Transform>("Ground")));
    }

    [Fact]
    public void Whoever_stands_before_it_stays_there()
    {
        Tap("Conveyor/Band");
        Carry(Toy("Mum"), 500, 740);
        WaitSeconds(1);
        Assert.Equal(5, Toy("Mum").Transform.X, precision: 2);
    }
}
