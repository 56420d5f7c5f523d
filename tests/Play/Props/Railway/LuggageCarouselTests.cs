using Content;
using Content.Railway;
using Framework.Custom;
using End = Framework.Custom.ConveyorBelt.ConveyorEndBehaviour;

namespace Play;

/// <summary>
/// A round belt for luggage. Things on its front lane ride to the left, all the way round, and down a chute at the right end. One button
/// starts and stops the belt, one changes its direction, and one brings back the luggage that lay on it at first.
/// </summary>
public class LuggageCarouselTests() : PropTest(FurnishRoom)
{
    private const string POWER = "Luggage carousel/Power";
    private const string TURN = "Luggage carousel/Turn";
    private const string RESET = "Luggage carousel/Reset";
    private const int LEFT_FRONT_CORNER = 1; // the index of the corner that things on the front lane reach first

    private static ConveyorBelt Belt => Part<ConveyorBelt>("Luggage carousel");

    /// <summary>The middle of the lane at the front.</summary>
    private static Vector2 FrontLane => Belt.Transform.PositionXY + new Vector2(0, 0.64f);

    private static void FurnishRoom(Stage room)
    {
        room.AddLuggageCarousel(600, 640).AddToy(Icons.TeddyBear, Stuff.Plush, 96, -64, height: 78);
        room.AddToy(Icons.Backpack, Stuff.Cloth, 1200, 720, height: 84);
    }

    [Theory, InlineData(false, 6.5f), InlineData(true, 2)]
    public void What_is_put_on_rides_to_the_chute_the_long_way_or_the_short(bool isReversed, float secondsToChute)
    {
        PutBackpackOnFrontLane(x: 0.1f);
        Assert.Equal(FrontLane.Y, Toy("backpack").GetLowestPoint, 0.1f);
        Assert.Equal([Toy("teddy-bear"), Toy("backpack")], Belt.conveyorElements.Select(element => element.draggable));

        if (isReversed) Tap(TURN);
        Tap(POWER);
        WaitSeconds(secondsToChute - 1);
        Assert.True(Toy("backpack").IsChildOf(Belt.itemsSocket)); // it must not get there earlier than that
        WaitUntil(() => Toy("backpack").IsChildOf(Belt.exitSocket!), maxSeconds: 4);
        WaitSeconds(1);
        Press(Toy("backpack")).Up(); // fails if no finger can take it out of the chute
    }

    [Theory, InlineData(End.STOP), InlineData(End.DROP)]
    public void At_a_corner_it_stops_or_falls_off(End end)
    {
        Belt.movementPoints[LEFT_FRONT_CORNER].conveyorEndBehaviour = end;
        Tap(POWER);
        WaitSeconds(5);
        Draggable bear = Toy("teddy-bear");
        float x = bear.Transform.X;
        Assert.Equal(Belt.movementPoints[LEFT_FRONT_CORNER].transform.X, x, 0.05f);
        Assert.Equal(end == End.STOP, bear.IsChildOf(Belt.itemsSocket));
        if (end == End.DROP) return;

        // Stopped and started again, the belt takes the bear round the corner.
        Tap(POWER);
        Tap(POWER);
        WaitSeconds(0.5f);
        Assert.True(bear.Transform.X < x - 0.2f);
    }

    [Fact]
    public void Left_while_it_runs_it_carries_on_from_there_without_those_who_are_gone()
    {
        PutBackpackOnFrontLane(x: 0.6f);
        Tap(POWER);
        WaitSeconds(0.5f);
        float x = Toy("backpack").Transform.X;
        Object.DestroyNow(Toy("teddy-bear").GameObject);
        LeaveAndComeBack();

        Assert.Equal(x, Toy("backpack").Transform.X, 0.3f);
        Assert.Single(Belt.conveyorElements);
        WaitSeconds(1);
        Assert.True(Toy("backpack").Transform.X < x - 0.8f);
    }

    [Fact]
    public void It_brings_back_only_what_it_began_with()
    {
        Vector2 start = Toy("teddy-bear").Transform.PositionXY;
        PutBackpackOnFrontLane(x: -0.6f);
        Tap(POWER);
        WaitSeconds(1);
        Tap(RESET);
        float x = Toy("backpack").Transform.X;
        WaitSeconds(1);
        AssertNear(start, Toy("teddy-bear").Transform.PositionXY, 0.01f);

        // The backpack stays where the belt has stopped.
        Assert.False(Belt.isOn);
        Assert.Equal(x, Toy("backpack").Transform.X);
    }

    /// <summary>Puts the backpack on the belt beside the bear.</summary>
    /// <param name="x">Units to the right of the lane's middle.</param>
    private void PutBackpackOnFrontLane(float x) => Carry(Toy("backpack"), FrontLane + new Vector2(x, 0.1f));
}
