using Content;
using Content.Toys;

namespace Play;

/// <summary>
/// A toy car, which rolls on for a while when it is put on the floor. If it comes to a stop behind somebody or something, it comes forward,
/// so that a child can take it again.
/// </summary>
public class ToyCarTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddToyCar(300, 734);
        room.AddPerson(Cast.Mum, 1100, 740);
        room.AddToy(Icons.Basket, Stuff.Wood, 1260, 740, height: 200);
    }

    [Fact]
    public void It_rolls_on_the_way_it_was_dragged_and_stops_in_sight()
    {
        Carry(Toy("Toy car"), 500, 750); // to the right
        WaitSeconds(5);
        Assert.InRange(Board.Pixels(Toy("Toy car").Transform.X), 560, 850);
    }

    /// <param name="x">Where the car is put down, in pixels. From there, it rolls to Mum, who stands at 1100.</param>
    [Theory, InlineData(790), InlineData(810), InlineData(830)]
    public void Where_it_rolls_behind_somebody_it_comes_forward(float x)
    {
        Carry(Toy("Toy car"), x, 640); // further back on the floor than Mum
        WaitSeconds(5);
        AssertAThirdIsInSight();
    }

    /// <param name="x">Where the basket is let go, in pixels: in front of the car, which rolls there meanwhile.</param>
    [Theory, InlineData(560), InlineData(600)]
    public void Where_something_was_let_go_before_it_meanwhile_it_comes_forward_too(float x)
    {
        Finger fingerWithBasket = Hold(Toy("basket"), Here.Place.Point(x, 500));
        Hold(Toy("Toy car"), Here.Place.Point(360, 500)).Up();
        WaitSeconds(0.5f);
        fingerWithBasket.Up();
        WaitSeconds(5);
        AssertAThirdIsInSight();
    }

    /// <summary>Checks that a finger can touch the car at 8 or more of the 25 points that are tried.</summary>
    private static void AssertAThirdIsInSight() => Assert.InRange(Reach.FindTouchableSpots(Toy("Toy car")).Count(), 8, 25);
}
