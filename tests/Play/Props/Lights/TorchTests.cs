using Content;
using Content.Lights;

namespace Play;

public class TorchTests() : PropTest(Bench)
{
    private static void Bench(Stage room) => room.Toy(Torches.Torch, 300, 700);

    [Fact]
    public void It_comes_on_in_the_hand_and_shines_until_it_is_tapped()
    {
        Carry(Toy("Torch"), 700, 700);
        LeaveAndComeBack();
        Assert.True(IsShown("Torch/Beam"));

        Tap(Toy("Torch"));
        Assert.False(IsShown("Torch/Beam"));
    }
}
