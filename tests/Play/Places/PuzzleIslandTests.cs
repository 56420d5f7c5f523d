using Content;

namespace Play;

public class PuzzleIslandTests() : PlaceTest(PuzzleIsland.Definition)
{
    [Theory]
    [InlineData("crab", 918, 200, "Rope bridge/Shelf")]
    [InlineData("Nuri", 918, 290, "Rope bridge/Standing place")] // between two others
    [InlineData("parrot", 524, 250, "Sleepy head/Shelf")] // its nest
    [InlineData("crab", 1274, 250, "Giving head/Shelf")]
    [InlineData("Nuri", 1274, 250, "Giving head/Standing place")]
    [InlineData("wish-drum", 1274, 690, "Giving hands/Inside")]
    [InlineData("Nuri", 2170, 480, "Steps/Shelf")]
    [InlineData("Nuri", 1384, 460, "Cloud/Shelf")]
    [InlineData("Bridge monkey", 3690, 120, "vine-2/Animal's place")]
    public void There_is_room_on_all_that_looks_like_it(string name, float x, float y, string place)
    {
        Carry(Toy(name), x, y);
        Assert.EndsWith(place, Toy(name).Transform.Parent!.Path);
    }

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
