using Framework.Extensions;
using Position = Framework.Extensions.RoomVerticalSlider.Position;

namespace Core.Tests;

public class RoomVerticalSliderTests : FrameworkTest
{
    private const float UPSTAIRS = 8;
    private const float DOWNSTAIRS = 3.84f;
    private static readonly Vector2 UpButton = new(20, 6);
    private static readonly Vector2 DownButton = new(20, 10);

    public RoomVerticalSliderTests()
    {
        World.Home.Scenery = () =>
        {
            RoomVerticalSlider slider = new GameObject("Slider").AddComponent<RoomVerticalSlider>();
            slider.goToY = UPSTAIRS;
            slider.originalY = DOWNSTAIRS;
            slider.position = Position.Center;
            slider.xTrigger = 20;
            slider.upButton = Button("Up", UpButton);
            slider.downButton = Button("Down", DownButton);
        };
        LeaveAndComeBack();
        Pass(1);
    }

    private static float Height => Camera.Main!.Transform.Y;

    private static (float Up, float Down) Shown => (Find<SpriteRenderer>("Up").Color.A, Find<SpriteRenderer>("Down").Color.A);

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

        SlideTo(x);

        Assert.Equal((alpha, 0), Shown);
    }

    [Fact]
    public void Up_look_and_down_again()
    {
        SlideTo(20);

        Tap(UpButton);
        Pass(0.3f);
        Tap(UpButton);
        Pass(1);
        Assert.Equal((UPSTAIRS, (0, 1), true), (Height, Shown, Rooms.CurrentRoom!.disableSlide));

        Tap(DownButton);
        Pass(1.2f);
        Assert.Equal((DOWNSTAIRS, (1, 0), false), (Height, Shown, Rooms.CurrentRoom.disableSlide));
    }

    [Fact]
    public void A_save_on_the_way_up_brings_the_camera_down_and_the_buttons_work_on()
    {
        SlideTo(20);
        Tap(UpButton);
        Pass(0.2f);

        PauseAndResume();
        Pass(1);
        Assert.Equal((DOWNSTAIRS, (1, 0), false), (Height, Shown, Rooms.CurrentRoom!.disableSlide));

        Tap(UpButton);
        Pass(1.2f);
        Assert.Equal(UPSTAIRS, Height);
    }

    [Fact]
    public void A_save_leaves_a_room_that_never_slides_as_it_is()
    {
        Rooms.CurrentRoom!.disableSlide = true;

        PauseAndResume();

        Assert.True(Rooms.CurrentRoom.disableSlide);
    }

    private static GameObject Button(string name, Vector2 at) =>
        Things.AddClickable(at.X, at.Y, name: name).GameObject.AddComponent<SpriteRenderer>().GameObject;

    private void SlideTo(float x)
    {
        Rooms.GameCameraController.MoveCamera(8);
        Tick();
        Rooms.GameCameraController.MoveCamera(x);
        Pass(1.5f);
    }
}
