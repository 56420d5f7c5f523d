using Content;
using Framework.Extensions;

namespace Play;

public class PlaygroundTests() : PlaceTest(Playground.Definition)
{
    [Fact]
    public void The_baby_on_the_bench_leaves_the_fireworks_in_sight() =>
        Assert.InRange(Person("Piet").Transform.X, Person("Amelie").Transform.X - 1.5f, Person("Amelie").Transform.X);

    [Fact]
    public void The_riders_of_the_swings_leave_a_toy_to_the_see_saw()
    {
        Socket seat = Part<Socket>("See-saw/Right/Seat");
        Carry(Toy("Max"), Part<Socket>("Bucket swing/Seat"));

        Carry(Toy("teddy-bear"), seat.Transform.PositionXY + new Vector2(0.4f, 0.3f));

        Assert.True(seat.IsHoldingMe(Toy("teddy-bear").GameObject));
    }

    [Fact]
    public void A_balloon_that_is_flying_off_as_the_child_leaves_comes_back()
    {
        RemoveEverybody();
        Draggable balloon = Toy("Balloon");
        Carry(balloon, Part<Socket>("Helium machine/Nozzle"));
        WaitUntil(() => balloon.Transform.Y > Rooms.CurrentRoom!.UpperLimit);
        LeaveAndComeBack();
        WaitSeconds(60);
        Assert.All(All<Balloon>(), each => Assert.NotNull(Reach.FindTouchableSpot(each.GetRequiredComponent<Draggable>())));
    }

    [Fact]
    public void Fireworks_burst_and_the_fountain_dies_down()
    {
        Tap("Fireworks");
        Tap("Drinking fountain");
        WaitSeconds(1);
        ParticleSystem water = Part<Transform>("Drinking fountain/Spout").GetComponentBelow<ParticleSystem>()!;

        Assert.NotEqual(0, Part<ParticleSystem>("Fireworks/Sparks").ParticleCount);
        Assert.NotEqual(0, water.ParticleCount);
        WaitSeconds(4);
        Assert.Equal(0, water.ParticleCount);
    }

    [Fact]
    public void The_kiosks_shutter_comes_down_before_the_shelves_stays_down_and_opens_at_the_third_knock()
    {
        Tap("Kiosk/Shutter");
        Restart();
        Clickable shutter = Part<Clickable>("Kiosk/Shutter");
        Clickable candy = Part<Clickable>("Kiosk/candy");
        Tap(shutter);
        Tap(shutter);
        Assert.Null(Reach.FindTouchableSpot(candy));

        Tap(shutter);
        WaitSeconds(1);

        Assert.NotNull(Reach.FindTouchableSpot(candy));
        LeaveAndComeBack();
        Assert.NotNull(Reach.FindTouchableSpot(Part<Clickable>("Kiosk/candy")));
    }

    [Fact]
    public void What_is_taken_from_the_kiosk_is_kept_and_its_counter_fills_up_again()
    {
        Finger finger = Press(Part<Clickable>("Kiosk/cupcake")).Rest(frames: 2);
        float viewX = Camera.Main!.Transform.X;
        finger.MoveTo(Board.Point(2700, 500)).Rest(frames: 2).MoveTo(Board.Point(2560, 700)).Rest(frames: 8).Up();
        Assert.Equal(viewX, Camera.Main.Transform.X); // the finger carried the cupcake, and didn't slide the room
        Carry(Part<Transform>("Kiosk counter/Refill").GetComponentBelow<Draggable>()!, 2780, 740);
        WaitSeconds(3);

        Restart();

        List<Draggable> sweets = All<Draggable>();
        Assert.Single(sweets, sweet => sweet.Name.StartsWith("cupcake"));
        Assert.Equal(2, sweets.Count(sweet => sweet.Name.StartsWith("lollipop")));
    }

    [Fact]
    public void A_balloon_that_nobody_holds_flies_away_and_a_limp_one_lies_there_again_later()
    {
        Balloon balloon = Part<Balloon>("Balloon");
        Carry(Toy("Balloon"), Part<Socket>("Helium machine/Nozzle"));
        WaitSeconds(3);
        Assert.True(balloon.IsInflated && balloon.GameObject.IsActiveInHierarchy);
        WaitSeconds(9);
        Assert.False(balloon.GameObject.IsActiveInHierarchy);

        WaitSeconds(32);
        Assert.True(balloon.GameObject.IsActiveInHierarchy && !balloon.IsInflated);
    }
}
