using Content;
using Content.Rides;

namespace Play;

public class SeeSawTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddSeeSaw(683, 700).Right.AddPerson(Cast.Ravi);
        room.AddPerson(Cast.Max, 200, 740);
        room.AddToy(Icons.Drum, Stuff.Wood, 1240, 740, height: 50);
    }

    [Fact]
    public void Two_are_still_swinging_after_a_restart()
    {
        Assert.Equal(0, MeasureMovement(() => Toy("Ravi").Transform.Y), 0.01f);
        Carry(Toy("Max"), Part<Socket>("See-saw/Left/Seat"));

        Restart();

        Assert.True(Part<Socket>("See-saw/Left/Seat").IsHoldingMe(Toy("Max").GameObject));
        Assert.InRange(MeasureMovement(() => Toy("Ravi").Transform.Y), 0.6f, 0.8f);
        Assert.Equal(1, Toy("Max").Transform.WorldScale.Y, 0.01f);
    }

    [Fact]
    public void A_tap_sets_an_empty_one_swinging_and_another_stops_it()
    {
        Carry(Toy("Ravi"), 1100, 740);
        Tap("See-saw");
        Assert.True(MeasureMovement(() => Part<Socket>("See-saw/Left/Seat").Transform.Y) > 0.2f);

        Tap("See-saw");
        WaitSeconds(1);
        Assert.Equal(0, MeasureMovement(() => Part<Socket>("See-saw/Left/Seat").Transform.Y), 0.01f);
    }

    [Fact]
    public void What_falls_past_somebody_high_up_on_it_lands_before_them()
    {
        float low = Toy("Ravi").Transform.Y;
        Carry(Toy("Max"), Part<Socket>("See-saw/Left/Seat"));
        Finger finger = Hold(Toy("drum"), Toy("Ravi").Transform.PositionXY + new Vector2(0.2f, 3.2f));
        WaitUntil(() => Toy("Ravi").Transform.Y > low + 0.6f);
        finger.Up();
        WaitSeconds(2);

        Assert.NotNull(Toy("drum").GetComponentAbove<PlacementCollider>());
        Assert.True(Toy("drum").sortingGroup.IsInFront(Part<SortingGroup>("See-saw")));
    }
}
