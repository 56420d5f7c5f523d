using Content;
using Framework.Extensions;

namespace Play;

public class BinnedPizzaTests() : PlaceTest(Cafe.Definition)
{
    [Fact]
    public void No_half_eaten_pizza_grows_back_in_the_oven()
    {
        Socket oven = Part<Oven>("Pizza oven").ovenSocket;
        Draggable pizza = oven.Elements[0].GetRequiredComponent<Draggable>();
        Tap("Pizza oven/button-red");
        Pass(5);
        Tap("Pizza oven/Door/pizza-oven-door-1");
        Carry(pizza, oven.Transform.PositionXY + new Vector2(3, -1));
        Tap(pizza); // takes off a slice
        Pass(1);
        pizza.DestroyMe(); // binned
        Pass(32);
        Assert.Equal(0, oven.Count);
    }
}
