using Content;
using Content.Shops;

namespace Play;

public class ToyMachineTests() : PropTest(Bench)
{
    private static void Bench(Stage room) => room.AddToyMachine(683, 620);

    [Fact]
    public void A_button_drops_a_toy_on_the_floor()
    {
        Tap("vending-button-star");
        Pass(2);

        Assert.True(Assert.Single(All<Draggable>()).GetLowestPoint < Part<Transform>("Vending machine").Y);
    }
}
