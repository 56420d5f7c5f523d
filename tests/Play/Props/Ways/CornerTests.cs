using Content;
using Content.Toys;
using Content.Ways;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests the corner between two halls. When the view comes to the end of a hall, it turns round the corner to the other one. Here, a drum
/// and a remote-controlled car are in the left hall.
/// </summary>
public class CornerTests : PlaceTest
{
    // Pixels from the left end of the place. Between these two is a gap, which is never seen.
    private const float LEFT_HALL_END = 2048;
    private const float RIGHT_HALL_START = LEFT_HALL_END + Corners.GAP;

    private static readonly PlaceDefinition _halls = new Halls().Define();

    private readonly Camera _roomCamera;

    public CornerTests()
    {
        StartGame(GameContent.GoingOnTo(_halls));
        Enter(_halls);
        _roomCamera = Camera.Main!;
    }

    // The edges of the view, in pixels.
    private float LeftEdge => Board.Pixels(_roomCamera.Transform.X - _roomCamera.HalfSizeAt(0).X);

    private float RightEdge => Board.Pixels(_roomCamera.Transform.X + _roomCamera.HalfSizeAt(0).X);

    private bool IsLeftHallInView => RightEdge < LEFT_HALL_END;

    private bool IsRightHallInView => LeftEdge > RIGHT_HALL_START;

    private static bool IsTurning => Find<CameraCornerDrag>().cornerCamera.GameObject.IsActiveInHierarchy;

    [Fact]
    public void The_view_turns_round_the_corner_and_back_and_what_a_finger_holds_stays_under_it()
    {
        AssertNone(new RoomAudit(Here).Faults());
        CarryDrumRoundCorner(toRight: true);
        Assert.True(IsRightHallInView);
        AssertDrumIsPutDownInView();

        CarryDrumRoundCorner(toRight: false);
        Assert.True(IsLeftHallInView);
        AssertDrumIsPutDownInView();
    }

    [Fact]
    public void A_car_is_driven_on_round_the_corner()
    {
        Draggable car = Toy("Remote-controlled car");
        Tap(car);
        Finger finger = FingerDown(Find<Clickable>("remote-right").Transform.PositionXY);
        WaitUntil(() => IsTurning);
        WaitSeconds(3);
        finger.Up();
        Assert.InRange(Board.Pixels(car.Transform.X), LeftEdge, RightEdge);
        Assert.True(IsRightHallInView);

        // The remote control has come along, and still works.
        float x = car.Transform.X;
        finger = FingerDown(Find<Clickable>("remote-right").Transform.PositionXY);
        WaitSeconds(0.5f);
        finger.Up();
        Assert.True(car.Transform.X > x + 1);

        // A touch on the wall puts the remote control away. Then the car can be picked up.
        FingerDown(new Vector2(_roomCamera.Transform.X, 7)).Up();
        WaitSeconds(2);
        AssertCanBePressed(car);
    }

    [Theory, InlineData(0.2f), InlineData(0.7f), InlineData(1.3f)]
    public void Paused_in_the_middle_of_a_turn_the_game_goes_on_at_a_wall(float secondsIntoTurn)
    {
        Draggable drum = Toy("drum");
        Press(drum).MoveTo(drum.Transform.PositionXY + new Vector2(0, 1), frames: 4);
        MoveViewToCorner();
        WaitSeconds(secondsIntoTurn);
        Assert.True(IsTurning);

        PauseAndResume();
        WaitSeconds(2);

        Assert.False(IsTurning);
        Assert.True(IsLeftHallInView || IsRightHallInView);
        AssertCanBePressed(drum);
        Restart();
        AssertCanBePressed(Toy("drum"));
    }

    [Fact]
    public void In_a_window_that_is_wider_than_a_hall_each_can_be_looked_at()
    {
        Screen.Resize(3840, 1080);
        WaitSeconds(3);
        Assert.False(IsTurning);
        Assert.True(IsLeftHallInView);

        SlideView(pixels: -400);
        Assert.False(IsTurning);
        Assert.True(IsRightHallInView);

        SlideView(pixels: 400);
        Assert.False(IsTurning);
        Assert.True(IsLeftHallInView);

        // Puts a finger on the middle of the window, moves it to the left or right, and waits for the end of a turn.
        void SlideView(float pixels)
        {
            FingerDownOnScreen(new Vector2(1920, 900)).MoveOnScreenTo(new Vector2(1920 + pixels, 900), frames: 10).Up();
            WaitSeconds(4);
        }
    }

