using Content;

namespace Play;

public class PuzzleIslandTests() : PlaceTest(PuzzleIsland.Definition)
{
    [Fact]
    public void Whoever_goes_to_another_place_in_the_crown_keeps_it_and_the_shadow_may_still_ask_for_one()
    {
        Carry(Toy("wish-crown"), Person("Nuri").socketData.hat!);
        Carry(Toy("Nuri"), SkullIsland.Definition);
        WaitSeconds(3);
        Assert.Contains("/Nuri/", Crown().Transform.Path);

        Enter(PuzzleIsland.Definition);
        Press(Crown()).Up(); // there is a new crown, and a finger can reach it

        static Draggable Crown() => Assert.Single(All<Draggable>(), thing => thing.Name == "wish-crown");
    }

    [Fact]
    public void The_snail_keeps_its_hat_on_and_none_is_doubled_though_that_is_the_crown()
    {
        Socket head = Toy("wish-snail").GetComponentsBelow<Socket>().First(place => place.HasTag(SocketTagValues.CHARACTER_HAT));
        Carry(Toy("wish-crown"), head);
        Carry(Toy("wish-snail"), SkullIsland.Definition);
        Assert.Contains("/wish-snail/", FindOnly("wish-crown").Transform.Path);

        Enter(PuzzleIsland.Definition);
        Assert.DoesNotContain("/wish-snail/", FindOnly("wish-crown").Transform.Path);
        Press(FindOnly("wish-snail")).Up();
        Enter(SkullIsland.Definition);
        Assert.Contains("/wish-snail/", FindOnly("wish-crown").Transform.Path);

        static Draggable FindOnly(string name) => Assert.Single(All<Draggable>(), thing => thing.Name == name);
    }
}
