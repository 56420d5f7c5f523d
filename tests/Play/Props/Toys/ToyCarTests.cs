using Content;
using Content.Toys;

namespace Play;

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
        Carry(Toy("Toy car"), 500, 750);
        WaitSeconds(5);
        Assert.InRange(Board.Pixels(Toy("Toy car").Transform.X), 560, 850);
    }

    [Theory, InlineData(790), InlineData(810), InlineData(830)]
    public void Where_it_rolls_behind_somebody_it_comes_forward(float x)
    {
        Carry(Toy("Toy car"), x, 640);
        WaitSeconds(5);
        Assert.InRange(Reach.FindTouchableSpots(Toy("Toy car")).Count(), 8, 25); // a third of it
    }

    [Theory, InlineData(560), InlineData(600)]
    public void Where_something_was_let_go_before_it_meanwhile_it_comes_forward_too(float x)
    {
        Finger other = Hold(Toy("basket"), Here.Place.Point(x, 500));
        Hold(Toy("Toy car"), Here.Place.Point(360, 500)).Up();
        WaitSeconds(0.5f);
        other.Up();
        WaitSeconds(5);
        Assert.InRange(Reach.FindTouchableSpots(Toy("Toy car")).Count(), 8, 25);
    }
}
