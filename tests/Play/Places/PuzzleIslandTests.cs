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

    [Theory]
    [InlineData(1662, 350)] // asleep on the cave
    [InlineData(2279, 402)] // on the steps
    [InlineData(3837, 142)] // head down
    [InlineData(4384, 395)] // on its post
    public void Each_monkey_eats_what_is_held_to_its_mouth(float x, float y)
    {
        Draggable mango = Toy("mango");
        Carry(mango, Here.Place.Point(x, y) + mango.Transform.PositionXY - mango.draggableCollider.Bounds.Center.XY());
        Assert.True(mango.IsRespawning);
    }
}
