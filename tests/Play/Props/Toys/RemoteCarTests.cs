using Content;
using Content.Toys;
using Framework.Extensions;

namespace Play;

public class RemoteCarTests() : PropTest(FurnishRoom)
{
    private static Draggable Car => Toy("Remote-controlled car");

    // In use it is before the camera, outside the room.
    private static bool IsRemoteOut => Find<RemoteControl>().GameObject.IsActiveInHierarchy;

    private static void FurnishRoom(Stage room)
    {
        room.AddRemoteCar(500, 720);
        room.AddPerson(Cast.Zuri, 300, 730);
    }

    [Fact]
    public void It_drives_while_a_button_is_held_and_is_a_toy_again_after_a_press_beside_the_pad()
    {
        Vector2 start = Car.Transform.PositionXY;
        Tap(Car);
        Assert.True(IsRemoteOut);

        Finger finger = Press(Find<Clickable>("remote-right"));
        WaitSeconds(0.5f);
        finger.Up();
        Vector2 there = Car.Transform.PositionXY;
        Assert.True(there.X > start.X + 1);
        WaitSeconds(0.5f);
        Assert.Equal(there, Car.Transform.PositionXY);
        Assert.True(IsRemoteOut);

        finger = Press(Find<Clickable>("remote-up"));
        WaitSeconds(1);
        finger.Up();
        Assert.True(Car.Transform.Y > there.Y + 2);

        FingerDown(new Vector2(1, 6)).Up();
        WaitSeconds(2);
        Assert.False(IsRemoteOut);
        Assert.True(Car.Transform.Y < 2, "It has not fallen to the floor.");
        Carry(Car, 1000, 700);
        AssertNear(new Vector2(10, 0.7f), Car.Transform.PositionXY, within: 0.3f);
    }

    [Fact]
    public void Where_the_room_does_not_slide_as_in_a_loft_it_stays_in_view()
    {
        Rooms.CurrentRoom!.disableSlide = true;
        Tap(Car);
        float eye = Camera.Main!.Transform.X;
        foreach (string button in new string[] { "remote-left", "remote-right" })
        {
            Finger finger = FingerDown(Find<Clickable>(button).Transform.PositionXY);
            WaitSeconds(5);
            finger.Up();
            Assert.Equal(eye, Camera.Main.Transform.X);
            Assert.InRange(Car.Transform.X, eye - 6.83f, eye + 6.83f);
        }
    }

    [Fact]
    public void In_an_upright_window_all_its_buttons_are_in_view()
    {
        Screen.Resize(700, 1000);
        Tick(2);
        Tap(Car);
        Assert.True(IsRemoteOut);
        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        foreach (string button in new string[] { "remote-left", "remote-right", "remote-up", "remote-down" })
            Assert.True(view.Contains(Find<Clickable>(button).Transform.PositionXY), button);
    }

    [Fact]
    public void A_button_that_is_pressed_again_at_once_drives_it_on()
    {
        Tap(Car);
        Clickable right = Find<Clickable>("remote-right");
        Press(right).Up();
        float start = Car.Transform.X;
        Press(right).Rest(15).Up();
        Assert.True(Car.Transform.X > start + 0.5f);
    }

    [Fact]
    public void Left_while_it_drives_it_is_parked_with_its_remote()
    {
        Tap(Car);
        Press(Find<Clickable>("remote-up"));
        WaitSeconds(0.5f);

        LeaveAndComeBack();
        WaitSeconds(2);

        Assert.False(IsRemoteOut);
        Tap(Car);
        Assert.True(IsRemoteOut);
    }

    [Fact]
    public void Tapped_in_somebodys_hand_it_leaves_the_hand_free()
    {
        Carry(Car, Part<Socket>("Zuri/Hand Left Socket"));
        Socket hand = Car.GetComponent<DraggableSocketHandler>()!.CurrentSocket!;
        Assert.Equal(1, hand.Count);

        Tap(Car);

        Assert.Equal(0, hand.Count);
    }
}
