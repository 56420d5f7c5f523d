using Content;
using Content.Ways;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests a platform on ropes, from which people clean the windows of a house. Each tap on its lever moves it by a storey: down to the
/// lowest of three, and then up again.
/// </summary>
public class WindowCleanerTests() : PropTest(FurnishRoom)
{
    private const float STOREY_HEIGHT = 1.2f; // units

    private static void FurnishRoom(Stage room)
    {
        room.AddWindowCleaner(500, 600).Boards.AddToy(Icons.Bucket, Stuff.LightMetal, -130, height: 60);
        room.AddToy(Pictures.Roof.Squeegee, Stuff.Plastic, 1000, 700).Wipes();
    }

    [Fact]
    public void Its_lever_takes_it_down_and_up_again_with_all_that_is_on_it()
    {
        Transform platform = Part<Transform>("Platform");
        Transform handle = Part<Transform>("Lever/Handle");
        SpriteRenderer rope = Part<SpriteRenderer>("Ropes/platform-rope");
        float top = platform.Y;
        float bucketAbovePlatform = Toy("bucket").Transform.Y - top;
        foreach (int storeysBelowTop in new int[] { 1, 2, 1, 0, 1 })
        {
            Tap("Lever");
            WaitSeconds(1.2f);
            Assert.Equal(storeysBelowTop, Part<StreetWindowCleanerElevator>("Lever").currentStateIndex);
            Assert.Equal(top - storeysBelowTop * STOREY_HEIGHT, platform.Y, 0.01f);
            float handleAngle = 45 * (storeysBelowTop - 1); // upright for the middle storey
            Assert.Equal(handleAngle, Maths.DeltaAngle(0, handle.LocalAngle), 0.1f);
            Assert.Equal(platform.Y + bucketAbovePlatform, Toy("bucket").Transform.Y, 0.01f);
            Assert.Equal(platform.Y, rope.Bounds.Min.Y, 0.1f); // the ropes reach down to the platform
        }

        // If the child leaves while the platform moves, it has arrived when they come back.
        Tap("Lever");
        LeaveAndComeBack();
        Assert.Equal(top - 2 * STOREY_HEIGHT, Part<Transform>("Platform").Y, 0.01f);
    }

    [Fact]
    public void Its_windows_come_clean_when_they_are_wiped()
    {
        Assert.True(IsShown("Window/window-dirty"));
        Hold(Toy("squeegee"), Part<Transform>("Window").PositionXY + new Vector2(0, 0.8f)).Up(); // over the middle of the pane
        Assert.False(IsShown("Window/window-dirty"));
        Assert.True(IsShown("Window/window-clean"));
    }

    [Fact]
    public void Its_windows_are_lit_at_night()
    {
        Assert.False(IsShown("Window/Light"));
        Sky.SetDayTime(false);
        WaitSeconds(2);
        Assert.True(IsShown("Window/Light"));
    }
}
