using Content;
using Content.Rides;

namespace Play;

/// <summary>A see-saw, which swings while somebody sits on each side. An empty one swings after a tap, until the next.</summary>
public class SeeSawTests() : PropTest(FurnishRoom)
{
    private static Socket LeftSeat => Part<Socket>("See-saw/Left/Seat");

    private static void FurnishRoom(Stage room)
    {
        room.AddSeeSaw(683, 700).Right.AddPerson(Cast.Ravi);
        room.AddPerson(Cast.Max, 200, 740);
        room.AddToy(Icons.Drum, Stuff.Wood, 1240, 740, height: 50);
    }

    [Fact]
    public void Two_are_still_swinging_after_a_restart()
    {
        Assert.Equal(0, MeasureMovement(() => Toy("Ravi").Transform.Y), 0.01f); // alone, he doesn't swing
        Carry(Toy("Max"), LeftSeat);

        Restart();

        Assert.True(LeftSeat.IsHoldingMe(Toy("Max").GameObject));
        float swingHeight = MeasureMovement(() => Toy("Ravi").Transform.Y);
        Assert.InRange(swingHeight, 0.6f, 0.8f);
        Assert.Equal(1, Toy("Max").Transform.WorldScale.Y, 0.01f); // the seats are scaled, but nobody on them may be
    }

    [Fact]
    public void A_tap_sets_an_empty_one_swinging_and_another_stops_it()
    {
        Carry(Toy("Ravi"), 1100, 740); // off the see-saw
        Tap("See-saw");
        Assert.True(MeasureMovement(() => LeftSeat.Transform.Y) > 0.2f);

        Tap("See-saw");
        WaitSeconds(1);
        Assert.Equal(0, MeasureMovement(() => LeftSeat.Transform.Y), 0.01f);
    }

    [Fact]
    public void What_falls_past_somebody_high_up_on_it_lands_before_them()
    {
        const float FALL_HEIGHT = 3.2f; // units

        float lowestY = Toy("Ravi").Transform.Y;
        Carry(Toy("Max"), LeftSeat);
        Finger finger = Hold(Toy("drum"), Toy("Ravi").Transform.PositionXY + new Vector2(0.2f, FALL_HEIGHT));
        WaitUntil(() => Toy("Ravi").Transform.Y > lowestY + 0.6f); // he is high up
        finger.Up();
        WaitSeconds(2);

        // The drum has landed on the floor, and is drawn in front of the see-saw.
        Assert.NotNull(Toy("drum").GetComponentAbove<PlacementCollider>());
        Assert.True(Toy("drum").sortingGroup.IsInFront(Part<SortingGroup>("See-saw")));
    }
}
