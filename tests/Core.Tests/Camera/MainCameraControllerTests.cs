namespace Core.Tests;

/// <summary>The camera of a room, which never shows anything beyond it. The room is 30 units wide and 7.68 high.</summary>
public class MainCameraControllerTests : FrameworkTest
{
    private static MainCameraController Controller => Rooms.GameCameraController;

    [Fact]
    public void The_view_stays_inside_the_room_also_when_the_window_changes()
    {
        Controller.MoveCamera(99, 50, sendEvents: false);
        AssertNear(new Vector2(30, 7.68f), View.Max);

        Screen.Resize(2100, 900);
        Tick();
        AssertNear(new Vector2(30, 7.68f), View.Max);

        Screen.Resize(5000, 1000); // wide enough for the whole room
        Tick();
        Assert.Equal(0, View.X, 0.01f);
        Assert.Equal(30, View.Width, 0.01f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    public void What_stands_at_an_end_of_the_room_stays_in_view_in_a_narrower_window(float end)
    {
        Screen.Resize(2100, 900);
        Tick();
        Controller.MoveCamera(end);
        Screen.Resize(1024, 768);
        Tick();
        Assert.Equal(end, end == 0 ? View.X : View.Max.X, 0.01f);
    }

    [Fact]
    public void A_glide_that_began_in_a_narrower_window_ends_and_shows_nothing_beyond_the_room()
    {
        int ends = 0;
        Controller.OnCameraTweenEnded += () => ends++;

        Controller.MoveCamera(8);
        Controller.TweenCamera(0, sendEvents: true, duration: 1);
        Tick();

        Screen.Resize(2 * Screen.Width, Screen.Height);
        WaitSeconds(2);

        Assert.Equal(0, View.X, 0.01f);
        Assert.Equal((1, false), (ends, Controller.isCameraTweening));
    }

    [Fact]
    public void A_glide_reports_its_end_unless_a_new_room_cuts_it_short()
    {
        int ends = 0;
        Controller.OnCameraTweenEnded += () => ends++;

        Controller.TweenCamera(15, sendEvents: true, duration: 0.5f);
        WaitSeconds(0.6f);
        Assert.Equal((15, 1, false), (View.Center.X, ends, Controller.isCameraTweening));

        Controller.TweenCamera(25, sendEvents: true, duration: 0.5f);
        Controller.TweenCamera(20, sendEvents: true, duration: 0.5f);
        Controller.MoveCameraToInitialPosition(Rooms.CurrentRoom, 0.4f); // of the room's width
        WaitSeconds(0.6f);
        Assert.Equal((12, 1, false), (MathF.Round(View.Center.X), ends, Controller.isCameraTweening));
    }
}
