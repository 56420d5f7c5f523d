using Content;

namespace Play;

public class RoofTests() : PlaceTest(Roof.Definition)
{
    [Theory]
    [InlineData(1555)]
    [InlineData(1815)]
    public void Beside_the_window_cleaner_there_is_room_for_others_and_their_tools(float x)
    {
        Carry(Toy("Wilma"), x, 283);
        Assert.Contains("/Platform/Standing place/", Toy("Wilma").Transform.Path);
        Assert.All(["Sponge", "squeegee"], tool => Assert.NotNull(Reach.FindTouchableSpot(Toy(tool))));
    }

    [Fact]
    public void A_plant_under_the_tanks_tap_grows_for_good()
    {
        const float GROWTH = 1.3f;
        Carry(Toy("potted-plant"), 1224, 640); // below the tank's tap
        float sizeBefore = Size();
        Tap("Water tank/tank-tap");
        WaitSeconds(1.5f);
        Assert.Equal(GROWTH * sizeBefore, Size(), 0.01f);
        LeaveAndComeBack();
        Assert.Equal(GROWTH * sizeBefore, Size(), 0.01f);

        static float Size() => Toy("potted-plant").GetComponentBelow<SpriteRenderer>()!.Transform.LocalScale.Y;
    }
}
