using Content;

namespace Play;

public class SalonTests() : PlaceTest(Salon.Definition)
{
    [Theory]
    [InlineData("teddy-bear", 2850, 470, "Tanning bed/Bed")]
    [InlineData("teddy-bear", 2500, 130, "Face painter/Shelf")]
    [InlineData("beverage-box", 3650, 570, "Foot tub/Inside")]
    [InlineData("beverage-box", 3650, 500, "Foot tub/Shelf")]
    [InlineData("beverage-box", 1560, 170, "Hair machine/Shelf")]
    [InlineData("hair-dryer", 1810, 440, "Styling table/Shelf")] // above an open drawer
    public void Machines_and_empty_chairs_take_toys(string name, float x, float y, string path)
    {
        RemoveEverybody();
        Carry(Toy(name), x, y);
        Assert.EndsWith(path, Toy(name).Transform.Parent!.Path);
    }
}
