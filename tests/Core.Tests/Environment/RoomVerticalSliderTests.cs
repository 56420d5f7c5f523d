using Framework.Extensions;
using Position = Framework.Extensions.RoomVerticalSlider.Position;

namespace Core.Tests;

/// <summary>
/// A <see cref="RoomVerticalSlider"/> leads up to a loft: when the view is near a given spot, a button appears that moves the view up.
/// Upstairs, another button moves it down again.
/// </summary>
public class RoomVerticalSliderTests : FrameworkTest
{
    private const float UPSTAIRS_Y = 8; // of the camera, in units
    private const float DOWNSTAIRS_Y = 3.84f;
    private const float TRIGGER_X = 20; // the up button appears when the camera is near
    private static readonly Vector2 UpButtonPoint = new(20, 6);
    private static readonly Vector2 DownButtonPoint = new(20, 10);

    public RoomVerticalSliderTests()
    {
        World.Home.Scenery = () =>
        {
            RoomVerticalSlider slider = new GameObject("Slider").AddComponent<RoomVerticalSlider>();
            slider.goToY = UPSTAIRS_Y;
            slider.originalY = DOWNSTAIRS_Y;
            slider.position = Position.Center;
            slider.xTrigger = TRIGGER_X;
            slider.upButton = AddButton("Up", UpButtonPoint);
            slider.downButton = AddButton("Down", DownButtonPoint);
        };
        LeaveAndComeBack();
        WaitSeconds(1);
    }

    private static float CameraY => Camera.Main!.Transform.Y;

    private static (float Up, float Down) ButtonAlphas => (Find<SpriteRenderer>("Up").Color.A, Find<SpriteRenderer>("Down").Color.A);

    [Theory]
    [InlineData(Position.Center, 15.1f, 1)]
    [InlineData(Position.Center, 15, 0)]
    [InlineData(Position.Left, 20.9f, 1)]
    [InlineData(Position.Left, 21, 0)]
    [InlineData(Position.Right, 20, 1)]
    [InlineData(Position.Right, 19.9f, 0)]
    public void The_up_button_shows_where_a_slide_ends_in_the_right_place(Position position, float x, float alpha)
    {
        Find<RoomVerticalSlider>().position = position;

        MoveViewTo(x);

        Assert.Equal((alpha, 0), ButtonAlphas);
    }

    [Fact]
    public void The_buttons_lead_up_and_down_again()
    {
        MoveViewTo(TRIGGER_X);

        Tap(UpButtonPoint);
        WaitSeconds(0.3f);
        Tap(UpButtonPoint); // on the way, this has no effect
        WaitSeconds(1);
        Assert.Equal((UPSTAIRS_Y, (0, 1), true), (CameraY, ButtonAlphas, Rooms.CurrentRoom!.disableSlide));

        Tap(DownButtonPoint);
        WaitSeconds(1.2f);
        Assert.Equal((DOWNSTAIRS_Y, (1, 0), false), (CameraY, ButtonAlphas, Rooms.CurrentRoom.disableSlide));
    }

    [Fact]
    public void A_save_on_the_way_up_brings_the_camera_down_and_the_buttons_work_on()
    {
        MoveViewTo(TRIGGER_X);
        Tap(UpButtonPoint);
        WaitSeconds(0.2f);

        PauseAndResume();
        WaitSeconds(1);
        Assert.Equal((DOWNSTAIRS_Y, (1, 0), false), (CameraY, ButtonAlphas, Rooms.CurrentRoom!.disableSlide));

        Tap(UpButtonPoint);
        WaitSeconds(1.2f);
        Assert.Equal(UPSTAIRS_Y, CameraY);
    }

    [Fact]
    public void A_save_leaves_a_room_that_never_slides_as_it_is()
    {
        Rooms.CurrentRoom!.disableSlide = true;

        PauseAndResume();

        Assert.True(Rooms.CurrentRoom.disableSlide);
    }

    private static GameObject AddButton(string name, Vector2 at) =>
        Things.AddClickable(at.X, at.Y, name: name).GameObject.AddComponent<SpriteRenderer>().GameObject;

    // Moves the view away first, so that the button appears or stays away by where the view ends.
    private void MoveViewTo(float x)
    {
        Rooms.GameCameraController.MoveCamera(8);
        Tick();
        Rooms.GameCameraController.MoveCamera(x);
        WaitSeconds(1.5f);
    }
}
