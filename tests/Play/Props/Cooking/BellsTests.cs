using Content;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

public class BellsTests() : PlaceTest(Cafe.Definition)
{
    [Fact]
    public void A_burger_is_ready_with_a_ding_also_after_something_has_burnt_in_the_oven()
    {
        Socket board = Part<BurgerMaking>("Burger board/Spot").GetRequiredComponent<Socket>();
        Carry(Toy("sausage-raw"), Part<Oven>("Pizza oven").ovenSocket);
        Tap("Pizza oven/button-red");
        PassUntil(() => Voices(Sounds.Appliance.Burnt) > 0, atMost: 12);
        Tap("Pizza oven/button-red");
        Pass(1);

        foreach (string part in (string[])["Bun bottom(Clone)", "patty-meat-raw(Clone)"]) Carry(Toy(part), board);
        Assert.Equal((0, 0), (Voices(Sounds.Kitchen.Ding), Voices(Sounds.Appliance.Burnt)));
        Hold(Toy("bun-top(Clone)"), board.Transform.PositionXY).Up();
        PassUntil(() => Voices(Sounds.Kitchen.Ding) + Voices(Sounds.Appliance.Burnt) > 0, atMost: 3);
        Assert.Equal((1, 0), (Voices(Sounds.Kitchen.Ding), Voices(Sounds.Appliance.Burnt)));
    }
}
