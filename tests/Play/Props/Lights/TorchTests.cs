using Content;
using Content.Lights;

namespace Play;

public class TorchTests() : PropTest(Bench)
{
    private static void Bench(Stage room) => room.AddTorch(300, 700);

    [Fact]
    public void It_shines_only_in_the_hand()
    {
        Finger finger = Hold(Toy("Torch"), Board.Point(700, 700));
        Assert.True(IsShown("Torch/Beam"));
        finger.Up();
        Assert.False(IsShown("Torch/Beam"));
    }
}
