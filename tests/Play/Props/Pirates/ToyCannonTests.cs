using Content;
using Content.Pirates;

namespace Play;

public class ToyCannonTests() : PropTest(FurnishRoom)
{
    private static Transform Boat => Toy("boat").Transform;

    private static void FurnishRoom(Stage room)
    {
        room.AddBoatTrip(500, 340).AddToy(Pictures.ShipDeck.Boat, Stuff.Wood).Sails();
        room.AddToyCannon(683, 680);
        room.AddToy(Icons.SoccerBall, Stuff.Ball, 300, 720, height: 52).FitsIntoCannon();
    }

    [Theory, InlineData(false), InlineData(true)]
    public void It_shoots_its_ball_across_the_deck_also_when_the_child_leaves_meanwhile(bool leaves)
    {
        Carry(Toy("soccer-ball"), Part<Socket>("Cannon/Spot"));
        Press(Part<Clickable>("Cannon/Barrel")).Up();
        WaitSeconds(0.2f);
        if (leaves) LeaveAndComeBack();
        WaitSeconds(2);
        Assert.InRange(Toy("soccer-ball").Transform.X, 9, 13);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("soccer-ball")));

        WaitUntil(() => Toy("boat").draggableCollider.IsEnabled);
        Carry(Toy("soccer-ball"), Part<Socket>("Cannon/Spot"));
        Assert.InRange(Toy("soccer-ball").Transform.X, 7.5f, 8.5f);
    }

    [Fact]
    public void The_boat_sails_through_the_cave_and_comes_home_the_other_way_round()
    {
        Vector2 home = Boat.PositionXY;
        Tap("Cannon/Barrel");
        SpriteRenderer hull = Boat.GetComponentBelow<SpriteRenderer>()!;
        WaitUntil(() => !hull.IsEnabled);
        WaitUntil(() => hull.IsEnabled);
        Assert.Equal(-1, Boat.LocalScale.X);
        Assert.InRange(Boat.X - home.X, 6.5f, 7);

        WaitUntil(() => Toy("boat").draggableCollider.IsEnabled);
        AssertNear(home, Boat.PositionXY, within: 0.01f);
        Assert.Equal(1, Boat.LocalScale.X);
        Carry(Toy("boat"), 900, 720);
        Tap("Cannon/Barrel");
        WaitSeconds(1);
        Assert.Equal(9, Boat.X, 0.3f);
    }

    [Fact]
    public void A_finger_on_the_boat_cannot_pull_it_off_its_way()
    {
        Vector2 home = Boat.PositionXY;
        Finger other = Press(Toy("boat"));
        Tap("Cannon/Barrel");
        other.MoveTo(9, 1).Rest(8).Up();
        WaitUntil(() => Boat.LocalScale.X < 0);
        WaitUntil(() => Toy("boat").draggableCollider.IsEnabled);
        AssertNear(home, Boat.PositionXY, within: 0.01f);
    }

    [Theory, InlineData(1), InlineData(8), InlineData(12)]
    public void Left_in_the_middle_of_its_trip_it_is_at_home_and_can_go_again(float seconds)
    {
        Vector2 home = Boat.PositionXY;
        Tap("Cannon/Barrel");
        WaitSeconds(seconds);
        Restart();

        AssertNear(home, Boat.PositionXY, within: 0.01f);
        Assert.Equal(0, CountPlaying(Sounds.ShipDeck.Sailing));
        Tap("Cannon/Barrel");
        WaitSeconds(0.5f);
        Assert.InRange(Boat.X - home.X, 0.3f, 1.2f);
    }

    [Fact]
    public void Paused_while_it_turns_it_lies_level_at_home()
    {
        Press(Part<Clickable>("Cannon/Barrel")).Up();
        WaitUntil(() => MathF.Abs(TiltOf(Boat)) > 1);
        PauseAndResume();
        WaitSeconds(1);
        Assert.Equal(0, TiltOf(Boat), 0.1f);
    }
}
