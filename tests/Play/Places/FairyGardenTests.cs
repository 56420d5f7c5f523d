using Content;
using static Content.Pictures.FairyGarden;

namespace Play;

public class FairyGardenTests() : PlaceTest(FairyGarden.Definition)
{
    [Fact]
    public void No_meadow_shows_through_an_empty_tulip()
    {
        const float LIP = 0.74f; // units: the lowest point of its front's edge
        Assert.InRange(TulipSeatBack.DrawnArea.Min.Y, TulipSeatFront.DrawnArea.Min.Y, LIP - 0.02f);
    }

    [Theory]
    [InlineData("Clover", 250, 320, "Red cap")]
    [InlineData("Clover", 1180, 235, "Rainbow tree")]
    [InlineData("Clover", 1900, 705, "Pond/Bath")]
    [InlineData("Clover", 2506, 760, "Stream")]
    [InlineData("Clover", 2620, 625, "Bridge")]
    [InlineData("Clover", 3800, 295, "Snail bus")]
    [InlineData("frog", 1760, 677, "lily-pad-flower")]
    [InlineData("frog", 2506, 762, "Stream")]
    [InlineData("hedgehog", 1982, 759, "Nest")]
    [InlineData("owl", 1100, 386, "Rainbow tree")]
    [InlineData("yo-yo", 450, 463, "Giant daisy")]
    [InlineData("yo-yo", 1510, 503, "Vine swing")]
    [InlineData("red-paper-lantern", 2820, 115, "Lamp vine")]
    [InlineData("blueberries", 2880, 377, "Parrot's stand")]
    [InlineData("strawberry", 1130, 332, "Chameleon")]
    [InlineData("strawberry", 4070, 472, "Head/Mouth")]
    public void All_that_looks_as_if_it_had_room_or_a_mouth_takes_what_is_let_go_there(string name, float x, float y, string place)
    {
        Draggable thing = Toy(name);
        Carry(thing, x, y);
        Assert.Contains($"/{place}/", thing.Transform.Path);
    }
}
