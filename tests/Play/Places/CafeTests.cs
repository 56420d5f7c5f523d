using Content;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

/// <summary>Tests the café's burgers and its pizza oven.</summary>
public class CafeTests() : PlaceTest(Cafe.Definition)
{
    [Fact]
    public void What_is_no_part_of_a_burger_stands_at_the_burger_board()
    {
        Carry(Toy("hot-dog"), Part<Transform>("Burger board").PositionXY + new Vector2(0, 0.3f));
        Assert.Equal("Counter top", Toy("hot-dog").Transform.Parent!.Parent!.Name);
    }

    [Fact]
    public void A_burger_is_ready_with_a_ding_also_after_something_has_burnt_in_the_oven()
    {
        Socket board = Part<BurgerMaking>("Burger board/Spot").GetRequiredComponent<Socket>();
        Carry(Toy("sausage-raw"), Part<Oven>("Pizza oven").ovenSocket);
        Tap("Pizza oven/button-red"); // on
        WaitUntil(() => CountPlaying(Sounds.Appliance.Burnt) > 0, maxSeconds: 12);
        Tap("Pizza oven/button-red"); // off
        WaitSeconds(1);

        // A burger needs the bottom of a bun, a patty and the top of a bun.
        Carry(Toy("Bun bottom(Clone)"), board);
        Carry(Toy("patty-meat-raw(Clone)"), board);
        Assert.Equal(0, CountPlaying(Sounds.Kitchen.Ding));
        Assert.Equal(0, CountPlaying(Sounds.Appliance.Burnt));
        Hold(Toy("bun-top(Clone)"), board.Transform.PositionXY).Up();
        WaitUntil(() => CountPlaying(Sounds.Kitchen.Ding) + CountPlaying(Sounds.Appliance.Burnt) > 0, maxSeconds: 3);
        Assert.Equal(1, CountPlaying(Sounds.Kitchen.Ding));
        Assert.Equal(0, CountPlaying(Sounds.Appliance.Burnt));
    }

    [Fact]
    public void No_half_eaten_pizza_grows_back_in_the_oven()
    {
        Socket oven = Part<Oven>("Pizza oven").ovenSocket;
        Draggable pizza = oven.Elements[0].GetRequiredComponent<Draggable>();

        // The pizza is baked, taken out, and half eaten.
        Tap("Pizza oven/button-red");
        WaitSeconds(5);
        Tap("Pizza oven/Door/pizza-oven-door-1");
        Carry(pizza, oven.Transform.PositionXY + new Vector2(3, -1));
        Tap(pizza); // takes off a slice
        WaitSeconds(1);

        pizza.DestroyMe(); // as a bin does
        WaitSeconds(32); // what was thrown away comes back after 30 seconds
        Assert.Equal(0, oven.Count);
    }
}
