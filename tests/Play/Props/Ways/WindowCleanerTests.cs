using Content;
using Content.Ways;
using Framework.Custom;

namespace Play;

public class WindowCleanerTests() : PropTest(FurnishRoom)
{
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
        float top = platform.Y;
        float bucket = Toy("bucket").Transform.Y - top;
        (int Index, float Down, float Angle)[] places = [(1, 1.2f, 0), (2, 2.4f, 45), (1, 1.2f, 0), (0, 0, -45), (1, 1.2f, 0)];
        foreach ((int index, float down, float angle) in places)
        {
            Tap("Lever");
            WaitSeconds(1.2f);
            Assert.Equal(index, Part<StreetWindowCleanerElevator>("Lever").currentStateIndex);
            Assert.Equal((top - down, angle), (platform.Y, Maths.DeltaAngle(0, handle.LocalAngle)), Nearly);
            Assert.Equal(platform.Y + bucket, Toy("bucket").Transform.Y, 0.01f);
            SpriteRenderer rope = Part<SpriteRenderer>("Ropes/platform-rope");
            Assert.Equal(platform.Y, rope.Bounds.Min.Y, 0.1f);
        }

        Tap("Lever"); // left on the way, it is there
        LeaveAndComeBack();
        Assert.Equal(top - 2.4f, Part<Transform>("Platform").Y, 0.01f);

        static bool Nearly((float Y, float Angle) a, (float Y, float Angle) b) =>
            MathF.Abs(a.Y - b.Y) < 0.01f && MathF.Abs(a.Angle - b.Angle) < 0.1f;
    }

    [Fact]
    public void Its_windows_come_clean_when_they_are_wiped()
    {
        Assert.True(IsShown("Window/window-dirty"));
        Hold(Toy("squeegee"), Part<Transform>("Window").PositionXY + new Vector2(0, 0.8f)).Up();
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
