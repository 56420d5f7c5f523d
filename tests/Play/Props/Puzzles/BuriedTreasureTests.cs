using Content.Puzzles;

namespace Play;

public class BuriedTreasureTests() : PropTest(room => room.AddBuriedTreasure(700, 660))
{
    [Fact]
    public void Below_the_cross_lies_a_chest_of_jewels_which_a_child_can_bury_again()
    {
        Tap("Buried treasure/Cross");
        Tap("Buried treasure/Lid");
        LeaveAndComeBack();
        Tap("Buried treasure/Shut chest");
        Tap("Open chest/Gold");
        Assert.NotEmpty(All<Draggable>());
        Tap("Buried treasure/Open chest");
        Assert.True(IsShown("Buried treasure/Cross"));
        Assert.False(IsShown("Buried treasure/Open chest"));
    }
}
