using Content;
using Content.Games;
using Content.Pirates;
using Content.Puzzles;

namespace Play;

public class BuriedTreasureTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddBuriedTreasure(700, 660);
        room.AddToy(Sandpits.Spade, 1000, 740);
        room.AddToy(Treasures.OldKey, 1100, 740);
    }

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

    [Fact]
    public void A_key_opens_the_chest()
    {
        Tap("Buried treasure/Cross");
        Tap("Buried treasure/Lid");
        Carry(Toy("old-key"), 700, 620);
        Assert.True(IsShown("Buried treasure/Open chest"));
    }

    [Fact]
    public void A_spade_that_is_held_there_digs_out_the_chest_and_one_that_is_carried_past_does_not()
    {
        Finger finger = Hold(Toy("sand-spade"), Here.Place.Point(700, 640));
        finger.MoveTo(Here.Place.Point(400, 640), frames: 4);
        WaitSeconds(1);
        Assert.True(IsShown("Buried treasure/Cross"));

        finger.MoveTo(Here.Place.Point(700, 640), frames: 4);
        WaitSeconds(2);
        Assert.True(IsShown("Buried treasure/Shut chest"));
        WaitSeconds(2);
        Assert.True(IsShown("Buried treasure/Shut chest"));
    }
}
