using Content;
using Content.Pirates;
using Content.Toys;

namespace Play;

public class HutTests : PropTest
{
    [Fact]
    public void A_toy_that_is_let_go_in_a_hut_stays_there_and_not_with_the_girl_who_has_come_out()
    {
        Furnish(room =>
        {
            room.AddHidingHut(SkullIslanders.Hider, 600, 610);
            room.AddToy(CuddlyToys.Cat, 900, 740);
        });
        Tap("Hiding hut/Door");
        WaitSeconds(1);
        Carry(Toy("cat"), 610, 520);
        Assert.True(Part<Socket>("Hiding hut/Floor/Inside").IsHoldingMe(Toy("cat").GameObject), Toy("cat").Transform.Path);

        Tap("Hiding hut/Door frame");
        Assert.False(IsShown("cat"));
        Tap("Hiding hut/Door");
        Assert.True(IsShown("cat"));
    }
}
