using Content;

namespace Play;

public class PuzzleIslandTests() : PlaceTest(PuzzleIsland.Definition)
{
    [Fact]
    public void Whoever_goes_to_another_place_in_the_crown_keeps_it_and_the_shadow_may_still_ask_for_one()
    {
        Carry(Toy("wish-crown"), Who("Nuri").socketData.hat!);
        Carry(Toy("Nuri"), SkullIsland.Definition);
        Pass(3);
        Assert.Contains("/Nuri/", Crown().Transform.Path);

        Enter(PuzzleIsland.Definition);
        Press(Crown()).Up();

        static Draggable Crown() => Assert.Single(All<Draggable>(), thing => thing.Name == "wish-crown");
    }
}
