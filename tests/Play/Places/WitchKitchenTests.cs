using Content;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

public class WitchKitchenTests() : PlaceTest(WitchKitchen.Definition)
{
    private const string BAT_POTION = "thing-juice";

    [Fact]
    public void The_bat_potion_is_drunk_and_may_still_go_into_the_cauldron()
    {
        Draggable potion = Toy(BAT_POTION);
        LiquidItem drink = potion.GetRequiredComponent<LiquidItem>();

        Hold(potion, Person("Jabari").socketData.mouth!.Transform.PositionXY).Rest(frames: 20).Up();
        Assert.InRange(drink.Percent, 0, 0.95f);

        WaitSeconds(1);
        Carry(potion, Find<CorvelleSecondCauldron>().ingredientSockets);
        Assert.True(potion.IsRespawning);
    }

    [Fact]
    public void Whoever_is_given_the_bat_potion_empties_it_and_flies()
    {
        CharacterController who = Person("Jabari");
        Carry(Toy(BAT_POTION), who.socketData.mouth!);
        Assert.Equal(0, Toy(BAT_POTION).GetRequiredComponent<LiquidItem>().Percent);
        Assert.NotNull(who.GetComponentBelow<SpecialSeeds>());
    }
}
