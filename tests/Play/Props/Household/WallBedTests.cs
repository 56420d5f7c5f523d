using Content;
using Content.Cooking;
using Content.Household;

namespace Play;

public class WallBedTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        var shelves = room.AddWallBed(640, 600);
        shelves.Middle.AddToy(Icons.TeddyBear, Stuff.Plush, -100, height: 70).BehavesLikeDoll();
        room.AddPerson(Cast.Pia, 1100, 720);
        room.AddPerson(Cast.Lumi, 1200, 720);
        room.AddToy(Icons.Drum, Stuff.Wood, 300, 720, height: 60);
        room.AddToy(Cookware.Pot, 200, 720);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Folded_up_it_throws_the_sleeper_out_and_has_its_toys_again(bool leaves)
    {
        Vector2 home = Toy("teddy-bear").Transform.PositionXY;
        Tap("Wall bed");
        Assert.Equal((true, true), (IsShown("wall-bed-front"), IsShown("Feather pillow")));
        Assert.True(Toy("teddy-bear").Transform.Y > home.Y + 5);

        Carry(Toy("Pia"), Part<Socket>("Wall bed/Bed"));
        Assert.Equal((1, true), (Part<Socket>("Wall bed/Bed").Count, IsShown("wall-bed-blanket-full")));
        if (leaves) LeaveAndComeBack();

        Tap("Wall bed");
        WaitSeconds(1);
        Assert.Equal(0, Part<Socket>("Wall bed/Bed").Count);
        Assert.True(Person("Pia").GameObject.IsActiveInHierarchy);
        Assert.False(IsShown("wall-bed-blanket-full"));
        Tap("Wall bed/Doors/wall-bed-door-left-closed");
        AssertNear(home, Toy("teddy-bear").Transform.PositionXY, within: 0.02f);
        Tap(Toy("teddy-bear"));
    }

    [Fact]
    public void What_lies_on_the_mattress_is_folded_away_with_it_but_nobody_is()
    {
        Tap("Wall bed");
        Carry(Toy("drum"), 740, 400);
        Carry(Toy("Pia"), 820, 400);

        Tap("Wall bed/Stars/Cornice");
        WaitSeconds(1);
        Assert.Equal((false, true), (IsShown("drum"), IsShown("Pia")));
        Assert.Contains("Ground", Toy("Pia").Transform.Path);
        LeaveAndComeBack();

        Tap("Wall bed");
        Assert.True(IsShown("drum"));
        AssertNear(Board.Point(740, 500), Toy("drum").Transform.PositionXY, within: 0.1f);
    }

    [Fact]
    public void Nobody_vanishes_with_its_shelves_nor_in_a_pot_on_the_mattress()
    {
        Carry(Toy("Pia"), 720, 160);
        Assert.Contains("Wall bed/Shelves", Toy("Pia").Transform.Path);
        Tap("Wall bed");
        Assert.True(IsShown("Pia"));

        Carry(Toy("Pot"), 835, 400);
        Carry(Toy("Lumi"), Toy("Pot").Transform.PositionXY + new Vector2(0, 0.3f));
        Assert.Contains("Wall bed/Shelf/Pot", Toy("Lumi").Transform.Path);
        Tap("Wall bed/Stars/Cornice");
        WaitSeconds(1);
        Assert.True(IsShown("Lumi"));
        Assert.Contains("Ground", Toy("Pot").Transform.Path);
    }

    [Fact]
    public void Left_in_the_middle_of_folding_it_is_a_whole_bed()
    {
        Press(Part<Clickable>("Wall bed")).Up();

        LeaveAndComeBack();

        Assert.True(IsShown("Feather pillow"));
        Tap("Wall bed");
        Assert.False(IsShown("Feather pillow"));
    }
}
