using Content;
using Content.Cooking;
using Content.Household;

namespace Play;

/// <summary>
/// Tests the wall bed. Folded up, it is a cupboard with toys on its shelves. Folded down, it is a bed, and its shelves can't be seen.
/// </summary>
public class WallBedTests() : PropTest(FurnishRoom)
{
    private const float MATTRESS_Y = 500;
    private const float OVER_MATTRESS_Y = 400; // from where things fall onto the mattress

    private static Draggable Teddy => Toy("teddy-bear"); // on a shelf of the cupboard

    private static Socket Bed => Part<Socket>("Wall bed/Bed");

    private static void FurnishRoom(Stage room)
    {
        Surface middleShelf = room.AddWallBed(640, 600).Middle;
        middleShelf.AddToy(Icons.TeddyBear, Stuff.Plush, -100, height: 70).BehavesLikeDoll();
        room.AddPerson(Cast.Pia, 1100, 720);
        room.AddPerson(Cast.Lumi, 1200, 720);
        room.AddToy(Icons.Drum, Stuff.Wood, 300, 720, height: 60);
        room.AddToy(Cookware.Pot, 200, 720);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Folded_up_it_throws_the_sleeper_out_and_has_its_toys_again(bool leaves)
    {
        Vector2 home = Teddy.Transform.PositionXY;
        FoldDown();
        Assert.True(IsShown("wall-bed-front"));
        Assert.True(IsShown("Feather pillow"));
        Assert.True(Teddy.Transform.Y > home.Y + 5); // far above the room, with the shelves

        Carry(Toy("Pia"), Bed);
        Assert.Equal(1, Bed.Count);
        Assert.True(IsShown("wall-bed-blanket-full"));
        if (leaves) LeaveAndComeBack();

        Tap("Wall bed"); // at the front of the bed, which folds it up as the cornice does
        WaitSeconds(1);
        Assert.Equal(0, Bed.Count);
        Assert.True(Person("Pia").GameObject.IsActiveInHierarchy);
        Assert.False(IsShown("wall-bed-blanket-full"));
        Tap("Wall bed/Doors/wall-bed-door-left-closed");
        AssertNear(home, Teddy.Transform.PositionXY, within: 0.02f);
        Tap(Teddy); // fails if no finger can reach it
    }

    [Fact]
    public void What_lies_on_the_mattress_is_folded_away_with_it_but_nobody_is()
    {
        const float DRUM_X = 740;

        FoldDown();
        Carry(Toy("drum"), DRUM_X, OVER_MATTRESS_Y);
        Carry(Toy("Pia"), 820, OVER_MATTRESS_Y);

        FoldUp();
        Assert.False(IsShown("drum"));
        Assert.True(IsShown("Pia"));
        Assert.Contains("Ground", Toy("Pia").Transform.Path);
        LeaveAndComeBack();

        FoldDown();
        Assert.True(IsShown("drum"));
        AssertNear(Board.Point(DRUM_X, MATTRESS_Y), Toy("drum").Transform.PositionXY, within: 0.1f);
    }

    [Fact]
    public void Nobody_vanishes_with_its_shelves_nor_in_a_pot_on_the_mattress()
    {
        Carry(Toy("Pia"), 720, 160); // onto the cupboard, whose top is one of the shelves
        Assert.Contains("Wall bed/Shelves", Toy("Pia").Transform.Path);
        FoldDown();
        Assert.True(IsShown("Pia"));

        Carry(Toy("Pot"), 835, OVER_MATTRESS_Y);
        Carry(Toy("Lumi"), Toy("Pot").Transform.PositionXY + new Vector2(0, 0.3f));
        Assert.Contains("Wall bed/Shelf/Pot", Toy("Lumi").Transform.Path);
        FoldUp();
        Assert.True(IsShown("Lumi"));
        Assert.Contains("Ground", Toy("Pot").Transform.Path);
    }

    [Fact]
    public void Left_in_the_middle_of_folding_it_is_a_whole_bed()
    {
        Press(Part<Clickable>("Wall bed")).Up(); // unlike a tap, this doesn't wait until the bed is down

        LeaveAndComeBack();

        Assert.True(IsShown("Feather pillow"));
        Tap("Wall bed");
        Assert.False(IsShown("Feather pillow"));
    }

    private void FoldDown() => Tap("Wall bed");

    private void FoldUp()
    {
        Tap("Wall bed/Stars/Cornice");
        WaitSeconds(1);
    }
}
