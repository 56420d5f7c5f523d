using Content;
using Content.Puzzles;

namespace Play;

/// <summary>
/// Tests the things for which the shadow on the puzzle island may wish, such as the crown and the snail. They can be taken to other places.
/// The island then gets new ones, so that the wishes can still be granted.
/// </summary>
public class PuzzleIslandTests() : PlaceTest(PuzzleIsland.Definition)
{
    [Fact]
    public void The_island_has_everything_for_which_the_shadow_may_wish()
    {
        foreach (Picture thing in ShadowHunts.Things) FindOnly(thing.Value.Name);
    }

    [Fact]
    public void Whoever_goes_to_another_place_in_the_crown_keeps_it_and_the_shadow_may_still_ask_for_one()
    {
        Carry(Toy("wish-crown"), Person("Nuri").socketData.hat!);
        Carry(Toy("Nuri"), SkullIsland.Definition);
        WaitSeconds(3);
        Assert.Contains("/Nuri/", FindOnly("wish-crown").Transform.Path);

        Enter(PuzzleIsland.Definition);
        Press(FindOnly("wish-crown")).Up(); // there is a new crown, and a finger can reach it
    }

    [Fact]
    public void The_snail_keeps_its_hat_on_and_none_is_doubled_though_that_is_the_crown()
    {
        // The snail goes to another place with the crown on its head.
        Socket head = Toy("wish-snail").GetComponentsBelow<Socket>().First(place => place.HasTag(SocketTagValues.CHARACTER_HAT));
        Carry(Toy("wish-crown"), head);
        Carry(Toy("wish-snail"), SkullIsland.Definition);
        Assert.Contains("/wish-snail/", FindOnly("wish-crown").Transform.Path);

        // The island has a new crown and a new snail, which a finger can reach. The new snail wears nothing.
        Enter(PuzzleIsland.Definition);
        Assert.DoesNotContain("/wish-snail/", FindOnly("wish-crown").Transform.Path);
        Press(FindOnly("wish-snail")).Up();

        // The first snail still has the only crown in the other place.
        Enter(SkullIsland.Definition);
        Assert.Contains("/wish-snail/", FindOnly("wish-crown").Transform.Path);
    }

    /// <summary>Finds the thing of this name, and fails if there are two in the place.</summary>
    private static Draggable FindOnly(string name) => Assert.Single(All<Draggable>(), thing => thing.Name == name);
}
