using Content;
using Framework.Custom;
using Framework.Extensions;
using Framework.UI;

namespace Play;

public class BallroomTests() : PlaceTest(Ballroom.Definition)
{
    private static Socket Throne => Part<Socket>("King's throne/Seat");

    [Fact]
    public void An_empty_throne_calls_its_king_from_the_buffet_and_from_another_place()
    {
        Press(Part<Clickable>("King's throne")).Rest(frames: 15).Up(); // a long press, as small children do
        WaitSeconds(1);
        Assert.Equal("Cornelius", Assert.Single(Throne.Elements).Name);
        Assert.Equal(CharacterState.Sitting, Person("Cornelius").state);

        Carry(Toy("Cornelius"), Fairground.Definition);
        Enter(Ballroom.Definition);
        Assert.Empty(Throne.Elements);

        Tap("King's throne");
        WaitSeconds(1);
        Assert.Equal("Cornelius", Assert.Single(Throne.Elements).Name);
        Enter(Fairground.Definition);
        Assert.DoesNotContain(All<CharacterController>(includeInactive: true), person => person.Name == "Cornelius");
    }

    [Fact]
    public void The_wheel_of_the_fair_stands_on_the_ground_behind_the_door()
    {
        // All in pixels of the picture that shows the view through the door.
        const int WIDTH = 146;
        const int HEIGHT = 256;
        const int WHEEL_X = 99;
        const int SKY_Y = 90;
        const int FOOT_OF_WHEEL_Y = 214; // right above the hill
        var pixels = new byte[WIDTH * HEIGHT * 4];
        Pictures.Ballroom.StairView.Pixels.Paint(pixels, WIDTH, HEIGHT);
        Assert.NotEqual(ColorAt(SKY_Y), ColorAt(FOOT_OF_WHEEL_Y));

        int ColorAt(int y) => BitConverter.ToInt32(pixels, (y * WIDTH + WHEEL_X) * 4);
    }

    [Theory, InlineData("Seraphina", 0), InlineData("Isolde", 80)]
    public void Who_hangs_by_the_head_from_a_finger_on_a_cloud_sits_on_it(string name, float offsetX)
    {
        Vector2 aboveCloud = Here.Place.Point(2010 + offsetX, 370);
        LookAt(Here.Place.Point(1780, 0).X); // shows both the person and the cloud
        Vector2 head = Person(name).Head!.Bounds.Center.XY();
        FingerDown(head).MoveTo(head + new Vector2(0, 0.1f)).MoveTo(aboveCloud, frames: 8).Rest(frames: 12).Up();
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
        Assert.True(mirrorCamera.Transform.X > Person("Aurelio").Transform.X); // the picture is mirrored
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

    [Fact]
    public void A_throne_on_which_somebody_sits_calls_nobody()
    {
        Carry(Toy("Aurelio"), Throne);
        Tap("King's throne");
        WaitSeconds(1);
        Assert.Equal("Aurelio", Assert.Single(Throne.Elements).Name);
        Assert.NotNull(Person("Cornelius").GetComponentAbove<Socket>());
    }

    [Fact]
    public void A_finger_that_slides_the_room_by_a_throne_calls_nobody()
    {
        Finger finger = Press(Part<Clickable>("King's throne"));
        finger.MoveTo(finger.WorldPoint - new Vector2(3, 0), frames: 5).Up();
        WaitSeconds(1);
        Assert.Empty(Throne.Elements);
    }

    [Fact]
    public void A_throne_calls_its_king_out_of_the_open_strip()
    {
        PeopleStrip.Show(MenuCharacterBase.GetIndexFromCharacter(Person("Cornelius")), force: true);
        WaitSeconds(1);
        PeopleStrip.AddCharacter(Toy("Cornelius"));
        WaitSeconds(1);
        Tap("King's throne");
        WaitSeconds(2);
        Assert.Equal("Cornelius", Assert.Single(Throne.Elements).Name);
        Assert.DoesNotContain(Scenes.FindComponents<MenuCharacterElement>(), photograph => photograph.Name.EndsWith("Cornelius"));
        Restart();
        Assert.Equal("Cornelius", Assert.Single(Throne.Elements).Name);
        Assert.Single(All<CharacterController>(includeInactive: true), person => person.Name == "Cornelius");
    }
}
