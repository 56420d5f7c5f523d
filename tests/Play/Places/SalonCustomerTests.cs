using Content;
using Framework.Extensions;

namespace Play;

public class SalonCustomerTests() : PlaceTest(Salon.Definition)
{
    [Fact]
    public void Who_sits_there_at_the_first_visit_is_made_over_at_a_touch()
    {
        Tap("sticker-start");
        Tap("hair-machine-ok");
        Pass(4);
        Assert.Single(Who("Fergus").socketData.face!.Elements);
        Assert.Equal(Part<HairMachine>("Hair machine").hairs[0].characterHair!.normalSprite,
            Who("Beatrice").FindOwn<CharacterHair>()!.normalSprite);
    }
}
