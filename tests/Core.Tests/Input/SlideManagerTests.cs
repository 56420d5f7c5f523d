namespace Core.Tests;

/// <summary>
/// A finger on the background slides the room. 100 pixels on the screen are a unit of the room, and the view starts at the room's left end.
/// </summary>
public class SlideManagerTests : FrameworkTest
{
    [Fact]
    public void The_room_follows_the_finger_glides_on_and_stops()
    {
        Finger finger = FingerDownOnScreen(new Vector2(1200, 400)).MoveOnScreenTo(new Vector2(1190, 400));
        finger.MoveOnScreenTo(new Vector2(690, 400), frames: 10);
        Assert.Equal(5.1f, View.X, 0.01f);

        finger.Up();
        WaitSeconds(1);
        float whereItStopped = View.X;
        Assert.InRange(whereItStopped, 6, 8);
        WaitSeconds(1);
        Assert.Equal(whereItStopped, View.X);
    }

    [Fact]
    public void The_room_stops_gliding_under_a_finger_that_taps_something()
    {
        Draggable toy = Build(() => Things.AddToy(15, 4));
        toy.ignoreGravity = true;

        FingerDownOnScreen(new Vector2(1200, 400)).MoveOnScreenTo(new Vector2(700, 400), frames: 8).Up();
        Tick(2);
        FingerDown(toy.Transform.PositionXY).Rest(frames: 4);
        Assert.False(toy.WasDragged);
    }

    [Fact]
    public void The_room_keeps_up_with_a_finger_that_moves_in_jerks()
    {
        Finger finger = FingerDownOnScreen(new Vector2(1200, 400));
        for (int step = 1; step <= 10; step++) finger.MoveOnScreenTo(new Vector2(1200 - 50 * step, 400)).Rest(frames: 2);
        Assert.InRange(View.X, 5, 5.5f);
    }

    [Fact]
    public void Another_finger_takes_over_without_a_jump()
    {
        Finger first = FingerDownOnScreen(new Vector2(1200, 400));
        Finger second = FingerDownOnScreen(new Vector2(400, 600));
        first.MoveOnScreenTo(new Vector2(1000, 400), frames: 4);
        float before = View.X;
        second.MoveOnScreenTo(new Vector2(350, 600));
        Assert.Equal(before, View.X);

        second.MoveOnScreenTo(new Vector2(250, 600));
        Assert.Equal(before + 1, View.X, 0.01f);
    }

    [Theory]
    [InlineData(false, false, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void A_curtain_passes_the_finger_on_unless_it_or_the_room_says_no(bool takesHold, bool isStill, bool slides)
    {
        Build(() => Things.AddClickable(9, 4, size: 4)).shouldIgnoreBackground = takesHold;
        Rooms.CurrentRoom!.disableSlide = isStill;
        Drag(new Vector2(10, 4), new Vector2(8, 4));
        Assert.Equal(slides, View.X > 1);
    }

    [Theory]
    [InlineData(false, 3.84f)]
    [InlineData(true, 6.84f)]
    public void Only_a_tower_slides_upwards_and_no_further_than_its_top(bool isTower, float cameraY)
    {
        Rooms.CurrentRoom!.enableVerticalSlide = isTower;
        Rooms.CurrentRoom.UpperLimit = 10.68f;

        FingerDownOnScreen(new Vector2(600, 700)).MoveOnScreenTo(new Vector2(600, 100), frames: 10).Up();
        WaitSeconds(1);

        Assert.Equal(cameraY, Camera.Main!.Transform.Y, 0.01f);
    }

    [Fact]
    public void On_a_hill_the_view_climbs_as_it_slides()
    {
        Room hill = Rooms.CurrentRoom!;
        hill.useCurvesForCameraMovement = true;
        hill.cameraMoveCurve = AnimationCurve.Linear(); // from the foot at the left end to the top at the right end

        FingerDownOnScreen(new Vector2(1200, 400)).MoveOnScreenTo(new Vector2(400, 400), frames: 10);

        Assert.Equal(8, View.X, 0.01f);
        float share = 8 / (hill.RightLimit - View.Width); // of the way to the right end
        Assert.Equal(share * hill.UpperLimit, View.Y, 0.01f);
    }
}
