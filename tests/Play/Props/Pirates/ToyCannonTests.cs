using Content;
using Content.Pirates;

namespace Play;

/// <summary>
/// Tests the toy cannon. It shoots the ball that is put into it. Each shot also sends a little boat on a trip: down a slide, through a cave
/// and home. The cannon can't be fired again until the boat is back.
/// </summary>
public class ToyCannonTests() : PropTest(FurnishRoom)
{
    private const string BARREL = "Cannon/Barrel"; // a touch of it fires the cannon

    private static Transform Boat => Toy("boat").Transform;

    private static Draggable Ball => Toy("soccer-ball");

    private static void FurnishRoom(Stage room)
    {
        room.AddBoatTrip(500, 340).AddToy(Pictures.ShipDeck.Boat, Stuff.Wood).Sails();
        room.AddToyCannon(683, 680);
        room.AddToy(Icons.SoccerBall, Stuff.Ball, 300, 720, height: 52).FitsIntoCannon();
    }

    [Theory, InlineData(false), InlineData(true)]
    public void It_shoots_its_ball_across_the_deck_also_when_the_child_leaves_meanwhile(bool leaves)
    {
        LoadCannon();
        Press(Part<Clickable>(BARREL)).Up();
        WaitSeconds(0.2f); // the ball is in the air
        if (leaves) LeaveAndComeBack();
        WaitSeconds(2);
        Assert.InRange(Ball.Transform.X, 9, 13); // to the right of the cannon
        Assert.NotNull(Reach.FindTouchableSpot(Ball));

        WaitUntilBoatIsHome();
        LoadCannon();
        Assert.InRange(Ball.Transform.X, 7.5f, 8.5f); // at the end of the barrel
    }

    [Fact]
    public void The_boat_sails_through_the_cave_and_comes_home_the_other_way_round()
    {
        const float TAKEN_TO_X = 900;

        Vector2 home = Boat.PositionXY;
        Tap(BARREL);

        // In the cave the boat can't be seen. It comes out on top of the second slide, far to the right, and sails to the left.
        SpriteRenderer hull = Boat.GetComponentBelow<SpriteRenderer>()!;
        WaitUntil(() => !hull.IsEnabled);
        WaitUntil(() => hull.IsEnabled);
        Assert.Equal(-1, Boat.LocalScale.X);
        Assert.InRange(Boat.X - home.X, 6.5f, 7);

        WaitUntilBoatIsHome();
        AssertNear(home, Boat.PositionXY, within: 0.01f);
        Assert.Equal(1, Boat.LocalScale.X);

        // A boat that a child has taken away stays where it is.
        Carry(Toy("boat"), TAKEN_TO_X, 720);
        Tap(BARREL);
        WaitSeconds(1);
        Assert.Equal(Board.Units(TAKEN_TO_X), Boat.X, 0.3f);
    }

    [Fact]
    public void A_finger_on_the_boat_cannot_pull_it_off_its_way()
    {
        Vector2 home = Boat.PositionXY;
        Finger fingerOnBoat = Press(Toy("boat"));
        Tap(BARREL);
        fingerOnBoat.MoveTo(9, 1).Rest(8).Up();
        WaitUntil(() => Boat.LocalScale.X < 0); // on its way back
        WaitUntilBoatIsHome();
        AssertNear(home, Boat.PositionXY, within: 0.01f);
    }

    [Theory, InlineData(1), InlineData(8), InlineData(12)]
    public void Left_in_the_middle_of_its_trip_it_is_at_home_and_can_go_again(float seconds)
    {
        Vector2 home = Boat.PositionXY;
        Tap(BARREL);
        WaitSeconds(seconds);
        Restart();

        AssertNear(home, Boat.PositionXY, within: 0.01f);
        Assert.Equal(0, CountPlaying(Sounds.ShipDeck.Sailing));
        Tap(BARREL);
        WaitSeconds(0.5f);
        Assert.InRange(Boat.X - home.X, 0.3f, 1.2f); // on its way again
    }

    [Fact]
    public void Paused_while_it_turns_it_lies_level_at_home()
    {
        Press(Part<Clickable>(BARREL)).Up();
        WaitUntil(() => MathF.Abs(TiltOf(Boat)) > 1); // on the first slide
        PauseAndResume();
        WaitSeconds(1);
        Assert.Equal(0, TiltOf(Boat), 0.1f);
    }

    private void LoadCannon() => Carry(Ball, Part<Socket>("Cannon/Spot"));

    private void WaitUntilBoatIsHome() => WaitUntil(() => Toy("boat").draggableCollider.IsEnabled); // no finger can touch it on its trip
}
