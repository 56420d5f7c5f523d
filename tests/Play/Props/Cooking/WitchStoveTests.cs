using Content;
using Content.Cooking;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

public class WitchStoveTests() : PropTest(FurnishRoom)
{
    private static CorvelleSecondStove.Stove[] Burners => [.. All<CorvelleSecondStove>()[0].stoveList];

    private static FoodItem Fish => Toy("Raw fish").GetRequiredComponent<FoodItem>();

    private static void FurnishRoom(Stage room)
    {
        room.AddWitchStove(683, 604);
        room.AddToy(WitchStoves.NewFlatPan(), 300, 720);
        room.AddToy(ClayOvens.NewRawFish(), 1100, 720);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Food_cooks_on_a_glowing_burner_by_itself_or_in_a_pan(bool isInPan)
    {
        if (isInPan) Carry(Toy("Flat pan"), Burners[0].socket);
        Tap(Burners[0].switcher);
        WaitSeconds(0.5f);
        Assert.Equal(1, Burners[0].heatSprite.GetUnlitColor().A);

        if (isInPan) Carry(Toy("Raw fish"), Burners[0].socket.Transform.PositionXY + new Vector2(0, 0.3f));
        else Carry(Toy("Raw fish"), Burners[0].socket);
        Assert.True(Fish.IsChildOf(Burners[0].socket));
        WaitSeconds(1);
        LeaveAndComeBack();
        WaitSeconds(4.5f);
        Assert.True(Fish.isCooked);
        Assert.False(Fish.isBurned);

        Tap(Burners[0].switcher);
        WaitSeconds(5);
        Assert.False(Fish.isBurned);
        Assert.Equal(0, Burners[0].heatSprite.GetUnlitColor().A);
    }

    [Fact]
    public void What_is_taken_off_the_fire_cooks_no_further()
    {
        Carry(Toy("Raw fish"), Burners[1].socket);
        Tap(Burners[1].switcher);
        WaitSeconds(1);
        Carry(Toy("Raw fish"), 1100, 720);
        WaitSeconds(5);
        Assert.False(Fish.isCooked);
    }

    [Fact]
    public void A_hasty_second_touch_changes_nothing_and_leaving_at_once_finishes_the_first()
    {
        Press(Burners[2].switcher).Up();
        WaitSeconds(0.25f);
        Press(Burners[2].switcher).Up();
        LeaveAndComeBack();
        WaitSeconds(1);
        Assert.True(Burners[2].isOn);
        Assert.Equal(1, Burners[2].heatSprite.GetUnlitColor().A);
        Assert.Equal(CorvelleSecondStove.On, Burners[2].switcher.GetRequiredComponent<SpriteRenderer>().GetUnlitColor());
    }
}
