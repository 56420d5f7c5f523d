using Content;
using Content.Art;

namespace Play;

public class EaselTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddEasel(683, 640);

    [Fact]
    public void The_stamp_leaves_a_print_and_comes_away()
    {
        Carry(Toy("stamp"), Part<Socket>("Easel/Paper"));
        Assert.Equal("prints-2", SpriteOf("Easel/prints-1"));
        Assert.Equal("Shelf", Toy("stamp").Transform.Parent!.Name);
    }
}
