using Content;
using Content.Toys;
using Framework.Extensions;

namespace Play;

/// <summary>
/// A toy car with a remote control. A tap on the car takes the remote control out. While a finger holds one of its four buttons, the car
/// drives in that direction, even up the wall. A touch beside the buttons puts the remote control away, and the car falls to the floor.
/// </summary>
public class RemoteCarTests() : PropTest(FurnishRoom)
{
    private const string LEFT = "remote-left";
    private const string RIGHT = "remote-right";
    private const string UP = "remote-up";
    private const string DOWN = "remote-down";

    private static Draggable Car => Toy("Remote-controlled car");

    /// <summary>Whether the remote control is in use. It is then in front of the camera, and no part of the room.</summary>
    private static bool IsRemoteOut => Find<RemoteControl>().GameObject.IsActiveInHierarchy;

    private static Clickable Button(string name) => Find<Clickable>(name);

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

        // To the right. The car stops when the finger lets go.
        Finger finger = Press(Button(RIGHT));
        WaitSeconds(0.5f);
        finger.Up();
        Vector2 stop = Car.Transform.PositionXY;
        Assert.True(stop.X > start.X + 1);
        WaitSeconds(0.5f);
        Assert.Equal(stop, Car.Transform.PositionXY);
        Assert.True(IsRemoteOut);

        // Up the wall.
        finger = Press(Button(UP));
        WaitSeconds(1);
        finger.Up();
        Assert.True(Car.Transform.Y > stop.Y + 2);

        FingerDown(new Vector2(1, 6)).Up(); // far from the remote control
        WaitSeconds(2);
        Assert.False(IsRemoteOut);
        Assert.True(Car.Transform.Y < 2, "It has not fallen to the floor.");

        // A finger can carry the car again.
        Carry(Car, 1000, 700);
        AssertNear(new Vector2(10, 0.7f), Car.Transform.PositionXY, within: 0.3f);
    }

    [Fact]
    public void Where_the_room_does_not_slide_as_in_a_loft_it_stays_in_view()
    {
        float halfViewWidth = Board.Units(Board.VIEW_WIDTH / 2);
        Rooms.CurrentRoom!.disableSlide = true;
        Tap(Car);
        float viewX = Camera.Main!.Transform.X;
        foreach (string button in new string[] { LEFT, RIGHT })
        {
            Finger finger = FingerDown(Button(button).Transform.PositionXY);
            WaitSeconds(5);
            finger.Up();
            Assert.Equal(viewX, Camera.Main.Transform.X);
            Assert.InRange(Car.Transform.X, viewX - halfViewWidth, viewX + halfViewWidth);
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
        foreach (string button in new string[] { LEFT, RIGHT, UP, DOWN })
            Assert.True(view.Contains(Button(button).Transform.PositionXY), button);
    }

    [Fact]
    public void A_button_that_is_pressed_again_at_once_drives_it_on()
    {
        Tap(Car);
        Clickable right = Button(RIGHT);
        Press(right).Up();
        float startX = Car.Transform.X;
        Press(right).Rest(15).Up();
        Assert.True(Car.Transform.X > startX + 0.5f);
    }

    [Fact]
    public void Left_while_it_drives_it_is_parked_with_its_remote()
    {
        Tap(Car);
        Press(Button(UP));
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
