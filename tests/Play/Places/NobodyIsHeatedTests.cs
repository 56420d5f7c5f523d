using Content;
using Framework.Extensions;

namespace Play;

public class NobodyIsHeatedTests() : PlaceTest(Kitchen.Definition)
{
    [Fact]
    public void The_dog_is_out_of_the_microwave_before_that_starts()
    {
        Socket dish = Part<MicrowaveOven>("Microwave").socket;
        Tap("Microwave/Door/microwave-door-1");
        Carry(Toy("Dog"), dish);
        Tap("Microwave/Start");
        Pass(1);
        Assert.Equal(0, dish.Count);
        Assert.NotNull(Reach.SpotOn(Toy("Dog")));
    }

    [Fact]
    public void Neither_is_a_pot_baked_in_which_it_hides()
    {
        Socket inside = Part<Oven>("Stove/Oven").ovenSocket;
        Carry(Toy("Dog"), Toy("Drum pot").Transform.PositionXY + new Vector2(0, 0.4f));
        Assert.True(Toy("Dog").IsChildOf(Toy("Drum pot")));
        Carry(Toy("Drum pot"), inside);
        Tap("Stove/Oven/Door/oven-door-3");
        Pass(1);
        Assert.Equal(0, inside.Count);
        Assert.NotNull(Reach.SpotOn(Toy("Drum pot")));
    }
}
