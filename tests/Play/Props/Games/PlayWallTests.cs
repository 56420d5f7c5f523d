using Content;
using Content.Games;
using Framework.Custom;

namespace Play;

public class PlayWallTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddPlayWall(900, 596);
        room.AddToy(Icons.Softball, Stuff.Ball, 200, 720, height: 44).Bouncy();
    }

    [Fact]
    public void The_bouncy_ball_bounces_on_the_ground_and_sticks_to_the_wall()
    {
        Draggable ball = Toy("softball");
        Hold(ball, Board.Point(500, 300)).Up();
        WaitUntil(() => ball.draggableRigidbody2D.Velocity.Y > 2);

        WaitSeconds(6);
        Carry(ball, 900, 100);

        Assert.Contains(ball, Part<KinematicOnCollider>("Play wall/Shelf").draggables);
    }

    [Fact]
    public void Magnets_and_the_engine_stay_on_it_and_where_they_were_pushed()
    {
        foreach (string part in new string[] { "Play wall/Magnet", "Play wall/Engine" })
            Press(Part<Clickable>(part)).MoveTo(Board.Point(640, 640)).Rest(3).Up();
        Tick(2);

        LeaveAndComeBack();

        AssertNear(Board.Offset(-116, -194), Part<Transform>("Play wall/Magnet").LocalXY, within: 0.01f);
        AssertNear(Board.Offset(-104, -124), Part<Transform>("Play wall/Engine").LocalXY, within: 0.01f);
    }
}
