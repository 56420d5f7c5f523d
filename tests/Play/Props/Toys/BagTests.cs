using Content.Household;
using Content.Plants;
using Content.Toys;
using Content;

namespace Play;

public class BagTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddToy(Bags.Backpack, 200, 734);
        room.AddToy(Bags.Handbag, 350, 734);
        room.AddToy(Bags.Purse, 500, 734);
        room.AddToy(Bags.Toolbox, 650, 734);
        room.AddToy(HouseholdThings.Vase, 800, 734);
        room.AddToy(Flowers.Rose, 950, 734);
        room.AddGroup("Rail", 1200, 300).AddHook(0, 0);
    }

    [Theory]
    [InlineData("Backpack", "Open/Inside")]
    [InlineData("Handbag", "Open/Inside")]
    [InlineData("Purse", "Open/Inside")]
    [InlineData("Toolbox", "Open/Inside")]
    [InlineData("vase", "Inside")]
    public void What_is_put_in_comes_along(string bag, string inside)
    {
        Carry(Toy("rose"), Part<Socket>($"{bag}/Picture/{inside}"));
        Carry(Toy(bag), 1100, 734);

        Assert.Equal(Toy(bag).Transform.X, Toy("rose").Transform.X, 0.5f);
    }

    [Fact]
    public void It_hangs_by_its_handle_open_or_shut()
    {
        Hang();
        float open = Toy("Handbag").Transform.Y;
        Assert.Equal(Part<Socket>("Rail/Hook").Transform.Y, open + Toy("Handbag").draggableCollider.Bounds.Size.Y, 0.1f);

        Carry(Toy("Handbag"), 1100, 734);
        Tap(Toy("Handbag"));
        Hang();
        Assert.Equal(open, Toy("Handbag").Transform.Y, 0.01f);

        void Hang() => Carry(Toy("Handbag"), Part<Socket>("Rail/Hook"));
    }
}
