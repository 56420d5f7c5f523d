using Content;
using Content.Toys;

namespace Play;

public class ToyCarTests() : PropTest(Bench)
{
    private static void Bench(Stage room) => room.AddToyCar(300, 734);

    [Fact]
    public void It_rolls_on_the_way_it_was_dragged_and_stops_in_sight()
    {
        Carry(Toy("Toy car"), 500, 750);
        Pass(5);
        Assert.InRange(Board.Pixels(Toy("Toy car").Transform.X), 560, 850);
    }
}
