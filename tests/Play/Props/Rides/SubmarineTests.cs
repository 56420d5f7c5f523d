using Content;
using Content.Rides;

namespace Play;

public class SubmarineTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddSubmarine(683, 640);

    [Fact]
    public void After_a_return_the_flag_waves_the_fish_swims_and_the_balloon_bobs_up_on_its_string()
    {
        Vector2 aloft = Part<Transform>("Tied balloon").PositionXY;
        Tap("Tied balloon");
        Assert.True(Part<Transform>("Tied balloon").X > aloft.X + 0.3f);
        LeaveAndComeBack();
        Sprite? flag = Part<SpriteRenderer>("Flag/flag-1").Sprite;
        float fish = Part<Transform>("Porthole/Fish").X;

        WaitSeconds(0.3f);
        Assert.NotSame(flag, Part<SpriteRenderer>("Flag/flag-1").Sprite);
        Assert.NotEqual(fish, Part<Transform>("Porthole/Fish").X);
        Assert.Equal(MaskInteraction.Inside, Part<SpriteRenderer>("Porthole/blowfish").MaskInteraction);

        WaitSeconds(10);
        AssertNear(aloft, Part<Transform>("Tied balloon").PositionXY, within: 0.15f);
    }
}
