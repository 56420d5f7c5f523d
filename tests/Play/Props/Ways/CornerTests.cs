using Content;
using Content.Toys;
using Content.Ways;
using Framework.Extensions;

namespace Play;

/// <summary>Two halls that meet at a corner, with a drum and a car in the left one.</summary>
public class CornerTests : PlaceTest
{
    private const float LEFT_WALL = 2048;
    private const float RIGHT_WALL = LEFT_WALL + Corners.GAP;

    private static readonly PlaceDefinition _halls = new Halls().Define();

    private readonly Camera _eye;

    public CornerTests()
    {
        StartGame(GameContent.GoingOnTo(_halls));
        Enter(_halls);
        _eye = Camera.Main!;
    }

    private float LeftEdge => Board.Pixels(_eye.Transform.X - _eye.HalfSizeAt(0).X);

    private float RightEdge => Board.Pixels(_eye.Transform.X + _eye.HalfSizeAt(0).X);

    private static bool IsTurning => Find<CameraCornerDrag>().cornerCamera.GameObject.IsActiveInHierarchy;

    [Fact]
    public void The_view_turns_round_the_corner_and_back_and_what_a_finger_holds_stays_under_it()
    {
        AssertNone(new RoomAudit(Here).Faults());
        Draggable drum = Toy("drum");
        for (int side = 1; side >= -1; side -= 2)
        {
            Finger finger = Press(drum).MoveTo(drum.Transform.PositionXY + new Vector2(0, 1), frames: 4).Rest(10);
            finger.MoveOnScreenTo(new Vector2(side > 0 ? Screen.Width - 20 : 20, 400), frames: 10);
            WaitUntil(() => IsTurning);
            Tick();
            Vector2 held = OnScreen();
            HashSet<Camera> seenBy = [];
            while (IsTurning)
            {
                AssertNear(held, OnScreen(), within: 1);
                seenBy.Add(Camera.Main!);
                Tick();
            }
            finger.Up();
            WaitSeconds(1);

            Assert.Equal(2, seenBy.Count);
            Assert.True(side > 0 ? LeftEdge > RIGHT_WALL : RightEdge < LEFT_WALL);
            Assert.InRange(Board.Pixels(drum.Transform.X), LeftEdge - 60, RightEdge + 60);
            Assert.False(drum.IsInHand);
            LookAt(drum.Transform.X);
            WaitSeconds(1);
            Assert.False(IsTurning);
        }

        Vector2 OnScreen() => Camera.Main!.WorldToScreen(drum.Transform.Position).XY();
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
        Assert.True(LeftEdge > RIGHT_WALL);

        float there = car.Transform.X;
        finger = FingerDown(Find<Clickable>("remote-right").Transform.PositionXY);
        WaitSeconds(0.5f);
        finger.Up();
        Assert.True(car.Transform.X > there + 1);
        FingerDown(new Vector2(_eye.Transform.X, 7)).Up();
        WaitSeconds(2);
        Press(car).Up();
    }

    [Theory, InlineData(0.2f), InlineData(0.7f), InlineData(1.3f)]
    public void Paused_in_the_middle_of_a_turn_the_game_goes_on_at_a_wall(float after)
    {
        Draggable drum = Toy("drum");
        Press(drum).MoveTo(drum.Transform.PositionXY + new Vector2(0, 1), frames: 4);
        Rooms.GameCameraController.MoveCamera(Here.Place.Point(LEFT_WALL - 500, 0).X);
        WaitSeconds(after);
        Assert.True(IsTurning);

        PauseAndResume();
        WaitSeconds(2);

        Assert.False(IsTurning);
        Assert.True(RightEdge < LEFT_WALL || LeftEdge > RIGHT_WALL);
        Press(drum).Up();
        Restart();
        Press(Toy("drum")).Up();
    }

    [Fact]
    public void In_a_window_that_is_wider_than_a_hall_each_can_be_looked_at()
    {
        Screen.Resize(3840, 1080);
        WaitSeconds(3);
        Assert.True(!IsTurning && RightEdge < LEFT_WALL);
        for (int side = 1; side >= -1; side -= 2)
        {
            FingerDownOnScreen(new Vector2(1920, 900)).MoveOnScreenTo(new Vector2(1920 - side * 400, 900), frames: 10).Up();
            WaitSeconds(4);
            Assert.True(!IsTurning && (side > 0 ? LeftEdge > RIGHT_WALL : RightEdge < LEFT_WALL));
        }
    }

    [Fact]
    public void Both_walls_are_seen_as_high_up_as_the_room_while_the_strip_of_people_moves_the_view()
    {
        Rooms.GameCameraController.MoveCamera(Here.Place.Point(LEFT_WALL - 500, 0).X);
        WaitUntil(() => Camera.Main != _eye);
        _eye.Transform.Y -= 2;
        Tick();
        Assert.All(All<CornerWall>(), wall => Assert.Equal(_eye.Transform.Y, wall.FilmCamera.Transform.Y));
    }

    [Fact]
    public void Nothing_can_be_thrown_to_where_the_view_only_passes()
    {
        Draggable drum = Toy("drum");
        Carry(drum, LEFT_WALL - 300, 300);
        Finger finger = Press(drum);
        Vector2 from = drum.Transform.PositionXY;
        finger.MoveTo(from + new Vector2(0, 1.5f), frames: 4).MoveTo(from + new Vector2(1.6f, 2.6f), frames: 2).Up();
        WaitSeconds(3);
        Press(drum).Up();
    }

    private sealed class Halls() : Workbench(Furnish)
    {
        public override float Width => RIGHT_WALL + 2048;

        public override (float Left, float Right)? Corner => Corners.HiddenAt(LEFT_WALL);

        protected override void Paint(Backdrop scenery) => scenery.AddCorner(LEFT_WALL);

        private static new void Furnish(Stage room)
        {
            room.AddToy(Icons.Drum, Stuff.Wood, 1300, 720, height: 60);
            room.AddRemoteCar(900, 720);
        }
    }
}
