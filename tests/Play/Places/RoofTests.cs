using Content;

namespace Play;

public class RoofTests() : PlaceTest(Roof.Definition)
{
    [Fact]
    public void A_plant_under_the_tanks_tap_grows_for_good()
    {
        Carry(Toy("potted-plant"), 1224, 640);
        float small = Size();
        Tap("Water tank/tank-tap");
        Pass(1.5f);
        Assert.Equal(1.3f * small, Size(), 0.01f);
        LeaveAndComeBack();
        Assert.Equal(1.3f * small, Size(), 0.01f);

        static float Size() => Toy("potted-plant").GetComponentBelow<SpriteRenderer>()!.Transform.LocalScale.Y;
    }
}
