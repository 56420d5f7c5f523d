using Content;

namespace Play;

public class FairyHouseTests() : PlaceTest(FairyHouse.Definition)
{
    [Theory]
    [InlineData("Fern", 880, 500, "Dress mirror/Standing place")]
    [InlineData("Fern", 2310, 350, "Mushroom/Seat")]
    [InlineData("Fern", 3010, 260, "Leaf/Seat")]
    [InlineData("Fern", 3060, 620, "Millipede/Seat")]
    [InlineData("honey-pot", 1300, 40, "Fairy portraits/Shelf")]
    [InlineData("honey-pot", 2756, 170, "Mushroom/Shelf")]
    [InlineData("wool-blue", 3232, 200, "Knitting spider/Inside")]
    public void There_is_room_on_all_that_looks_like_it(string name, float x, float y, string place)
    {
        Carry(Toy(name), x, y);
        Assert.EndsWith(place, Toy(name).Transform.Parent!.Path);
    }

    [Fact]
    public void Whoever_is_put_into_the_dandelions_cup_rides_up_to_the_leaf()
    {
        Carry(Toy("Fern"), 2900, 500); // its fairy flies off
        float below = Toy("Fern").Transform.Y;
        Tap("Dandelion lift/lift-button-up");
        Pass(5);
        Assert.InRange(Toy("Fern").Transform.Y, below + 2, below + 4);
    }
}
