using Content;

namespace Play;

/// <summary>Tests the vase in the living room. It breaks when it falls from high up, and is back in its place a while later.</summary>
public class VaseTests() : PlaceTest(LivingRoom.Definition)
{
    [Fact]
    public void The_vase_survives_a_short_drop_breaks_on_a_long_one_and_stands_whole_again_later()
    {
        Vector2 home = Toy("vase").Transform.PositionXY;

        Carry(Toy("vase"), 3900, 550); // close above the floor
        Assert.True(IsShown("vase/Picture"));

        Carry(Toy("vase"), 3900, 250);
        Assert.False(IsShown("vase/Picture"));

        WaitSeconds(40); // much longer than the vase needs to come back
        Assert.True(IsShown("vase/Picture"));
        AssertNear(home, Toy("vase").Transform.PositionXY, within: 0.03f);
    }

    [Fact]
    public void The_vase_comes_through_a_door_whole()
    {
        Carry(Toy("vase"), Street.Definition);
        Assert.True(IsShown("vase/Picture"));
    }

    [Fact]
    public void The_pieces_of_the_vase_lie_there_until_it_stands_whole_again()
    {
        Draggable vase = Toy("vase");
        Vector2 home = vase.Transform.PositionXY;
        Carry(vase, Board.Point(300, 200)); // so high that the vase breaks
        Assert.True(IsShown("vase/Pieces"));

        WaitSeconds(11); // the vase comes back after 6 seconds
        AssertNear(home, vase.Transform.PositionXY, within: 0.02f);
        Assert.True(IsShown("vase/Picture"));
        Assert.False(IsShown("vase/Pieces"));
    }
}