    [Fact]
    public void Both_walls_are_seen_as_high_up_as_the_room_while_the_strip_of_people_moves_the_view()
    {
        MoveViewToCorner();
        WaitUntil(() => Camera.Main != _roomCamera);
        _roomCamera.Transform.Y -= 2; // as the strip does when it opens
        Tick();
        Assert.All(All<CornerWall>(), wall => Assert.Equal(_roomCamera.Transform.Y, wall.FilmCamera.Transform.Y));
    }

    [Fact]
    public void Nothing_can_be_thrown_to_where_the_view_only_passes()
    {
        Draggable drum = Toy("drum");
        Carry(drum, LEFT_HALL_END - 300, 300);

        // Throw the drum up and to the right, into the gap between the halls.
        Finger finger = Press(drum);
        Vector2 start = drum.Transform.PositionXY;
        finger.MoveTo(start + new Vector2(0, 1.5f), frames: 4).MoveTo(start + new Vector2(1.6f, 2.6f), frames: 2).Up();
        WaitSeconds(3);
        AssertCanBePressed(drum);
    }

    /// <summary>Asserts that a finger can reach a thing, which fails for a thing that is hidden or in the gap.</summary>
    private void AssertCanBePressed(Draggable thing) => Press(thing).Up();

    /// <summary>Moves the view so near to the end of the left hall that it begins to turn.</summary>
    private void MoveViewToCorner() => Rooms.GameCameraController.MoveCamera(Here.Place.Point(LEFT_HALL_END - 500, 0).X);

    /// <summary>
    /// Holds the drum at an edge of the screen until the view has turned to the other hall. Asserts that the drum stays under the finger
    /// meanwhile.
    /// </summary>
    private void CarryDrumRoundCorner(bool toRight)
    {
        Draggable drum = Toy("drum");
        Finger finger = Press(drum).MoveTo(drum.Transform.PositionXY + new Vector2(0, 1), frames: 4).Rest(10);
        finger.MoveOnScreenTo(new Vector2(toRight ? Screen.Width - 20 : 20, 400), frames: 10);
        WaitUntil(() => IsTurning);
        Tick();
        Vector2 underFinger = FindOnScreen(drum);
        HashSet<Camera> cameras = [];
        while (IsTurning)
        {
            AssertNear(underFinger, FindOnScreen(drum), within: 1);
            cameras.Add(Camera.Main!);
            Tick();
        }
        Assert.Equal(2, cameras.Count); // that of the room, and one that shows the turning walls
        finger.Up();
        WaitSeconds(1);

        static Vector2 FindOnScreen(Draggable thing) => Camera.Main!.WorldToScreen(thing.Transform.Position).XY();
    }

    private void AssertDrumIsPutDownInView()
    {
        const float HALF_DRUM = 60; // pixels by which the drum's middle may be out of view

        Draggable drum = Toy("drum");
        Assert.InRange(Board.Pixels(drum.Transform.X), LeftEdge - HALF_DRUM, RightEdge + HALF_DRUM);
        Assert.False(drum.IsInHand);

        // The view doesn't turn back when it moves to the drum.
        LookAt(drum.Transform.X);
        WaitSeconds(1);
        Assert.False(IsTurning);
    }

    private sealed class Halls() : Workbench(Furnish)
    {
        public override float Width => RIGHT_HALL_START + 2048;

        public override (float Left, float Right)? Corner => Corners.HiddenAt(LEFT_HALL_END);

        protected override void Paint(Backdrop scenery) => scenery.AddCorner(LEFT_HALL_END);

        private static new void Furnish(Stage room)
        {
            room.AddToy(Icons.Drum, Stuff.Wood, 1300, 720, height: 60);
            room.AddRemoteCar(900, 720);
        }
    }
}
