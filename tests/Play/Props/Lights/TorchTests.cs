using Content;
using Content.Lights;
using Content.Toys;

namespace Play;

public class TorchTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddToy(Torches.Torch, 300, 700);
        room.AddToy(Bags.Toolbox, 1000, 700);
    }

    [Fact]
    public void It_comes_on_in_the_hand_and_shines_until_it_is_tapped()
    {
        Carry(Toy("Torch"), 700, 700);
        LeaveAndComeBack();
        Assert.True(IsShown("Torch/Beam"));

        Tap(Toy("Torch"));
        Assert.False(IsShown("Torch/Beam"));
    }

    [Fact]
    public void Packed_while_it_shines_it_is_in_the_box()
    {
        Carry(Toy("Torch"), Part<Socket>("Toolbox/Picture/Open/Inside"));
        Assert.True(IsShown("Torch/Beam"));
        Assert.Equal(Toy("Toolbox").Transform.X, Toy("Torch").draggableCollider.Bounds.Center.X, 0.5f);
    }
}
