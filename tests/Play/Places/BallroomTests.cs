using Content;
using Framework.Custom;

namespace Play;

/// <summary>Tests the ballroom: its clouds, looking-glass and curtains, the dance, and the view through its door.</summary>
public class BallroomTests() : PlaceTest(Ballroom.Definition)
{
    [Fact]
    public void The_wheel_of_the_fair_stands_on_the_ground_behind_the_door()
    {
        // The picture of the view through the door, in pixels.
        const int WIDTH = 146;
        const int HEIGHT = 256;
        const int WHEEL_X = 99;
        const int SKY_Y = 90;
        const int FOOT_OF_WHEEL_Y = 214; // right above the hill
        const int BYTES_PER_PIXEL = 4;
        var pixels = new byte[WIDTH * HEIGHT * BYTES_PER_PIXEL];
        Pictures.Ballroom.StairView.Pixels.Paint(pixels, WIDTH, HEIGHT);
        Assert.NotEqual(ColorAt(SKY_Y), ColorAt(FOOT_OF_WHEEL_Y)); // no sky is seen below the wheel

        int ColorAt(int y) => BitConverter.ToInt32(pixels, (y * WIDTH + WHEEL_X) * BYTES_PER_PIXEL);
    }

    /// <param name="offsetX">How far to the right of the cloud's middle the finger lets go, in pixels.</param>
    [Theory, InlineData("Seraphina", 0), InlineData("Isolde", 80)]
    public void Who_hangs_by_the_head_from_a_finger_on_a_cloud_sits_on_it(string name, float offsetX)
    {
        const float CLOUD_X = 2010; // pixels
        Vector2 aboveCloud = Here.Place.Point(CLOUD_X + offsetX, 370);
        LookAt(Here.Place.Point(1780, 0).X); // shows both the person and the cloud
        Vector2 head = Person(name).Head!.Bounds.Center.XY();
        Vector2 liftedHead = head + new Vector2(0, 0.1f);
        FingerDown(head).MoveTo(liftedHead).MoveTo(aboveCloud, frames: 8).Rest(frames: 12).Up();
        WaitSeconds(1);
        Assert.Contains("/Cloud 3/", Toy(name).Transform.Path);
    }

    [Fact]
    public void Who_stands_before_the_looking_glass_sees_themselves_beside_them()
    {
        Carry(Toy("Aurelio"), 2880, 600);
        LookingGlass glass = Part<LookingGlass>("Looking-glass/Glass");
        Camera mirrorCamera = glass.GetComponentBelow<Camera>()!;
        Assert.True(mirrorCamera.IsEnabled);
        Assert.True(mirrorCamera.Transform.X > Person("Aurelio").Transform.X); // so his reflection is beside him, and not behind his head
    }

    [Fact]
    public void The_curtains_rustle()
    {
        Press(Part<Clickable>("Curtains")).Up();
        Assert.Equal(1, CountPlaying(Sounds.Tap.Rustle));
    }

    [Fact]
    public void The_host_leaves_his_buffet_for_a_dance()
    {
        Tap("Dance button");
        WaitSeconds(2);
        Assert.Equal("Dancer", Person("Cornelius").GetComponentAbove<Socket>()!.Transform.Parent!.Name);
        WaitSeconds(10);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Cornelius")));
    }

    [Fact]
    public void A_ring_in_the_hand_of_the_lady_with_the_mask_shows_beside_the_next_chair()
    {
        Carry(Toy("ring"), Person("Leonora").socketData.handLeft!);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("ring")));
    }
}
